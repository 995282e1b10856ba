import { usePathname } from 'expo-router';
import { useEffect } from 'react';

import { getEmployeeStatus } from '@/api/employees';
import { refreshCachedMessageInbox } from '@/api/messageInbox';
import { useFeatureAvailability } from '@/hooks/useFeatureAvailability';
import { useAuth } from '@/providers/AuthProvider';

/** Keeps fresh what many screens share, while the person moves between them. It draws nothing. */
export default function SharedUpkeep() {
  const { currentUser } = useAuth();
  const path = usePathname();
  const { availability } = useFeatureAvailability(Boolean(currentUser));
  const userKey = currentUser?.id || currentUser?.authUid || '';

  useEffect(() => {
    // Only a stale inbox is fetched; when that fails, the next move tries again.
    if (userKey) refreshCachedMessageInbox(userKey).catch(() => {});
  }, [userKey, path]);

  const employeesServed = availability?.employeeManagementEnabled === true;
  useEffect(() => {
    // The service hears from an employee's app once a sign-in; the workspace itself asks when it opens.
    if (userKey && employeesServed) getEmployeeStatus().catch(() => {});
  }, [userKey, employeesServed]);

  return null;
}
