/*
 * Renders a row of tabs from a list of options and marks the one whose value equals `value`. The
 * choice belongs to the caller: a press only reports the option's value through `onChange`, and
 * the mark moves once the caller passes that value back. The number of options decides the font
 * size, the number of lines and how the width is shared.
 */
import { Pressable, Text, View } from 'react-native';

import { elevation } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

type SegmentsProps<T extends string> = {
  options: readonly { value: T; label: string }[];
  value: T;
  onChange: (value: T) => void;
};

/** Two to four views of one list, of which one shows. */
export default function Segments<T extends string>({ options, value, onChange }: SegmentsProps<T>) {
  const styles = useStyles();
  // Two options get two lines at the normal size, three get one line at the normal size, and four
  // or more get one line at the smaller caption size.
  const crowded = options.length > 3;
  // Two long labels have room for a second line, and need it on a small phone.
  const lines = options.length > 2 ? 1 : 2;
  return (
    <View accessibilityRole="tablist" style={styles.track}>
      {options.map((option) => {
        // A `value` that matches no option leaves every tab unmarked. Option values also serve as
        // React keys, so they must be unique.
        const selected = option.value === value;
        return (
          <Pressable
            key={option.value}
            accessibilityRole="tab"
            accessibilityLabel={option.label}
            aria-selected={selected}
            onPress={() => onChange(option.value)}
            style={[
              styles.segment,
              options.length > 2 && styles.asWideAsLabel,
              selected && [styles.selected, elevation.card],
            ]}
          >
            <Text
              numberOfLines={lines}
              adjustsFontSizeToFit
              style={[styles.label, crowded && styles.narrow, selected && styles.selectedLabel]}
            >
              {option.label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The transparent border holds the place of the selected one, so a change of tab does not shift
 * the layout. `asWideAsLabel` must come after `segment`: its `auto` basis replaces the zero basis
 * of `flex: 1`, so each tab starts from its label's width and only the spare room is split evenly.
 */
const useStyles = themedStyles(({ colors, radius, typography }) => ({
  track: { flexDirection: 'row', padding: 4, borderRadius: radius.md, backgroundColor: colors.surfaceAlt },
  segment: {
    flex: 1,
    minHeight: 44,
    paddingHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: radius.sm,
  },
  asWideAsLabel: { flexBasis: 'auto', minWidth: 44 },
  selected: { borderColor: colors.borderStrong, backgroundColor: colors.card },
  label: {
    textAlign: 'center',
    fontSize: typography.fontSize.xs,
    fontWeight: '600',
    color: colors.textSecondary,
  },
  narrow: { fontSize: typography.fontSize.caption },
  selectedLabel: { fontWeight: '800', color: colors.text },
}));
