/*
 * Offers the way out of employee mode and three links to other work screens. Leaving is saved
 * first and moves on only after that, with busy locking its button meanwhile; the links wait for
 * nothing and stay open to a press.
 */
import { View } from 'react-native';

import { setEmployeeAppMode } from '@/api/work';
import AppButton from '@/components/AppButton';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { tellFailureAs } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';
import { themedStyles } from '@/theme/themedStyles';

/** From the work home to everything else: the ordinary app, and the other work screens. */
export default function WorkFooter() {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const { busy, run } = useAction();
  const styles = useStyles();

  const exitEmployeeMode = () =>
    run(
      'exit',
      async () => {
        // Awaited before the move: when saving the mode fails, the function below is never
        // returned, so the employee stays on this screen and is told.
        await setEmployeeAppMode(userKeyOf(currentUser), 'user');
        return () => instantReplace('/dashboard');
      },
      tellFailureAs(t('hr.compensation.normalUser'), t('hr.compensation.modeSwitchError')),
    );

  return (
    <>
      <AppButton
        size="sm"
        variant="ghost"
        title={t(busy ? 'hr.compensation.switchingMode' : 'hr.compensation.normalUser')}
        disabled={busy !== null}
        onPress={exitEmployeeMode}
      />
      <View style={styles.row}>
        {(
          [
            ['hr.work.report', '/work/report'],
            ['hr.work.requests', '/work/requests'],
            ['hr.work.more', '/work/more'],
          ] as const
        ).map(([label, href]) => (
          <AppButton
            key={href}
            size="sm"
            variant="secondary"
            title={t(label)}
            onPress={() => instantPush(href)}
            style={styles.place}
          />
        ))}
      </View>
    </>
  );
}

/**
 * Three places of at least 30% take 90% of the row and leave 10% for the two gaps; flexGrow then
 * shares out the rest. With 34% they would need 102% and run over the edge.
 */
const useStyles = themedStyles(({ spacing }) => ({
  row: { flexDirection: 'row', gap: spacing.xs },
  // Of one width, unless a word needs more.
  place: { flexGrow: 1, minWidth: '30%', paddingHorizontal: spacing.xxs },
}));
