/*
 * Shows a card with a title and a text, both given as copy keys and looked up with `localizedCopy`
 * on each render, so a caller passes keys and not finished words.
 */
import { Text } from 'react-native';

import Card from '@/components/Card';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { themedStyles } from '@/theme/themedStyles';

/** A few words that help an administrator on. */
export default function HomeNote({ title, text }: Record<'title' | 'text', CopyKey>) {
  const styles = useStyles();
  return (
    <Card>
      <Text style={styles.title}>{localizedCopy(title)}</Text>
      <Text style={styles.text}>{localizedCopy(text)}</Text>
    </Card>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.base, fontWeight: '700', color: colors.text },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
