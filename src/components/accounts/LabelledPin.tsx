/*
 * Wraps PinField with a visible name and one line of text beneath. That line shows the error if
 * there is one, else the hint, and disappears without either.
 */
import type { ComponentProps } from 'react';
import { Text, View } from 'react-native';

import PinField from '@/components/session/PinField';
import { themedStyles } from '@/theme/themedStyles';

/** A PIN among other fields of a form, with its name above it and a hint or a fault below. */
export default function LabelledPin({
  hint,
  error,
  ...pinProps
}: ComponentProps<typeof PinField> & { hint?: string; error?: string }) {
  // An empty error counts as none: the hint returns and the field is not marked wrong. `wrong` is
  // set after the spread, so the error decides it even if a caller passes its own.
  const styles = useStyles();
  return (
    <View style={styles.field}>
      <Text style={styles.label}>{pinProps.label}</Text>
      <PinField {...pinProps} wrong={Boolean(error)} />
      {error || hint ? (
        <Text
          accessibilityLiveRegion={error ? 'polite' : 'none'}
          style={[styles.hint, error ? styles.error : null]}
        >
          {error || hint}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * `error` sets nothing but the colour; size and line height still come from `hint`, under which it
 * is layered.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  field: { gap: spacing.xs },
  label: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  hint: {
    fontSize: typography.fontSize.xs,
    lineHeight: typography.lineHeight.xs,
    color: colors.textMuted,
  },
  error: { color: colors.danger },
}));
