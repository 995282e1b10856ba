import { Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

type IconBoxProps = {
  icon: string;
  large?: boolean;
  /** For a plain sign, which has no colours of its own. */
  tinted?: boolean;
};

/** An emoji that says what a row is about, on a soft square. */
export default function IconBox({ icon, large = false, tinted = false }: IconBoxProps) {
  const styles = useStyles();
  return (
    <View aria-hidden style={[styles.box, large && styles.largeBox, tinted && styles.tintedBox]}>
      <Text style={[large ? styles.largeIcon : styles.icon, tinted && styles.tintedIcon]}>{icon}</Text>
    </View>
  );
}

const useStyles = themedStyles(({ colors, isDark, radius }) => ({
  box: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
    // On navy a black phone would not be seen.
    backgroundColor: isDark ? colors.borderStrong : colors.surfaceAlt,
  },
  icon: { fontSize: 22, lineHeight: 28 },
  largeBox: { width: 60, height: 60, borderRadius: radius.md, backgroundColor: colors.primarySoft },
  tintedBox: { backgroundColor: colors.primarySoft },
  tintedIcon: { color: colors.success },
  largeIcon: { fontSize: 30, lineHeight: 38 },
}));
