import { useRef, useState } from 'react';

import { useAction, type ActionTask, type FailureTeller } from '@/hooks/useAction';
import { useConfirmation, type ConfirmationRequest } from '@/providers/ConfirmationProvider';

/**
 * For buttons that move money or goods: one question, and after a yes one run. While the question stands, only `open` is
 * true, since nothing has been sent yet.
 */
export function useConfirmedAction() {
  const { confirm } = useConfirmation();
  const { busy, run } = useAction();
  const asking = useRef(false);
  const [open, setOpen] = useState(false);

  async function start(question: ConfirmationRequest, task: ActionTask, onFailure: FailureTeller) {
    if (asking.current || busy) return;
    asking.current = true;
    setOpen(true);
    const agreed = await confirm(question);
    asking.current = false;
    setOpen(false);
    if (agreed) await run('confirmed', task, onFailure);
  }

  return { open, running: busy !== null, start };
}
