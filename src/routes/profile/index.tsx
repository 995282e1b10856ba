/*
 * Shows the account of the current user and the ways leading on from it: personal details, health
 * and courses, language, appearance, legal pages, logging out and deletion. The user comes from
 * useAuth and the placing of features from useFeatureAvailability; either may be absent, and the
 * screen still draws with fallback values. Leaving the account is handed to useLeaveAccount, whose
 * pin props drive the PinVerificationModal at the bottom. Launcher opens routes inside the app,
 * LegalLink hands an address to openAddress.
 */
import type { Href } from 'expo-router';
import { Pressable, Text, View } from 'react-native';

import { ACCOUNT_DELETION_URL, PRIVACY_POLICY_URL } from '@/api/accountLinks';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import ListRow from '@/components/ListRow';
import Pill from '@/components/Pill';
import AppearanceCard from '@/components/profile/AppearanceCard';
import LanguageCard from '@/components/profile/LanguageCard';
import ProfilePhoto from '@/components/profile/ProfilePhoto';
import { useLeaveAccount } from '@/components/profile/useLeaveAccount';
import Screen from '@/components/Screen';
import PinVerificationModal from '@/components/session/PinVerificationModal';
import Spinner from '@/components/Spinner';
import SummaryCard from '@/components/SummaryCard';
import { localizedCopy } from '@/content/localizedCopy';
import { instantBackOr, instantPush } from '@/hooks/navigation';
import { useFeatureAvailability } from '@/hooks/useFeatureAvailability';
import { showAlert } from '@/platform/alerts';
import { openAddress } from '@/platform/openAddress';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { launcherPlaces } from '@/rules/launchers';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

export default function ProfileScreen() {
  // Its result is not used. localizedCopy is a plain function and cannot make this screen draw
  // again by itself; the hook ties the component to changes of the copy.
  useLocalizedCopyRevision();
  const { currentUser } = useAuth();
  const { availability } = useFeatureAvailability();
  const { t } = useContentConfig();
  const { colors } = useTheme().theme;
  // deleting both disables the delete button and swaps its text for a spinner, so a second tap
  // cannot start another deletion while one is running.
  const { deleting, logOut, deleteAccount, pin } = useLeaveAccount();
  const styles = useStyles();

  // With || an empty name falls back just as a missing one does. The result is used for the photo,
  // the heading and the summary row, so all three agree.
  const name = currentUser?.fullName || 'Mtumiaji';
  const phone = currentUser?.phone || '-';
  // Zero stands for "no score yet": a missing score and a score of 0 both show the new-member
  // text, while 4 shows as "4 / 5".
  const trustScore = currentUser?.trustScore || 0;
  // Both flags are needed. A user who is registered but has no PIN configured is shown as
  // incomplete, and so is a missing user.
  const active = Boolean(currentUser?.registrationComplete && currentUser.pinConfigured);
  const launchers = launcherPlaces(availability);

  // The row for personal details hides only on an explicit false, so it is there while
  // availability is still unknown. The health and courses rows work the other way round: each
  // appears only if launcherPlaces puts it at 'profile'.
  return (
    <Screen>
      <Pressable
        accessibilityRole="link"
        hitSlop={8}
        onPress={() => instantBackOr('/dashboard')}
        style={styles.back}
      >
        <Text style={styles.backText}>{t('uiCopy.backKc32ae9')}</Text>
      </Pressable>

      <ProfilePhoto name={name} />
      <View style={styles.person}>
        <Text accessibilityRole="header" style={styles.name}>
          {name}
        </Text>
        <Text style={styles.phone}>{phone}</Text>
      </View>

      <SummaryCard
        rows={[
          {
            label: t('uiCopy.trustScoreK2c7902'),
            value: trustScore > 0 ? `${trustScore} / 5` : t('profile.account.newMember'),
          },
          {
            label: t('uiCopy.accountStatusK6e702c'),
            value: active ? (
              <Pill label={t('profile.account.active')} tone="success" />
            ) : (
              <Pill label={t('profile.account.incomplete')} tone="warning" />
            ),
          },
          { label: t('uiCopy.accountTypeKff6962'), value: t('profile.account.registeredUser') },
        ]}
      />
      <SummaryCard
        rows={[
          { label: t('uiCopy.fullNameK64346b'), value: name },
          { label: t('auth.login.phoneLabel'), value: phone },
          { label: t('uiCopy.usernameK84c290'), value: currentUser?.username || '-' },
        ]}
      />

      {availability?.myInformationVisible !== false ? (
        <ListRow
          icon="🔐"
          title={t('uiCopy.taarifaZanguK8c8c0b')}
          subtitle={t('uiCopy.funguaDukaRipotiMapatoTaarifaZaMalipoKfe83bf')}
          wholeSubtitle
          onPress={() => instantPush('/profile/my-information')}
        />
      ) : null}
      {launchers.health === 'profile' ? (
        <Launcher
          icon="💚"
          title={t('dashboard.copy.kzUZORUZAV48e132c4')}
          label={localizedCopy('lit.00e1cb1cf2')}
          href="/health"
        />
      ) : null}
      {launchers.courses === 'profile' ? (
        <Launcher
          icon="🎓"
          title={t('courses.gateway.title')}
          label={localizedCopy('lit.b23d382adc')}
          href="/courses/categories"
        />
      ) : null}

      <LanguageCard />
      <AppearanceCard />

      <Card>
        <Text accessibilityRole="header" style={styles.legalTitle}>
          {t('uiCopy.faraghaNaAkauntiKf4c0fc')}
        </Text>
        <LegalLink title={t('uiCopy.seraYaFaraghaK022b32')} address={PRIVACY_POLICY_URL} />
        <LegalLink title={t('uiCopy.maelezoYaKufutaAkauntiK18822e')} address={ACCOUNT_DELETION_URL} />
      </Card>

      <AppButton title={t('profile.logoutButton')} variant="secondary" onPress={logOut} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('profile.deleteAccountButton')}
        aria-busy={deleting}
        aria-disabled={deleting}
        disabled={deleting}
        onPress={deleteAccount}
        style={styles.delete}
      >
        {deleting ? (
          <Spinner color={colors.danger} />
        ) : (
          <Text style={styles.deleteText}>{t('profile.deleteAccountButton')}</Text>
        )}
      </Pressable>
      <PinVerificationModal {...pin} />
    </Screen>
  );
}

