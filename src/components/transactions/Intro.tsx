import { Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/** What a screen is about, in large; it scrolls away with the rest, which a small phone needs the room for. */
export default function Intro({ title, message }: { title: string; message: string }) {
  const styles = useStyles();
  return (
    <View style={styles.texts}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.message}>{message}</Text>
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  texts: { gap: spacing.xxs },
  title: { fontSize: 26, lineHeight: 34, fontWeight: '900', color: colors.text },
  message: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
