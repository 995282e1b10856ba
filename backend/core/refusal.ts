/**
 * An answer of "no": thrown by handlers, sent as {message, code}. The message is read by people, the code
 * by the app. `details` are further members of the reply.
 */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    message: string,
    readonly details: Record<string, unknown> = {},
  ) {
    super(message);
  }
}
