import { getMyAgentEarnings, requestAgentWithdrawal } from '@/api/earnings';
import { AgentEarningCard } from '@/components/earnings/cards';
import EarningsPage from '@/components/earnings/EarningsPage';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';

export default function AgentEarningsScreen() {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { data, ...reading } = useScreenQuery({
    queryKey: ['agent earnings', userKeyOf(currentUser)],
    queryFn: getMyAgentEarnings,
  });
  // Agents are shown no totals that may have changed since.
  const overview = reading.error ? undefined : data;
  return (
    <EarningsPage
      reading={reading}
      overview={overview}
      earnings={overview?.earnings ?? []}
      renderEarning={(earning, onReceipt) => <AgentEarningCard earning={earning} onReceipt={onReceipt} />}
      manual={overview?.controls.agentPayoutMode === 'manual'}
      automaticText={t('uiCopy.mapatoYakoHutumwaMojaKwaMojaBaadaKccc8ab')}
      withdrawalPrefix="agent_withdrawal_"
      requestWithdrawal={requestAgentWithdrawal}
      readWithdrawals={async () => (await getMyAgentEarnings()).withdrawals}
    />
  );
}
