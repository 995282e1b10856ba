/*
 * Draws the bottom bar with five places, of which the first depends on the person's workspaces and
 * the others lead to fixed routes. The bar chooses label, icon and action of the first place by
 * the same three cases: no workspace, one, or several. Each place works out its own label size
 * from the window width, since the words differ in length and share the width equally.
 */
import { Pressable, Text, useWindowDimensions, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { useBottomBar } from '@/hooks/useBottomBar';
import { showAlert } from '@/platform/alerts';
import { currentPageState } from '@/platform/chosenState';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { shortCount } from '@/rules/counts';
import { fontSize as fontSizes, spacing } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import type { RoleWorkspace, WorkspaceKey } from './useRoleWorkspaces';

/**
 * Must equal the number of places in the bar: the label size is reckoned from an equal share of
 * the width.
 */
const SLOTS = 5;

type BottomNavProps = {
  roleWorkspaces: readonly RoleWorkspace[];
  /**
   * Locks the first place only; the other four stay usable during a switch.
   */
  roleSwitchBusy: boolean;
  messageAttentionCount: number;
  onOpenWorkspace: (key: WorkspaceKey) => void;
};

/**
 * The bar of the dashboard. Its first place is the dashboard itself, or the door to the work that this
 * person does in the app.
 */
export default function BottomNav({
  roleWorkspaces,
  roleSwitchBusy,
  messageAttentionCount,
  onOpenWorkspace,
}: BottomNavProps) {
  const { t } = useContentConfig();
  const frame = useBottomBar();
  const styles = useStyles();

  // With an empty list only is undefined; with one workspace others is empty. Both the look and
  // the press of the first place rest on this split.
  const [only, ...others] = roleWorkspaces;
  const first = !only
    ? { icon: '🏠', label: t('dashboard.nav.home') }
    : others.length === 0
      ? { icon: only.icon, label: only.navLabel }
      : { icon: '💼', label: localizedCopy('lit.ebc6242725') };

  // Follows the cases of the label above, and the two must change together: none goes to the
  // dashboard, one opens directly, several ask first. With two workspaces the alert has three
  // buttons, the last being cancel.
  function openFirstNavSlot() {
    if (roleSwitchBusy) return;
    // Replaces the route, where the other places push theirs.
    if (!only) return instantReplace('/dashboard');
    if (others.length === 0) return onOpenWorkspace(only.key);
    showAlert(localizedCopy('lit.ebc6242725'), localizedCopy('lit.0bab2e80cf'), [
      ...roleWorkspaces.map(({ key, chooserLabel }) => ({
        text: chooserLabel,
        onPress: () => onOpenWorkspace(key),
      })),
      { text: t('common.actions.cancel'), style: 'cancel' as const },
    ]);
  }

  return (
    <View style={[styles.bar, frame]}>
      <Slot {...first} selected disabled={roleSwitchBusy} onPress={openFirstNavSlot} />
      <Slot icon="🛍️" label={t('dashboard.nav.shops')} onPress={() => instantPush('/shops')} />
      <Slot
        icon="💬"
        label={t('dashboard.nav.messages')}
        badgeCount={messageAttentionCount}
        onPress={() => instantPush('/messages')}
      />
      <Slot icon="🕓" label={t('dashboard.nav.activity')} onPress={() => instantPush('/activity')} />
      <Slot icon="👤" label={t('dashboard.nav.account')} onPress={() => instantPush('/profile')} />
    </View>
  );
}

type SlotProps = {
  icon: string;
  label: string;
  badgeCount?: number;
  selected?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/**
 * Draws one place of the bar. The icon and its badge are hidden from screen readers, so the count
 * is added to the spoken label instead; at zero there is neither badge nor spoken number.
 */
function Slot({ icon, label, badgeCount = 0, selected = false, disabled = false, onPress }: SlotProps) {
  const styles = useStyles();
  // The texts here have font scaling turned off: the label gets the person's scale through this
  // size, and applying it twice would burst the line.
  const fontSize = useLabelSize(label);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={badgeCount > 0 ? `${label}, ${shortCount(badgeCount)}` : label}
      {...currentPageState(selected)}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={8}
      onPress={onPress}
      style={styles.slot}
    >
      <View aria-hidden>
        <Text allowFontScaling={false} style={[styles.icon, !selected && styles.quietIcon]}>
          {icon}
        </Text>
        {badgeCount > 0 ? (
          <View style={styles.badge}>
            <Text allowFontScaling={false} style={styles.badgeText}>
              {shortCount(badgeCount)}
            </Text>
          </View>
        ) : null}
      </View>
      <Text
        numberOfLines={1}
        allowFontScaling={false}
        style={[styles.label, selected && styles.selectedLabel, { fontSize }]}
      >
        {label}
      </Text>
    </Pressable>
  );
}

/** Of a letter, in parts of the type size. */
const LETTER_WIDTH = 0.62;
/** Shorter words are not larger than this one. */
const USUAL_LETTERS = 'Activity'.length;

/** As large as the person's type, as long as the word stays on its line and clear of its neighbours. */
function useLabelSize(label: string): number {
  // Read through the hook, so that turning the device or changing the type size reckons the label
  // anew.
  const { width, fontScale } = useWindowDimensions();
  // The part taken off keeps neighbouring labels apart.
  const room = width / SLOTS - spacing.xs;
  // The smaller of two sizes wins: the caption size at the person's scale, or the largest that
  // fits. With a room of 62, a label of ten letters gets at most 62 / (0.62 × 10) = 10, and one of
  // four letters counts as eight and gets 12.5, so short words do not outgrow the rest.
  return Math.min(
    fontSizes.caption * fontScale,
    room / (LETTER_WIDTH * Math.max(label.length, USUAL_LETTERS)),
  );
}

/**
 * The badge is placed absolutely, so its coming and going does not move the icon, and its border
 * has the colour of the bar, which cuts it out from the icon beneath.
 */
const useStyles = themedStyles(({ colors, radius }) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 1,
    borderTopColor: colors.bottomNavBorder,
    backgroundColor: colors.bottomNav,
  },
  slot: { flex: 1, minHeight: 56, alignItems: 'center', justifyContent: 'center', gap: 2 },
  icon: { fontSize: 22, lineHeight: 28 },
  quietIcon: { opacity: 0.75 },
  label: { fontWeight: '600', color: colors.textMuted },
  selectedLabel: { fontWeight: '800', color: colors.success },
  badge: {
    position: 'absolute',
    top: -6,
    right: -14,
    minWidth: 20,
    height: 20,
    paddingHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    borderWidth: 2,
    borderColor: colors.bottomNav,
    backgroundColor: '#DC2626',
  },
  badgeText: { fontSize: 10, lineHeight: 12, fontWeight: '800', color: colors.textInverse },
}));
