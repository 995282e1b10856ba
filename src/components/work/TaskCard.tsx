/*
 * Draws one task with its status, the quantity to reach and the buttons that move it on. It holds
 * no state of its own: the typed quantity, busy and the field refs live in day, the result of
 * useWorkday. The buttons call day.setTaskStatus, which checks, asks and saves; the card changes
 * when the task comes in anew.
 */
import { Text, View } from 'react-native';

import type { EmployeeTask } from '@/api/work';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { normalizeHeadingCase } from '@/rules/headingCase';
import { expectsQuantity } from '@/rules/work';
import { themedStyles } from '@/theme/themedStyles';

import type { useWorkday } from './useWorkday';

type TaskCardProps = {
  task: EmployeeTask;
  /**
   * Give each card the same result: a second call of the hook would have its own busy and its own
   * typed quantities.
   */
  day: ReturnType<typeof useWorkday>;
  /** The one to go on with. */
  next: boolean;
};

export default function TaskCard({ task, day, next }: TaskCardProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const done = task.status === 'DONE';
  // True while any step of the day runs, also the check-in or another task's, so that two changes
  // do not overlap. With busy 'a', card 'a' shows dots on its done button, while card 'b' keeps
  // its words but cannot be pressed.
  const waiting = day.busy !== null;
  // Serves as the hint of the buttons and in the label of the input, too: their own words are the
  // same on each card and would not tell a screen reader which task is meant.
  const title = normalizeHeadingCase(task.title);
  return (
    <Card>
      <View style={styles.row}>
        <Text style={styles.title}>{title}</Text>
        {done ? <Text style={styles.check}>✓</Text> : null}
      </View>
      {expectsQuantity(task) ? (
        <View style={styles.row}>
          <Text style={styles.expected}>
            {t('hr.work.expected')}: {task.expectedQuantity} {task.unit}
          </Text>
          <View style={styles.quantity}>
            <AppInput
              ref={day.fields.of(task.id)}
              accessibilityLabel={`${t('hr.work.actual')}: ${title}`}
              placeholder={t('hr.work.actual')}
              keyboardType="decimal-pad"
              value={day.quantityText(task)}
              editable={!done}
              onChangeText={(text) => day.typeQuantity(task.id, text)}
              style={styles.quantityText}
            />
          </View>
        </View>
      ) : null}
      <View style={styles.actions}>
        {task.status === 'TODO' ? (
          <AppButton
            size="sm"
            variant="secondary"
            title={t('hr.work.start')}
            accessibilityHint={title}
            disabled={waiting}
            onPress={() => day.setTaskStatus(task, 'IN_PROGRESS')}
            style={styles.action}
          />
        ) : null}
        {done ? (
          <Text style={styles.completed}>{t('hr.work.completed')}</Text>
        ) : (
          <AppButton
            size="sm"
            variant={next ? 'primary' : 'secondary'}
            title={day.busy === task.id ? '…' : t('hr.work.done')}
            accessibilityHint={title}
            disabled={waiting}
            onPress={() => day.setTaskStatus(task, 'DONE')}
            style={styles.action}
          />
        )}
      </View>
      {task.reviewStatus === 'REWORK' ? (
        <Text accessibilityLiveRegion="polite" style={styles.rework}>
          {t('hr.work.rework')}
        </Text>
      ) : null}
    </Card>
  );
}

/**
 * The fixed width of quantity lines the inputs up from card to card, while expected takes the rest
 * of the row.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: {
    flex: 1,
    fontSize: typography.fontSize.base,
    lineHeight: typography.lineHeight.base,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  check: { fontSize: typography.fontSize.xl, fontWeight: '900', color: colors.success },
  expected: { flex: 1, fontSize: typography.fontSize.sm, color: colors.textSecondary },
  quantity: { width: 132 },
  quantityText: { textAlign: 'right' },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: spacing.xs },
  action: { flex: 1 },
  completed: {
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.success,
  },
  rework: {
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.warning,
  },
}));
