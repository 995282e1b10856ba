import { useState } from 'react';
import { View } from 'react-native';

import PasswordField from '@/components/accounts/PasswordField';
import AppInput from '@/components/AppInput';
import ButtonRow from '@/components/ButtonRow';
import Dialog, { DialogButton } from '@/components/Dialog';
import { localizedCopy } from '@/content/localizedCopy';
import { SHORTEST_PANEL_PASSWORD } from '@/rules/adminLimits';
import { spacing, useTheme } from '@/theme';

type ReasonDialogProps = {
  title: string;
  message?: string;
  confirmLabel: string;
  /** The fewest characters that a reason may have. */
  least: number;
  /** The most. */
  most?: number;
  tone?: 'primary' | 'danger';
  /** Also asks for the six digits of the authenticator app. */
  withCode?: boolean;
  /** Also asks for a new panel password. */
  withPassword?: boolean;
  /** The action runs: the dialog takes no other answer. */
  busy: boolean;
  onConfirm: (answer: { reason: string; code: string; password: string }) => void;
  onCancel: () => void;
};

const CODE_LENGTH = 6;

/**
 * Asks an administrator why, before something is done that others will ask about. Render it while the question
 * stands, and take it away when the action has succeeded: after a failure the reason is still there.
 */
export default function ReasonDialog({
  title,
  message,
  confirmLabel,
  least,
  most = 500,
  tone = 'primary',
  withCode = false,
  withPassword = false,
  busy,
  onConfirm,
  onCancel,
}: ReasonDialogProps) {
  const { colors } = useTheme().theme;
  const [reason, setReason] = useState('');
  const [code, setCode] = useState('');
  const [password, setPassword] = useState('');
  const ready =
    reason.trim().length >= least &&
    (!withCode || code.length === CODE_LENGTH) &&
    (!withPassword || password.length >= SHORTEST_PANEL_PASSWORD);

  return (
    <Dialog
      title={title}
      message={message}
      onRequestClose={() => {
        if (!busy) onCancel();
      }}
      answers={
        <ButtonRow>
          <DialogButton title={localizedCopy('lit.7f4981c5b5')} disabled={busy} onPress={onCancel} />
          <DialogButton
            title={confirmLabel}
            color={ready ? colors[tone] : undefined}
            loading={busy}
            disabled={!ready}
            onPress={() => onConfirm({ reason: reason.trim(), code, password })}
          />
        </ButtonRow>
      }
    >
      <View style={{ gap: spacing.sm }}>
        {withPassword ? (
          <PasswordField
            label={localizedCopy('adminTeam.password.label')}
            value={password}
            onChangeText={setPassword}
          />
        ) : null}
        <AppInput
          label={localizedCopy('admin.reason')}
          helperText={localizedCopy('admin.reasonLength', { least })}
          value={reason}
          multiline
          maxLength={most}
          editable={!busy}
          onChangeText={setReason}
        />
        {withCode ? (
          <AppInput
            label={localizedCopy('admin.authenticatorCode')}
            placeholder="000000"
            value={code}
            keyboardType="number-pad"
            secureTextEntry
            editable={!busy}
            onChangeText={(typed) => setCode(typed.replace(/\D/g, '').slice(0, CODE_LENGTH))}
          />
        ) : null}
      </View>
    </Dialog>
  );
}
