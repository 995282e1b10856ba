/*
 * Draws one pressable row for a closed part, in two looks that depend on whether `number` is
 * given. With a number the row is one of a list: a divider, a smaller mark and an arrow. Without
 * one it stands alone, with a tick, a larger title and the word for changing it. The row only
 * reports the press through `onOpen`; what opens is up to the parent.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

type ClosedPartProps = {
  /**
   * A small line above the title, left out when it is missing or empty.
   */
  label?: string;
  title: string;
  /** More about it, on a line of its own. */
  about?: string;
  /** How it stands, as a `Pill`. */
  state?: ReactNode;
  /** Holds words that are not saved yet. */
  unsaved: boolean;
  /** Its place among several below their heading, from 1. They are many, so each says little. */
  number?: number;
  onOpen: () => void;
};

/** A part of the course that is written; a press opens it again. */
export default function ClosedPart({ label, title, about, state, unsaved, number, onOpen }: ClosedPartProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Serves twice: screen readers hear it before the title in both looks, and it is printed at the
  // end of a row that stands alone. The mark and the arrow are hidden from them, so an unsaved
  // state is not read out by this row.
  const change = t('uiCopy.badiliK9a51df');
  // Compared with undefined, so even a 0 would count as a number. `unsaved` outranks both looks:
  // row 3 shows "3" when saved and the pencil when not.
  const among = number !== undefined;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${change}: ${title}`}
      onPress={onOpen}
      style={({ pressed }) => [styles.row, among && styles.among, pressed && styles.pressed]}
    >
      <Text aria-hidden style={[styles.mark, among && styles.number, unsaved && styles.unsaved]}>
        {unsaved ? '✎' : (number ?? '✓')}
      </Text>
      <View style={styles.texts}>
        {label ? <Text style={styles.label}>{label}</Text> : null}
        <Text numberOfLines={2} style={[styles.title, !among && styles.heading]}>
          {title}
        </Text>
        {about ? (
          <Text numberOfLines={2} style={styles.label}>
            {about}
          </Text>
        ) : null}
        {state}
      </View>
      {among ? (
        <Text aria-hidden style={styles.arrow}>
          ›
        </Text>
      ) : (
        <Text style={styles.change}>{change}</Text>
      )}
    </Pressable>
  );
}

/**
 * Order matters where these are combined: `unsaved` is applied after `mark` and `number`, so its
 * warning colour replaces theirs while the size of `number` stays.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 56,
    paddingVertical: spacing.xs,
  },
  among: { paddingVertical: spacing.sm, borderTopWidth: 1, borderTopColor: colors.divider },
  pressed: { backgroundColor: colors.surfaceAlt },
  mark: { width: 20, textAlign: 'center', fontSize: typography.fontSize.base, color: colors.success },
  number: { fontSize: typography.fontSize.sm, color: colors.textMuted },
  unsaved: { color: colors.warning },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  label: { fontSize: typography.fontSize.caption, color: colors.textMuted },
  title: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  heading: { fontSize: typography.fontSize.lg, lineHeight: typography.lineHeight.lg },
  arrow: { fontSize: typography.fontSize.lg, color: colors.textMuted },
  change: { fontSize: typography.fontSize.caption, fontWeight: '800', color: colors.success },
}));
