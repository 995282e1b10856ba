/*
 * Shows one transaction with its payment state, the actions offered for it and its past events,
 * and lets an administrator run one of those actions. A press on an action card goes to `ask`,
 * which turns away what is not allowed, demands a reason and puts up a confirmation; only its
 * second button leads to `act`, which sends the action and reloads. One reason field serves all
 * the actions, and one `busy` value keeps a second from starting while the first runs. What is
 * shown comes from the `timeline` prop, so a change appears once `reload` has brought a new one.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { ApiError } from '@/api/core/client';
import {
  runRecoveryAction,
  type RecoveryAction,
  type RecoveryEvent,
  type RecoveryTimeline,
} from '@/api/recovery';
import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import Pill from '@/components/Pill';
import SummaryCard from '@/components/SummaryCard';
import TrustNotice from '@/components/TrustNotice';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import { themedStyles } from '@/theme/themedStyles';

type RecoveryCaseProps = {
  transactionId: string;
  timeline: RecoveryTimeline;
  /**
   * Awaited after an action has succeeded, and also started when the server answers 409.
   */
  reload: () => Promise<unknown>;
};

/** How the money stands, why, and what an administrator can do about it. */
export default function RecoveryCase({ transactionId, timeline, reload }: RecoveryCaseProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const focus = useFieldFocus<'reason'>();
  // `busy` holds the key of the running action, or null. Any key disables all the cards, and the
  // card whose key matches reads "Processing...".
  const { busy, run } = useAction({ about: transactionId });
  const [reason, setReason] = useState('');
  // The defaults let a timeline without actions or events show the notices for empty lists instead
  // of failing on `length`.
  const { transaction, safetyNotice, availableActions = [], events = [] } = timeline;
  const { product, status, buyerName, seller, sellerName, payoutStatus } = transaction;
  // The initiation state stands in while there is no payment status, an empty one included; with
  // neither, the summary shows "-".
  const paymentStatus = transaction.paymentStatus || transaction.paymentInitiationState;

  function ask({ key, label, description, destructive, enabled, disabledReason }: RecoveryAction) {
    // Only an explicit false blocks, so an action without `enabled` counts as possible;
    // `ActionCard` judges the same way. This comes before the reason check, so that nobody has to
    // write a reason just to learn that the action is closed.
    if (enabled === false) {
      const why = disabledReason || localizedCopy('recovery.notAllowedHint');
      return showAlert(localizedCopy('recovery.notAllowed'), why);
    }
    // Taken once, here: the same trimmed text is measured, carried through the confirmation and
    // sent by `act`.
    const given = reason.trim();
    if (given.length < SHORTEST_REASON.paymentRecovery)
      return focus.refuse('reason', 'lit.f736ee05e8', 'recovery.reasonShort');
    const message = localizedCopy('tpl.2076fa3c1b', {
      v0: transactionId,
      v1: description || 'Action hii itawekwa kwenye audit trail.',
    });
    // Nothing has been sent yet at this point. The cancel button has no handler, so choosing it
    // leaves the reason in the field.
    showAlert(label, message, [
      { text: localizedCopy('lit.fb5baf591a'), style: 'cancel' },
      {
        text: key === 'reject_payment' ? 'REJECT' : 'CONTINUE',
        style: destructive ? 'destructive' : 'default',
        onPress: () => void act(key, label, given),
      },
    ]);
  }

  const act = (key: string, label: string, given: string) =>
    run(
      key,
      async () => {
        await runRecoveryAction(transactionId, key, given);
        // Reached only when the action went through; a refused one throws above, and the reason
        // stays for another try.
        setReason('');
        await reload();
        // Handed back after the reload, so the success is not announced while the old timeline is
        // still being replaced.
        return () =>
          showAlert(localizedCopy('recovery.done'), localizedCopy('recovery.doneMessage', { v0: label }));
      },
      (error) => {
        // An error that is not an `ApiError`, such as a lost connection, yields no status and no
        // known code here, so it passes both checks below and ends at `tellFailure`.
        const { code = '', status: answer } = error instanceof ApiError ? error : {};
        // The money stands otherwise than this page says.
        if (answer === 409) void reload();
        // A code listed in `REFUSALS` gets its own explanation; for the others `tellFailure`
        // receives the error itself.
        const known = REFUSALS[code];
        if (known) return tell('recovery.notDone', known);
        return tellFailure('recovery.notDone', 'lang.admin.recovery.actionFailed')(error);
      },
    );

  return (
    <>
      <SummaryCard
        title={product || localizedCopy('lit.ba73f19d0b')}
        rows={[
          { label: 'ID', value: transaction.id },
          {
            label: t('uiCopy.statusK11dc9e'),
            value: <Pill label={status || '-'} tone={status === 'completed' ? 'success' : 'warning'} />,
          },
          { label: localizedCopy('recovery.buyer'), value: buyerName || '-' },
          { label: t('uiCopy.sellerKe1c932'), value: seller || sellerName || '-' },
          { label: localizedCopy('recovery.payment'), value: paymentStatus || '-' },
          { label: localizedCopy('recovery.payout'), value: payoutStatus || '-' },
        ]}
      />
      {safetyNotice ? <Text style={styles.notice}>{safetyNotice}</Text> : null}

      <AppInput
        ref={focus.of('reason')}
        label={localizedCopy('recovery.reason')}
        placeholder={localizedCopy('recovery.reasonExample')}
        value={reason}
        multiline
        onChangeText={setReason}
      />

      <Heading text="recovery.actions" />
      {availableActions.length > 0 ? (
        availableActions.map((action) => (
          <ActionCard
            key={action.key}
            action={action}
            running={busy === action.key}
            disabled={busy !== null}
            onPress={() => ask(action)}
          />
        ))
      ) : (
        <TrustNotice
          title={localizedCopy('recovery.noAction')}
          message={localizedCopy('recovery.noActionHint')}
        />
      )}

      <Heading text="recovery.timeline" />
      {events.length > 0 ? (
        <View style={styles.events}>
          {events.map((event, position) => (
            <EventRow key={event.id ?? position} event={event} />
          ))}
        </View>
      ) : (
        <Text style={styles.small}>{localizedCopy('recovery.noEvents')}</Text>
      )}
    </>
  );
}

