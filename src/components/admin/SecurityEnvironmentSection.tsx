/*
 * Shows which security regime is in force and how its readiness checks stand, and offers the acts
 * that fit it to those who may manage it. One query feeds the whole section, and nothing below the
 * loading state is drawn until it has data. `actsFor` derives the list of acts from the status
 * alone, and `start` takes any of them through the same steps: reason, question if there is one,
 * code if a step-up is needed, sending, reload. As the list is worked out anew on each render, a
 * reloaded status changes the buttons by itself.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import {
  activateEmergencyLimited,
  activateLiveSecurity,
  approveSecurityDowngrade,
  endEmergencyLimited,
  getSecurityEnvironmentAdminStatus,
  requestSecurityDowngrade,
  runSecurityEnvironmentPreflight,
  verifySecurityMfa,
  type SecurityEnvironmentStatus,
} from '@/api/securityEnvironment';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import LoadState from '@/components/LoadState';
import Pill from '@/components/Pill';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useConfirmation } from '@/providers/ConfirmationProvider';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Sent with the emergency act as it stands; the form has no field for the duration.
 */
const EMERGENCY_MINUTES = 30;

/**
 * A name is also the React key, the `busy` key and a part of copy keys: "end" needs both
 * `security.end` for its button and `security.end.done` for its success. A new name needs the same
 * two.
 */
type ActName = 'preflight' | 'activate' | 'request' | 'emergency' | 'approve' | 'end';

type Act = {
  name: ActName;
  danger?: boolean;
  ask?: { title: CopyKey; message: CopyKey; confirm: CopyKey };
  /** Without a step-up the token stays empty. */
  stepUp?: boolean;
  /**
   * Called with the trimmed reason first and the token second, so a function that expects another
   * order has to be wrapped, as "emergency" and "approve" are in `actsFor`.
   */
  send: (reason: string, stepUpToken: string) => Promise<unknown>;
};

/** Which security rules are enforced, and the guarded ways to change that. */
export default function SecurityEnvironmentSection() {
  const { data: status, ...reading } = useScreenQuery({
    queryKey: ['securityEnvironment'],
    queryFn: getSecurityEnvironmentAdminStatus,
    keep: false,
  });
  if (!status) return <LoadState {...reading} failedTitle={localizedCopy('security.statusMissing')} />;
  return (
    <>
      <Regime status={status} />
      <Checks checks={status.readiness.checks} />
      {status.canManage ? <Actions status={status} reload={reading.reload} /> : null}
    </>
  );
}

function Regime({ status }: { status: SecurityEnvironmentStatus }) {
  const styles = useStyles();
  const { mode, readiness, businessServices, emergencyLimited } = status;
  // Picks the copy keys: "live_pending" shows `security.pending.title` and its text. Any mode
  // besides the two named here falls to the "verify" words.
  const words = mode === 'live_locked' ? 'locked' : mode === 'live_pending' ? 'pending' : 'verify';
  const pinAuth = businessServices.pinAuth ? 'ACTIVE' : localizedCopy('security.notReady');
  return (
    <Card>
      <View style={styles.top}>
        <Text accessibilityRole="header" style={styles.title}>
          {localizedCopy(`security.${words}.title`)}
        </Text>
        <Pill
          label={localizedCopy(readiness.ready ? 'lit.b723be068f' : 'security.notReady')}
          tone={readiness.ready ? 'success' : 'danger'}
        />
      </View>
      <Text style={styles.text}>{localizedCopy(`security.${words}.text`)}</Text>
      <Text style={styles.text}>
        {`PIN Auth: ${pinAuth} · ${localizedCopy('lit.73d5480ed6')}: ${businessServices.paymentSystem.toUpperCase()}`}
      </Text>
      {emergencyLimited.active ? (
        <Text style={styles.warning}>
          {localizedCopy('security.emergencyUntil', { v0: emergencyLimited.expiresAt || 'expiry set' })}
        </Text>
      ) : null}
    </Card>
  );
}

/**
 * A check status other than "pass" or "warning" is coloured as danger, so a word that is new to
 * this code stands out instead of looking harmless.
 */
function Checks({ checks }: Pick<SecurityEnvironmentStatus['readiness'], 'checks'>) {
  const styles = useStyles();
  return (
    <Card>
      {checks.map(({ key, label, message, status }) => (
        <View key={key} style={styles.check}>
          <View style={styles.words}>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.text}>{message}</Text>
          </View>
          <View>
            <Pill
              label={status.toUpperCase()}
              tone={status === 'pass' ? 'success' : status === 'warning' ? 'warning' : 'danger'}
            />
          </View>
        </View>
      ))}
    </Card>
  );
}

/**
 * Mounted only when the status says `canManage`. The reason and the code are shared by all the
 * acts, so what was typed for one is still there when another is pressed.
 */
