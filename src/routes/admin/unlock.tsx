/*
 * Asks for the panel password and opens the admin panel, or sets the password up first when the
 * service allows that. The panel status picks between setting up, unlocking and a notice that no
 * password is set. proceed checks the input and starts open, which calls bootstrap or unlock,
 * makes sure a panel token is held and only then moves to the panel. Going back takes a path of
 * its own, which locks an open panel before leaving.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { getAdminPanelStatus } from '@/api/adminPanel';
import { getAdminPanelToken } from '@/api/core/adminPanelSession';
import PasswordField from '@/components/accounts/PasswordField';
import Card from '@/components/Card';
import PrimaryButton from '@/components/PrimaryButton';
import Screen from '@/components/Screen';
import Spinner from '@/components/Spinner';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { tell, tellFailure, useToldFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAdminPanel } from '@/providers/AdminPanelProvider';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { SHORTEST_PANEL_PASSWORD } from '@/rules/adminLimits';
import { themedStyles } from '@/theme/themedStyles';

/** Stands between a signed-in administrator and the panel, which has a password of its own. */
export default function AdminPanelUnlockScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The role is written in capitals with its underscore as a space, so 'super_admin' reads 'SUPER
  // ADMIN'; without a role it reads 'ADMIN'.
  const { currentUser } = useAuth();
  const { mode, unlock, bootstrap, lock } = useAdminPanel();
  const {
    data: status,
    error,
    loading,
  } = useScreenQuery({
    queryKey: ['admin panel status'],
    queryFn: getAdminPanelStatus,
    onReturn: 'stay',
    keep: false,
  });
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const { busy, read } = useAction();
  // Leaving has an action of its own, so its progress can replace the form with a spinner, while
  // opening only changes and disables the button.
  const leaving = useAction();

  // The password can be tried all the same.
  useToldFailure(error, 'panelUnlock.header', 'panelUnlock.statusMissing');

  // True only once the status has arrived and says so. Until then, or when the status could not be
  // read, the screen works as an ordinary unlock.
  const settingUp = status?.canBootstrap === true;
  // Needs a status that was really read: neither configured nor open to setting up. A failed
  // status request leaves this false, which keeps the password field on the screen.
  const unavailable = Boolean(status) && !settingUp && status?.configured !== true;

  // Shared by the button and by the submit key of both fields, so each way in passes the same
  // checks.
  function proceed() {
    if (password.length < SHORTEST_PANEL_PASSWORD)
      return tell('panelUnlock.password', 'panelUnlock.tooShort');
    // The repeated password counts only while setting up; its field is not drawn otherwise, and
    // the comparison would refuse a plain unlock.
    if (settingUp && confirmation !== password) {
      return tell('panelUnlock.password', 'panelUnlock.passwordsDiffer');
    }
    // Whatever open throws, the clock message included, goes to this failure handler.
    void read('open', open, tellFailure('panelUnlock.notOpened', 'panelUnlock.wrongPassword'));
  }

  // stillHere comes from the action and is passed on to bootstrap or unlock, which take it along
  // with the password.
  async function open(stillHere: () => boolean) {
    // A falsy result ends the attempt quietly: no message is shown here and the screen does not
    // change.
    if (!(await (settingUp ? bootstrap : unlock)(password, stillHere))) return;
    // A session that is over by this phone's clock is not held, however right the password was.
    if (!getAdminPanelToken()) throw new Error(localizedCopy('panelUnlock.checkClock'));
    // eslint-disable-next-line vumaro/nothing-after-wait -- the open panel has just taken this screen away
    instantReplace('/admin');
  }

  // Locking is tried only in 'admin' mode and is awaited before the way out is handed back. Its
  // failure is swallowed, so a service that cannot be reached does not keep anyone on this screen.
  const leave = () =>
    leaving.read('leave', async () => {
      // The panel is closed on this device whatever the service answers.
      if (mode === 'admin') await lock().catch(() => {});
      // Returned as a function and not called here, so that the action carries out the move.
      return () => instantReplace('/dashboard');
    });

  // Hides the fields while it is unknown whether a second one is needed, and again while leaving.
  const waiting = loading || leaving.busy !== null;
  const action = settingUp ? 'panelUnlock.createAndOpen' : 'panelUnlock.enter';
  return (
    <Screen header={{ title: localizedCopy('panelUnlock.header'), onBack: leave }}>
      <View style={styles.middle}>
        <Card style={styles.card}>
          <Text style={styles.icon}>🔐</Text>
          <Text accessibilityRole="header" style={styles.title}>
            {localizedCopy(settingUp ? 'panelUnlock.createTitle' : 'panelUnlock.openTitle')}
          </Text>
          <Text style={styles.subtitle}>
            {localizedCopy('panelUnlock.subtitle', {
              role: (currentUser?.adminRole || 'admin').replace('_', ' ').toUpperCase(),
            })}
          </Text>
          {waiting ? (
            <Spinner />
          ) : unavailable ? (
            <Text style={styles.warning}>{localizedCopy('panelUnlock.notSet')}</Text>
          ) : (
            <>
              <PasswordField
                label={t('uiCopy.adminPanelPasswordK30340c')}
                value={password}
                onChangeText={setPassword}
                onSubmitEditing={proceed}
              />
              {settingUp ? (
                <PasswordField
                  label={localizedCopy('panelUnlock.repeat')}
                  value={confirmation}
                  onChangeText={setConfirmation}
                  onSubmitEditing={proceed}
                />
              ) : null}
              <PrimaryButton
                title={localizedCopy(busy ? 'panelUnlock.opening' : action)}
                disabled={Boolean(busy)}
                onPress={proceed}
              />
            </>
          )}
        </Card>
        <Text style={styles.note}>{localizedCopy('panelUnlock.note')}</Text>
      </View>
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  middle: { flex: 1, justifyContent: 'center', gap: spacing.md },
  card: { gap: spacing.md, padding: spacing.lg },
  icon: { textAlign: 'center', fontSize: 48, lineHeight: 60 },
  title: {
    textAlign: 'center',
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  subtitle: {
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
  warning: {
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.md,
    borderColor: colors.warning,
    backgroundColor: colors.warningSoft,
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  note: {
    textAlign: 'center',
    fontSize: typography.fontSize.xs,
    lineHeight: typography.lineHeight.xs,
    color: colors.textMuted,
  },
}));
