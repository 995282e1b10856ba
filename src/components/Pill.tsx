/*
 * Draws a short label in a rounded box whose colours follow from a tone. The tone picks an entry
 * in a table of theme colour names, and those names are looked up in the current theme at each
 * render, so the table itself holds no colours. Sizes and spacing come from the themed styles, and
 * the tone's colours are laid over them inline.
 */
import { Text, View } from 'react-native';

import { useTheme, type ThemeColors } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

export type PillTone = 'neutral' | 'muted' | 'info' | 'success' | 'warning' | 'danger';

export type PillProps = {
  label: string;
  tone?: PillTone;
  /** Shown with an outline and a dot, for the one state that a screen is about. */
  badge?: boolean;
};

/** How something stands, in a soft colour of its own. */
export default function Pill({ label, tone = 'neutral', badge = false }: PillProps) {
  const { colors } = useTheme().theme;
  const styles = useStyles();
  // The outline is used with `badge` alone. `warning`, for example, gives `warning` ink on
  // `warningSoft`, and as a badge also a `systemBubbleBorder` border.
  const { ink, fill, outline } = LOOKS[tone];
  return (
    <View
      style={[
        styles.pill,
        { backgroundColor: colors[fill] },
        badge && [styles.badge, { borderColor: colors[outline] }],
      ]}
    >
      {badge ? <View style={[styles.dot, { backgroundColor: colors[ink] }]} /> : null}
      <Text style={[styles.label, { color: colors[ink] }]}>{label}</Text>
    </View>
  );
}

/**
 * Holds keys of the theme's colours, so a key that the theme does not have fails type checking.
 */
type Look = Record<'ink' | 'fill' | 'outline', keyof ThemeColors>;

/**
 * A tone added to `PillTone` does not compile until it has an entry here. `neutral` and `muted`
 * differ in their ink alone.
 */
const LOOKS: Record<PillTone, Look> = {
  neutral: { ink: 'text', fill: 'disabled', outline: 'border' },
  muted: { ink: 'textSecondary', fill: 'disabled', outline: 'border' },
  info: { ink: 'info', fill: 'infoSoft', outline: 'sellerBubbleBorder' },
  success: { ink: 'success', fill: 'successSoft', outline: 'buyerBubbleBorder' },
  warning: { ink: 'warning', fill: 'warningSoft', outline: 'systemBubbleBorder' },
  danger: { ink: 'danger', fill: 'dangerSoft', outline: 'danger' },
};

const useStyles = themedStyles(({ radius, spacing, typography }) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingHorizontal: spacing.xs + 2,
    paddingVertical: 3,
    borderRadius: radius.pill,
  },
  badge: { gap: 6, paddingHorizontal: spacing.sm, paddingVertical: 5, borderWidth: 1 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  label: { flexShrink: 1, fontSize: typography.fontSize.caption, fontWeight: typography.fontWeight.bold },
}));
