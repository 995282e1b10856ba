import { useRef } from 'react';

import { isInactivityExpired, isRefusal } from '@/api/core/client';
import { queryClient } from '@/api/core/queryClient';
import type { EmployeeOvertimeRequest, EmployeeRequest } from '@/api/work';
import { useAuth } from '@/providers/AuthProvider';
import { userKeyOf } from '@/rules/accounts';

/** Under this key is read all that the employee has asked for. */
export const ASKED = ['work-requests'];

export type AskedFor = { request: EmployeeRequest } | { overtime: EmployeeOvertimeRequest };

type Attempt = { key: string; knownIds: readonly unknown[] };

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
    unanswered.set(subject, { key, knownIds: listed().map(({ id }) => id) });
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

const listed = () =>
  (queryClient.getQueryData<AskedFor[]>(ASKED) ?? []).map((one): Record<string, unknown> =>
    'request' in one ? one.request : one.overtime,
  );

/** An equal request that stood there before the attempt, such as last month's, says nothing about it. */
const isListed = (wish: object, { knownIds }: Attempt): boolean =>
  listed().some(
    (one) => !knownIds.includes(one.id) && Object.entries(wish).every(([name, value]) => one[name] === value),
  );
