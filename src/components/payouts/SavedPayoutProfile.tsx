/*
 * Shows a saved payout profile as a card of labelled rows, with a button below that reports to
 * `onEdit`. It only reads the profile it is given and changes nothing. The mode decides the icon
 * and the wording of the labels, while the values come from the profile, with mode and provider
 * turned into readable names.
 */
import { Text, View } from 'react-native';

import type { PayoutProfile } from '@/api/payoutProfiles';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import { localizedCopy } from '@/content/localizedCopy';
import { channelName } from '@/content/moneyChannels';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { PAYOUT_ICONS, PAYOUT_MODES } from '@/rules/payoutProviders';
import { themedStyles } from '@/theme/themedStyles';

/**
 * The parent owns the profile and decides what editing means; nothing is loaded here, so a profile
 * must exist before this is rendered.
 */
type SavedPayoutProfileProps = { profile: PayoutProfile; onEdit: () => void };

/** Where the money goes, with as much of the number as the service shows. */
export default function SavedPayoutProfile({ profile, onEdit }: SavedPayoutProfileProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { mode, provider, accountName, accountNumberMasked } = profile;
  // Only 'mobile' gets the network and phone labels. Every other mode, including one this app
  // doesn't list, gets the bank and account labels.
  const mobile = mode === 'mobile';
  // Looks the mode up among those the app has an icon and a text for. 'mobile' finds itself and is
  // shown by its translated name; a mode outside the list gives undefined, and then the bank icon
  // and the raw mode text stand in for them.
  const known = PAYOUT_MODES.find((one) => one === mode);
  return (
    <>
      <Card style={styles.card}>
        <View style={styles.top}>
          <View style={styles.circle}>
            <Text style={styles.icon}>{PAYOUT_ICONS[known ?? 'bank']}</Text>
          </View>
          <Text accessibilityRole="header" style={styles.title}>
            {t('payout.profile.savedTitle')}
          </Text>
        </View>
        <SavedRow
          label={t('payout.profile.methodLabel')}
          value={known ? localizedCopy(`payout.${known}`) : mode}
        />
        <SavedRow
          label={mobile ? t('payout.profile.networkLabel') : t('payout.profile.bankLabel')}
          value={channelName(provider)}
        />
        <SavedRow label={t('payout.profile.nameLabel')} value={accountName} />
        <SavedRow
          label={mobile ? t('payout.profile.numberLabel') : t('payout.profile.accountLabel')}
          value={accountNumberMasked}
        />
      </Card>
      <AppButton title={t('payout.profile.editButton')} variant="secondary" onPress={onEdit} />
    </>
  );
}

/**
 * Draws its own line at the top, so the first row is also parted from the heading above it.
 */
function SavedRow({ label, value }: { label: string; value: string }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

/**
 * The card's gap is 0 because the rows bring their own padding and top border; a gap would add
 * uneven room around those lines.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  card: { gap: 0 },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingBottom: spacing.sm },
  circle: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.primarySoft,
  },
  icon: { fontSize: 24, lineHeight: 32 },
  title: {
    flex: 1,
    fontSize: typography.fontSize.md,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  row: { gap: 2, paddingVertical: spacing.sm, borderTopWidth: 1, borderTopColor: colors.divider },
  label: { fontSize: typography.fontSize.xs, color: colors.textMuted },
  value: { fontSize: 17, lineHeight: 24, fontWeight: typography.fontWeight.bold, color: colors.text },
}));
