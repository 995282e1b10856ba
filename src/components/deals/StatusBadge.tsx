/*
 * Draws a small pill with a dot and a word for a transaction status. LOOKS maps each known status
 * to a copy key and a Tone, and a Tone holds names of theme colours, not colours themselves, so
 * they are looked up in the current theme at render. A status without an entry still gets a badge,
 * in neutral tones.
 */
import { Text, View } from 'react-native';

import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { STATUS } from '@/rules/transactionStatus';
import { useTheme, type ThemeColors } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

/**
 * ink colours the dot and the text, fill the background, outline the border.
 */
type Tone = { ink: keyof ThemeColors; fill: keyof ThemeColors; outline: keyof ThemeColors };

const WARNING: Tone = { ink: 'warning', fill: 'warningSoft', outline: 'systemBubbleBorder' };
const DANGER: Tone = { ink: 'danger', fill: 'dangerSoft', outline: 'danger' };
const NEUTRAL: Tone = { ink: 'text', fill: 'surfaceAlt', outline: 'border' };

/**
 * A status added to STATUS needs its own entry here, or its raw value is shown to the person.
 */
const LOOKS: Record<string, { label: CopyKey; tone: Tone }> = {
  [STATUS.PENDING]: { label: 'lit.c8aca3c1a6', tone: WARNING },
  [STATUS.PAID]: {
    label: 'lit.eaf5e99c99',
    tone: { ink: 'info', fill: 'infoSoft', outline: 'sellerBubbleBorder' },
  },
  [STATUS.WAITING]: { label: 'lit.a2323c795f', tone: WARNING },
  [STATUS.COMPLETED]: {
    label: 'final.22a970d2e5b1',
    tone: { ink: 'success', fill: 'successSoft', outline: 'buyerBubbleBorder' },
  },
  [STATUS.CANCELLED]: {
    label: 'lit.a1bf92eff4',
    tone: { ink: 'textMuted', fill: 'surfaceAlt', outline: 'border' },
  },
  [STATUS.DISPUTED]: { label: 'lit.465681c687', tone: DANGER },
  [STATUS.FAILED]: { label: 'lit.d3437ac9da', tone: DANGER },
};

/** How a deal stands, in one word and one colour. */
export default function StatusBadge({ status }: { status: string }) {
  useLocalizedCopyRevision();
  const { colors } = useTheme().theme;
  const styles = useStyles();
  // Undefined for an unlisted status: 'xyz' would give the text 'xyz' with the NEUTRAL tone.
  const look = LOOKS[status];
  const { ink, fill, outline } = look?.tone ?? NEUTRAL;
  return (
    <View style={[styles.badge, { backgroundColor: colors[fill], borderColor: colors[outline] }]}>
      <View style={[styles.dot, { backgroundColor: colors[ink] }]} />
      <Text style={[styles.label, { color: colors[ink] }]}>{look ? localizedCopy(look.label) : status}</Text>
    </View>
  );
}

/**
 * A radius of 4 on a side of 8 makes the dot a circle.
 */
const useStyles = themedStyles(({ radius, spacing, typography }) => ({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    paddingHorizontal: spacing.sm,
    paddingVertical: 5,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  label: { fontSize: typography.fontSize.caption, fontWeight: '800' },
}));
