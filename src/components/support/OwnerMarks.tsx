/*
 * Turns the claimed account of a ticket into a record of labelled facts, with the hints set
 * beneath as one paragraph.
 */
import { Text } from 'react-native';

import type { PreloginSupportCase } from '@/api/support';
import DeskRecord from '@/components/admin/DeskRecord';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { writtenDay, writtenMoment } from '@/content/written';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Hints are copy keys, localized here and joined with spaces in the order given.
 */
type OwnerMarksProps = { account: PreloginSupportCase['claimedAccount']; hints: readonly CopyKey[] };

/** What the owner of an account can say of it, and whoever only wants it cannot. */
export default function OwnerMarks({ account, hints }: OwnerMarksProps) {
  const styles = useStyles();
  // A ticket without a claimed account draws nothing, so a caller can pass the field on untested.
  if (!account) return null;
  const { name, businessName, lastActivityAt, identityEnding, lastDeal, registered, movedAt, movesFrom } =
    account;
  // Each && lets a missing source stay an empty value instead of being written into text as
  // 'undefined'. An ending of '1234' is shown as '…1234'. A last deal without a product shows its
  // day alone, because the empty part is filtered out before the comma is set.
  return (
    <DeskRecord
      title={name}
      subtitle={businessName}
      facts={[
        { label: localizedCopy('support.lastUsed'), value: writtenMoment(lastActivityAt) },
        { label: localizedCopy('support.identityNumber'), value: identityEnding && `…${identityEnding}` },
        {
          label: localizedCopy('support.lastDeal'),
          value: lastDeal && [lastDeal.product, writtenDay(lastDeal.createdAt)].filter(Boolean).join(', '),
        },
        {
          label: localizedCopy('support.registeredBy'),
          value: registered && `${registered.by}, ${writtenDay(registered.createdAt)}`,
        },
        { label: localizedCopy('support.movedOff'), value: movedAt && writtenDay(movedAt) },
        { label: localizedCopy('support.movesFrom'), value: movesFrom },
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
