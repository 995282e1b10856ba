import { useRef } from 'react';

import { isInactivityExpired, isRefusal } from '@/api/core/client';
import { queryClient } from '@/api/core/queryClient';
import type { EmployeeOvertimeRequest, EmployeeRequest } from '@/api/work';
import { useAuth } from '@/providers/AuthProvider';
import { userKeyOf } from '@/rules/accounts';

/** Under this key is read all that the employee has asked for. */
export const ASKED = ['work-requests'];

export type AskedFor = { request: EmployeeRequest } | { overtime: EmployeeOvertimeRequest };

type Attempt = { key: string; at: number };

/** The requests of which nobody knows whether they arrived, by what they ask for. */
const unanswered = new Map<string, Attempt>();

/**
 * Asks the employer for something, once. Within one form each further try has the first one's key, also with other
 * words. The same request from a form opened later has it too: until it was answered, or the employee has seen it in
 * their list. Then an equal one is new.
 */
export function useSentOnce<Input extends { requestId: string }>(
  prefix: 'employee-request' | 'employee-ot',
  send: (input: Input) => Promise<void>,
) {
  const { currentUser } = useAuth();
  const formKey = useRef('');

  return async (wish: Omit<Input, 'requestId'>) => {
    const subject = JSON.stringify([prefix, userKeyOf(currentUser), wish]);
    const earlier = unanswered.get(subject);
    const repeated = earlier && !isListed(wish, earlier) ? earlier.key : '';
    const key = (formKey.current ||= repeated || newKey(prefix));
    unanswered.set(subject, { key, at: Date.now() });
    try {
      await send({ ...wish, requestId: key } as Input);
      // Earlier words of the same form went out under this key, too.
      for (const [asked, attempt] of unanswered) if (attempt.key === key) unanswered.delete(asked);
    } catch (error) {
      // While the PIN is asked for, nobody knows yet.
      if (isRefusal(error) && !isInactivityExpired(error)) unanswered.delete(subject);
      throw error;
    }
  };
}

const newKey = (prefix: string) => `${prefix}-${Date.now()}-${Math.random().toString(36).slice(2)}`;

/** A list that was read before the attempt says nothing about it. */
function isListed(wish: object, { at }: Attempt): boolean {
  const { data = [], dataUpdatedAt = 0 } = queryClient.getQueryState<AskedFor[]>(ASKED) ?? {};
  return (
    dataUpdatedAt > at &&
    data.some((one) => {
      const listed: Record<string, unknown> = 'request' in one ? one.request : one.overtime;
      return Object.entries(wish).every(([name, value]) => listed[name] === value);
    })
  );
}
