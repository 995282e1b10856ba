/*
 * Draws a box with its label and makes the whole row the press target. It is controlled: a press
 * proposes the opposite value, and the tick changes once the caller passes it back as `checked`.
 */
import { Pressable, Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

type CheckboxProps = { checked: boolean; onChange: (checked: boolean) => void; label: string };

/**
 * With `checked` true a press calls onChange(false). A caller that ignores the call leaves the box
 * as it was.
 */
export default function Checkbox({ checked, onChange, label }: CheckboxProps) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={checked}
      onPress={() => onChange(!checked)}
      style={styles.row}
    >
      <View style={[styles.box, checked && styles.checked]}>
        {checked ? <Text style={styles.mark}>✓</Text> : null}
      </View>
      <Text style={styles.label}>{label}</Text>
    </Pressable>
  );
}

/**
 * The label takes the width left beside the box, so long text wraps there, and the row grows
 * beyond its minimum height.
 */
const useStyles = themedStyles(({ colors, radius, sizing, spacing, typography }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: sizing.touchTarget },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: radius.xs,
    borderColor: colors.primary,
  },
  checked: { backgroundColor: colors.primary },
  mark: { fontSize: 15, lineHeight: 18, fontWeight: '900', color: colors.onPrimary },
  label: {
    flex: 1,
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.text,
  },
}));
