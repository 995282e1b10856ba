/*
 * Draws a single figure with its title in a Card, the value also going to the card as text along
 * with the label. The length of that text alone picks between the two value styles.
 */
import { Text } from 'react-native';

import Card from '@/components/Card';
import OneLine from '@/components/OneLine';
import { localizedCopy } from '@/content/localizedCopy';
import { largeTypeGrowth } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

type MetricProps = {
  title: string;
  value: string | number;
  /** Opens what was counted. */
  onPress?: () => void;
};

/** One figure of a report. */
export default function Metric({ title, value, onPress }: MetricProps) {
  // Length is counted on the written text, sign and separators included: "95%" has 3 characters
  // and 123456 has 6, so both stay large, while 1234567 has 7 and turns compact.
  const styles = useStyles();
  // A count has room to be large; an amount has not.
  const compact = String(value).length > 6;
  return (
    <Card label={title} value={String(value)} onPress={onPress} style={styles.metric}>
      <OneLine maxFontSizeMultiplier={largeTypeGrowth} style={compact ? styles.amount : styles.count}>
        {value}
      </OneLine>
      <Text style={styles.title}>{title}</Text>
      {onPress ? <Text style={styles.open}>{localizedCopy('adminHome.open')}</Text> : null}
    </Card>
  );
}

/**
 * The amount style keeps the taller line height of count despite its smaller font, so titles stay
 * level when both kinds share a row.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  metric: { flexGrow: 1, gap: spacing.xxs },
  count: {
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.black,
    color: colors.text,
  },
  amount: {
    fontSize: typography.fontSize.lg,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.black,
    color: colors.text,
  },
  title: { fontSize: typography.fontSize.xs, lineHeight: typography.lineHeight.xs, color: colors.textMuted },
  open: { fontSize: typography.fontSize.caption, fontWeight: '800', color: colors.success },
}));
