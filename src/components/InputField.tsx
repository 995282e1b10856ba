/*
 * Wraps a text input with an optional label, prefix and hint, and ties these together for screen
 * readers by id. The text itself belongs to the parent, through `value` and `onChangeText`; the
 * field keeps only whether it has the focus, for its border. Props it does not handle itself,
 * `ref` among them, are passed straight on to the input.
 */
import { useId, useState, type Ref } from 'react';
import { Text, TextInput, View, type TextInputProps } from 'react-native';

import { describedBy } from '@/platform/screenReader';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

/**
 * `onFocus` is not on offer, because the field sets its own handler after the spread and a
 * caller's would be lost. The same holds for `onBlur`, which is therefore taken out and called by
 * hand.
 */
type InputFieldProps = Pick<
  TextInputProps,
  | 'placeholder'
  | 'value'
  | 'onChangeText'
  | 'onBlur'
  | 'keyboardType'
  | 'editable'
  | 'autoCapitalize'
  | 'maxLength'
  | 'multiline'
> & {
  /** For `useFieldFocus`. */
  ref?: Ref<TextInput>;
  /**
   * Without it, the placeholder serves as the accessible name.
   */
  label?: string;
  /**
   * Drawn beside the input and not part of `value`, so `onChangeText` does not report it.
   */
  prefix?: string;
  /** What belongs in the field, where the label does not say it, or what the entry comes to. */
  hint?: string;
};

/** The plain labelled input of the transaction, delivery and payout forms. */
export default function InputField({
  label,
  prefix,
  hint,
  keyboardType = 'default',
  editable = true,
  autoCapitalize = 'none',
  onBlur,
  ...textInputProps
}: InputFieldProps) {
  // Placeholder, selection and cursor colours are props of the input, not styles, so they are read
  // from the theme here.
  const { colors } = useTheme().theme;
  const styles = useStyles();
  // Generated for each instance, so that several fields on one page do not point to each other's
  // label or hint.
  const labelId = useId();
  const hintId = useId();
  const [focused, setFocused] = useState(false);
  return (
    <View style={styles.field}>
      {label ? (
        <Text nativeID={labelId} style={styles.label}>
          {label}
        </Text>
      ) : null}
      <View style={[styles.box, !editable && styles.lockedBox, focused && styles.focusedBox]}>
        {prefix ? <Text style={styles.prefix}>{prefix}</Text> : null}
        <TextInput
          accessibilityLabel={label || textInputProps.placeholder}
          accessibilityLabelledBy={label && labelId}
          {...describedBy(hint, [hintId])}
          {...textInputProps}
          keyboardType={keyboardType}
          editable={editable}
          autoCapitalize={autoCapitalize}
          placeholderTextColor={colors.inputPlaceholder}
          selectionColor={colors.primary}
          cursorColor={colors.primary}
          textAlignVertical={textInputProps.multiline ? 'top' : 'center'}
          onFocus={() => setFocused(true)}
          onBlur={(event) => {
            // The border is reset first, then the caller's handler runs with the same event.
            setFocused(false);
            onBlur?.(event);
          }}
          style={[styles.text, textInputProps.multiline && styles.lines, !editable && styles.lockedText]}
        />
      </View>
      {hint ? (
        <Text nativeID={hintId} style={styles.hint}>
          {hint}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * `focusedBox` changes the border and `lockedBox` the background, so the two can be combined. A
 * multiline input starts at a height of 110 instead of 54, and the box grows with it.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  // With the gap of the page, fields and what follows them stand 18 apart.
  field: { alignSelf: 'stretch', gap: spacing.xs, marginBottom: 2 },
  label: { fontSize: 14, fontWeight: '700', color: colors.text },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: 58,
    paddingHorizontal: spacing.md,
    borderWidth: 1.4,
    borderRadius: 18,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  lockedBox: { backgroundColor: colors.surfaceAlt },
  focusedBox: { borderColor: colors.primary },
  prefix: { fontSize: 16, fontWeight: '700', color: colors.text },
  text: {
    flex: 1,
    minWidth: 0,
    minHeight: 54,
    fontSize: 15,
    fontWeight: '500',
    color: colors.text,
    // Browsers draw a ring of their own unless the outline has a style.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  lines: { minHeight: 110, paddingVertical: spacing.md },
  lockedText: { color: colors.textSecondary },
  hint: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textMuted,
  },
}));
