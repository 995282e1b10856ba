// The package's index also loads its push half, which Expo Go refuses on Android; these files do not.
import { AndroidImportance } from 'expo-notifications/build/NotificationChannelManager.types';
import {
  getPermissionsAsync,
  requestPermissionsAsync,
} from 'expo-notifications/build/NotificationPermissions';
import { AndroidNotificationPriority } from 'expo-notifications/build/Notifications.types';
import {
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getLastNotificationResponse,
} from 'expo-notifications/build/NotificationsEmitter';
import { setNotificationHandler } from 'expo-notifications/build/NotificationsHandler';
import { scheduleNotificationAsync } from 'expo-notifications/build/scheduleNotificationAsync';
import { setBadgeCountAsync } from 'expo-notifications/build/setBadgeCountAsync';
import { setNotificationChannelAsync } from 'expo-notifications/build/setNotificationChannelAsync';

export type NotificationChannel = {
  id: string;
  name: string;
  description: string;
  vibrationPattern: number[];
  lightColor: string;
};

export type LocalNotification = {
  channelId: string;
  title: string;
  body: string;
  data: Record<string, string>;
};

export type NotificationTap = { data: Record<string, unknown>; notifiedAtMs: number };

// Without this the phone shows nothing while the app is open.
setNotificationHandler({
  handleNotification: async () => ({
    shouldPlaySound: true,
    shouldShowBanner: true,
    shouldShowList: true,
    shouldSetBadge: false,
  }),
});

export const localNotifications = {
  /** Whether notices may be shown; asks the person when that is still open. */
  async requestPermission(): Promise<boolean> {
    return (await getPermissionsAsync()).granted || (await requestPermissionsAsync()).granted;
  },

  /** Creates the channel, or brings its texts up to date. Its notices vibrate, shine and count on the badge. */
  async ensureChannel({ id, ...channel }: NotificationChannel): Promise<void> {
    await setNotificationChannelAsync(id, {
      ...channel,
      importance: AndroidImportance.MAX,
      enableVibrate: true,
      showBadge: true,
    });
  },

  async show({ channelId, ...content }: LocalNotification): Promise<void> {
    await scheduleNotificationAsync({
      content: { ...content, priority: AndroidNotificationPriority.HIGH },
      trigger: { channelId },
    });
  },

  /** Hands over the data of each notice that the person taps. */
  onTap(listener: (data: Record<string, unknown>) => void): () => void {
    const subscription = addNotificationResponseReceivedListener(({ notification }) =>
      listener(notification.request.content.data ?? {}),
    );
    return () => subscription.remove();
  },

  /** The last tap, perhaps the one that opened the app. It is given out once. */
  takeLastTap(): NotificationTap | null {
    const notification = getLastNotificationResponse()?.notification;
    if (!notification) return null;
    clearLastNotificationResponse();
    return { data: notification.request.content.data ?? {}, notifiedAtMs: notification.date };
  },

  /** The number on the app's icon; 0 takes it away. */
  async setBadge(count: number): Promise<void> {
    await setBadgeCountAsync(count);
  },
};
