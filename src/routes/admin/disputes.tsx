/*
 * Lists disputes for the staff under three tabs and opens a chosen one on its detail screen. Pages
 * of up to 100 come from the service by cursor, the first being polled, and the tabs sort the
 * loaded rows on the device. An empty tab therefore means only that nothing loaded so far belongs
 * there, and so the empty state can offer to load more. A failed reading takes one of two paths,
 * depending on whether rows are already loaded.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { getAllDisputesPage, type Dispute } from '@/api/disputes';
import Desk from '@/components/admin/Desk';
import DeskRecord from '@/components/admin/DeskRecord';
import Segments from '@/components/Segments';
import { statusWords } from '@/components/transactions/StatePill';
import TrustNotice from '@/components/TrustNotice';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { messageOf } from '@/hooks/useAction';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useAuth } from '@/providers/AuthProvider';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { disputePreview } from '@/rules/disputes';
import { themedStyles } from '@/theme/themedStyles';

/**
 * One table feeds the Tab type, the segment choices and the colour of each row's state. The labels
 * are copy keys, turned into words at render.
 */
const TABS = [
  { value: 'open', label: 'lit.cf9b77061f', tone: 'warning' },
  { value: 'pending', label: 'final.331551b0de41', tone: 'info' },
  { value: 'resolved', label: 'lit.d999aeb054', tone: 'success' },
] as const;
type Tab = (typeof TABS)[number]['value'];

/**
 * Whatever is neither open nor resolved counts as pending, so a dispute with an unfamiliar status
 * still lands in a tab instead of vanishing from all three.
 */
const tabOf = ({ status }: Dispute): Tab => (status === 'open' || status === 'resolved' ? status : 'pending');

export default function AdminDisputesScreen() {
  useLocalizedCopyRevision();
  const styles = useStyles();
  const userId = useAuth().currentUser?.id;
  const [tab, setTab] = useState<Tab>('open');
  // The user's id is part of the key, so one account's cached disputes are not shown to the next.
  // The first page is asked for again every 3 seconds.
  const { rows, ...reading } = useScreenPages(
    { queryKey: ['disputes', userId], queryFn: () => getAllDisputesPage({ limit: 100 }), pollMs: 3_000 },
    {
      ask: (cursor: string) => getAllDisputesPage({ cursor, limit: 100 }),
      // A null cursor ends the paging; nextCursor counts only while hasMore is true.
      next: ({ pagination }) => (pagination.hasMore ? pagination.nextCursor : null),
      rows: ({ disputes }) => disputes,
    },
  );
  const { error, hasMore, loadingMore, showMore } = reading;
  // Looks at all loaded rows, not just the open tab. With 40 loaded rows and none resolved, a
  // failure still shows the notice above an empty Resolved tab; with no rows at all this is false
  // and Desk receives the error itself.
  const trouble = rows.length > 0 && error;
  const moreTitle = localizedCopy('lit.c3cf597264');

  return (
    <Desk
      title={localizedCopy('lit.55d9ff0a80')}
      rows={rows.filter((dispute) => tabOf(dispute) === tab)}
      // While older rows show, trouble is told above them: it may last for many polls.
      reading={{ ...reading, error: trouble ? null : error }}
      moreTitle={moreTitle}
      empty={{
        icon: '⚖️',
        title: localizedCopy('lit.e73a316e65'),
        message: localizedCopy('lit.a4079cd940'),
        // The first of this kind may be an old one.
        action: hasMore ? { title: moreTitle, loading: loadingMore, onPress: showMore } : undefined,
      }}
      renderRow={(dispute) => (
        <DeskRecord
          title={dispute.reason || localizedCopy('lit.3e05bb74e1')}
          subtitle={[
            `${localizedCopy('final.881b27a96e9e')} ${dispute.transactionId}`,
            `${localizedCopy('lit.2bf611a7d9')} ${statusWords(dispute.openedByRole)}`,
          ].join('\n')}
          state={{
            label: statusWords(dispute.status),
            tone: TABS.find(({ value }) => value === tabOf(dispute))!.tone,
          }}
          onPress={() =>
            instantPush({ pathname: '/admin/dispute-detail', params: { disputeId: dispute.id } })
          }
        >
          <Text numberOfLines={2} style={styles.preview}>
            {disputePreview(dispute) || localizedCopy('lit.1f4fc2a409')}
          </Text>
        </DeskRecord>
      )}
    >
      <Segments
        value={tab}
        onChange={setTab}
        options={TABS.map(({ value, label }) => ({ value, label: localizedCopy(label) }))}
      />
      {trouble ? (
        <TrustNotice
          tone="warning"
          title={localizedCopy('kit.loadFailed')}
          message={messageOf(trouble) || localizedCopy('res.227449411887')}
        />
      ) : null}
    </Desk>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  preview: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textMuted,
  },
}));
