/*
 * Draws five pressable stars for a score that the caller owns. A press only reports its number
 * through onChange; the stars change when the new score comes back as a prop. To assistive
 * technology the row is a radio group, so one star is checked while several may be lit: a score of
 * 3 fills the first three and checks the third. A score of 0 fills and checks none.
 */
import { Pressable, Text, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { themedStyles } from '@/theme/themedStyles';

type StarsProps = { score: number; disabled?: boolean; onChange: (score: number) => void };

export default function Stars({ score, disabled, onChange }: StarsProps) {
  const styles = useStyles();
  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      {[1, 2, 3, 4, 5].map((value) => (
        <Pressable
          key={value}
          accessibilityRole="radio"
          accessibilityLabel={localizedCopy('rating.stars', { count: value })}
          aria-checked={value === score}
          aria-disabled={disabled}
          disabled={disabled}
          onPress={() => onChange(value)}
          style={({ pressed }) => [styles.star, pressed && styles.pressed]}
        >
          <Text allowFontScaling={false} style={[styles.glyph, value <= score && styles.lit]}>
            {value <= score ? '★' : '☆'}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing }) => ({
  row: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'center', gap: spacing.xxs },
  star: { flex: 1, maxWidth: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
  pressed: { transform: [{ scale: 0.92 }] },
  glyph: { fontSize: 44, lineHeight: 54, color: colors.textMuted },
  lit: { color: colors.warning },
}));
