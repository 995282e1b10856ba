import { useNotifications } from '@/providers/NotificationProvider';

import { useReloadOn } from './useReloadOn';

/** Reads anew when a notice of such a type arrives: what it tells of is already in view. */
export function useReloadOnNotice(type: RegExp, reload: () => Promise<unknown>): void {
  const { notifications } = useNotifications();
  useReloadOn(notifications.find((notice) => type.test(notice.type))?.id ?? '', reload);
}
