/*
 * Carries out one act on one team member once a reason has been given, and for a change of
 * password the password too. Confirming hands run the act, a job and a failure handler; the job
 * awaits perform, which picks the service call, and gives back a closing function. That function
 * calls onDone before it shows any message perform left behind. When a password change has revoked
 * this panel session, the panel is locked and the screen replaced by the unlock page instead.
 */
import {
  activateSuperAdminPromotion,
  cancelSuperAdminPromotion,
  changeAdminPanelPassword,
  demoteSecondarySuperAdmin,
  removeAdminTeamMember,
  removeSecondarySuperAdmin,
  requestSuperAdminPromotion,
  updateAdminTeamMember,
  type AdminTeamMember,
} from '@/api/adminTeam';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { instantReplace } from '@/hooks/navigation';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { useAdminPanel } from '@/providers/AdminPanelProvider';
import { SHORTEST_REASON } from '@/rules/adminLimits';

import ReasonDialog from './ReasonDialog';

/**
 * Besides choosing the service call, the value is built into the copy keys for the title, message,
 * confirm label and failure. A new act needs those texts as well as a case in perform, and a place
 * in the tone list if it should not look dangerous.
 */
export type TeamAct =
  'edit' | 'remove' | 'password' | 'schedule' | 'cancel' | 'activate' | 'demote' | 'removeSuper';

type TeamActDialogProps = {
  member: AdminTeamMember;
  act: TeamAct;
  coolingDays: number;
  onDone: () => void;
  onCancel: () => void;
};

/** Says what an act does to a member of the team, asks why, and does it. */
export default function TeamActDialog({ member, act, coolingDays, onDone, onCancel }: TeamActDialogProps) {
  const { busy, run } = useAction();
  const { lock } = useAdminPanel();
  // The role is read here to work out the other one; isSelf is passed along with a password
  // change.
  const { uid, adminRole, isSelf } = member;
  const name = member.name || member.phone;
  // There are two roles to choose from, so a change leads to the other one.
  const otherRole = adminRole === 'editor' ? 'admin' : 'editor';

  /** What it gives back is told once it is done. */
  async function perform(reason: string, password: string): Promise<(() => void) | void> {
    // The void in these cases throws away the service's answer. The caller calls whatever perform
    // returns, so an answer object let through would be called as if it were a function. A
    // rejected request isn't caught here and goes up to run.
    switch (act) {
      case 'edit':
        return void (await updateAdminTeamMember({ uid, role: otherRole, reason }));
      case 'remove':
        return void (await removeAdminTeamMember({ uid, reason }));
      case 'cancel':
        return void (await cancelSuperAdminPromotion({ uid, reason }));
      case 'activate':
        return void (await activateSuperAdminPromotion({ uid, reason }));
      case 'demote':
        return void (await demoteSecondarySuperAdmin({ uid, reason }));
      case 'removeSuper':
        return void (await removeSecondarySuperAdmin({ uid, reason }));
      case 'schedule': {
        // The moment comes from the service's answer, not from coolingDays. The alert is wrapped
        // in a function so that it waits until onDone has been called.
        const { eligibleAt } = await requestSuperAdminPromotion({ uid, reason });
        return () =>
          showAlert(
            localizedCopy('adminTeam.pendingTitle'),
            localizedCopy('adminTeam.pending', { v0: writtenMoment(eligibleAt) }),
          );
      }
      case 'password': {
        const { currentPanelSessionRevoked } = await changeAdminPanelPassword({
          uid,
          isSelf,
          password,
          reason,
        });
        // With the session still valid there is just a message to tell. Otherwise the code goes on
        // to lock and leave, and returns nothing to tell.
        if (!currentPanelSessionRevoked) {
          return () => tell('adminTeam.successful', 'adminTeam.passwordChanged');
        }
        // The panel is closed on this device whatever the service answers.
        await lock().catch(() => {});
        // eslint-disable-next-line vumaro/nothing-after-wait -- the closed panel has just taken this screen away
        instantReplace('/admin/unlock');
      }
    }
  }

  // The second value depends on the act: editing an 'editor' passes 'admin', while any other act
  // passes the number of cooling days. The result is kept in a variable because the message below
  // tests whether the name occurs in it.
  const words = localizedCopy(`adminTeam.${act}.message`, {
    v0: name,
    v1: act === 'edit' ? otherRole : coolingDays,
  });
  return (
    <ReasonDialog
      title={localizedCopy(`adminTeam.${act}.ask`)}
      // Not every text says whom it is about.
      message={words.includes(name) ? words : `${name}\n\n${words}`}
      confirmLabel={localizedCopy(`adminTeam.${act}`)}
      least={SHORTEST_REASON.team}
      tone={['edit', 'password', 'schedule'].includes(act) ? 'primary' : 'danger'}
      withPassword={act === 'password'}
      busy={busy !== null}
      onConfirm={({ reason, password }) =>
        run(
          act,
          async () => {
            // Awaited before the closing function is made, so a failed call leaves onDone uncalled
            // and the dialog's parent is not told of a success.
            const told = await perform(reason, password);
            return () => {
              onDone();
              told?.();
            };
          },
          tellFailure(`adminTeam.${act}.failed`, 'deep.7b9d52092277'),
        )
      }
      onCancel={onCancel}
    />
  );
}
