/*
 * Shows the description of a service in a titled card, or nothing at all when there is none to
 * show.
 */
import { Text } from 'react-native';

import type { Transaction } from '@/api/transactions';
import Card from '@/components/Card';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** The work as the customer has described it, for both to measure by. */
export default function Agreement({ serviceDetails }: Pick<Transaction, 'serviceDetails'>) {
  // Both hooks run before the early return, because React needs the same hooks in the same order
  // on every render.
  const { t } = useContentConfig();
  const styles = useStyles();
  // Covers missing details as well as a missing or empty description.
  if (!serviceDetails?.description) return null;
  return (
    <Card>
      <Text style={styles.title}>{t('uiCopy.makubalianoYaHudumaKa3996a')}</Text>
      <Text style={styles.text}>{serviceDetails.description}</Text>
    </Card>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  text: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
