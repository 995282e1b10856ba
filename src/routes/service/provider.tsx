/*
 * Lets the seller of a service transaction report the finished work and, once that is done, turns
 * the same route into a waiting page. The outer component settles type and ownership first and
 * mounts the inner one only with a transaction at hand, so the inner hooks need no empty case. The
 * inner one then picks between two pages: the form, whose texts, photos and sending live in
 * useWorkReport, and a page without inputs for a submitted or otherwise settled transaction. Both
 * use the same summary card and the same refresh.
 */
import type { Transaction } from '@/api/transactions';
import AppInput from '@/components/AppInput';
import PrimaryButton from '@/components/PrimaryButton';
import Screen from '@/components/Screen';
import Agreement from '@/components/service/Agreement';
import EvidenceField from '@/components/service/EvidenceField';
import ServiceMissing from '@/components/service/ServiceMissing';
import WorkState from '@/components/service/WorkState';
import { useServiceFacts } from '@/components/service/useServiceFacts';
import { useWorkReport } from '@/components/service/useWorkReport';
import SummaryCard from '@/components/SummaryCard';
import ChatButton from '@/components/transactions/ChatButton';
import SilentBuyer from '@/components/transactions/SilentBuyer';
import { useLiveTransaction } from '@/components/transactions/useLiveTransaction';
import { useOutcome } from '@/components/transactions/useOutcome';
import { usePayoutRows } from '@/components/transactions/usePayoutRows';
import WayHome from '@/components/transactions/WayHome';
import { localizedCopy } from '@/content/localizedCopy';
import { tzs } from '@/content/written';
import { useOwnTransaction } from '@/hooks/useOwnTransaction';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { getTransactionType } from '@/rules/transactions';

export default function ServiceProviderScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const ownTransaction = useOwnTransaction();
  // With neither a transaction nor a user, both ids are undefined and compare equal, so the second
  // test alone does not prove ownership. That is why the return below asks for the transaction
  // again, which also narrows its type for the child.
  const mine =
    getTransactionType(ownTransaction) === 'service' && ownTransaction?.sellerId === currentUser?.id;
  // The key binds the child's state to one transaction. Another id mounts it anew, so a
  // half-written report cannot carry over to a different job.
  return mine && ownTransaction ? (
    <ProvidedService key={ownTransaction.id} transaction={ownTransaction} />
  ) : (
    <ServiceMissing title={t('service.provider.title')} />
  );
}

/** The provider reports finished work, and then waits for the customer's word. */
function ProvidedService({ transaction }: { transaction: Transaction }) {
  const { content, t } = useContentConfig();
  const refresh = useLiveTransaction(transaction);
  const outcome = useOutcome(transaction);
  const report = useWorkReport(transaction);
  const { submitting } = report;
  const { status, serviceCompletion, serviceDetails } = transaction;
  // The live transaction can show the report before its last answer is here.
  const submitted = status === 'awaiting_customer_confirmation' || Boolean(serviceCompletion);
  const texts = content.serviceTransaction;

  const { place, time } = useServiceFacts(transaction);
  const payout = usePayoutRows(transaction);
  // An empty name falls back to the general wording too, not just a missing one.
  const customer = transaction.buyerName || localizedCopy('deep.912dda7b602c');
  // Built before the branch because both pages show it. The payout rows join only after a report:
  // a transaction with an outcome but no report gets the customer, the amount, the time and the
  // place, without them.
  const facts = (
    <SummaryCard
      title={transaction.product}
      rows={[
        { label: t('uiCopy.mtejaK912dda'), value: customer },
        { label: t('uiCopy.kiasiKd46042'), value: tzs(transaction.amount) },
        ...(submitted ? payout : []),
        ...time,
        place,
      ]}
    />
  );

  if (submitted || outcome) {
    // The outcome is spread last, so whatever it carries replaces the default icon, tone and
    // texts. Without an outcome the spread adds nothing, and the texts about the submitted report
    // stay.
    return (
      <Screen
        header={{ title: t('service.provider.title') }}
        refresh={refresh}
        footer={<WayHome transaction={transaction} />}
      >
        <SilentBuyer transaction={transaction} />
        <WorkState
          icon="✅"
          tone={outcome ? 'info' : 'success'}
          title={texts.providerSubmittedTitle}
          message={texts.providerSubmittedMessage}
          {...outcome}
        />
        {facts}
        <ChatButton transaction={transaction} />
        <Agreement serviceDetails={serviceDetails} />
      </Screen>
    );
  }

  // The button, the description and the photos all follow the one submitting flag, so they are
  // locked and released together. Photos are required only for work at a physical location;
  // missing service details count as not required.
  return (
    <Screen
      header={{ title: t('service.provider.title') }}
      refresh={refresh}
      footer={
        <PrimaryButton
          title={submitting ? t('uiCopy.inawasilishaK543caa') : texts.providerCompletionLabel}
          disabled={submitting}
          onPress={report.submit}
        />
      }
    >
      {facts}
      <ChatButton transaction={transaction} />
      <Agreement serviceDetails={serviceDetails} />
      <AppInput
        ref={report.fields.of('description')}
        label={t('service.provider.evidenceLabel')}
        placeholder={t('service.provider.evidencePlaceholder')}
        helperText={`${localizedCopy('service.cannotBeDone', { v0: transaction.id })} ${localizedCopy('service.doNotReport')}`}
        value={report.description}
        multiline
        maxLength={3000}
        editable={!submitting}
        onChangeText={report.setDescription}
      />
      <EvidenceField
        photos={report.photos}
        required={serviceDetails?.serviceLocationType === 'physical_location'}
        disabled={submitting}
        onAdd={report.addPhoto}
        onRemove={report.removePhoto}
      />
    </Screen>
  );
}
