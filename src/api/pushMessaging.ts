import { localizedCopy } from '@/content/localizedCopy';
import { localNotifications } from '@/platform/localNotifications';
import { mobileSafeLogger } from '@/platform/logger';
import { push, type PushMessage } from '@/platform/push';

import { apiRequest } from './core/client';

export const NOTIFICATION_CHANNEL_ID = 'transactions';

/**
 * Tells the service under which token this device is reached, and returns the token; null where there is none, or
 * the person wants no messages. Never fails: push is a convenience.
 */
export async function registerPushToken(): Promise<string | null> {
  try {
    await ensureNotificationChannel();
    if (!(await localNotifications.requestPermission())) return null;
    const token = await push.getToken();
    if (!token) return null;
    await sendPushToken(token);
    return token;
  } catch (error) {
    mobileSafeLogger.warn('PUSH_TOKEN_REGISTRATION_FAILED', { error });
    return null;
  }
}

export async function sendPushToken(token: string): Promise<void> {
  await post('register-token', { token, platform: 'android' });
}

/** Ends push for the person who leaves. Must run while they are still signed in. Never fails. */
export async function removeCurrentPushToken(): Promise<void> {
  const report = (code: string) => (error: unknown) => mobileSafeLogger.warn(code, { error });
  const token = await push.getToken().catch(report('PUSH_TOKEN_READ_FAILED'));
  await Promise.all([
    token && post('remove-token', { token }).catch(report('PUSH_TOKEN_BACKEND_REMOVAL_FAILED')),
    // Not after the answer: by then the next person may have signed in, and the token be theirs.
    push.deleteToken().catch(report('PUSH_TOKEN_DEVICE_REMOVAL_FAILED')),
  ]);
}

/** The phone itself shows nothing while the app is open. */
export async function showForegroundPush({ notification, data }: PushMessage): Promise<void> {
  const texts = Object.fromEntries(
    Object.entries(data).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  );
  await ensureNotificationChannel();
  await localNotifications.show({
    channelId: NOTIFICATION_CHANNEL_ID,
    title: notification?.title || texts.title || 'Vumaro',
    body: notification?.body || texts.message || localizedCopy('deep.f71715e36aa4'),
    data: texts,
  });
}

/** While nobody looks at the app, what arrives goes to the phone's tray. */
export function showPushInBackground(): void {
  push.setBackgroundHandler((message) => {
    showForegroundPush(message).catch((error: unknown) =>
      mobileSafeLogger.warn('BACKGROUND_PUSH_DISPLAY_FAILED', { error }),
    );
  });
}

export async function syncAppIconBadge(count: number): Promise<void> {
  try {
    await localNotifications.setBadge(Math.max(0, count));
  } catch (error) {
    mobileSafeLogger.warn('APP_ICON_BADGE_SYNC_FAILED', { error });
  }
}

/** Also brings the channel's description into the language of this moment. */
export function ensureNotificationChannel(): Promise<void> {
  return localNotifications.ensureChannel({
    id: NOTIFICATION_CHANNEL_ID,
    name: 'Vumaro Alerts',
    description: localizedCopy('lit.8e6a124f3a'),
    vibrationPattern: [0, 250, 180, 250],
    lightColor: '#16C47F',
  });
}

const post = (path: string, body: object) =>
  apiRequest(`/notifications/${path}`, { method: 'POST', body: JSON.stringify(body) });
