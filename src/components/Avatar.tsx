/*
 * Draws a circle with up to two initials from a name, hidden from screen readers.
 */
import { Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/** Stands for a person: the first letters of their names. */
export default function Avatar({ name, size = 44 }: { name: string; size?: number }) {
  const styles = useStyles();
  const round = { width: size, height: size, borderRadius: size / 2 };
  // Trimming keeps a leading space from producing an empty first word. Spreading a word splits it
  // by code point, so a surrogate pair stays whole. " asha m. juma" gives "am", and an empty name
  // gives "".
  const initials = name
    .trim()
    .split(/\s+/)
    .slice(0, 2)
    .map((word) => [...word][0] ?? '')
    .join('');
  return (
    <View aria-hidden style={[styles.circle, round]}>
      <Text allowFontScaling={false} style={[styles.initials, { fontSize: size * 0.36 }]}>
        {initials.toUpperCase()}
      </Text>
    </View>
  );
}

const useStyles = themedStyles(({ colors }) => ({
  circle: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.elevated },
  initials: { fontWeight: '800', color: colors.textInverse },
}));
