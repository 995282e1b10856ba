/*
 * Turns the details of a service into summary rows, one for the place and one or two for the time.
 * Missing details count as empty.
 */
import type { Transaction } from '@/api/transactions';
import type { SummaryRow } from '@/components/SummaryCard';
import { agreedTime } from '@/components/transactions/agreedTime';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/** What was agreed on a service: where, and in which time. */
export function useServiceFacts({ serviceDetails = {} }: Transaction) {
  const { t } = useContentConfig();
  const { serviceLocationType, location, expectedCompletionAt } = serviceDetails;
  const workTime = agreedTime(serviceDetails);
  // Used only without a location: a physical service then shows a dash, and any other type, even
  // an unset one, the remote wording.
  const elsewhere =
    serviceLocationType === 'physical_location' ? '—' : localizedCopy('lang.delivery.remoteDigital');
  const place: SummaryRow = { label: t('uiCopy.mahaliKd4c9ad'), value: location || elsewhere };
  // The working time is left out when there is none, but the deadline row is always present.
  const time: SummaryRow[] = [
    ...(workTime ? [{ label: t('uiCopy.mudaWaKaziKcb729d'), value: workTime }] : []),
    { label: t('uiCopy.mwishoWaKaziK20093e'), value: writtenMoment(expectedCompletionAt) },
  ];
  return { place, time };
}
