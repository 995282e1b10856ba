import { Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/** An emoji that says what a row is about, on a soft square. */
export default function IconBox({ icon, large = false }: { icon: string; large?: boolean }) {
  const styles = useStyles();
  return (
    <View aria-hidden style={[styles.box, large && styles.largeBox]}>
      <Text style={large ? styles.largeIcon : styles.icon}>{icon}</Text>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius }) => ({
  box: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
    backgroundColor: colors.surfaceAlt,
  },
  icon: { fontSize: 22, lineHeight: 28 },
  largeBox: { width: 60, height: 60, borderRadius: radius.md, backgroundColor: colors.primarySoft },
  largeIcon: { fontSize: 30, lineHeight: 38 },
}));
