/*
 * Shows what a case is about: the complaint, a table with the transaction, and the closing notice
 * once the case is resolved. The table grows by the rows of serviceRows when the deal is a
 * service. Everything is derived from the dispute passed in, and no state is kept. CaseComplaint
 * and ClosedNotice are exported because the decision section shows them without the rest.
 */
import { Text } from 'react-native';

import type { Dispute } from '@/api/disputes';
import Card from '@/components/Card';
import Pill from '@/components/Pill';
import SummaryCard from '@/components/SummaryCard';
import { statusWords } from '@/components/transactions/StatePill';
import TrustNotice from '@/components/TrustNotice';
import { localizedCopy } from '@/content/localizedCopy';
import { TRUST_LANGUAGE } from '@/content/trustLanguage';
import { writtenMoment } from '@/content/written';
import { themedStyles } from '@/theme/themedStyles';

/** What the case is about, and what was agreed when it is about work. */
export default function CaseSummary({ dispute }: { dispute: Dispute }) {
  const { status, transactionId } = dispute;
  return (
    <>
      <CaseComplaint dispute={dispute} />
      <SummaryCard
        rows={[{ label: localizedCopy('final.881b27a96e9e'), value: transactionId }, ...serviceRows(dispute)]}
      />
      {status === 'resolved' ? <ClosedNotice dispute={dispute} /> : null}
    </>
  );
}

/** What went wrong, in the words of the one who opened the case. */
export function CaseComplaint({ dispute }: { dispute: Dispute }) {
  const styles = useStyles();
  // The reason is printed as it was given, while status and role are codes that pass through
  // statusWords. Any status other than 'resolved' gets the warning tone, and an empty description
  // leaves no line behind.
  const { reason, description, status, openedByRole } = dispute;
  return (
    <Card>
      <Text style={styles.eyebrow}>{localizedCopy('lit.e735a098de')}</Text>
      <Text accessibilityRole="header" style={styles.title}>
        {reason}
      </Text>
      <Pill label={statusWords(status)} tone={status === 'resolved' ? 'success' : 'warning'} />
      <Text style={styles.opener}>
        {localizedCopy('lit.2bf611a7d9')} {statusWords(openedByRole)}
      </Text>
      {description ? <Text style={styles.description}>{description}</Text> : null}
    </Card>
  );
}

/** The decision is the last word of a closed case: a colleague may have taken it a moment ago. */
export const ClosedNotice = ({ dispute: { lastMessage } }: { dispute: Dispute }) => (
  <TrustNotice
    tone="success"
    title={localizedCopy('lit.fd6a6ad896')}
    message={[TRUST_LANGUAGE.resolvedChat, lastMessage].filter(Boolean).join('\n\n')}
  />
);

/**
 * The empty list for other kinds of deal lets the caller spread the result without a check of its
 * own. The default for serviceDetails keeps the destructuring below from throwing when a service
 * comes without details: its name and description then show as '—'.
 */
function serviceRows({ transactionType, serviceDetails = {}, serviceCompletion }: Dispute) {
  if (transactionType !== 'service') return [];
  const { serviceName, description, completionDurationLabel, expectedCompletionAt } = serviceDetails;
  // A missing completion, a missing list and an empty list all count as 0, so the row reads as
  // zero photos and is not left out.
  const photos = serviceCompletion?.attachments?.length ?? 0;
  // A text with its name in front: "Type: SERVICE".
  const [typeLabel = '', type = ''] = localizedCopy('lit.136ebf4d81').split(/(?<=:)\s*/);
  // The lookbehind in the split above keeps the colon with the label: "Type: SERVICE" becomes
  // "Type:" and "SERVICE". A translation without a colon would end up whole in the label, with an
  // empty value. For the time of completion, the written duration wins over the expected moment.
  return [
    { label: typeLabel, value: type },
    { label: localizedCopy('res.2e3d719673c9'), value: serviceName || '—' },
    { label: localizedCopy('final.c6fc4919b6c0'), value: description || '—', long: true },
    {
      label: localizedCopy('res.c2017b0a2748'),
      value: completionDurationLabel || writtenMoment(expectedCompletionAt),
    },
    { label: localizedCopy('lit.4d95ca6a91'), value: `${photos} ${localizedCopy('lit.9d7ee101f4')}` },
  ];
}

const useStyles = themedStyles(({ colors, typography }) => ({
  eyebrow: { fontSize: typography.fontSize.caption, fontWeight: '800', color: colors.textMuted },
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  opener: { fontSize: typography.fontSize.md, color: colors.textSecondary },
  description: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
