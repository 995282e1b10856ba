/*
 * Shows administrators the support cases of signed-in people and two links to other queues. Pages
 * of cases come through useScreenPages, are put in order by supportDeskSort and are drawn by
 * CaseRecord, which opens a case by its id. Sorting and counting happen here, over the rows read
 * so far, so both can change as further pages arrive.
 */
import { Text } from 'react-native';

import { listSupportCasesPage, type SupportCase } from '@/api/support';
import Desk from '@/components/admin/Desk';
import DeskRecord from '@/components/admin/DeskRecord';
import ListRow from '@/components/ListRow';
import { supportState, supportUrgency } from '@/components/support/supportState';
import { useAgentLanguage } from '@/components/support/useAgentLanguage';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { needsAttention, supportDeskSort } from '@/rules/support';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Sent with the first request and with those that carry a cursor, so the pages keep one size
 * throughout.
 */
const PAGE = 100;

/** What people who are signed in have asked, the most pressing first, and the ways to the other queues. */
export default function AdminSupportScreen() {
  useLocalizedCopyRevision();
  const styles = useStyles();
  const { language } = useAgentLanguage();
  // The counts line is built from these rows: with 100 read and 7 of them needing attention it
  // gets v0 = 100 and v1 = 7, whatever still waits on later pages. It is left out when reading
  // failed with no rows, since a zero would then pass for an empty queue.
  const { rows, ...reading } = useScreenPages(
    { queryKey: ['supportQueue'], queryFn: () => listSupportCasesPage({ limit: PAGE }) },
    {
      ask: (cursor: string) => listSupportCasesPage({ cursor, limit: PAGE }),
      // hasMore decides: when it is false the answer is null, even if a cursor came along.
      next: ({ pagination }) => (pagination.hasMore ? pagination.nextCursor : null),
      rows: ({ cases }) => cases,
    },
  );
  return (
    <Desk
      title={localizedCopy('lit.f32d5a3b17')}
      rows={supportDeskSort(rows)}
      reading={reading}
      empty={{ icon: '🎧', title: localizedCopy('lit.9bfebe833f') }}
      renderRow={(one) => <CaseRecord subject={one} language={language} />}
    >
      <ListRow
        icon="🔑"
        title={localizedCopy('lit.b8ddfd1c14')}
        subtitle={localizedCopy('lit.0d37f62da4')}
        wholeSubtitle
        onPress={() => instantPush('/admin/prelogin-support')}
      />
      <ListRow
        icon="🩺"
        title={localizedCopy('lit.34ca1f6d98')}
        subtitle={localizedCopy('lit.d17af80415')}
        wholeSubtitle
        onPress={() => instantPush('/admin/doctor-help')}
      />
      <Text accessibilityRole="header" style={styles.title}>
        {localizedCopy('lit.036ce0f0b6')}
      </Text>
      {reading.error && rows.length === 0 ? null : (
        <Text style={styles.counts}>
          {reading.loading
            ? localizedCopy('lit.366f7d4b5a')
            : localizedCopy('tpl.52faa13728', { v0: rows.length, v1: rows.filter(needsAttention).length })}
        </Text>
      )}
    </Desk>
  );
}

function CaseRecord({ subject, language }: { subject: SupportCase; language: string }) {
  // The translation in the agent's language wins. Without translations, without that language or
  // with an empty text, the message stands as it was written.
  const { id, category, status, lastMessage, lastMessageTranslations } = subject;
  return (
    <DeskRecord
      title={category}
      subtitle={lastMessageTranslations?.[language] || lastMessage}
      state={supportState(status)}
      marks={[supportUrgency(subject)]}
      onPress={() => instantPush({ pathname: '/help/case', params: { caseId: id } })}
    />
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  counts: { marginTop: -spacing.sm, fontSize: typography.fontSize.sm, color: colors.textSecondary },
}));
