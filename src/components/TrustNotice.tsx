/*
 * Shows a bordered box with a title and, where there is one, a message below it. One tone picks
 * the border, the ground and the title colour, while the message keeps the theme's secondary text
 * colour.
 */
import { Text, View } from 'react-native';

import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

type TrustNoticeProps = {
  title?: string;
  message?: string;
  /**
   * Doubles as the name of a theme colour: 'warning' reads colors.warning and colors.warningSoft.
   * A new tone needs both entries in the theme.
   */
  tone?: 'info' | 'success' | 'warning' | 'danger';
};

/** The boxed reassurance or warning beside a step that moves money. */
export default function TrustNotice({ title, message, tone = 'info' }: TrustNoticeProps) {
  // Read here because these colours depend on a prop, while useStyles builds its styles from the
  // theme alone.
  const { colors } = useTheme().theme;
  const styles = useStyles();
  return (
    <View style={[styles.box, { backgroundColor: colors[`${tone}Soft`], borderColor: colors[tone] }]}>
      <Text style={[styles.title, { color: colors[tone] }]}>{title}</Text>
      {message ? <Text style={styles.message}>{message}</Text> : null}
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  box: { borderWidth: 1, borderRadius: radius.md, padding: spacing.md, gap: spacing.xxs },
  title: { fontSize: typography.fontSize.base, fontWeight: typography.fontWeight.bold },
  message: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
