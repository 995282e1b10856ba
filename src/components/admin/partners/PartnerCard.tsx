/*
 * Shows one partner with their figures, a field for the referral code and three buttons that
 * change the code, the status or the commission eligibility. Nothing is sent from here: each
 * button builds a PartnerAct with its question and its send function and hands it to onAct, and
 * the request goes out when that send is called with a reason and a token. The typed code is held
 * by the parent and comes back in as a prop.
 */
import { updatePartnerReferralCode, updatePartnerStatus, type PartnerRow } from '@/api/adminPartners';
import DeskRecord from '@/components/admin/DeskRecord';
import AppInput from '@/components/AppInput';
import { localizedCopy } from '@/content/localizedCopy';
import { wholeTzs } from '@/content/written';

import type { PartnerAct } from './PartnerActDialog';

type PartnerCardProps = {
  partner: PartnerRow;
  /** The code as it was typed, saved or not. */
  code: string;
  /**
   * Gets the text already in capitals, so the parent can store it as it comes.
   */
  onType: (code: string) => void;
  onAct: (act: PartnerAct) => void;
};

export default function PartnerCard({ partner, code, onType, onAct }: PartnerCardProps) {
  const { id, displayName, referralCode, status, commissionEligible } = partner;
  const named = { v0: displayName };
  // Whatever is not exactly 'active', a missing status included, is shown in the danger tone and
  // offered activation.
  const active = status === 'active';
  return (
    <DeskRecord
      title={`${displayName} · ${referralCode}`}
      state={{ label: (status ?? '').toUpperCase(), tone: active ? 'success' : 'danger' }}
      facts={[
        { label: localizedCopy('adminPartners.mvpCommissions'), value: String(partner.mvpCommissions ?? 0) },
        {
          label: localizedCopy('adminPartners.businessReferrals'),
          value: String(partner.businessReferrals ?? 0),
        },
        {
          label: localizedCopy('adminPartners.businessCommissions'),
          value: String(partner.businessCommissions ?? 0),
        },
        { label: localizedCopy('adminPartners.business'), value: wholeTzs(partner.businessCommissionAmount) },
        { label: localizedCopy('adminPartners.lifetime'), value: wholeTzs(partner.lifetimeEarnings) },
      ]}
      actions={[
        {
          label: localizedCopy('adminPartners.saveCode'),
          tone: 'accent',
          disabled: code === referralCode,
          // The act closes over the code as it is at this press, so the code that is sent is the
          // one that stood in the field then. The button is off while that equals the saved code.
          onPress: () =>
            onAct({
              name: 'Referral code',
              question: localizedCopy('adminPartners.askCode', named),
              send: (reason, token) => updatePartnerReferralCode(id, { referralCode: code, reason }, token),
            }),
        },
        {
          label: localizedCopy(active ? 'adminPartners.suspend' : 'lit.0fdceaaeba'),
          tone: active ? 'danger' : 'accent',
          // The direction is fixed at the press as well: question, tone and the status to send all
          // come from the same active, so they cannot disagree. An active partner is asked about
          // suspension in the danger tone and 'suspended' is sent.
          onPress: () =>
            onAct({
              name: 'Partner status',
              question: localizedCopy(
                active ? 'adminPartners.askSuspend' : 'adminPartners.askActivate',
                named,
              ),
              danger: active,
              // Sends status alone; eligibility goes through the same call with its own field, so
              // neither button carries a value for the other.
              send: (reason, token) =>
                updatePartnerStatus(id, { status: active ? 'suspended' : 'active', reason }, token),
            }),
        },
        {
          label: localizedCopy(commissionEligible ? 'adminPartners.pause' : 'adminPartners.allow'),
          tone: commissionEligible ? 'danger' : 'accent',
          // Works like the status button, with commissionEligible choosing the words and the tone.
          // Only taking eligibility away counts as dangerous.
          onPress: () =>
            onAct({
              name: 'Commission eligibility',
              question: localizedCopy(
                commissionEligible ? 'adminPartners.askPause' : 'adminPartners.askAllow',
                named,
              ),
              danger: commissionEligible,
              // Sends the opposite of what the card showed: true becomes false, and a missing
              // value becomes true.
              send: (reason, token) =>
                updatePartnerStatus(id, { commissionEligible: !commissionEligible, reason }, token),
            }),
        },
      ]}
    >
      <AppInput
        accessibilityLabel={localizedCopy('adminPartners.codeOf', { name: displayName })}
        label={localizedCopy('adminPartners.code')}
        value={code}
        autoCapitalize="characters"
        autoCorrect={false}
        maxLength={20}
        onChangeText={(typed) => onType(typed.toUpperCase())}
      />
    </DeskRecord>
  );
}
