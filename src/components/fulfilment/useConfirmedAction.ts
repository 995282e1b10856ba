import { useRef } from 'react';

import { useAction } from '@/hooks/useAction';
import { useConfirmation, type ConfirmationRequest } from '@/providers/ConfirmationProvider';

type Options = Parameters<ReturnType<typeof useAction>['run']>[2];

/**
 * For buttons that move money or goods: one question, and after a yes one run. `running` is false while the
 * question stands, since nothing has been sent yet.
 */
export function useConfirmedAction() {
  const { confirm } = useConfirmation();
  const { busy, run } = useAction();
  const asking = useRef(false);

  async function start(question: ConfirmationRequest, task: () => Promise<void>, options?: Options) {
    if (asking.current || busy) return;
    asking.current = true;
    const agreed = await confirm(question);
    asking.current = false;
    if (agreed) await run('confirmed', task, options);
  }

  return { running: busy !== null, start };
}
