/*
 * Draws a text field with an optional label above, a prefix inside the box and one caption below.
 * The caller's props go on to the native input, while focus and error state decide the outline.
 * Generated ids link label and caption to the input, so that a screen reader hears what belongs to
 * it.
 */
import { useId, useState, type Ref } from 'react';
import { StyleSheet, Text, TextInput, View, type TextInputProps } from 'react-native';

import { describedBy } from '@/platform/screenReader';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

export type AppInputProps = TextInputProps & {
  /**
   * Not picked out below, so it travels with the remaining props to the native input.
   */
  ref?: Ref<TextInput>;
  label?: string;
  helperText?: string;
  /**
   * Takes the helper text's place, turns the outline to the danger colour, marks the input invalid
   * and has the caption announced politely.
   */
  errorText?: string;
  prefix?: string;
};

/**
 * What stands before the spread of the remaining props, such as the accessibility label, can be
 * replaced by the caller; what comes after it, such as the placeholder colour, cannot.
 */
export default function AppInput({
  label,
  helperText,
  errorText,
  prefix,
  editable = true,
  multiline = false,
  style,
  onFocus,
  onBlur,
  ...textInputProps
}: AppInputProps) {
  const { colors } = useTheme().theme;
  const styles = useStyles();
  const labelId = useId();
  const captionId = useId();
  const [focused, setFocused] = useState(false);
  // An error outranks focus: a field with an error keeps the danger colour while somebody types in
  // it.
  const outline = errorText ? colors.danger : focused ? colors.primary : colors.inputBorder;
  // An empty error text counts as none, so the helper text shows again.
  const caption = errorText || helperText;
  // The caption follows the alignment of the typed text: a centred code gets a centred caption.
  // Without a style there is nothing to flatten, hence the empty object.
  const { textAlign } = StyleSheet.flatten(style) ?? {};

  return (
    <View style={styles.field}>
      {label ? (
        <Text nativeID={labelId} style={styles.label}>
          {label}
        </Text>
      ) : null}
      <View
        style={[
          styles.box,
          multiline && styles.tallBox,
          { borderColor: outline, backgroundColor: editable ? colors.inputBackground : colors.surfaceAlt },
        ]}
      >
        {prefix ? (
          <View style={styles.prefix}>
            <Text style={styles.prefixText}>{prefix}</Text>
          </View>
        ) : null}
        <TextInput
          accessibilityLabel={label}
          accessibilityLabelledBy={label && !textInputProps.accessibilityLabel ? labelId : undefined}
          {...describedBy(caption, [captionId])}
          aria-invalid={errorText ? true : undefined}
          {...textInputProps}
          editable={editable}
          multiline={multiline}
          placeholderTextColor={colors.inputPlaceholder}
          selectionColor={colors.primary}
          cursorColor={colors.primary}
          textAlignVertical={multiline ? 'top' : 'center'}
          onFocus={(event) => {
            // The handler here replaces the caller's, which therefore has to be called by hand.
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[styles.text, multiline ? styles.tallText : styles.lineText, style]}
        />
      </View>
      {caption ? (
        <Text
          nativeID={captionId}
          accessibilityLiveRegion={errorText ? 'polite' : 'none'}
          style={[styles.caption, { textAlign }, !!errorText && styles.error]}
        >
          {caption}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The text may shrink to nothing beside the prefix, so a long entry does not push the box wider.
 */
const useStyles = themedStyles(({ colors, radius, sizing, spacing, typography }) => ({
  field: { alignSelf: 'stretch', gap: spacing.xs },
  label: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: sizing.inputHeight,
    borderWidth: 1.5,
    borderRadius: radius.md,
    overflow: 'hidden',
  },
  tallBox: { minHeight: 104 },
  prefix: {
    minWidth: 56,
    height: sizing.inputHeight,
    paddingHorizontal: spacing.sm,
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: 1,
    borderRightColor: colors.border,
  },
  prefixText: { fontSize: typography.fontSize.base, fontWeight: '700', color: colors.text },
  text: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: spacing.md,
    fontSize: typography.fontSize.base,
    fontWeight: '500',
    color: colors.text,
    // Browsers draw a ring of their own unless the outline has a style.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  lineText: { minHeight: sizing.inputHeight - 2 },
  tallText: { minHeight: 102, paddingVertical: spacing.sm },
  caption: {
    paddingHorizontal: spacing.xxs,
    fontSize: typography.fontSize.caption,
    lineHeight: typography.lineHeight.caption,
    color: colors.textMuted,
  },
  error: { color: colors.danger },
}));
