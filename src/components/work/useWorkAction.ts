import { useRef } from 'react';

import { useAction, type ActionTask, type FailureTeller } from '@/hooks/useAction';

import { confirmWorkDecision, type WorkDecision } from './confirmWorkDecision';

/** One question, and after a yes one run. `busy` stays empty while the question stands, since nothing was sent yet. */
export function useWorkAction() {
  const { busy, run } = useAction();
  const asking = useRef(false);

  async function decide(name: string, decision: WorkDecision, task: ActionTask, onFailure: FailureTeller) {
    if (asking.current || busy) return;
    asking.current = true;
    const agreed = await confirmWorkDecision(decision);
    asking.current = false;
    if (agreed) await run(name, task, onFailure);
  }

  return { busy, decide };
}
