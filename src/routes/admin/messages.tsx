/*
 * Gathers support cases, doctor questions, pre-login calls and disputes into one inbox, each row
 * leading to the screen that answers its kind. The user's permissions shape both what is asked of
 * the service and which desk buttons stand above the list. A table by kind supplies the icon, the
 * name and the route, so the row component needs no branches of its own.
 */
import type { Href } from 'expo-router';
import { Text, View } from 'react-native';

import { getAdminInbox, type AdminInboxItem } from '@/api/adminInbox';
import AdminTabScreen, { TabIntro } from '@/components/admin/AdminTabScreen';
import SmallButton from '@/components/admin/SmallButton';
import EmptyList from '@/components/EmptyList';
import ListRow from '@/components/ListRow';
import RefreshList, { refreshOf } from '@/components/RefreshList';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { useToldFailure } from '@/hooks/tell';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import type { AdminPermission } from '@/rules/adminPermissions';
import { hasAdminPermission } from '@/rules/routeGroups';
import { themedStyles } from '@/theme/themedStyles';

type Kind = AdminInboxItem['kind'];

/**
 * The Record type demands an entry for each kind, so a new kind in the API type does not compile
 * until it has a route here. Names are functions because the table is built once at load, while
 * translated copy has to be looked up at render.
 */
const KINDS: Record<Kind, { icon: string; name: () => string; open: (id: string) => Href }> = {
  support: {
    icon: '🎧',
    name: () => 'Support',
    open: (caseId) => ({ pathname: '/help/case', params: { caseId } }),
  },
  doctor: {
    icon: '🩺',
    name: () => localizedCopy('lit.34ca1f6d98'),
    open: (caseId) => ({ pathname: '/health/doctor-chat', params: { caseId, channel: 'doctor' } }),
  },
  prelogin: {
    icon: '🚪',
    name: () => 'Pre-login',
    open: (caseId) => ({ pathname: '/admin/prelogin-support/[caseId]', params: { caseId } }),
  },
  dispute: {
    icon: '⚖️',
    name: () => 'Dispute',
    // The inbox calls every id a case id, but the dispute screen reads its parameter as disputeId,
    // hence the other name.
    open: (disputeId) => ({ pathname: '/admin/dispute-detail', params: { disputeId } }),
  },
};

/** All that waits for an answer of the staff, in one list. */
export default function AdminMessagesScreen() {
  useLocalizedCopyRevision();
  const styles = useStyles();
  const { currentUser } = useAuth();
  // Binds the check to the current user; the same function serves the two flags and the inbox
  // request.
  const permits = (permission: AdminPermission) => hasAdminPermission(currentUser, permission);
  const supports = permits('support.manage');
  const decides = permits('disputes.handle');
  // Both flags belong to the key, so a change of rights asks anew instead of showing a list
  // fetched under the old ones. Somebody with support but not disputes reads under ['adminInbox',
  // true, false].
  const { data, ...reading } = useScreenQuery({
    queryKey: ['adminInbox', supports, decides],
    queryFn: () => getAdminInbox(permits),
  });
  // A failure is told this way only while items are on show. With none, null goes in and the error
  // reaches the list through its reading state.
  useToldFailure(data?.items.length ? reading.error : null, 'kit.loadFailed', 'kit.noNetwork');
  const title = localizedCopy('adminInbox.title');

  // The frame's own scrolling is off, as the rows and the header above them belong to the
  // RefreshList. The notice in that header appears when the answer marks itself incomplete, so a
  // partial inbox is not taken for a full one.
  return (
    <AdminTabScreen tab="messages" title={title} refresh={refreshOf(reading)} scroll={false}>
      <RefreshList
        data={data?.items}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <InboxRow item={item} />}
        reading={reading}
        empty={
          <EmptyList
            icon="💬"
            title={localizedCopy('lang.admin.messages.empty')}
            message={localizedCopy('lang.admin.messages.permissionHelp')}
          />
        }
        ListHeaderComponent={
          <View style={styles.top}>
            <TabIntro
              eyebrow={localizedCopy('lang.admin.messages.centralInbox')}
              title={title}
              text={localizedCopy('lang.admin.messages.helper')}
            />
            {supports || decides ? (
              <View style={styles.desks}>
                {decides ? (
                  <SmallButton
                    label={localizedCopy('lang.common.disputesUpper')}
                    onPress={() => instantPush('/admin/disputes')}
                  />
                ) : null}
                {supports ? (
                  <SmallButton
                    label={localizedCopy('lang.common.controlsUpper')}
                    onPress={() => instantPush('/admin/support')}
                  />
                ) : null}
              </View>
            ) : null}
            {data?.incomplete ? (
              <Text accessibilityLiveRegion="polite" style={styles.notice}>
                {localizedCopy('adminInbox.someMissing')}
              </Text>
            ) : null}
          </View>
        }
      />
    </AdminTabScreen>
  );
}

/**
 * Draws one item, falling back to the kind's name without a title and to a set phrase without a
 * preview. The row opens by caseId, whereas the list tells rows apart by id.
 */
function InboxRow({ item }: { item: AdminInboxItem }) {
  const { icon, name, open } = KINDS[item.kind];
  const context = name();
  // Empty parts are filtered out before joining, so no stray space or bullet is left. A support
  // item at rest reads 'Support' in a muted tone, and one needing attention adds those words in a
  // warning tone. Status 'open' gives 'OPEN • ' and the moment, or just 'OPEN' when the moment
  // comes out empty.
  return (
    <ListRow
      icon={icon}
      title={item.title || context}
      subtitle={item.preview || localizedCopy('lang.admin.messages.noLatest')}
      state={{
        label: [context, item.attention && localizedCopy('lang.admin.messages.needsAttention')]
          .filter(Boolean)
          .join(' '),
        tone: item.attention ? 'warning' : 'muted',
      }}
      note={[item.status.toUpperCase(), writtenMoment(item.updatedAt, '')].filter(Boolean).join(' • ')}
      onPress={() => instantPush(open(item.caseId))}
    />
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  top: { gap: spacing.md },
  desks: { flexDirection: 'row', gap: spacing.sm },
  notice: {
    padding: spacing.sm,
    borderRadius: radius.sm,
    backgroundColor: colors.warningSoft,
    fontSize: typography.fontSize.sm,
    color: colors.textSecondary,
  },
}));
