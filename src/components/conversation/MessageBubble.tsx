/*
 * Draws one message as a bubble, placed and coloured by its side, and offers its words for reading
 * aloud. The offer goes through the `ReadOut` context, whose value is a function or null.
 * `MessageList` gives a function only to the row of the newest message, and only when that came
 * while the list was open, so older bubbles stay silent.
 */
import { useContext, useEffect, type ReactNode } from 'react';
import { Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

import { ReadOut } from './readOut';

type MessageBubbleProps = {
  /** "system" stands for a word of the house itself, in the middle. */
  side: 'own' | 'other' | 'system';
  /** Who speaks, and as what. */
  sender: string;
  /**
   * Without it the bubble shows no text element, which suits a message that is only an attachment.
   */
  text?: string;
  /** What hangs on the message: a picture, a voice note, a file. */
  children?: ReactNode;
  /** When, and how far it got. */
  time: string;
};

export default function MessageBubble({ side, sender, text, children, time }: MessageBubbleProps) {
  const styles = useStyles();
  const readOut = useContext(ReadOut);
  // Sender "Seller" and text "Hello" give "Seller: Hello"; without a text it is "Seller" alone.
  // One's own message gives no words, so the effect below does nothing for it.
  const words = side === 'own' ? '' : [sender, text].filter(Boolean).join(': ');
  // Has to be an effect, because `readOut` sets state in the list, which must not happen during
  // rendering. The list makes a new `readOut` for each newest id, so a second message with the
  // same words is offered again.
  useEffect(() => {
    if (words) readOut?.(words);
  }, [readOut, words]);
  return (
    <View style={[styles.bubble, styles[side]]}>
      <Text style={styles.sender}>{sender}</Text>
      {text ? (
        <Text selectable style={styles.text}>
          {text}
        </Text>
      ) : null}
      {children}
      <Text style={styles.time}>{time}</Text>
    </View>
  );
}

/**
 * `own`, `other` and `system` are looked up by the value of `side`, so their names must match it.
 * They follow `bubble` in the style list, which lets `system` widen the limit from 86% to 94%.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  bubble: {
    maxWidth: '86%',
    gap: spacing.xxs,
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  own: {
    alignSelf: 'flex-end',
    borderBottomRightRadius: spacing.xxs,
    borderColor: colors.buyerBubbleBorder,
    backgroundColor: colors.buyerBubble,
  },
  other: {
    alignSelf: 'flex-start',
    borderBottomLeftRadius: spacing.xxs,
    borderColor: colors.border,
    backgroundColor: colors.surfaceAlt,
  },
  system: {
    alignSelf: 'center',
    maxWidth: '94%',
    borderColor: colors.systemBubbleBorder,
    backgroundColor: colors.systemBubble,
  },
  sender: { fontSize: typography.fontSize.caption, fontWeight: '700', color: colors.textSecondary },
  text: { fontSize: typography.fontSize.md, lineHeight: typography.lineHeight.md, color: colors.text },
  time: { alignSelf: 'flex-end', fontSize: 11, color: colors.textSecondary },
}));
