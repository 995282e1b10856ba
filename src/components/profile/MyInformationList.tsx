/*
 * Builds three sections of links from the feature switches, the person's role and the state of
 * their own shop, then renders what is left after filtering. Each entry says for itself whether it
 * is shown, so the conditions stay beside the entry and the rendering below needs to know none of
 * them. An entry either leads to a route or runs a function, as the shop entry does.
 */
import type { Href } from 'expo-router';
import { Text, View } from 'react-native';

import ListRow from '@/components/ListRow';
import Spinner from '@/components/Spinner';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useFeatureAvailability } from '@/hooks/useFeatureAvailability';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isOwnShopShown } from '@/rules/featureSwitches';
import { themedStyles } from '@/theme/themedStyles';

import { useOwnShop } from './useOwnShop';

/**
 * The union demands a route or a function, and rendering tells them apart by the presence of
 * `href`. While `waiting` is true the row is disabled and shows a spinner for its icon.
 */
type Door = { icon: string; title: string; shown: boolean; waiting?: boolean } & (
  { href: Href } | { onPress: () => void }
);

/** The doors to what concerns the account, as the operators' switches and the person's roles open them. */
export default function MyInformationList() {
  const { t, content } = useContentConfig();
  const { availability } = useFeatureAvailability();
  const { currentUser } = useAuth();
  const styles = useStyles();

  // Until the switches are known, everything counts as open.
  const isOn = (name: keyof NonNullable<typeof availability>) => availability?.[name] !== false;
  // Used twice: it is handed to `useOwnShop` and decides whether the shop entry is shown, so the
  // two can't disagree.
  const shopShown = isOwnShopShown(availability);
  const ownShop = useOwnShop(shopShown);
  // The role has no open default as the switches have: without a user this is false. For an agent
  // it is true until a switch is known to be off.
  const carriesParcels =
    currentUser?.role === 'agent' && isOn('vumaroDeliveryEnabled') && isOn('vumaroDeliveryVisible');

  // The shop's existence may not be known yet. The shop entry then reads as opening a new one, and
  // the business link waits for a definite true. The partner entry needs the content flag as well
  // as both switches. Delivery earnings need `carriesParcels` and the earnings switch, so an agent
  // with `earningsVisible` off sees neither earnings entry, only the payout details if those are
  // on.
  const sections: { title: string; doors: Door[] }[] = [
    {
      title: t('profile.myInformation.accountSection'),
      doors: [
        {
          icon: '📊',
          title: t('uiCopy.ripotiYanguK339271'),
          shown: isOn('reportsVisible'),
          href: '/reports',
        },
        {
          icon: '🔑',
          title: t('uiCopy.badilishaPinYaVumaroK3b2bf7'),
          shown: true,
          href: '/profile/change-pin',
        },
        {
          icon: '📱',
          title: t('profile.secondaryPhone.title'),
          shown: isOn('secondaryPhoneVisible'),
          href: '/profile/secondary-phone',
        },
      ],
    },
    {
      title: t('profile.myInformation.businessSection'),
      doors: [
        {
          icon: '🏪',
          title: ownShop.exists ? localizedCopy('lit.351acaa267') : t('uiCopy.funguaDukaLanguK27dc94'),
          shown: shopShown,
          waiting: ownShop.opening,
          onPress: ownShop.open,
        },
        {
          icon: '🔗',
          title: t('shops.businessLink.title'),
          shown: ownShop.exists === true,
          href: '/shops/business-link',
        },
        {
          icon: '🤝',
          title: t('uiCopy.jiajiriNaVumaroK5e0f8b'),
          shown:
            content.featureFlags.partnerProgram &&
            isOn('partnerProgramEnabled') &&
            isOn('partnerProgramVisible'),
          href: '/partner',
        },
      ],
    },
    {
      title: t('profile.myInformation.financeSection'),
      doors: [
        {
          icon: '💰',
          title: t('uiCopy.mapatoYanguK6d5d53'),
          shown: isOn('earningsVisible'),
          href: '/earnings',
        },
        {
          icon: '🛵',
          title: t('uiCopy.mapatoYaDeliveryKf576c2'),
          shown: carriesParcels && isOn('earningsVisible'),
          href: '/agent/earnings',
        },
        {
          icon: '🏦',
          title: t('uiCopy.taarifaZaKupokeleaMalipoK5705f3'),
          shown: isOn('payoutDetailsVisible'),
          href: '/seller/payout',
        },
      ],
    },
  ];

  return sections.map(({ title, doors }) => {
    // Filtering before rendering lets a section without entries vanish together with its title.
    // With `payoutDetailsVisible` and `earningsVisible` both off, the finance section is gone. The
    // account section always remains, since the PIN entry is shown unconditionally.
    const open = doors.filter(({ shown }) => shown);
    if (open.length === 0) return null;
    // Rows are keyed by icon, so icons must differ within a section. The shop's title can change
    // once its existence is known, while its key stays the same and the row is kept.
    return (
      <View key={title} style={styles.section}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {open.map((door) => (
          <ListRow
            key={door.icon}
            icon={door.waiting ? <Waiting /> : door.icon}
            title={door.title}
            disabled={door.waiting}
            onPress={'href' in door ? () => instantPush(door.href) : door.onPress}
          />
        ))}
      </View>
    );
  });
}

/** As wide as the icon in whose place it stands. */
function Waiting() {
  const styles = useStyles();
  return (
    <View style={styles.waiting}>
      <Spinner />
    </View>
  );
}

/**
 * The fixed width of the waiting box keeps the title from moving sideways when the spinner
 * replaces the icon.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  section: { gap: spacing.xs },
  waiting: { width: 44, alignItems: 'center' },
  title: {
    fontSize: typography.fontSize.xs,
    fontWeight: typography.fontWeight.extraBold,
    letterSpacing: 0.8,
    color: colors.textMuted,
  },
}));
