/*
 * Renders the step of a support ticket where an administrator issues a temporary PIN. Nothing is
 * kept here: the typed checks and reason, the running action and the freshly issued key all live
 * in `access`, which the parent creates, so they outlast this view being unmounted. A press on the
 * button hands over to `issueKey`, and the result comes back through `access.issued` as the large
 * key card. The record at the bottom reads from the ticket instead, and tells who issued a key and
 * until when it holds, without the key itself.
 */
import { Text } from 'react-native';

import type { PreloginSupportCase } from '@/api/support';
import DeskRecord from '@/components/admin/DeskRecord';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import Revealed from '@/components/Revealed';
import TrustNotice from '@/components/TrustNotice';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { themedStyles } from '@/theme/themedStyles';

import OwnerMarks from './OwnerMarks';
import type { useAccountAccess } from './useAccountAccess';

type StartKeyIssueProps = { ticket: PreloginSupportCase; access: ReturnType<typeof useAccountAccess> };

/** Makes a temporary PIN for somebody who forgot theirs, and shows it once. */
export default function StartKeyIssue({ ticket, access }: StartKeyIssueProps) {
  // Stands above the permission check because a hook must run on each render, also on those that
  // end early with the notice.
  const styles = useStyles();
  const { permitted, busy, form, issued, issueKey } = access;
  // Without permission the notice replaces the whole form, so neither the owner marks, the inputs
  // nor the button are rendered.
  if (!permitted) {
    return (
      <TrustNotice
        tone="warning"
        title={localizedCopy('lit.2c6a44539c')}
        message={localizedCopy('lit.7c9219f923')}
      />
    );
  }
  // True once the ticket records an issued key. It changes three things together: the button turns
  // to `danger` with another label, `issueKey` receives `true`, and the record of the earlier
  // issue appears. For a ticket in any other state `issueKey` receives `false`.
  const before = ticket.startKeyState === 'ISSUED';
  // Any running action of `access` locks the inputs and the button, not just the issuing of a key,
  // while the button shows its loading state for `'key'` alone. A closed ticket keeps them locked,
  // though a key in `issued` would still be shown.
  const off = busy !== null || ticket.status === 'closed';
  return (
    <>
      <TrustNotice
        tone="warning"
        title={localizedCopy('lit.f777af19fd')}
        message={localizedCopy('lit.fdeb80320a')}
      />
      <OwnerMarks account={ticket.claimedAccount} hints={['support.askOwner', 'support.newHolder']} />
      <AppInput
        ref={form.refOf('checks')}
        label={localizedCopy('lit.27de3c5ed4')}
        value={form.checks}
        multiline
        editable={!off}
        onChangeText={form.setChecks}
      />
      <AppInput
        ref={form.refOf('reason')}
        label={localizedCopy('lit.56e6d42666')}
        value={form.reason}
        multiline
        editable={!off}
        onChangeText={form.setReason}
      />
      {issued ? (
        <Revealed when={issued.signature.id}>
          <Card selected style={styles.keyCard}>
            <Text style={styles.keyTitle}>{localizedCopy('lit.c9c1d24793')}</Text>
            <Text selectable accessibilityRole="alert" style={styles.key}>
              {issued.startKey}
            </Text>
            <Text style={styles.keyFacts}>
              {localizedCopy('final.179e09eeaaad')} {writtenMoment(issued.expiresAt, issued.expiresAt)}
            </Text>
          </Card>
        </Revealed>
      ) : null}
      <AppButton
        title={localizedCopy(before ? 'lit.5b77896196' : 'lit.c8ef307c1d')}
        variant={before ? 'danger' : 'primary'}
        loading={busy === 'key'}
        disabled={off}
        onPress={() => void issueKey(before)}
      />
      {before ? (
        <DeskRecord
          title={localizedCopy('lit.6178932c9f')}
          facts={[
            {
              label: localizedCopy('final.43e8aae70ff9'),
              value: ticket.startKeyIssuedByName || ticket.startKeyIssuedBy || '—',
            },
            { label: localizedCopy('final.44dd5f163cba'), value: ticket.startKeyIssuedByRole || '—' },
            { label: localizedCopy('final.2b7dcdb1716b'), value: writtenMoment(ticket.startKeyIssuedAt) },
            { label: localizedCopy('final.8353d67bd934'), value: writtenMoment(ticket.startKeyExpiresAt) },
            { label: localizedCopy('final.740b553ca3cf'), value: ticket.startKeySignatureId || '—' },
          ]}
        />
      ) : null}
    </>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  keyCard: { alignItems: 'center' },
  keyTitle: { fontSize: typography.fontSize.caption, fontWeight: '800', color: colors.textSecondary },
  key: { fontSize: 44, lineHeight: 56, fontWeight: '900', letterSpacing: 12, color: colors.text },
  keyFacts: { fontSize: typography.fontSize.xs, color: colors.textSecondary },
}));
