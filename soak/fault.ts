/** Something that must never happen; says what, and with which deal. */
export class Fault extends Error {
  constructor(
    message: string,
    readonly dealId?: string,
  ) {
    super(message);
  }
}
