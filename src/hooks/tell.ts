import { useEffect, useState } from 'react';

import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { showAlert } from '@/platform/alerts';
import { openAppSettings } from '@/platform/openAddress';
import { PermissionMissing } from '@/platform/permissionMissing';

import { messageOf, type FailureTeller } from './useAction';

/** An alert whose words stand in the copy catalogue. */
export const tell = (title: CopyKey, message: CopyKey) =>
  showAlert(localizedCopy(title), localizedCopy(message));

/** Says what a refused permission is for, and leads to the place where it can still be given. */
export const tellPermissionNeeded = (title: CopyKey, message: CopyKey) =>
  leadToSettings(localizedCopy(title), localizedCopy(message));

const leadToSettings = (title: string, message: string) =>
  showAlert(title, message, [
    { text: localizedCopy('lit.7f4981c5b5'), style: 'cancel' },
    {
      text: localizedCopy('lit.e54c706380'),
      onPress: async () => {
        if (!(await openAppSettings())) showAlert(title, localizedCopy('kit.permissionInBrowser'));
      },
    },
  ]);

/** Tells a failure under a title, in its own words or, when it has none, in these. */
export const tellFailure =
  (title: CopyKey, otherwise: CopyKey): FailureTeller =>
  (error) =>
    tellFailureAs(localizedCopy(title), localizedCopy(otherwise))(error);

/** The same with words that are no copy keys, such as those of the operators. */
export const tellFailureAs =
  (title: string, otherwise: string): FailureTeller =>
  (error) =>
    error instanceof PermissionMissing
      ? leadToSettings(title, error.message)
      : showAlert(title, messageOf(error) || otherwise);

/**
 * Tells each time that what a screen reads could not be had: the `error` of `useScreenQuery`. One from before the screen
 * was opened is old news, and the question is being asked again.
 */
export function useToldFailure(error: unknown, title: CopyKey, otherwise: CopyKey) {
  const [old] = useState(error);
  useEffect(() => {
    if (error && error !== old) tellFailure(title, otherwise)(error);
  }, [error, old, title, otherwise]);
}
