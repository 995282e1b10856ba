import { Text, View } from 'react-native';

import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

export type PillTone = 'neutral' | 'info' | 'success' | 'warning' | 'danger';

/** How something stands, in a soft colour of its own. */
export default function Pill({ label, tone = 'neutral' }: { label: string; tone?: PillTone }) {
  const { colors } = useTheme().theme;
  const styles = useStyles();
  const look =
    tone === 'neutral'
      ? { fill: colors.surfaceAlt, text: colors.textSecondary }
      : { fill: colors[`${tone}Soft`], text: colors[tone] };
  return (
    <View style={[styles.pill, { backgroundColor: look.fill }]}>
      <Text numberOfLines={2} style={[styles.label, { color: look.text }]}>
        {label}
      </Text>
    </View>
  );
}

const useStyles = themedStyles(({ radius, spacing, typography }) => ({
  pill: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingHorizontal: spacing.xs + 2,
    paddingVertical: 3,
    borderRadius: radius.pill,
  },
  label: { fontSize: typography.fontSize.caption, fontWeight: typography.fontWeight.bold },
}));
