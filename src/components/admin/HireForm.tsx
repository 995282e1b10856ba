/*
 * Collects a phone number, a role, a panel password and a reason, and sends them to make the
 * person an administrator. What is typed lives in local state until `hire` checks the reason, then
 * the password, and hands the request to `run` from `useAction`. While `busy` is not null the
 * button is disabled. The current team comes in as a prop and goes along with the request;
 * `onHired` is called only after the request has succeeded.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { addAdminTeamMember, type AdminTeamMember, type OrdinaryRole } from '@/api/adminTeam';
import PasswordField from '@/components/accounts/PasswordField';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import { SectionCard } from '@/components/FormKit';
import Segments from '@/components/Segments';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { showAlert } from '@/platform/alerts';
import { SHORTEST_PANEL_PASSWORD, SHORTEST_REASON } from '@/rules/adminLimits';
import { themedStyles } from '@/theme/themedStyles';

/** Makes a registered person an administrator. */
export default function HireForm({ team, onHired }: { team: AdminTeamMember[]; onHired: () => void }) {
  const styles = useStyles();
  const { busy, run } = useAction();
  const focus = useFieldFocus<'reason'>();
  const [role, setRole] = useState<OrdinaryRole>('admin');
  const [phone, setPhone] = useState('');
  const [password, setPassword] = useState('');
  const [reason, setReason] = useState('');

  function hire() {
    // Measured without the spaces around it, because it is sent that way: a reason of spaces alone
    // counts as 0 characters. This check stands first, so when reason and password are both too
    // short, only the reason is complained of.
    if (reason.trim().length < SHORTEST_REASON.team) {
      return focus.refuse('reason', 'lit.f736ee05e8', 'adminTeam.reasonShort');
    }
    // Unlike the reason, the password is counted and sent exactly as typed, spaces included.
    if (password.length < SHORTEST_PANEL_PASSWORD)
      return tell('adminTeam.passwordMissing', 'adminTeam.passwordShort');
    void run(
      'hire',
      async () => {
        await addAdminTeamMember({ phone, role, reason: reason.trim(), password }, team);
        // The success is handed back as a function and not told here. When the request throws,
        // this line is not reached, so neither `onHired` nor the alert can follow a failure.
        return () => {
          onHired();
          showAlert(
            localizedCopy('adminTeam.successful'),
            localizedCopy('adminTeam.hired', { v0: role === 'admin' ? 'Admin' : 'Editor' }),
          );
        };
      },
      tellFailure('adminTeam.notAdded', 'lang.admin.access.notAdded'),
    );
  }

  return (
    <SectionCard>
      <Text accessibilityRole="header" style={styles.title}>
        {localizedCopy('adminTeam.hireTitle')}
      </Text>
      <AppInput
        label={localizedCopy('lit.9511a0029d')}
        placeholder={localizedCopy('adminTeam.phone')}
        keyboardType="phone-pad"
        value={phone}
        onChangeText={setPhone}
      />
      <Segments
        value={role}
        onChange={setRole}
        options={[
          { value: 'admin', label: 'ADMIN' },
          { value: 'editor', label: 'EDITOR' },
        ]}
      />
      <PasswordField
        label={localizedCopy('adminTeam.password.label')}
        value={password}
        onChangeText={setPassword}
      />
      <AppInput
        ref={focus.of('reason')}
        label={localizedCopy('admin.reason')}
        placeholder={localizedCopy('adminTeam.hireReason')}
        helperText={localizedCopy('admin.reasonLength', { least: SHORTEST_REASON.team })}
        value={reason}
        multiline
        maxLength={500}
        onChangeText={setReason}
      />
      <AppButton
        title={localizedCopy(busy ? 'manual.adding' : 'adminTeam.hire')}
        disabled={busy !== null}
        onPress={hire}
      />
    </SectionCard>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
}));
