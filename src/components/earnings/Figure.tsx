/*
 * Draws a bordered tile with an amount above its label. The tile is a single element to a screen
 * reader, which hears the label first and then the amount, the reverse of what the eye meets. The
 * value comes in as finished text, so formatting is up to the caller.
 */
import { Text, View } from 'react-native';

import OneLine from '@/components/OneLine';
import { largeTypeGrowth } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

/** One total, above its name. */
export default function Figure({ label, value }: { label: string; value: string }) {
  const styles = useStyles();
  return (
    <View accessible accessibilityLabel={`${label}, ${value}`} style={styles.tile}>
      <OneLine maxFontSizeMultiplier={largeTypeGrowth} style={styles.value}>
        {value}
      </OneLine>
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

/**
 * `flexGrow` lets a tile take up room that its parent has to spare.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  tile: {
    flexGrow: 1,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  value: {
    fontSize: typography.fontSize.xl,
    lineHeight: typography.lineHeight.xl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  label: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
