import { getMySellerEarnings, requestSellerWithdrawal } from '@/api/earnings';
import { SellerEarningCard } from '@/components/earnings/cards';
import EarningsPage from '@/components/earnings/EarningsPage';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';

export default function SellerEarningsScreen() {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { data, ...reading } = useScreenQuery({
    queryKey: ['seller earnings', userKeyOf(currentUser)],
    queryFn: getMySellerEarnings,
  });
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
