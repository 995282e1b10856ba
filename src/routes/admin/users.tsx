/*
 * Lists registered users page by page and lets an administrator change what one of them may do.
 * Tapping a row's action stores that user in open, which brings up UserAccessDialog beside the
 * list. Saving sends the controls, closes the dialog and reloads the list, from which countBlocks
 * works out the new state of each row.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { getAdminUsersPage, updateAdminUserActivityControls, type AdminUser } from '@/api/adminUsers';
import Desk from '@/components/admin/Desk';
import DeskRecord from '@/components/admin/DeskRecord';
import UserAccessDialog from '@/components/admin/UserAccessDialog';
import Pill from '@/components/Pill';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Used for the first page and for the later ones alike.
 */
const PAGE = 100;

/** Who is registered, and what single people may not do. */
export default function AdminUsersScreen() {
  useLocalizedCopyRevision();
  const styles = useStyles();
  const { busy, run } = useAction();
  // Holds the user as the row had it when tapped; reloading the list does not alter this copy.
  // Null means that no dialog is shown. The dialog is keyed by the user's id, so another user gets
  // a fresh one without the earlier choices.
  const [open, setOpen] = useState<AdminUser | null>(null);
  const { rows, ...reading } = useScreenPages(
    { queryKey: ['adminUsers'], queryFn: () => getAdminUsersPage({ limit: PAGE }) },
    {
      ask: (cursor: string) => getAdminUsersPage({ cursor, limit: PAGE }),
      // Null when hasMore is false, whatever cursor the answer contains.
      next: ({ pagination }) => (pagination.hasMore ? pagination.nextCursor : null),
      rows: ({ users }) => users,
    },
  );

  return (
    <>
      <Desk
        title={localizedCopy('adminUsers.title')}
        rows={rows}
        reading={reading}
        empty={{ icon: '👥', title: localizedCopy('adminUsers.empty') }}
        renderRow={(user) => {
          // The number sets both the label and the colours. Zero is falsy, so a user without
          // blocks gets the active label and a neutral action.
          const blocks = countBlocks(user);
          return (
            <DeskRecord
              title={user.fullName}
              subtitle={[
                user.username && `@${user.username}`,
                user.phone || localizedCopy('adminUsers.noPhone'),
              ]
                .filter(Boolean)
                .join('\n')}
              state={
                blocks
                  ? { label: `${blocks} BLOCKED`, tone: 'danger' }
                  : { label: localizedCopy('adminUsers.allActive'), tone: 'success' }
              }
              about={[user.fullName, user.phone].filter(Boolean).join(', ')}
              actions={[
                {
                  label: localizedCopy('adminUsers.manage'),
                  tone: blocks ? 'danger' : 'neutral',
                  disabled: busy !== null,
                  // The action is disabled while a save runs, so the dialog cannot be switched to
                  // another user halfway through.
                  onPress: () => setOpen(user),
                },
              ]}
            >
              {user.verified ? null : <Pill label={localizedCopy('adminUsers.incomplete')} tone="muted" />}
            </DeskRecord>
          );
        }}
      >
        {rows.length > 0 ? (
          <Text accessibilityRole="header" style={styles.count}>
            {localizedCopy('adminUsers.count', { v0: rows.length })}
          </Text>
        ) : null}
      </Desk>
      {open ? (
        <UserAccessDialog
          key={open.id}
          user={open}
          busy={busy !== null}
          onCancel={() => setOpen(null)}
          onSave={(controls) =>
            run(
              'save',
              async () => {
                // This has to succeed before anything below runs. If it fails, the dialog stays
                // open with what was chosen and the failure is told, so the administrator can try
                // again.
                await updateAdminUserActivityControls({ userId: open.id, ...controls });
                setOpen(null);
                // Not awaited: the save counts as done without waiting for the list, whose rows
                // may show the old blocks for a moment.
                void reading.reload();
                return () => tell('adminUsers.savedTitle', 'adminUsers.saved');
              },
              tellFailure('adminUsers.access', 'adminUsers.saveFailed'),
            )
          }
        />
      ) : null}
    </>
  );
}

/**
 * Counts the blocks that are set; a missing one counts as not set. With payouts and shop creation
 * blocked but orders allowed the result is 2, and the row reads '2 BLOCKED'.
 */
const countBlocks = ({ payoutBlocked, createOrderBlocked, shopCreationBlocked }: AdminUser) =>
  [payoutBlocked, createOrderBlocked, shopCreationBlocked].filter(Boolean).length;

const useStyles = themedStyles(({ colors, typography }) => ({
  count: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
}));
