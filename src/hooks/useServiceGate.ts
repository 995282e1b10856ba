import { useFocusEffect, useNavigation } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';

import { ApiError } from '@/api/core/client';
import { mobileSafeLogger } from '@/platform/logger';

import { useLatest } from './useLatest';
import { useOnReturn } from './useOnReturn';

type ServiceGate = {
  /**
   * The operators' switch: either as it is known now, or how it is read at each return to the screen. The reader gets
   * what the screen went by until then, and decides what counts when the service cannot be asked. Where it fails,
   * nothing changes.
   */
  isOn: boolean | undefined | ((before: boolean | undefined) => Promise<boolean>);
  /** Tells the person, and leads them away. */
  leave: () => void;
};

/**
 * Closes a screen whose service the operators have switched off: at most once a visit, and only while it is in view.
 *
 *     const { on, close } = useServiceGate({
 *       isOn: () => getVumaroShopsStatus(),
 *       leave: () => instantReplace('/dashboard'),
 *     });
 *
 * `on` is undefined until the switch is known. `close` is for a call that was refused because the service is off.
 */
export function useServiceGate({ isOn, leave }: ServiceGate) {
  const known = typeof isOn === 'function' ? undefined : isOn;
  const [answer, setAnswer] = useState<boolean>();
  const on = known ?? answer;
  const navigation = useNavigation();
  const latestLeave = useLatest(leave);
  const closed = useRef(false);

  const close = useCallback(() => {
    if (closed.current || !navigation.isFocused()) return;
    closed.current = true;
    latestLeave.current();
  }, [latestLeave, navigation]);

  useFocusEffect(
    useCallback(() => {
      closed.current = false;
    }, []),
  );

  useOnReturn(async () => {
    const now = typeof isOn === 'function' ? await isOn(on).catch(() => on) : isOn;
    setAnswer(now);
    if (now === false) close();
  });
  useEffect(() => {
    if (known === false) close();
  }, [known, close]);

  return { on, close };
}

/**
 * Whether a service is on, asked once more before something that needs it. Trouble on the way fails: whoever has no
 * network must not read that the service is closed.
 */
export async function isStillOn(
  read: (force: boolean) => Promise<boolean>,
  failureEvent: string,
): Promise<boolean> {
  try {
    return await read(true);
  } catch (error) {
    mobileSafeLogger.warn(failureEvent, { error });
    if (!(error instanceof ApiError)) throw error;
    return false;
  }
}
