/*
 * Lists delivery agents as cards, each with a button that hands the whole agent back to the
 * caller. It holds no state: the caller supplies the agents, who is being booked and who had the
 * job before, and reacts to onChoose. The two places are the same on every card and are only
 * displayed; no matching or sorting is done here.
 */
import { Text, View } from 'react-native';

import type { DeliveryAgent } from '@/api/deliveries';
import AppButton from '@/components/AppButton';
import Avatar from '@/components/Avatar';
import Card from '@/components/Card';
import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

type AgentListProps = {
  title: string;
  /**
   * Shown in the given order; ids must be unique, since they are the React keys and also decide
   * the busy and former marks.
   */
  agents: readonly DeliveryAgent[];
  /** The ids of those who have had the job before. */
  formerAgents?: readonly string[];
  pickupLocation: string;
  destination: string;
  /** The agent who is being given the job; nobody else can be chosen meanwhile. */
  busyAgentId?: string | null;
  onChoose: (agent: DeliveryAgent) => void;
};

/**
 * Without formerAgents and busyAgentId no card is marked and every button is open, which is how
 * the search in BookAgent uses it.
 */
export default function AgentList({
  title,
  agents,
  formerAgents = [],
  pickupLocation,
  destination,
  busyAgentId,
  onChoose,
}: AgentListProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // With busyAgentId 'b', agent b's button shows loading while the buttons of a, b and c are all
  // disabled. The hint drops empty parts, so a missing phone leaves the name without a trailing
  // comma.
  return (
    <View style={styles.list}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {agents.map((agent) => (
        <Card key={agent.id}>
          <View style={styles.person}>
            <Avatar name={agent.name} />
            <View style={styles.texts}>
              <Text style={styles.name}>{agent.name}</Text>
              <Text style={styles.phone}>{agent.phone}</Text>
            </View>
            <AppButton
              title={t('uiCopy.chaguaKee1794')}
              variant="ghost"
              size="sm"
              fullWidth={false}
              loading={agent.id === busyAgentId}
              disabled={Boolean(busyAgentId)}
              accessibilityHint={[agent.name, agent.phone].filter(Boolean).join(', ')}
              style={styles.choose}
              onPress={() => onChoose(agent)}
            />
          </View>
          {formerAgents.includes(agent.id) ? (
            <Text style={styles.former}>{localizedCopy('delivery.formerAgent')}</Text>
          ) : null}
          <Text style={styles.match}>
            {t('delivery.seller.agentPickupMatchLabel')}: {pickupLocation}
          </Text>
          <Text style={styles.match}>
            {t('delivery.seller.agentDestinationMatchLabel')}: {destination}
          </Text>
        </Card>
      ))}
    </View>
  );
}

/**
 * texts takes the width left over, which keeps the button at the end of the row.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  list: { gap: spacing.sm },
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  phone: { fontSize: typography.fontSize.sm, color: colors.textSecondary },
  choose: { paddingHorizontal: spacing.xxs },
  former: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    fontWeight: '600',
    color: colors.warning,
  },
  match: { fontSize: typography.fontSize.sm, color: colors.textMuted },
}));
