/*
 * Forms the home tab of the admin panel: the role of the person at work, the day's figures and a
 * note. Its main logic is the way out, which locks the panel and then replaces the screen with the
 * dashboard. The back control and the leave button share that one path, so neither skips the lock.
 */
import { View } from 'react-native';

import AdminTabScreen, { TabIntro } from '@/components/admin/AdminTabScreen';
import HomeNote from '@/components/admin/HomeNote';
import SmallButton from '@/components/admin/SmallButton';
import TodayFigures from '@/components/admin/TodayFigures';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { useAction } from '@/hooks/useAction';
import { useAdminPanel } from '@/providers/AdminPanelProvider';
import { useAuth } from '@/providers/AuthProvider';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** Who is at work, today's figures, and the way back to the person's own screens. */
export default function AdminScreen() {
  useLocalizedCopyRevision();
  const styles = useStyles();
  const { currentUser } = useAuth();
  const { lock } = useAdminPanel();
  const leaving = useAction();

  // The lock is awaited before the move, so the dashboard opens only after the attempt has ended.
  // Its rejection is swallowed because otherwise a failed call would stop the function before the
  // replace and keep the person here. While the action runs, busy is not null and the button shows
  // it.
  const leave = () =>
    leaving.read('leave', async () => {
      // The panel is closed on this device whatever the service answers.
      await lock().catch(() => {});
      // eslint-disable-next-line vumaro/nothing-after-wait -- the closed panel has just taken this screen away
      instantReplace('/dashboard');
    });

  // Only the exact role 'super_admin' gets its own title; any other role, or no user yet, gets the
  // general one.
  return (
    <AdminTabScreen tab="home" title={localizedCopy('lit.4e7afebcfb')} onBack={leave}>
      <View style={styles.identity}>
        <TabIntro
          eyebrow={localizedCopy('adminHome.mode')}
          title={localizedCopy(
            currentUser?.adminRole === 'super_admin' ? 'adminHome.superAdmin' : 'adminHome.control',
          )}
          text={localizedCopy('lang.admin.controlCentre')}
          action={
            <SmallButton
              label={localizedCopy('adminHome.leave')}
              loading={leaving.busy !== null}
              onPress={leave}
            />
          }
        />
      </View>
      <TodayFigures />
      <HomeNote title="lang.admin.home.simple" text="lang.admin.home.structureHelp" />
    </AdminTabScreen>
  );
}

const useStyles = themedStyles(({ colors, spacing }) => ({
  identity: { paddingBottom: spacing.md, borderBottomWidth: 1, borderBottomColor: colors.divider },
}));
