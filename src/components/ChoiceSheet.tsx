/*
 * Lists options in a modal at the lower edge, narrows them by what is typed and reports the one
 * pressed. The parent owns both `visible` and the current `value`; only the search text is state
 * here. Every way out, whether the back action, the area above, the cross or a row, runs through
 * `leave`, which resets the search, closes and then reports a choice if there was one.
 */
import { useState } from 'react';
import { FlatList, Pressable, Text, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { localizedCopy } from '@/content/localizedCopy';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import AppModal from './AppModal';

export type Choice<T extends string> = {
  /**
   * Also serves as the row's key in the list, so it must be unique among the options.
   */
  value: T;
  label: string;
  /**
   * A smaller line below the label; the search looks through it too.
   */
  detail?: string;
  icon?: string;
  /**
   * The row stays listed and can be found by searching, but it is dimmed and cannot be pressed.
   */
  disabled?: boolean;
};

type ChoiceSheetProps<T extends string> = {
  visible: boolean;
  title: string;
  options: readonly Choice<T>[];
  /**
   * With null or undefined no row is ticked.
   */
  value?: T | null;
  /**
   * Called after `onClose`, and also when the row already ticked is pressed again.
   */
  onChoose: (value: T) => void;
  onClose: () => void;
  /** Offers a search box, for lists longer than a screen. */
  searchPlaceholder?: string;
};

/** A list to choose one thing from, docked to the lower edge. */
export default function ChoiceSheet<T extends string>({
  visible,
  title,
  options,
  value,
  onChoose,
  onClose,
  searchPlaceholder,
}: ChoiceSheetProps<T>) {
  const { colors } = useTheme().theme;
  const { bottom } = useSafeAreaInsets();
  const styles = useStyles();
  const [search, setSearch] = useState('');
  // Typing " Month " searches for "month", which finds label "Savings" with detail "Monthly"
  // through the joined text "savings monthly". An empty search keeps all options, since every
  // string includes the empty one.
  const wanted = search.trim().toLowerCase();
  const shown = options.filter(({ label, detail }) =>
    `${label} ${detail ?? ''}`.toLowerCase().includes(wanted),
  );

  // Without an argument this is a dismissal. The search is cleared here because the state outlives
  // `visible` turning false: a parent that keeps the sheet mounted would otherwise reopen it with
  // the old filter.
  function leave(chosen?: T) {
    setSearch('');
    onClose();
    // Compared with undefined and not tested for truth, so that an option whose value is an empty
    // string is still reported. Running after `onClose` means that state set by `onChoose` is not
    // overwritten by the closing.
    if (chosen !== undefined) onChoose(chosen);
  }

  // The area above the sheet is a sibling and not a parent of it, so presses inside the sheet do
  // not close it. The list handles taps while the keyboard is up; otherwise the first tap on a
  // search result would merely hide the keyboard.
  return (
    <AppModal visible={visible} place="bottom" onRequestClose={() => leave()}>
      <Pressable
        accessibilityLabel={localizedCopy('kit.close')}
        style={styles.outside}
        onPress={() => leave()}
      />
      <View style={[styles.sheet, { paddingBottom: bottom + 16 }]}>
        <View style={styles.handle} />
        <View style={styles.head}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={localizedCopy('kit.close')}
            onPress={() => leave()}
            style={styles.close}
          >
            <Text style={styles.closeGlyph}>✕</Text>
          </Pressable>
        </View>
        {searchPlaceholder ? (
          <TextInput
            accessibilityLabel={searchPlaceholder}
            placeholder={searchPlaceholder}
            placeholderTextColor={colors.inputPlaceholder}
            value={search}
            onChangeText={setSearch}
            style={styles.search}
          />
        ) : null}
        <FlatList
          data={shown}
          keyExtractor={(option) => option.value}
          keyboardShouldPersistTaps="handled"
          renderItem={({ item }) => {
            const selected = item.value === value;
            return (
              <Pressable
                accessibilityRole="radio"
                accessibilityLabel={item.label}
                aria-checked={selected}
                aria-disabled={item.disabled}
                disabled={item.disabled}
                onPress={() => leave(item.value)}
                style={({ pressed }) => [
                  styles.option,
                  selected && styles.selected,
                  pressed && styles.pressed,
                  item.disabled && styles.disabled,
                ]}
              >
                {item.icon ? <Text style={styles.icon}>{item.icon}</Text> : null}
                <View style={styles.texts}>
                  <Text style={styles.label}>{item.label}</Text>
                  {item.detail ? <Text style={styles.detail}>{item.detail}</Text> : null}
                </View>
                {selected ? <Text style={styles.check}>✓</Text> : null}
              </Pressable>
            );
          }}
        />
      </View>
    </AppModal>
  );
}

/**
 * `outside` takes the height the sheet leaves over and keeps at least 80, so there is room to tap
 * beside a long list. The sheet may shrink and stops at 82%, beyond which the list scrolls.
 */
const useStyles = themedStyles(({ colors, radius, sizing, spacing, typography }) => ({
  outside: { flex: 1, minHeight: 80 },
  sheet: {
    flexShrink: 1,
    maxHeight: '82%',
    paddingHorizontal: spacing.md,
    paddingTop: spacing.xs,
    gap: spacing.xs,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: colors.card,
  },
  handle: {
    alignSelf: 'center',
    width: 40,
    height: 4,
    borderRadius: 2,
    backgroundColor: colors.borderStrong,
  },
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  close: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  closeGlyph: { fontSize: 18, color: colors.textMuted },
  search: {
    minHeight: sizing.touchTarget,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.sm,
    borderColor: colors.inputBorder,
    backgroundColor: colors.inputBackground,
    fontSize: typography.fontSize.base,
    color: colors.text,
  },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 56,
    paddingHorizontal: spacing.sm,
    borderRadius: radius.sm,
  },
  selected: { backgroundColor: colors.primarySoft },
  pressed: { backgroundColor: colors.surfaceAlt },
  disabled: { opacity: 0.45 },
  icon: { fontSize: 22, lineHeight: 28 },
  texts: { flex: 1, paddingVertical: spacing.xs },
  label: { fontSize: typography.fontSize.base, fontWeight: '600', color: colors.text },
  detail: { fontSize: typography.fontSize.xs, color: colors.textMuted },
  check: { fontSize: 18, fontWeight: '800', color: colors.success },
}));
