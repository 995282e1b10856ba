import type { Ref } from 'react';
import { TextInput } from 'react-native';

import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

export const PIN_LENGTH = 4;

type PinFieldProps = {
  label: string;
  value: string;
  onChange: (pin: string) => void;
  /** The keyboard's done key. */
  onSubmit: () => void;
  disabled?: boolean;
  /** Shows the digits instead of dots. */
  revealed?: boolean;
  autoFocus?: boolean;
  ref?: Ref<TextInput>;
};

/** Takes the four digits of a PIN and nothing else. */
export default function PinField({
  label,
  value,
  onChange,
  onSubmit,
  disabled = false,
  revealed = false,
  autoFocus = false,
  ref,
}: PinFieldProps) {
  const { colors } = useTheme().theme;
  const styles = useStyles();
  return (
    <TextInput
      ref={ref}
      accessibilityLabel={label}
      value={value}
      onChangeText={(text) => onChange(text.replace(/\D/g, '').slice(0, PIN_LENGTH))}
      onSubmitEditing={onSubmit}
      submitBehavior="submit"
      returnKeyType="done"
      editable={!disabled}
      autoFocus={autoFocus}
      secureTextEntry={!revealed}
      keyboardType="number-pad"
      // No keyboard, browser or password store may offer to keep it.
      autoComplete="off"
      importantForAutofill="no"
      placeholder="••••"
      placeholderTextColor={colors.inputPlaceholder}
      selectionColor={colors.primary}
      cursorColor={colors.primary}
      style={styles.field}
    />
  );
}

const useStyles = themedStyles(({ colors, radius, sizing, spacing, typography }) => ({
  field: {
    alignSelf: 'stretch',
    minWidth: 0,
    minHeight: sizing.inputHeight,
    paddingHorizontal: spacing.md,
    borderWidth: 1.5,
    borderRadius: radius.md,
    borderColor: colors.inputBorder,
    backgroundColor: colors.inputBackground,
    color: colors.text,
    fontSize: typography.fontSize.xxl,
    fontWeight: typography.fontWeight.bold,
    letterSpacing: 10,
    textAlign: 'center',
  },
}));
