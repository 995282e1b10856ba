import { Refusal } from './refusal';
import type { Call, Service } from './service';
import type { Store, StoredRecord } from './store';

type Answer = StoredRecord & { reply: unknown };

/** Remembers first answers, so that a repeated call creates nothing new. A refusal is not remembered. */
export function answersOnce(store: Store): Service['once'] {
  const answers = store.collection<Answer>('answers');
  const running = new Map<string, Promise<unknown>>();

  return async <T>(call: Call, work: () => T | Promise<T>): Promise<T> => {
    if (!call.idempotencyKey) return work();
    // Some calls name the transaction in their path, others in their body.
    const about = typeof call.body.transactionId === 'string' ? call.body.transactionId : '';
    const caller = call.account?.id ?? 'signed-out';
    const id = [caller, call.method, call.path, about, call.idempotencyKey].join(' ');
    const known = answers.get(id);
    if (known) return known.reply as T;
    const inFlight = running.get(id);
    if (inFlight) return inFlight as Promise<T>;
    const first = Promise.resolve()
      .then(work)
      .then((reply) => {
        answers.put({ id, reply });
        return reply;
      })
      .finally(() => running.delete(id));
    running.set(id, first);
    return first;
  };
}

/** Nothing of what somebody was answered is kept any longer. */
export function forgetAnswers(store: Store, callerId: string): void {
  const answers = store.collection<Answer>('answers');
  for (const { id } of answers.filter((answer) => answer.id.startsWith(`${callerId} `))) answers.remove(id);
}

/** Money leaves only under a key: without one, a repeat could not be told from a second wish. */
export function requireKey({ idempotencyKey }: Call): void {
  if (!idempotencyKey) throw new Refusal(400, 'IDEMPOTENCY_KEY_REQUIRED', '"Idempotency-Key" is missing.');
}

/** A used key brings back its first answer. Whoever asks for something else under it must not take that for theirs. */
export function requireSameWish(sent: Record<string, unknown>, made: object): void {
  const same = Object.entries(sent).every(([name, value]) => value === (made as typeof sent)[name]);
  if (!same) throw new Refusal(409, 'IDEMPOTENCY_KEY_REUSED', OTHER_WISH);
}

const OTHER_WISH = {
  sw: 'Ombi hili lilishatumwa likiwa na maelezo tofauti. Angalia hali yake, kisha uanze upya.',
  en: 'This request was sent before with other details. See how it stands, then start anew.',
  fr: 'Cette demande a déjà été envoyée avec d’autres détails. Voyez où elle en est, puis recommencez.',
};
