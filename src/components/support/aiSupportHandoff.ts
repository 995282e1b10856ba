/** What the assistant passes on when a person should take over. */
export type AiSupportHandoff = {
  summary: string;
  reason?: string;
  /** Tells support that a ticket comes from the assistant. */
  publicIntentToken?: string;
  conversationId?: string;
  createdAt: number;
};

/** One at a time, and only while the app runs: it is about the person who holds the phone now. */
let waiting: AiSupportHandoff | null = null;

export function setAiSupportHandoff({
  summary,
  reason,
  publicIntentToken,
  conversationId,
}: Partial<Omit<AiSupportHandoff, 'createdAt'>>): void {
  const words = short(summary, 900);
  waiting = words
    ? {
        summary: words,
        reason: short(reason, 240),
        publicIntentToken: short(publicIntentToken, 200),
        conversationId: short(conversationId, 120),
        createdAt: Date.now(),
      }
    : null;
}

/** Gives the hand-over to the one screen that asks first. */
export function consumeAiSupportHandoff(): AiSupportHandoff | null {
  const handoff = waiting;
  waiting = null;
  return handoff;
}

/** How a request begins that the assistant has written. */
export const handoffText = ({ summary }: AiSupportHandoff) => `VUMARO Assistant handoff:\n${summary}`;

const short = (text: string | undefined, length: number) => text?.trim().slice(0, length) || undefined;
