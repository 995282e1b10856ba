/*
 * Edits the three blocks on a user's activity together with one shared reason. The form starts
 * from a snapshot of the user, and the switches and the text field change a local copy of it.
 * Saving checks the reason, compares the copy with the snapshot and passes the outcome to onSave;
 * the request itself is left to the parent, which reports its progress through busy.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { AdminUser, UserActivityControls } from '@/api/adminUsers';
import AppInput from '@/components/AppInput';
import ButtonRow from '@/components/ButtonRow';
import Dialog, { DialogButton } from '@/components/Dialog';
import { ToggleField } from '@/components/FormKit';
import { localizedCopy } from '@/content/localizedCopy';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import { changedSince } from '@/rules/records';
import { spacing, useTheme } from '@/theme';

/**
 * These names are at once fields of the form and parts of the copy keys, so a further block needs
 * its texts and a starting value in the snapshot.
 */
const BLOCKS = ['payoutBlocked', 'createOrderBlocked', 'shopCreationBlocked'] as const;

type UserAccessDialogProps = {
  user: AdminUser;
  busy: boolean;
  onSave: (controls: UserActivityControls) => void;
  onCancel: () => void;
};

/** What this one person may not do. Nothing is sent before it is saved. */
export default function UserAccessDialog({ user, busy, onSave, onCancel }: UserAccessDialogProps) {
  const { colors } = useTheme().theme;
  const focus = useFieldFocus<'reason'>();
  // Taken once, when the dialog mounts. A later user prop does not touch it, so another person
  // needs a newly mounted dialog. The three stored reasons become one: the first that isn't empty,
  // in the order payout, order, shop.
  const [opened] = useState(() => ({
    payoutBlocked: user.payoutBlocked,
    createOrderBlocked: user.createOrderBlocked,
    shopCreationBlocked: user.shopCreationBlocked,
    reason: user.payoutBlockReason || user.createOrderBlockReason || user.shopCreationBlockReason,
  }));
  // Splitting off the reason leaves just the three switches in blocked, which the check in save
  // relies on: a reason among them would count as a block that is on.
  const [{ reason, ...blocked }, setForm] = useState(opened);

  function save() {
    const given = reason.trim();
    // A reason is demanded as long as at least one block is on; lifting them all may be saved
    // without one. The trimmed text is measured, so spaces don't help to reach the length.
    if (Object.values(blocked).some(Boolean) && given.length < SHORTEST_REASON.userAccess) {
      return focus.refuse('reason', 'adminUsers.reasonTitle', 'adminUsers.reasonShort');
    }
    const changes = changedSince(opened, { ...blocked, reason: given });
    // The reason goes along with any change, even if it was not edited itself. If changedSince
    // finds { payoutBlocked: true }, onSave gets that plus the reason; if it finds nothing, onSave
    // still runs, with an empty object.
    onSave(Object.keys(changes).length ? { ...changes, reason: given } : {});
  }

  return (
    <Dialog
      title={user.fullName}
      message={`${user.phone || localizedCopy('adminUsers.noPhone')}\n${localizedCopy('adminUsers.help')}`}
      onRequestClose={() => {
        // A request to close is ignored during a save, in line with the cancel button, which is
        // disabled then.
        if (!busy) onCancel();
      }}
      answers={
        <ButtonRow>
          <DialogButton title={localizedCopy('lit.7f4981c5b5')} disabled={busy} onPress={onCancel} />
          <DialogButton
            title={localizedCopy('adminUsers.save')}
            color={colors.primary}
            loading={busy}
            onPress={save}
          />
        </ButtonRow>
      }
    >
      <View style={{ gap: spacing.sm }}>
        {BLOCKS.map((block) => (
          <ToggleField
            key={block}
            title={localizedCopy(`adminUsers.${block}.title`)}
            subtitle={localizedCopy(`adminUsers.${block}.text`)}
            value={blocked[block]}
            disabled={busy}
            onChange={(value) => setForm((held) => ({ ...held, [block]: value }))}
          />
        ))}
        <AppInput
          ref={focus.of('reason')}
          label={localizedCopy('adminUsers.reason')}
          placeholder={localizedCopy('adminUsers.reasonPlaceholder')}
          helperText={localizedCopy('adminUsers.reasonNote')}
          value={reason}
          multiline
          maxLength={500}
          editable={!busy}
          onChangeText={(typed) => setForm((held) => ({ ...held, reason: typed }))}
        />
      </View>
    </Dialog>
  );
}