/**
 * href has the router's own type, so a route is checked when the code is compiled. label is passed
 * to ListRow separately from the visible title.
 */
type LauncherProps = { icon: string; title: string; label: string; href: Href };

const Launcher = ({ icon, title, label, href }: LauncherProps) => (
  <ListRow icon={icon} title={title} label={label} onPress={() => instantPush(href)} />
);

/**
 * The title is both the visible text and the accessibility label, so the arrow beside it is not
 * part of what a screen reader is given as the name.
 */
function LegalLink({ title, address }: { title: string; address: string }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // A rejected openAddress ends in an alert. Without the catch the tap would seem to do nothing,
  // and the rejection would go unhandled.
  const open = () =>
    openAddress(address).catch(() => showAlert(t('profile.link.errorTitle'), t('profile.link.errorMessage')));
  return (
    <Pressable accessibilityRole="link" accessibilityLabel={title} onPress={open} style={styles.legalLink}>
      <Text style={styles.legalText}>{title}</Text>
      <Text style={styles.legalArrow}>↗</Text>
    </Pressable>
  );
}

/**
 * The pressable rows have a minimum height of 44 or 48 so that short text still leaves enough to
 * touch. The back link adds a hitSlop of 8 on each side, which makes at least 44 + 8 + 8 = 60 in
 * height, while alignSelf keeps it from stretching across the whole width.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  back: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },
  backText: { fontSize: typography.fontSize.base, fontWeight: '700', color: colors.success },
  person: { alignItems: 'center', gap: 2 },
  name: { fontSize: 24, lineHeight: 32, fontWeight: '900', textAlign: 'center', color: colors.text },
  phone: { fontSize: typography.fontSize.md, textAlign: 'center', color: colors.textMuted },
  legalTitle: { fontSize: typography.fontSize.sm, fontWeight: '800', color: colors.text },
  legalLink: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  legalText: { fontSize: typography.fontSize.md, color: colors.textSecondary },
  legalArrow: { fontSize: 18, color: colors.textMuted },
  delete: { minHeight: 48, alignItems: 'center', justifyContent: 'center', marginTop: spacing.xs },
  deleteText: {
    fontSize: typography.fontSize.sm,
    fontWeight: '700',
    textDecorationLine: 'underline',
    color: colors.danger,
  },
}));
