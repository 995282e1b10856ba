import { Text } from 'react-native';

import type { PreloginSupportCase } from '@/api/support';
import DeskRecord from '@/components/admin/DeskRecord';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { writtenDay, writtenMoment } from '@/content/written';
import { themedStyles } from '@/theme/themedStyles';

type OwnerMarksProps = { account: PreloginSupportCase['claimedAccount']; hints: readonly CopyKey[] };

/** What the owner of an account can say of it, and whoever only wants it cannot. */
export default function OwnerMarks({ account, hints }: OwnerMarksProps) {
  const styles = useStyles();
  if (!account) return null;
  const { name, lastActivityAt, identityEnding, lastDeal } = account;
  return (
    <DeskRecord
      title={name}
      facts={[
        { label: localizedCopy('support.lastUsed'), value: writtenMoment(lastActivityAt) },
        { label: localizedCopy('support.identityNumber'), value: identityEnding && `…${identityEnding}` },
        {
          label: localizedCopy('support.lastDeal'),
          value: lastDeal && [lastDeal.product, writtenDay(lastDeal.createdAt)].filter(Boolean).join(', '),
        },
      ]}
    >
      <Text style={styles.hint}>{hints.map((hint) => localizedCopy(hint)).join(' ')}</Text>
    </DeskRecord>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  hint: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
