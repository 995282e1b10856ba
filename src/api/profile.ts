import { liveDocuments } from '@/platform/liveDocuments';

/** The photo's address in the person's own document, which others read. */
export function updateProfilePhoto(userId: string, profileImageUri: string): Promise<void> {
  return liveDocuments.update('users', userId, { profileImageUri, updatedAt: new Date().toISOString() });
}
