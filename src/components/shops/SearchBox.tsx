/*
 * Draws a text field for searching, with an optional glass in front and a button that empties it.
 * The text lives with the caller: typing and clearing both go through the same callback, and the
 * field shows whatever value comes back.
 */
import type { Ref } from 'react';
import { Pressable, Text, TextInput, View, type TextInputProps } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

type SearchBoxProps = Pick<TextInputProps, 'placeholder' | 'autoFocus' | 'onSubmitEditing'> & {
  /**
   * Not taken out of the props below, so it travels with the rest to the text input, and the
   * caller can focus the field itself.
   */
  ref?: Ref<TextInput>;
  value: string;
  onChangeText: (value: string) => void;
  /** False where a button beside the box shows the glass already: small phones need the room for the words. */
  glass?: boolean;
};

/**
 * The remaining props are spread first, so the settings fixed here win over them. The placeholder
 * doubles as the accessibility label, because the box has no visible label. The clear button
 * exists only while there is text, and it reports an empty string like any other change.
 */
export default function SearchBox({ value, onChangeText, glass = true, ...textInputProps }: SearchBoxProps) {
  const { colors } = useTheme().theme;
  const styles = useStyles();
  return (
    <View style={styles.box}>
      {glass ? <Text style={styles.icon}>🔍</Text> : null}
      <TextInput
        {...textInputProps}
        accessibilityLabel={textInputProps.placeholder}
        value={value}
        onChangeText={onChangeText}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        enterKeyHint="search"
        placeholderTextColor={colors.inputPlaceholder}
        selectionColor={colors.primary}
        cursorColor={colors.primary}
        style={styles.text}
      />
      {value ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={localizedCopy('category.clearSearch')}
          onPress={() => onChangeText('')}
          style={styles.clear}
        >
          <Text style={styles.cross}>×</Text>
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * Only the left side is padded: the clear button reaches the right edge, and its 48 by 52 points
 * are all touchable. The zero minimum width lets the field shrink beside it in a browser.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: 52,
    paddingLeft: spacing.md,
    borderWidth: 1,
    borderRadius: radius.md,
    borderColor: colors.border,
    backgroundColor: colors.surfaceAlt,
  },
  icon: { fontSize: 18, lineHeight: 24 },
  text: {
    flex: 1,
    minWidth: 0,
    height: 52,
    fontSize: typography.fontSize.base,
    color: colors.text,
    // Browsers draw a ring of their own unless the outline has a style.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  clear: { width: 48, height: 52, alignItems: 'center', justifyContent: 'center' },
  cross: { fontSize: 26, lineHeight: 30, color: colors.textMuted },
}));