/**
 * Keyed by the `code` of an `ApiError`. The `undefined` in the type makes the caller handle codes
 * that are not listed. It may stand below its user because it is read only when an action fails,
 * after the module has loaded.
 */
const REFUSALS: Record<string, CopyKey | undefined> = {
  ADMIN_PANEL_SESSION_REQUIRED: 'recovery.sessionOver',
  ADMIN_PERMISSION_DENIED: 'recovery.notPermitted',
};

function Heading({ text }: { text: CopyKey }) {
  return (
    <Text accessibilityRole="header" style={useStyles().heading}>
      {localizedCopy(text)}
    </Text>
  );
}

type ActionCardProps = { action: RecoveryAction; running: boolean; disabled: boolean; onPress: () => void };

/** What cannot be done yet can still be pressed, to learn why. */
function ActionCard({ action, running, disabled, onPress }: ActionCardProps) {
  const styles = useStyles();
  const { label, description, destructive, enabled, disabledReason } = action;
  // Being unavailable outweighs being destructive: `enabled: false` with `destructive: true` gives
  // "unavailable", not "danger".
  const look = enabled === false ? 'unavailable' : destructive ? 'danger' : 'ordinary';
  return (
    <Card label={label} hint={description} disabled={disabled} onPress={onPress} style={styles[look]}>
      <Text style={[styles.action, styles[`${look}Label`]]}>{running ? 'Processing...' : label}</Text>
      {description ? <Text style={styles.small}>{description}</Text> : null}
      {enabled === false && disabledReason ? <Text style={styles.muted}>{disabledReason}</Text> : null}
    </Card>
  );
}

function EventRow({ event }: { event: RecoveryEvent }) {
  const styles = useStyles();
  // Without an action name the change of state is the title: from "held" with no `to` reads "held
  // → -". The line below takes the first of reason, target and type that is not empty, and the
  // bullet appears only when a date stands beside it.
  const { action, from, to, reason, targetId, type, createdAt } = event;
  return (
    <View style={styles.event}>
      <View style={styles.dot} />
      <View style={styles.eventTexts}>
        <Text style={styles.eventTitle}>{action || `${from || '-'} → ${to || '-'}`}</Text>
        <Text style={styles.muted}>
          {[reason || targetId || type, writtenMoment(createdAt, '')].filter(Boolean).join(' • ')}
        </Text>
      </View>
    </View>
  );
}

/**
 * `ActionCard` builds style names from its look, so `ordinary`, `danger` and `unavailable` each
 * need a partner ending in `Label`; rename or add them in pairs.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  notice: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  heading: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  ordinary: { borderColor: colors.primary },
  danger: { borderColor: colors.danger },
  unavailable: { borderColor: colors.border, backgroundColor: colors.surfaceAlt },
  action: { fontSize: typography.fontSize.base, fontWeight: '800' },
  ordinaryLabel: { color: colors.success },
  dangerLabel: { color: colors.danger },
  unavailableLabel: { color: colors.textMuted },
  small: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  muted: { fontSize: typography.fontSize.xs, lineHeight: typography.lineHeight.xs, color: colors.textMuted },
  events: { gap: spacing.sm },
  event: { flexDirection: 'row', gap: spacing.sm },
  dot: { width: 8, height: 8, marginTop: 6, borderRadius: 4, backgroundColor: colors.primary },
  eventTexts: { flex: 1, minWidth: 0 },
  eventTitle: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.text },
}));
