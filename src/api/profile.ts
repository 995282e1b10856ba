import { liveDocuments } from '@/platform/liveDocuments';

import { inSession } from './core/client';

/** The photo's address in the person's own document, which others read. */
export function updateProfilePhoto(userId: string, profileImageUri: string): Promise<void> {
  const fields = { profileImageUri, updatedAt: new Date().toISOString() };
  return inSession(() => liveDocuments.update('users', userId, fields));
}
