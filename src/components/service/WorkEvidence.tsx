/*
 * Shows a report in its evidence form when there is one, and otherwise a card saying that there is
 * none. Both branches have a heading with the same words, so the block is recognisable either way.
 */
import { Text } from 'react-native';

import type { ServiceCompletion } from '@/api/transactions';
import Card from '@/components/Card';
import { localizedCopy } from '@/content/localizedCopy';
import { themedStyles } from '@/theme/themedStyles';

import ReportedWork from './ReportedWork';

/** What shows at a desk that work was done, or that its provider has not said so yet. */
export default function WorkEvidence({ report }: { report?: ServiceCompletion }) {
  // Called ahead of the branch, although only the empty card uses it, because hooks may not depend
  // on a condition.
  const styles = useStyles();
  if (report) return <ReportedWork evidence report={report} />;
  return (
    <Card>
      <Text accessibilityRole="header" style={styles.title}>
        {localizedCopy('adminTransactions.evidence')}
      </Text>
      <Text style={styles.text}>{localizedCopy('adminTransactions.noEvidence')}</Text>
    </Card>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.base, fontWeight: '700', color: colors.text },
  text: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
