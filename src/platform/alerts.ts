import { subscribable } from './subscribable';

export type AlertButton = {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
};

export type AlertRequest = { id: number; title: string; message: string; buttons: readonly AlertButton[] };

let nextId = 1;
let queue: readonly AlertRequest[] = [];
const changes = subscribable();

/**
 * Tells the person something and offers one to five answers. Alerts wait in a queue of the app itself, so
 * they outlive the screen that raised them.
 */
export function showAlert(title: string, message = '', buttons: readonly AlertButton[] = [{ text: 'OK' }]) {
  queue = [...queue, { id: nextId++, title, message, buttons }];
  changes.notify();
}

export const alertQueue = {
  first: (): AlertRequest | null => queue[0] ?? null,
  subscribe: changes.subscribe,
};

/** Takes the alert away and then runs the answer, so that what follows finds a clear screen. */
export function answerAlert(alert: AlertRequest, button: AlertButton | undefined) {
  if (!queue.includes(alert)) return;
  queue = queue.filter((waiting) => waiting !== alert);
  changes.notify();
  // The screen renders anew only when the press is over, and an open dialog takes every focus back to itself.
  if (button?.onPress) queueMicrotask(button.onPress);
}

/** The answer that leaving an alert without a choice stands for. */
export function dismissalOf(alert: AlertRequest): AlertButton | undefined {
  const cancel = alert.buttons.find((button) => button.style === 'cancel');
  return cancel ?? (alert.buttons.length === 1 ? alert.buttons[0] : undefined);
}

/** Closes every waiting alert that offers a choice as if it had been left; plain notices stay. */
export function dismissOpenChoices() {
  for (const alert of queue.filter(({ buttons }) => buttons.length > 1))
    answerAlert(alert, dismissalOf(alert));
}
