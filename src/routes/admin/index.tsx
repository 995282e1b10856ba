import { Text, View } from 'react-native';

import AdminTabScreen from '@/components/admin/AdminTabScreen';
import HomeNote from '@/components/admin/HomeNote';
import SmallButton from '@/components/admin/SmallButton';
import TodayFigures from '@/components/admin/TodayFigures';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { useAction } from '@/hooks/useAction';
import { useAdminPanel } from '@/providers/AdminPanelProvider';
import { useAuth } from '@/providers/AuthProvider';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** Who is at work, today's figures, and the way back to the person's own screens. */
export default function AdminScreen() {
  useLocalizedCopyRevision();
  const styles = useStyles();
  const { currentUser } = useAuth();
  const { lock } = useAdminPanel();
  const leaving = useAction();

  const leave = () =>
    leaving.read('leave', async () => {
      // The panel is closed on this device whatever the service answers.
      await lock().catch(() => {});
      // eslint-disable-next-line vumaro/nothing-after-wait -- the closed panel has just taken this screen away
      instantReplace('/dashboard');
    });

  return (
    <AdminTabScreen tab="home" title={localizedCopy('lit.4e7afebcfb')} onBack={leave}>
      <View style={styles.identity}>
        <View style={styles.words}>
          <Text style={styles.eyebrow}>{localizedCopy('adminHome.mode')}</Text>
          <Text accessibilityRole="header" style={styles.title}>
            {localizedCopy(
              currentUser?.adminRole === 'super_admin' ? 'adminHome.superAdmin' : 'adminHome.control',
            )}
          </Text>
          <Text style={styles.text}>{localizedCopy('lang.admin.controlCentre')}</Text>
        </View>
        <SmallButton
          label={localizedCopy('adminHome.leave')}
          loading={leaving.busy !== null}
          onPress={leave}
        />
      </View>
      <TodayFigures />
      <HomeNote title="lang.admin.home.simple" text="lang.admin.home.structureHelp" />
    </AdminTabScreen>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  identity: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingBottom: spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  eyebrow: {
    fontSize: typography.fontSize.caption,
    fontWeight: typography.fontWeight.extraBold,
    letterSpacing: 0.6,
    color: colors.success,
  },
  title: {
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
