/*
 * Asks for a reason and a security code, then carries out the partner change it was given. The act
 * brings its own question and send function, so this dialog knows nothing of what is changed. On
 * confirming, the code is exchanged for a step-up token, the act is sent with it, and the data is
 * reloaded before the dialog is closed. A missing-code error from the service gets its own
 * message; other failures get the general one.
 */
import { ApiError } from '@/api/core/client';
import { verifySecurityMfa } from '@/api/securityEnvironment';
import ReasonDialog from '@/components/admin/ReasonDialog';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { SHORTEST_REASON } from '@/rules/adminLimits';

/** A change of the partner programme, before its administrator has said why and proved who they are. */
export type PartnerAct = {
  /** As it is named once it is done; the same in every language. */
  name:
    | 'Referral code'
    | 'Partner status'
    | 'Commission eligibility'
    | 'Policy draft'
    | 'Policy publish'
    | 'Commission reversal';
  question: string;
  danger?: boolean;
  /**
   * Gets the reason and the token from the dialog; whatever else it needs must already be held in
   * its closure.
   */
  send: (reason: string, stepUpToken: string) => Promise<unknown>;
};

type PartnerActDialogProps = {
  act: PartnerAct;
  reload: () => Promise<unknown>;
  onDone: () => void;
  onCancel: () => void;
};

export default function PartnerActDialog({ act, reload, onDone, onCancel }: PartnerActDialogProps) {
  const { busy, run } = useAction();
  const { name, question, danger, send } = act;
  return (
    <ReasonDialog
      title={localizedCopy('lit.f16eb345c3')}
      message={question}
      confirmLabel={localizedCopy('lit.132e57eaf3')}
      least={SHORTEST_REASON.partners}
      tone={danger ? 'danger' : 'primary'}
      withCode
      busy={busy !== null}
      onConfirm={({ reason, code }) =>
        run(
          name,
          async () => {
            // The argument is awaited before send is called, so a refused code throws here and the
            // change is never sent.
            await send(reason, await verifySecurityMfa(code));
            await reload();
            // onDone is called only on this path, so a failure does not close the dialog and the
            // person can try again.
            return () => {
              onDone();
              showAlert(localizedCopy('adminPartners.alert'), localizedCopy('tpl.42e13124d2', { v0: name }));
            };
          },
          (error) =>
            error instanceof ApiError && error.code === 'ADMIN_MFA_REQUIRED'
              ? tell('adminPartners.alert', 'adminPartners.codeNeeded')
              : tellFailure('adminPartners.alert', 'adminPartners.failed')(error),
        )
      }
      onCancel={onCancel}
    />
  );
}
