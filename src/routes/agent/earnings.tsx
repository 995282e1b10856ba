/*
 * Feeds an agent's earnings into the shared EarningsPage, together with the agent's own card,
 * withdrawal request and prefix.
 */
import { getMyAgentEarnings, requestAgentWithdrawal } from '@/api/earnings';
import { AgentEarningCard } from '@/components/earnings/cards';
import EarningsPage from '@/components/earnings/EarningsPage';
import { useEarnings } from '@/components/earnings/useEarnings';
import { useContentConfig } from '@/providers/ContentConfigProvider';

export default function AgentEarningsScreen() {
  const { t } = useContentConfig();
  // When reading fails, older data is withheld as well: the overview is undefined, the list of
  // earnings is empty and manual is false. The withdrawals are read by a separate call to
  // getMyAgentEarnings, so they do not depend on this copy.
  const { data, ...reading } = useEarnings('agent earnings', getMyAgentEarnings);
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
