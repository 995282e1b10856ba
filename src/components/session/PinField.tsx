import { useState, type Ref } from 'react';
import { Text, TextInput, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

export const PIN_LENGTH = 4;

type PinFieldProps = {
  label: string;
  /** What the PIN is asked for, from `describedBy`. */
  about?: object;
  value: string;
  onChange: (pin: string) => void;
  /** The keyboard's done key. */
  onSubmit: () => void;
  /** Takes nothing while a PIN is being checked. */
  disabled?: boolean;
  /** Shows the digits instead of dots. */
  revealed?: boolean;
  /** Shows the cells as wrong until the next change. */
  wrong?: boolean;
  autoFocus?: boolean;
  ref?: Ref<TextInput>;
};

/**
 * Takes the four digits of a PIN and nothing else. The cells are only shown: one field lies over them, because
 * a focus that hops from field to field loses digits on a slow phone.
 */
export default function PinField({
  label,
  about,
  value,
  onChange,
  onSubmit,
  disabled = false,
  revealed = false,
  wrong = false,
  autoFocus = false,
  ref,
}: PinFieldProps) {
  const styles = useStyles();
  const [focused, setFocused] = useState(false);

  // A whole PIN is typed anew, not mended digit by digit: a refused one at once, any other when it is touched.
  const whole = value.length === PIN_LENGTH;
  return (
    <View style={[styles.row, disabled && styles.disabled]}>
      {Array.from({ length: PIN_LENGTH }, (_, position) => (
        <View
          key={position}
          aria-hidden
          style={[
            styles.cell,
            position < value.length && styles.filled,
            focused && position === Math.min(value.length, PIN_LENGTH - 1) && styles.next,
            wrong && styles.wrong,
          ]}
        >
          <Text style={styles.digit}>{revealed ? value[position] : value[position] && '●'}</Text>
        </View>
      ))}
      <TextInput
        ref={ref}
        accessibilityLabel={label}
        {...about}
        value={value}
        // Locked, it would lose the phone's keyboard, and a focus would not bring that back.
        onChangeText={(text) => disabled || onChange(text.replace(/\D/g, '').slice(0, PIN_LENGTH))}
        onSubmitEditing={disabled ? undefined : onSubmit}
        submitBehavior="submit"
        returnKeyType="done"
        autoFocus={autoFocus}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        selectTextOnFocus={whole && !wrong}
        selection={whole && wrong ? { start: 0, end: PIN_LENGTH } : undefined}
        secureTextEntry={!revealed}
        keyboardType="number-pad"
        // No keyboard, browser or password store may offer to keep it.
        autoComplete="off"
        importantForAutofill="no"
        caretHidden
        selectionColor="transparent"
        style={styles.field}
      />
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  row: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'center', gap: spacing.sm },
  disabled: { opacity: 0.6 },
  cell: {
    flex: 1,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: radius.md,
    borderColor: colors.inputBorder,
    backgroundColor: colors.inputBackground,
  },
  filled: { borderColor: colors.borderStrong, backgroundColor: colors.surfaceAlt },
  next: { borderColor: colors.primary },
  wrong: { borderColor: colors.danger },
  digit: {
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  field: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    // The cells show all that it would. At 0, screen readers leave it out.
    opacity: 0.01,
  },
}));
