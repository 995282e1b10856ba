/*
 * Feeds the earnings page with the seller's figures, card and withdrawal calls. Until data arrives
 * the page gets an empty list, and manual is false, because a missing mode does not equal
 * 'manual'.
 */
import { getMySellerEarnings, requestSellerWithdrawal } from '@/api/earnings';
import { SellerEarningCard } from '@/components/earnings/cards';
import EarningsPage from '@/components/earnings/EarningsPage';
import { useEarnings } from '@/components/earnings/useEarnings';
import { useContentConfig } from '@/providers/ContentConfigProvider';

export default function SellerEarningsScreen() {
  const { t } = useContentConfig();
  const { data, ...reading } = useEarnings('seller earnings', getMySellerEarnings);
  // readWithdrawals calls the service again and does not take the list from data, which may date
  // from before a withdrawal.
  return (
    <EarningsPage
      reading={reading}
      overview={data}
      earnings={data?.earnings ?? []}
      renderEarning={(earning, onReceipt) => <SellerEarningCard earning={earning} onReceipt={onReceipt} />}
      manual={data?.controls.sellerPayoutMode === 'manual'}
      automaticText={t('uiCopy.mapatoYakoHutumwaMojaKwaMojaBaadaK9da8c2')}
      withdrawalPrefix="seller_withdrawal_"
      requestWithdrawal={requestSellerWithdrawal}
      readWithdrawals={async () => (await getMySellerEarnings()).withdrawals}
    />
  );
}