function Actions({ status, reload }: { status: SecurityEnvironmentStatus; reload: () => Promise<unknown> }) {
  const { confirm } = useConfirmation();
  const { busy, run } = useAction();
  const [reason, setReason] = useState('');
  const [code, setCode] = useState('');
  const acts = actsFor(status);

  async function start({ name, danger, ask, stepUp, send }: Act) {
    // Asked of every act, the preflight included, and before the question, so nobody confirms
    // something that would then be turned down for want of a reason.
    if (reason.trim().length < SHORTEST_REASON.securityEnvironment)
      return tell('security.title', 'security.reasonShort');
    if (ask) {
      const agreed = await confirm({
        title: localizedCopy(ask.title),
        message: localizedCopy(ask.message),
        confirmLabel: localizedCopy(ask.confirm),
        cancelLabel: localizedCopy('lit.7f4981c5b5'),
        tone: danger ? 'danger' : 'default',
      });
      // Declining sends nothing and keeps both fields as they were.
      if (!agreed) return;
    }
    await run(
      name,
      async () => {
        try {
          // Thrown inside the `try` on purpose of the flow: a code of 5 digits reaches the failure
          // handler of `run` like a refusal by the server, and the reload below still happens.
          if (stepUp && code.length !== 6) throw new Error(localizedCopy('security.codeShort'));
          // The token is fetched before `send` is called, so a code that is not accepted stops the
          // act before anything is sent.
          await send(reason.trim(), stepUp ? await verifySecurityMfa(code) : '');
          // Cleared only after success; a failed act leaves the code in its field. The reason
          // stays in either case.
          setCode('');
        } finally {
          // What a refused act has left behind shows too.
          await reload();
        }
        return () => tell('security.title', `security.${name}.done`);
      },
      tellFailure('security.title', 'deep.ee02131e1f4f'),
    );
  }

  return (
    <Card>
      <AppInput
        label={localizedCopy('security.reason')}
        placeholder={localizedCopy('security.reasonPlaceholder')}
        value={reason}
        multiline
        maxLength={500}
        editable={busy === null}
        onChangeText={setReason}
      />
      {acts.some(({ stepUp }) => stepUp) ? (
        <AppInput
          label={localizedCopy('admin.authenticatorCode')}
          placeholder="000000"
          value={code}
          keyboardType="number-pad"
          secureTextEntry
          editable={busy === null}
          onChangeText={(typed) => setCode(typed.replace(/\D/g, '').slice(0, 6))}
        />
      ) : null}
      {acts.map((act) => (
        <AppButton
          key={act.name}
          title={localizedCopy(`security.${act.name}`)}
          variant={act.danger ? 'danger' : 'secondary'}
          loading={busy === act.name}
          disabled={busy !== null}
          onPress={() => void start(act)}
        />
      ))}
    </Card>
  );
}

/** What can be done in the present regime. */
function actsFor({ mode, environment, emergencyLimited }: SecurityEnvironmentStatus): Act[] {
  const { enforcementMode, transitionStatus, transitionId } = environment;
  // All three must hold: the mode is already pending while the locked rules are still enforced,
  // and the downgrade waits for approval. "live_pending" by itself is not enough, and then offers
  // "activate" instead.
  const awaitsApproval =
    mode === 'live_pending' &&
    enforcementMode === 'live_locked' &&
    transitionStatus === 'downgrade_approval_required';
  // Offered in every regime, with neither a question nor a code. The order of pushing is the order
  // of the buttons.
  const acts: Act[] = [{ name: 'preflight', send: runSecurityEnvironmentPreflight }];
  if (mode !== 'live_locked' && !awaitsApproval) {
    acts.push({
      name: 'activate',
      danger: true,
      ask: {
        title: 'security.activate.ask',
        message: 'security.activate.message',
        confirm: 'manual.confirm',
      },
      send: activateLiveSecurity,
    });
  }
  // With the locked mode and no emergency the list is preflight, request, emergency. Once an
  // emergency is active these two give way to "end", leaving preflight and end.
  if (mode === 'live_locked' && !emergencyLimited.active) {
    acts.push(
      {
        name: 'request',
        danger: true,
        ask: {
          title: 'security.request.ask',
          message: 'security.request.message',
          confirm: 'manual.request',
        },
        stepUp: true,
        send: requestSecurityDowngrade,
      },
      {
        name: 'emergency',
        stepUp: true,
        send: (reason, token) => activateEmergencyLimited(reason, EMERGENCY_MINUTES, token),
      },
    );
  }
  // The approval has to name its transition, so without an id the button is left out. With one, a
  // waiting downgrade offers preflight and approve, but not activate.
  if (awaitsApproval && transitionId) {
    acts.push({
      name: 'approve',
      danger: true,
      stepUp: true,
      send: (reason, token) => approveSecurityDowngrade(transitionId, reason, token),
    });
  }
  // Does not depend on the mode, so an active emergency can be ended in whichever regime it is
  // found.
  if (emergencyLimited.active) acts.push({ name: 'end', stepUp: true, send: endEmergencyLimited });
  return acts;
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flex: 1, fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  warning: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.warning },
  check: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 48 },
  words: { flex: 1, minWidth: 0 },
  label: { fontSize: typography.fontSize.base, fontWeight: '700', color: colors.text },
}));
