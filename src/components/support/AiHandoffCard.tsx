/*
 * Lays out an assistant's handoff as one card: the customer's issue, why it was escalated, the
 * statuses that were checked and a summary of counts. Parts that are missing either fall back to a
 * default or lose their line, so the card can be drawn even from an empty handoff.
 */
import { Text } from 'react-native';

import type { AiHandoff } from '@/api/support';
import Card from '@/components/Card';
import Pill from '@/components/Pill';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** For the support team: what the assistant learned before it called a person. */
export default function AiHandoffCard({ handoff = {} }: { handoff?: AiHandoff }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // A missing list becomes an empty one, so the single length test below hides the line in both
  // cases. The statuses 'A' and 'B' read as 'A · B'.
  const statuses = handoff.authoritativeStatusesChecked ?? [];
  // An empty issue gets the default text as well as a missing one, because || is used. The counts
  // use ??, which replaces only null and undefined with 0.
  return (
    <Card>
      <Pill label={t('ai.support.case.badge')} tone="info" />
      <Text style={styles.title}>{t('ai.support.case.handoffTitle')}</Text>
      <Text selectable style={styles.issue}>
        {handoff.customerIssue || t('ai.support.case.defaultIssue')}
      </Text>
      {handoff.escalationReason ? (
        <Text style={styles.fact}>
          {t('ai.support.case.reason')} {handoff.escalationReason}
        </Text>
      ) : null}
      {statuses.length > 0 ? (
        <Text style={styles.fact}>
          {t('ai.support.case.statuses')} {statuses.join(' · ')}
        </Text>
      ) : null}
      <Text style={styles.fact}>
        {t('ai.support.case.workSummary', {
          turns: handoff.assistantTurnsBeforeEscalation ?? 0,
          tools: handoff.toolCallsBeforeEscalation ?? 0,
          lookups: handoff.verifiedLookupCount ?? 0,
        })}
      </Text>
    </Card>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.md, fontWeight: '800', color: colors.text },
  issue: { fontSize: typography.fontSize.md, lineHeight: typography.lineHeight.md, color: colors.text },
  fact: { fontSize: typography.fontSize.xs, lineHeight: typography.lineHeight.xs, color: colors.textMuted },
}));
