import { Text, View } from 'react-native';

import type { ServiceCompletion, Transaction } from '@/api/transactions';
import Card from '@/components/Card';
import { stateName } from '@/components/deals/StatePill';
import EvidenceGrid from '@/components/fulfilment/EvidenceGrid';
import Headline from '@/components/fulfilment/Headline';
import ProblemButton from '@/components/fulfilment/ProblemButton';
import ServiceFacts, { ServiceMissing } from '@/components/fulfilment/ServiceFacts';
import { useAcceptWork } from '@/components/fulfilment/useAcceptWork';
import { useLiveDeal } from '@/components/fulfilment/useLiveDeal';
import { useOutcome } from '@/components/fulfilment/useOutcome';
import WayHome from '@/components/fulfilment/WayHome';
import PrimaryButton from '@/components/PrimaryButton';
import Screen from '@/components/Screen';
import TrustNotice from '@/components/TrustNotice';
import { localizedCopy } from '@/content/localizedCopy';
import { tzs, writtenMoment } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { useTransaction } from '@/providers/TransactionProvider';
import { getDeadlineStatus } from '@/rules/deadlines';
import { normalizeHeadingCase } from '@/rules/headingCase';
import { getTransactionType } from '@/rules/transactions';
import { themedStyles } from '@/theme/themedStyles';

export default function ServiceCustomerScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { currentTransaction } = useTransaction();
  const mine =
    getTransactionType(currentTransaction) === 'service' && currentTransaction?.buyerId === currentUser?.id;
  return mine && currentTransaction ? (
    <OrderedService key={currentTransaction.id} transaction={currentTransaction} />
  ) : (
    <ServiceMissing title={t('service.customer.title')} />
  );
}

/** The customer follows the work, and judges it once it is reported done. */
function OrderedService({ transaction }: { transaction: Transaction }) {
  const { content, t } = useContentConfig();
  const refresh = useLiveDeal(transaction);
  const outcome = useOutcome(transaction);
  const { accepting, accept } = useAcceptWork(transaction);
  const overdue = getDeadlineStatus(transaction, useDeadlineClock()).canBuyerOpenDispute;
  const { status, serviceCompletion, serviceDetails } = transaction;
  const texts = content.serviceTransaction;
  const styles = useStyles();

  const toReview = accepting || status === 'awaiting_customer_confirmation' ? serviceCompletion : undefined;
  const underWay = status === 'payment_secured';
  const openDispute = () => instantPush('/dispute');

  function actions() {
    if (toReview) {
      return (
        <>
          <PrimaryButton
            title={accepting ? localizedCopy('manual.saving') : texts.customerAcceptLabel}
            disabled={accepting}
            onPress={accept}
          />
          <ProblemButton title={texts.customerDisputeLabel} disabled={accepting} onPress={openDispute} />
        </>
      );
    }
    if (!underWay) return <WayHome transaction={transaction} />;
    return overdue ? (
      <ProblemButton title={t('uiCopy.funguaMalalamikoK5192cf')} onPress={openDispute} />
    ) : null;
  }

  return (
    <Screen header={{ title: t('service.customer.title') }} refresh={refresh} footer={actions()}>
      <ServiceFacts
        transaction={transaction}
        rows={[
          { label: normalizeHeadingCase(t('uiCopy.mtoaHudumaK433051')), value: transaction.seller ?? '' },
          { label: t('uiCopy.kiasiKd46042'), value: tzs(transaction.amount) },
        ]}
      />
      {serviceDetails?.description ? (
        <Card>
          <Text style={styles.title}>{t('uiCopy.makubalianoYaHudumaKa3996a')}</Text>
          <Text style={styles.text}>{serviceDetails.description}</Text>
        </Card>
      ) : null}
      {toReview ? (
        <TrustNotice tone="success" title={texts.customerReviewTitle} message={texts.customerReviewMessage} />
      ) : underWay ? (
        <Headline
          icon={overdue ? '⏰' : '🛠️'}
          title={overdue ? t('uiCopy.hudumaImechelewaK7b7ed5') : t('uiCopy.kaziInaendeleaK10f8f0')}
          message={
            overdue
              ? t('uiCopy.mudaUliokubaliwaUmepitaHakunaRefundYaMojaKb17307')
              : t('uiCopy.mtoaHudumaBadoHajawasilishaUthibitishoWaKukamilishaK207bc8')
          }
        />
      ) : (
        <Headline
          icon="ℹ️"
          title={`${t('uiCopy.statusK11dc9e')} ${stateName(status)}`}
          message={t('uiCopy.funguaActivityKuonaHatuaYaSasaYaK066a8e')}
          {...outcome}
        />
      )}
      {toReview ? <Report {...toReview} /> : null}
    </Screen>
  );
}

function Report({ description, submittedAt, attachments = [] }: ServiceCompletion) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <View style={styles.report}>
      <Card>
        <Text style={styles.title}>{t('uiCopy.maelezoYaKaziKeb8930')}</Text>
        <Text style={styles.text}>{description}</Text>
        <Text style={styles.note}>
          {t('uiCopy.iliwasilishwaK044b65')} {writtenMoment(submittedAt)}
        </Text>
      </Card>
      {attachments.length > 0 ? (
        <EvidenceGrid photos={attachments} />
      ) : (
        <Text style={styles.note}>{t('uiCopy.hudumaHiiYaRemoteHaikuwaNaPichaKb13b1f')}</Text>
      )}
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  report: { gap: spacing.sm },
  title: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  text: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
  note: { fontSize: typography.fontSize.xs, color: colors.textMuted },
}));
