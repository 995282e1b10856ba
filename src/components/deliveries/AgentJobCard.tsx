/*
 * Shows one delivery job as a pressable card that opens the seller's delivery screen.
 * deliveryStatus alone selects among three looks: awaiting reassignment, in transit, and
 * everything else. It changes texts, pill and border, but not where a press leads.
 */
import { Text } from 'react-native';

import type { Transaction } from '@/api/transactions';
import Card from '@/components/Card';
import Pill from '@/components/Pill';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** The agent who carries the parcel, and the way to the order; says so when another must be found. */
export default function AgentJobCard({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { deliveryStatus, assignedAgentName, assignedAgentPhone } = transaction;
  // While true, the name and phone on the transaction are ignored even if still filled in, so a
  // former agent is not shown as the present one.
  const unassigned = deliveryStatus === 'awaiting_reassignment';
  const inTransit = deliveryStatus === 'in_transit';
  // Serves the card's label, the action line and, when unassigned, the pill, so that they stay in
  // step.
  const action = unassigned ? t('uiCopy.chaguaAgentMwingineK8fd2ea') : t('common.actions.continue');
  const title = t('uiCopy.vumaroDeliveryKbe72a8');

  // Missing details leave no gap: an assigned agent without a name gets a text from the copy, a
  // missing phone becomes '-'.
  return (
    <Card
      label={localizedCopy('tpl.30121bb456', { v0: title, v1: action })}
      value={inTransit ? t('uiCopy.onTransitKb7656b') : undefined}
      hint={localizedCopy('lit.82fbe3615a')}
      style={unassigned && styles.urgent}
      onPress={() => instantPush('/seller/delivery')}
    >
      <Text style={styles.title}>🛵 {title}</Text>
      <Text style={styles.fact}>
        {t('uiCopy.agentKe57732')}{' '}
        {unassigned ? localizedCopy('lit.543905ac77') : assignedAgentName || localizedCopy('lit.88a286bc76')}
      </Text>
      <Text style={styles.fact}>
        {t('uiCopy.simuKac9bbe')} {(!unassigned && assignedAgentPhone) || '-'}
      </Text>
      {inTransit ? (
        <Pill tone="info" label={t('uiCopy.onTransitKb7656b')} />
      ) : (
        <Pill tone="success" label={unassigned ? action : t('delivery.agent.availableJobs')} />
      )}
      <Text style={styles.action}>{action} ›</Text>
    </Card>
  );
}

/**
 * The thicker primary border marks only the case that asks for a new choice.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  urgent: { borderWidth: 2, borderColor: colors.primary },
  title: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  fact: { fontSize: typography.fontSize.md, color: colors.textSecondary },
  action: {
    marginTop: spacing.xs,
    fontSize: typography.fontSize.md,
    fontWeight: '800',
    color: colors.success,
  },
}));
