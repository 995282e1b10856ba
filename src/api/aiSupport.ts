import { apiRequest } from './core/client';
import { send } from './core/send';

export type AiSupportTurn = { role: 'user' | 'assistant'; text: string };

export type AiSupportAction = {
  /** The app knows "human_escalation": a person should take over. */
  type: string;
  /** The case that the service has opened for somebody who is signed in. */
  caseId?: string;
  /** What the person who takes over should know. */
  summary: string;
  reason?: string;
  /** Goes with the ticket of somebody who is signed out. */
  publicIntentToken?: string;
};

export type AiSupportReply = { reply: string; actions?: AiSupportAction[] };

const LONGEST_HISTORY = 8;

export function getAiSupportStatus(): Promise<{ available?: boolean }> {
  return apiRequest('/ai-support/status', { cache: 'no-store' });
}

export function sendAiSupportMessage({
  message,
  history,
  authenticated,
  conversationId,
}: {
  message: string;
  history: AiSupportTurn[];
  authenticated: boolean;
  conversationId: string;
}): Promise<AiSupportReply> {
  return send('POST', authenticated ? '/ai-support/message' : '/ai-support/public/message', {
    message,
    history: history.slice(-LONGEST_HISTORY),
    conversationId,
  });
}
