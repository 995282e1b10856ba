/*
 * Draws the facts of one service deal on a summary card, with a plain screen for the case that
 * there is no such deal. The rows handed in come first, and place, working time and end follow,
 * all read from the transaction's serviceDetails. The fallback screen needs a title alone and
 * shares nothing with the card.
 */
import type { Transaction } from '@/api/transactions';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { instantReplace } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';

import { agreedTime } from '../deals/agreedTime';
import EmptyList from '../EmptyList';
import Screen from '../Screen';
import SummaryCard, { type SummaryRow } from '../SummaryCard';

type ServiceFactsProps = { transaction: Transaction; /** Who and how much. */ rows: SummaryRow[] };

/** What was agreed on a service: where, for how long, until when. */
export default function ServiceFacts({ transaction, rows }: ServiceFactsProps) {
  const { t } = useContentConfig();
  // With the empty object, a transaction without details still gets its card, since reading the
  // fields below then gives undefined instead of throwing.
  const details = transaction.serviceDetails ?? {};
  const { serviceLocationType, location, expectedCompletionAt } = details;
  // An empty result drops the whole row further down, while the rows for place and end stay in any
  // case.
  const workTime = agreedTime(details);
  // Used when location is missing or empty: a physical job then shows "—", while another type, or
  // none at all, shows the remote wording.
  const elsewhere =
    serviceLocationType === 'physical_location' ? '—' : localizedCopy('lang.delivery.remoteDigital');
  return (
    <SummaryCard
      title={transaction.product}
      rows={[
        ...rows,
        { label: t('uiCopy.mahaliKd4c9ad'), value: location || elsewhere },
        ...(workTime ? [{ label: t('uiCopy.mudaWaKaziKcb729d'), value: workTime }] : []),
        { label: t('uiCopy.mwishoWaKaziK20093e'), value: writtenMoment(expectedCompletionAt) },
      ]}
    />
  );
}

/** For whoever comes here without a service of theirs. */
export function ServiceMissing({ title }: { title: string }) {
  const { t } = useContentConfig();
  return (
    <Screen header={{ title }}>
      <EmptyList
        icon="🛠️"
        title={t('uiCopy.muamalaWaHudumaHaujapatikanaKb9c573')}
        action={{ title: t('uiCopy.nendaActivityK89152c'), onPress: () => instantReplace('/activity') }}
      />
    </Screen>
  );
}
