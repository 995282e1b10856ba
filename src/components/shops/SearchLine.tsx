/*
 * Puts a search field and a button side by side and sends both ways of submitting to one callback.
 * Typing only changes the caller's text; nothing is searched until the keyboard's key or the
 * button is pressed.
 */
import type { ComponentProps } from 'react';
import { Keyboard, Pressable, Text, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { themedStyles } from '@/theme/themedStyles';

import SearchBox from './SearchBox';

/**
 * These two are left out because they are set here: the button already shows a glass, and
 * submitting must lead to the search callback.
 */
type SearchLineProps = Omit<ComponentProps<typeof SearchBox>, 'onSubmitEditing' | 'glass'> & {
  /**
   * The button calls it without an argument and the keyboard with its event, so it should take the
   * words from the caller's own state.
   */
  onSearch: () => void;
};

/** A search that begins only when it is asked for: by the keyboard's search key, or by the button beside the box. */
export default function SearchLine({ onSearch, ...box }: SearchLineProps) {
  const styles = useStyles();
  return (
    <View style={styles.line}>
      <View style={styles.field}>
        <SearchBox {...box} glass={false} onSubmitEditing={onSearch} />
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={localizedCopy('courses.nav.search')}
        onPress={() => {
          // It would hide what is found.
          Keyboard.dismiss();
          onSearch();
        }}
        style={({ pressed }) => [styles.go, pressed && styles.pressed]}
      >
        <Text allowFontScaling={false} style={styles.glyph}>
          ⌕
        </Text>
      </Pressable>
    </View>
  );
}

/**
 * The button is 52 high, like the least height of the box beside it, so the two line up.
 */
const useStyles = themedStyles(({ colors, radius, spacing }) => ({
  line: { flexDirection: 'row', gap: spacing.xs },
  field: { flex: 1 },
  go: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
    backgroundColor: colors.surfaceAlt,
  },
  pressed: { opacity: 0.7 },
  glyph: { fontSize: 28, lineHeight: 32, color: colors.text },
}));
