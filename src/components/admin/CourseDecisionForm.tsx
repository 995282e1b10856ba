/*
 * Collects a reason and an authenticator code for one course and offers the decisions that the
 * caller allows. The typed texts live in the moderation hook under the course's id, not in this
 * form. A press goes through `decide`, which checks the reason and passes it on; the hook's `busy`
 * then locks the fields and buttons.
 */
import { View } from 'react-native';

import type { AdminCourseListItem, CourseModerationAction } from '@/api/courseModeration';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import type { AdminPermission } from '@/rules/adminPermissions';
import { themedStyles } from '@/theme/themedStyles';

import type { useCourseModeration } from './useCourseModeration';

/**
 * The form takes the label and the danger look from here, but does not check `permission`: it
 * draws whatever stands in `actions`, so the caller has to leave out what this administrator may
 * not do.
 */
export const DECISIONS: Record<
  CourseModerationAction,
  { label: CopyKey; permission: AdminPermission; danger?: boolean }
> = {
  CLEAR: { label: 'courseDesk.CLEAR', permission: 'courses.restore' },
  RESTORE: { label: 'manual.restoreClear', permission: 'courses.restore' },
  SUSPEND: { label: 'courseDesk.SUSPEND', permission: 'courses.suspend' },
  QUARANTINE: { label: 'courseDesk.QUARANTINE', permission: 'courses.suspend', danger: true },
  REMOVE: { label: 'courseDesk.REMOVE', permission: 'courses.remove', danger: true },
};

type CourseDecisionFormProps = {
  course: Pick<AdminCourseListItem, 'id'>;
  /** Those that this administrator may take now. */
  actions: readonly CourseModerationAction[];
  moderation: Pick<ReturnType<typeof useCourseModeration>, 'busy' | 'typedFor' | 'type'>;
  /**
   * Gets the trimmed reason. The code is not handed over; it stays in the moderation state, filed
   * under the course's id.
   */
  onDecide: (action: CourseModerationAction, reason: string) => void;
};

/** Why, the authenticator code where it is needed, and the decisions. */
export default function CourseDecisionForm({
  course: { id },
  actions,
  moderation: { busy, typedFor, type },
  onDecide,
}: CourseDecisionFormProps) {
  const styles = useStyles();
  const focus = useFieldFocus<'reason'>();
  const { reason, code } = typedFor(id);
  // Changes the help text alone; whether a reason may be left out is settled for each action in
  // `decide`.
  const needsNoReason = actions.includes('CLEAR');

  function decide(action: CourseModerationAction) {
    // Blank input counts as no reason: three spaces become '', which for CLEAR is replaced by a
    // standard sentence and for the others stays empty. A reason that was typed is kept, so one
    // that is too short is refused for CLEAR as well.
    const written = reason.trim() || (action === 'CLEAR' ? localizedCopy('deep.7d5d09db68ca') : '');
    if (written.length < SHORTEST_REASON.courses) {
      return focus.refuse('reason', 'courseDesk.title', 'courseDesk.reasonShort');
    }
    onDecide(action, written);
  }

  // `busy` holds the course's id and the action, parted by a space: with 'c1 SUSPEND' the suspend
  // button of c1 shows the spinner, while all buttons are disabled. The code field keeps digits
  // alone and cuts them to six, so '12a 34567' becomes '123456'.
  return (
    <View style={styles.form}>
      <AppInput
        ref={focus.of('reason')}
        label={localizedCopy('courseDesk.reason')}
        helperText={
          needsNoReason
            ? localizedCopy('courseDesk.reasonForClear')
            : localizedCopy('admin.reasonLength', { least: SHORTEST_REASON.courses })
        }
        value={reason}
        multiline
        maxLength={500}
        editable={busy === null}
        onChangeText={(text) => type(id, { reason: text })}
      />
      <AppInput
        label={localizedCopy('admin.authenticatorCode')}
        helperText={localizedCopy('courseDesk.codeHelp')}
        placeholder="000000"
        value={code}
        keyboardType="number-pad"
        secureTextEntry
        editable={busy === null}
        onChangeText={(text) => type(id, { code: text.replace(/\D/g, '').slice(0, 6) })}
      />
      <View style={styles.decisions}>
        {actions.map((action) => (
          <View key={action} style={styles.decision}>
            <AppButton
              title={localizedCopy(DECISIONS[action].label)}
              variant={DECISIONS[action].danger ? 'quietDanger' : 'secondary'}
              size="sm"
              loading={busy === `${id} ${action}`}
              disabled={busy !== null}
              onPress={() => decide(action)}
            />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * At a minimum of 40% two buttons fit in a row and a third, at 120%, wraps; `flexGrow` then
 * stretches a button left alone over the whole width.
 */
const useStyles = themedStyles(({ spacing }) => ({
  form: { gap: spacing.sm },
  decisions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  decision: { flexGrow: 1, minWidth: '40%' },
}));
