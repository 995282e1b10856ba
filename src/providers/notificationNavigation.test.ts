/*
 * Checks which words a person reads for each kind of failure, from refusals and missing things to
 * a lost network and an error without any message.
 */
import { localizedCopy } from '@/content/localizedCopy';

import { friendlyNotificationOpenMessage, NotificationNavigationError } from './notificationNavigation';

/**
 * Contains "not found" on purpose: were the error's class not looked at first, the general words
 * would replace these.
 */
const ownWords = 'The transaction for this delivery was not found.';

test.each([
  [{ status: 403, message: 'Hapana' }, localizedCopy('deep.5243b0907880')],
  [{ code: 'firestore/permission-denied' }, localizedCopy('deep.5243b0907880')],
  [new Error('Mazungumzo haya hayapo: haijapatikana'), localizedCopy('deep.2c42d792efa6')],
  [new NotificationNavigationError('RESOURCE_NOT_FOUND', ownWords), ownWords],
  [new Error(' Huduma imezimwa. '), 'Huduma imezimwa.'],
  [new TypeError('Failed to fetch'), localizedCopy('kit.noNetwork')],
  [{ status: 500 }, localizedCopy('deep.9e076f09341f')],
])('a notice that does not open for %o says "%s"', (error, words) => {
  expect(friendlyNotificationOpenMessage(error)).toBe(words);
});
