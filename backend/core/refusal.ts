import type { Words } from './words';

/**
 * An answer of "no": thrown by handlers, sent as {message, code}. The message is read by people, in the language
 * in which they called; the code is read by the app. `details` are further members of the reply.
 */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    readonly words: Words | string,
    readonly details: Record<string, unknown> = {},
  ) {
    super(typeof words === 'string' ? words : words.sw);
  }
}
