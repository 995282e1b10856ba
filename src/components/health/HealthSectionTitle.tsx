/*
 * Draws a section heading from plain text and marks it as a header for screen readers.
 */
import { Text } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

export default function HealthSectionTitle({ children }: { children: string }) {
  const styles = useStyles();
  return (
    <Text accessibilityRole="header" style={styles.title}>
      {children}
    </Text>
  );
}

/**
 * The negative bottom margin takes back part of the space below, so the heading sits closer to
 * what it introduces.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  title: {
    marginTop: spacing.xs,
    marginBottom: -spacing.xxs,
    fontSize: typography.fontSize.lg,
    lineHeight: typography.lineHeight.lg,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
}));
