/*
 * Draws a fixed grid of emoji and hands the pressed one to `onChoose`; putting it into a text, and
 * closing the panel, is left to the caller.
 */
import { Pressable, Text, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Each emoji is also the React key of its button, so none may stand here twice. The groups of ten
 * match the rows on the screen.
 */
const EMOJI = [
  ...['😀', '😁', '😂', '😊', '😍', '🥰', '😎', '🤝', '👍', '🙏'],
  ...['✅', '❤️', '🎉', '📦', '🚚', '🛍️', '💬', '📷', '🎤', '⚠️'],
  ...['🙂', '😉', '😅', '🤔', '👏', '👌', '💯', '⭐', '🔥', '🙌'],
];

/**
 * The callback gets a string that can be longer than one code unit: '😀' has a length of 2. A
 * caller that moves a caret must count with the length.
 */
export default function EmojiPanel({ onChoose }: { onChoose: (emoji: string) => void }) {
  const styles = useStyles();
  return (
    <View accessibilityLabel={localizedCopy('chat.emojiPicker')} style={styles.panel}>
      {EMOJI.map((emoji) => (
        <Pressable
          key={emoji}
          accessibilityRole="button"
          accessibilityLabel={localizedCopy('chat.emoji', { v0: emoji })}
          onPress={() => onChoose(emoji)}
          style={({ pressed }) => [styles.place, pressed && styles.pressed]}
        >
          <Text allowFontScaling={false} style={styles.emoji}>
            {emoji}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * A `place` takes a tenth of the width, so ten make a row and the thirty fill three. Another width
 * needs other groups in `EMOJI` to keep the rows full.
 */
const useStyles = themedStyles(({ colors, radius, spacing }) => ({
  panel: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    padding: spacing.xxs,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
    backgroundColor: colors.surfaceAlt,
  },
  place: {
    width: '10%',
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.xs,
  },
  pressed: { backgroundColor: colors.border },
  emoji: { fontSize: 24, lineHeight: 30 },
}));
