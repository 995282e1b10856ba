import { useRef } from 'react';

import { useAction, type ActionTask, type FailureTeller } from '@/hooks/useAction';
import { useConfirmation, type ConfirmationRequest } from '@/providers/ConfirmationProvider';

/**
 * For buttons that move money or goods: one question, and after a yes one run. `running` is false while the
 * question stands, since nothing has been sent yet.
 */
export function useConfirmedAction() {
  const { confirm } = useConfirmation();
  const { busy, run } = useAction();
  const asking = useRef(false);

  async function start(question: ConfirmationRequest, task: ActionTask, onFailure: FailureTeller) {
    if (asking.current || busy) return;
    asking.current = true;
    const agreed = await confirm(question);
    asking.current = false;
    if (agreed) await run('confirmed', task, onFailure);
  }

  return { running: busy !== null, start };
}
