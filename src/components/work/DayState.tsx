/*
 * Chooses what fills the work home from the state of the day: a button to start work, or a plain
 * notice. The state, the busy mark and the action behind the button come from the `useWorkday`
 * result that the parent passes in, so nothing is held here.
 */
import { Text, View } from 'react-native';

import EmptyList from '@/components/EmptyList';
import IconBox from '@/components/IconBox';
import PrimaryButton from '@/components/PrimaryButton';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import type { useWorkday } from './useWorkday';

/** What the work home says of the day while there are no tasks to work on. */
export default function DayState({ day }: { day: ReturnType<typeof useWorkday> }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Without a workday the screen shows a day off, and `canCheckIn` stays undefined.
  const { state = 'OFF_DAY', startTime = '', canCheckIn } = day.today?.workday ?? {};
  switch (state) {
    case 'READY_TO_START':
      // The button needs an explicit true from `canCheckIn`, so an unknown answer keeps it
      // disabled. Any running action disables it too, but only 'check-in' changes its title to the
      // one about verifying the location.
      return (
        <View style={styles.start}>
          <IconBox large icon="📍" />
          <View style={styles.button}>
            <PrimaryButton
              title={t(day.busy === 'check-in' ? 'hr.work.verifyingLocation' : 'hr.work.startWork')}
              disabled={day.busy !== null || canCheckIn !== true}
              onPress={day.startWork}
            />
          </View>
          <Text style={styles.hint}>{t('hr.work.gpsHint')}</Text>
        </View>
      );
    case 'BEFORE_START':
      return <EmptyList icon="⏰" title={`${t('hr.work.beforeStart')} ${startTime}`} />;
    case 'OFF_DAY':
      return <EmptyList icon="🌴" title={t('hr.work.offDay')} />;
    case 'CLOSED':
    case 'ENDED':
      return <EmptyList icon="🏁" title={`✓ ${t('hr.work.workEnded')}`} />;
    // Any other state shows nothing here.
    default:
      return null;
  }
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  start: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.lg },
  button: { alignSelf: 'stretch' },
  hint: {
    maxWidth: 320,
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textMuted,
  },
}));
