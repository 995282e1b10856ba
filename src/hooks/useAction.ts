import { useNavigation } from 'expo-router';
import { useCallback, useLayoutEffect, useRef, useState } from 'react';

import { isInactivityExpired, isSignInOver, isTransientNetworkError } from '@/api/core/client';
import { localizedCopy } from '@/content/localizedCopy';
import { showAlert } from '@/platform/alerts';
import { StoreFull } from '@/platform/cacheStore';

import { useLatest } from './useLatest';

type ActionOptions = {
  /** What the screen acts on, where the person can change it during the wait: a typed number, a chosen entry. */
  about?: string;
  /** The actions belong to the lock itself, which otherwise tells of a locked session without an alert. */
  unlocks?: boolean;
};

/** What follows on the screen after the wait: a move, a message, a question. */
type Next = () => void;

/** `stillHere` is for the rare task that must stop or undo something once nobody waits for it. */
export type ActionTask = (stillHere: () => boolean) => Promise<Next | void>;

/** Tells the person of a failure. What it returns happens only while they are still here. */
export type FailureTeller = (error: unknown) => Next | void;

/**
 * Everything on a screen that a press starts and that takes time. While it runs, `busy` holds its name, and every
 * other press is ignored.
 *
 *     const { busy, run, read } = useAction();
 *
 *     const confirm = () =>
 *       run(
 *         'confirm',
 *         async () => {
 *           updateCurrentTransaction(await confirmReceipt(id)); // done, wherever the person is by now
 *           return () => instantPush('/completed'); // only while they are still here
 *         },
 *         tellFailure('lit.778a3cd446', 'deep.3839ac0786b6'), // told wherever they are
 *       );
 *
 * Whatever moves, tells or asks after a wait is returned as a function: it runs only while the screen is in view
 * and still about the same thing. `run` is for what changes something, and must say what failed. `read` is for what
 * only looks something up, or opens it: nobody who has left hears of its failure.
 */
export function useAction({ about = '', unlocks = false }: ActionOptions = {}) {
  const [busy, setBusy] = useState<string | null>(null);
  // Two presses can arrive before the next render turns the button off.
  const running = useRef(false);
  const navigation = useNavigation();
  const latestAbout = useLatest(about);
  const begunAbout = useRef<string | null>(null);
  useLayoutEffect(() => {
    // The press that begins an action may itself have chosen what it is about.
    if (busy) begunAbout.current ??= latestAbout.current;
  });

  const start = useCallback(
    async (name: string, task: ActionTask, onFailure: FailureTeller, toldAnywhere: boolean) => {
      if (running.current) return;
      running.current = true;
      setBusy(name);
      begunAbout.current = null;
      const isSameThing = () => [null, latestAbout.current].includes(begunAbout.current);
      const stillHere = () => navigation.isFocused() && isSameThing();
      let next: Next | void = undefined;
      try {
        next = await task(stillHere);
      } catch (error) {
        // The PIN is being asked for; told after it was given, the failure would ask for it once more.
        const lockTells = isInactivityExpired(error) && !unlocks;
        const told = lockTells || isSignInOver(error);
        if (!told && (toldAnywhere || stillHere())) next = onFailure(error);
      } finally {
        running.current = false;
        setBusy(null);
      }
      if (next && stillHere()) next();
    },
    [latestAbout, navigation, unlocks],
  );

  const run = useCallback(
    (name: string, task: ActionTask, onFailure: FailureTeller) => start(name, task, onFailure, true),
    [start],
  );
  const read = useCallback(
    (name: string, task: ActionTask, onFailure: FailureTeller = tellPlainly) =>
      start(name, task, onFailure, false),
    [start],
  );
  return { busy, run, read };
}

const tellPlainly: FailureTeller = (error) => showAlert(localizedCopy('kit.actionFailed'), messageOf(error));

/** The phone's own parts tell of a failure for machines, in English: those that throw by this, those that reject by a code. */
const NATIVE_FAILURE = /^Call to function '/;
const isNativeFailure = ({ message, code }: Error & { code?: unknown }) =>
  NATIVE_FAILURE.test(message) || String(code).startsWith('ERR_');

/** A browser lets any file be chosen, which the picker then refuses in English. */
const NO_PICTURE = /^Unsupported file type: /;

/** What a failure tells the person: its own words, or none. The network's faults speak in codes, so they get ours. */
export function messageOf(error: unknown): string {
  if (isTransientNetworkError(error)) return localizedCopy('kit.noNetwork');
  if (error instanceof Error && NO_PICTURE.test(error.message)) return localizedCopy('deep.60e114eface8');
  if (error instanceof StoreFull) return localizedCopy('kit.storeFull');
  return error instanceof Error && !isNativeFailure(error) ? error.message : '';
}
