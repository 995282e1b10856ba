/*
 * Draws a centred text that acts as a button, with its title serving as both the visible words and
 * the spoken label.
 */
import { Pressable, Text } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/** A small way back to an earlier choice. */
export default function TextLink({ title, onPress }: { title: string; onPress: () => void }) {
  const styles = useStyles();
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={title} onPress={onPress} style={styles.link}>
      <Text style={styles.text}>{title}</Text>
    </Pressable>
  );
}

/**
 * The minimum height gives the small words the touch area of a small button, and justifyContent
 * keeps them in its middle.
 */
const useStyles = themedStyles(({ colors, sizing, typography }) => ({
  link: { alignSelf: 'center', minHeight: sizing.buttonHeightSm, justifyContent: 'center' },
  text: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.success },
}));
