/*
 * Draws the controls that choose which records of a desk show, and keeps no state of its own: the
 * typed search and the chosen filter come in as props, and each change goes straight back through
 * a callback. The type parameter `T` ties the options, the chosen value and `onChange` together,
 * so a desk with a union of filter names gets that same union back. The filtering itself is left
 * to the caller.
 */
import { Pressable, ScrollView, Text, View } from 'react-native';

import AppInput from '@/components/AppInput';
import { themedStyles } from '@/theme/themedStyles';

type DeskFiltersProps<T extends string> = {
  /** Leave it out where the records cannot be searched. Ask with `useSettled(search.value)`. */
  search?: { placeholder: string; value: string; onChange: (typed: string) => void };
  /**
   * `value` is also the React key of its chip, so no two options may share one. A count of 0 is
   * left out like a missing one: "Open" with count 3 reads "Open 3", with count 0 just "Open".
   */
  options: readonly { value: T; label: string; count?: number }[];
  value: T;
  onChange: (value: T) => void;
};

/** Which records of a desk show: a search, and one of many filters in a row that is pushed aside. */
export default function DeskFilters<T extends string>({
  search,
  options,
  value,
  onChange,
}: DeskFiltersProps<T>) {
  const styles = useStyles();
  return (
    <View style={styles.filters}>
      {search ? (
        <AppInput
          accessibilityLabel={search.placeholder}
          placeholder={search.placeholder}
          value={search.value}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="search"
          onChangeText={search.onChange}
        />
      ) : null}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        accessibilityRole="tablist"
        style={styles.track}
        contentContainerStyle={styles.chips}
      >
        {options.map((option) => {
          // A `value` that no option carries leaves the whole row unselected. Pressing the chip
          // that is already selected still calls `onChange`, with the same value.
          const selected = option.value === value;
          return (
            <Pressable
              key={option.value}
              accessibilityRole="tab"
              aria-selected={selected}
              onPress={() => onChange(option.value)}
              style={({ pressed }) => [styles.chip, selected && styles.selected, pressed && styles.pressed]}
            >
              <Text style={[styles.label, selected && styles.selectedLabel]}>
                {option.label}
                {option.count ? ` ${option.count}` : ''}
              </Text>
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, sizing, spacing, typography }) => ({
  filters: { gap: spacing.sm },
  // The row runs to both edges of the screen, so that it shows that there is more.
  track: { flexGrow: 0, marginHorizontal: -spacing.md },
  chips: { gap: spacing.xs, paddingHorizontal: spacing.md },
  chip: {
    minHeight: sizing.touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.pill,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  selected: { borderColor: colors.primary, backgroundColor: colors.primarySoft },
  pressed: { opacity: 0.78 },
  label: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  selectedLabel: { color: colors.success },
}));
