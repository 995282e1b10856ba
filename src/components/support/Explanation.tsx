import { Text } from 'react-native';

import Card from '@/components/Card';
import { themedStyles } from '@/theme/themedStyles';

/** A few words on what a screen is for, or on what comes next. */
export default function Explanation({ title, text }: { title: string; text: string }) {
  const styles = useStyles();
  return (
    <Card>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.text}>{text}</Text>
    </Card>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.md, fontWeight: '800', color: colors.text },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
