import { router, type Href } from 'expo-router';

type MoveKind = 'push' | 'replace' | 'back';
type MoveOptions = { allowRapidRepeat?: boolean };

/** Two presses that follow each other sooner are one, pressed by an unsteady hand. */
export const DOUBLE_PRESS_MS = 450;

let lastMove = { key: '', at: 0 };

/** Whether a press has led anywhere yet: the app's first screen cannot get the second press of a double press. */
export const hasMoved = () => lastMove.at > 0;

/** Opens a screen on top; the second press of a double press is dropped. */
export function instantPush(target: Href, options?: MoveOptions) {
  if (accepts('push', target, options)) router.push(target);
}

export function instantReplace(target: Href, options?: MoveOptions) {
  if (accepts('replace', target, options)) router.replace(target);
}

export function instantBack(options?: MoveOptions) {
  if (accepts('back', undefined, options)) router.back();
}

/** The way back of a screen that may have been opened with nothing behind it. */
export function instantBackOr(target: Href) {
  if (router.canGoBack()) instantBack();
  else instantReplace(target);
}

/** Runs a screen's first load once the move that opened it is rendered; returns a function that withdraws it. */
export function runAfterNavigationTransition(task: () => void): () => void {
  // Screens change without an animation, so the next turn of the event loop is after the transition.
  const timer = setTimeout(task, 0);
  return () => clearTimeout(timer);
}

function accepts(kind: MoveKind, target?: Href, options?: MoveOptions): boolean {
  if (!options?.allowRapidRepeat) {
    const key = `${kind}:${target ? JSON.stringify(target) : 'BACK'}`;
    const now = Date.now();
    const elapsed = now - lastMove.at;
    // A clock that was set back gives a negative time, which says nothing about a double press.
    if (key === lastMove.key && elapsed >= 0 && elapsed < DOUBLE_PRESS_MS) return false;
    lastMove = { key, at: now };
  }
  markStart(kind, target);
  return true;
}

/** Lets browser tooling measure a move from the press to the rendered screen. */
function markStart(kind: MoveKind, target?: Href) {
  try {
    if (typeof window === 'undefined' || !window.dispatchEvent || typeof CustomEvent === 'undefined') return;
    performance.mark('vumaro-navigation-start');
    window.dispatchEvent(
      new CustomEvent('vumaro:navigation-start', { detail: { kind, target, startedAt: performance.now() } }),
    );
  } catch {
    // Measuring must never stand in the way of the move.
  }
}
