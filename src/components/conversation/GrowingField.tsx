import type { Ref } from 'react';
import { TextInput, type TextInputProps, type TextStyle } from 'react-native';

import { sendByKey } from '@/platform/keyboard';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

type GrowingFieldProps = TextInputProps & {
  ref?: Ref<TextInput>;
  /** Enter on a computer's keyboard. Without it, that begins a new line, too. */
  onSend?: () => void;
};

/** A field as tall as its text, up to some five lines; then the text scrolls in it. */
export default function GrowingField({ onSend, style, ...textInputProps }: GrowingFieldProps) {
  const { colors } = useTheme().theme;
  const styles = useStyles();
  return (
    <TextInput
      {...textInputProps}
      multiline
      {...sendByKey(onSend)}
      placeholderTextColor={colors.inputPlaceholder}
      selectionColor={colors.primary}
      cursorColor={colors.primary}
      style={[styles.field, style]}
    />
  );
}

// Phones grow a field by themselves, browsers have to be told; the toolkit's types don't know the word.
const growsInBrowsers = { fieldSizing: 'content' } as TextStyle;

const useStyles = themedStyles(({ colors, typography }) => ({
  field: {
    ...growsInBrowsers,
    minWidth: 0,
    minHeight: 44,
    maxHeight: 124,
    paddingVertical: 11,
    fontSize: typography.fontSize.md,
    lineHeight: 21,
    color: colors.text,
    textAlignVertical: 'center',
    // Browsers draw a ring of their own unless the outline has a style.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
}));
