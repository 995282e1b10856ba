/*
 * Manages the administrator team in up to three views: the member list, a form for adding someone,
 * and a governance view offered only to the Root Owner. One team query feeds all of them. The view
 * decides whether `managing` or `governing` chooses a member's buttons, and a press stores the
 * member and the act in `open`, which mounts the dialog. A finished act or hire ends in `renew`,
 * which closes the dialog and reads the team again.
 */
import { useState } from 'react';

import { getAdminTeam, type AdminTeamMember } from '@/api/adminTeam';
import Desk from '@/components/admin/Desk';
import DeskRecord from '@/components/admin/DeskRecord';
import HireForm from '@/components/admin/HireForm';
import HomeNote from '@/components/admin/HomeNote';
import TeamActDialog, { type TeamAct } from '@/components/admin/TeamActDialog';
import Screen from '@/components/Screen';
import Segments from '@/components/Segments';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { useDeadlineClock } from '@/hooks/useDeadlineClock';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';

type View = 'team' | 'add' | 'governance';

/** Who administers the service, and who may become a Super Admin. */
export default function AdminTeamScreen() {
  useLocalizedCopyRevision();
  const [view, setView] = useState<View>('team');
  // Member and act live in one state, so the dialog can never have one without the other; null
  // means it is closed.
  const [open, setOpen] = useState<{ member: AdminTeamMember; act: TeamAct } | null>(null);
  const { data: team, ...reading } = useScreenQuery({ queryKey: ['adminTeam'], queryFn: getAdminTeam });
  // The current time in milliseconds, against which `governing` measures a pending promotion.
  const now = useDeadlineClock().getTime();
  // Until the team has loaded, the governance view is not offered.
  const views: View[] = team?.currentUserIsRootOwner ? ['team', 'add', 'governance'] : ['team', 'add'];
  const title = localizedCopy('lang.admin.team');
  const tabs = (
    <Segments
      value={view}
      onChange={setView}
      options={views.map((value) => ({ value, label: localizedCopy(`adminTeam.view.${value}`) }))}
    />
  );

  // The dialog closes at once and does not wait for the new reading.
  function renew() {
    setOpen(null);
    void reading.reload();
  }

  if (view === 'add') {
    return (
      <Screen header={{ title, fallbackHref: '/admin' }}>
        {tabs}
        <HireForm
          team={team?.admins ?? []}
          onHired={() => {
            // Leaves the form first, so the list is on screen when the new reading arrives.
            setView('team');
            renew();
          }}
        />
      </Screen>
    );
  }

  const governs = view === 'governance';
  // `Desk` gets rows whose `id` is the member's `uid`. The dialog falls back to 7 cooling days
  // when the team gives none or zero.
  return (
    <>
      <Desk
        title={title}
        rows={(team?.admins ?? []).map((member) => ({ ...member, id: member.uid }))}
        reading={reading}
        empty={{ icon: '👥', title: localizedCopy('adminTeam.empty') }}
        renderRow={(member) => (
          <DeskRecord
            title={member.name || 'Admin'}
            subtitle={describe(member)}
            state={{
              label: (member.rootOwner ? 'root_owner' : member.adminRole).replace('_', ' ').toUpperCase(),
              tone: member.adminRole === 'super_admin' ? 'info' : 'muted',
            }}
            facts={governs ? promotionFacts(member) : []}
            actions={(governs ? governing(member, now) : managing(member, team?.canDeleteAdmins)).map(
              (act) => ({
                label: localizedCopy(`adminTeam.${act}`),
                tone: DANGEROUS.includes(act) ? 'danger' : 'neutral',
                // Keeps the member as it was at the press, even if the team is read again while
                // the dialog is open.
                onPress: () => setOpen({ member, act }),
              }),
            )}
          />
        )}
      >
        {tabs}
        {governs ? <HomeNote title="lang.admin.community.adminAccess" text="adminTeam.rules" /> : null}
        {governs && team?.rootOwnerConfigured !== true ? (
          <HomeNote title="adminTeam.view.governance" text="adminTeam.noRootOwner" />
        ) : null}
      </Desk>
      {open ? (
        <TeamActDialog
          {...open}
          coolingDays={team?.superAdminCoolingPeriodDays || 7}
          onDone={renew}
          onCancel={() => setOpen(null)}
        />
      ) : null}
    </>
  );
}

/**
 * An act not listed here gets the neutral tone, so a new destructive act must be added.
 */
const DANGEROUS: readonly TeamAct[] = ['remove', 'cancel', 'demote', 'removeSuper'];

/** What any administrator of the team may do with a member. */
function managing(member: AdminTeamMember, canDeleteAdmins = false): TeamAct[] {
  const superAdmin = member.adminRole === 'super_admin';
  const acts: TeamAct[] = [];
  // Protected members, Super Admins and one's own entry can be neither edited nor removed here.
  if (!member.protected && !superAdmin && !member.isSelf) {
    acts.push('edit');
    if (canDeleteAdmins) acts.push('remove');
  }
  // The password act follows its own rule: it is open for oneself and for everyone who is not a
  // Super Admin. A protected ordinary administrator thus gets only "password", and another Super
  // Admin gets no act at all.
  if (member.isSelf || !superAdmin) acts.push('password');
  return acts;
}

/** What the Root Owner decides about Super Admins. */
function governing(member: AdminTeamMember, now: number): TeamAct[] {
  // Comes first, because a Root Owner who also has the `super_admin` role would otherwise be
  // offered for demotion.
  if (member.rootOwner) return [];
  if (member.adminRole === 'super_admin') return ['demote', 'removeSuper'];
  const { superAdminPromotion: promotion } = member;
  // Protection blocks only the scheduling of a promotion; one that is already pending can still be
  // cancelled.
  if (promotion?.status !== 'pending') return member.protected ? [] : ['schedule'];
  // Activation opens at the very millisecond of `eligibleAt`. An unreadable date parses to NaN,
  // the comparison fails, and only "cancel" is left.
  return Date.parse(promotion.eligibleAt) <= now ? ['activate', 'cancel'] : ['cancel'];
}

const promotionFacts = ({ superAdminPromotion: promotion }: AdminTeamMember) =>
  promotion?.status === 'pending'
    ? [{ label: localizedCopy('adminTeam.eligible'), value: writtenMoment(promotion.eligibleAt) }]
    : [];

function describe({ uid, phone, passwordConfigured, rootOwner, protected: isProtected }: AdminTeamMember) {
  const password = passwordConfigured ? 'adminTeam.passwordSet' : 'adminTeam.passwordNotSet';
  const protection = rootOwner ? 'adminTeam.rootOwner' : 'adminTeam.protected';
  // Up to three lines: phone or else uid, the password state, and the protection. `rootOwner` only
  // chooses the wording of the last one, which appears just for members marked as protected.
  return [phone || uid, localizedCopy(password), isProtected && `🔒 ${localizedCopy(protection)}`]
    .filter(Boolean)
    .join('\n');
}
