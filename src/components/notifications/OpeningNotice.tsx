/*
 * Floats a pill with a spinner and a word near the top of the screen once it has been mounted for
 * 300 ms. It has no prop to show or hide it: the parent mounts it when an opening starts and
 * unmounts it when that ends.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import Spinner from '@/components/Spinner';
import { localizedCopy } from '@/content/localizedCopy';
import { elevation } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

/** What opens sooner needs no word. */
const PATIENCE_MS = 300;

/** Tells, over whatever screen is open, that a tapped notice is on its way to its own. */
export default function OpeningNotice() {
  const { top } = useSafeAreaInsets();
  const styles = useStyles();
  const [late, setLate] = useState(false);
  // The timer starts once per mount, and unmounting cancels it, so a quick opening draws nothing.
  // Left mounted across two openings, it would not wait a second time.
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  if (!late) return null;
  // `pointerEvents="none"` lets touches through to the screen beneath. An inset of 47 puts the
  // pill at 55, clear of the status bar.
  return (
    <View pointerEvents="none" style={[styles.place, { top: top + 8 }]}>
      <View accessibilityLiveRegion="polite" style={[styles.pill, elevation.dialog]}>
        <Spinner />
        <Text style={styles.label}>{localizedCopy('manual.opening')}</Text>
      </View>
    </View>
  );
}

/**
 * `left` and `right` at 0 span the screen, so `alignItems` can centre a pill of any width.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.pill,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  label: { fontSize: typography.fontSize.sm, fontWeight: typography.fontWeight.bold, color: colors.text },
}));
