/*
 * Sends status changes and notes through the same update call and puts each reply in place of the
 * held ticket. Typed notes lie over the stored ones in local state until a save succeeds. Closing
 * asks first and saves changed notes before it sends the status.
 */
import { useState } from 'react';

import { updatePreloginSupportCase, type PreloginSupportCase, type SupportCaseStatus } from '@/api/support';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useConfirmation } from '@/providers/ConfirmationProvider';

type TicketWork = {
  ticket: PreloginSupportCase | undefined;
  reload: () => Promise<unknown>;
  setTicket: (ticket: PreloginSupportCase) => void;
};

/** Moves a ticket on, and keeps notes about it. */
export function useTicketWork({ ticket, reload, setTicket }: TicketWork) {
  const { confirm } = useConfirmation();
  const { busy, run } = useAction();
  // Only what was typed, and over which notes: while there is nothing, the notes are those that the service has.
  const [typed, setTyped] = useState<{ notes: string; over: string } | null>(null);
  const stored = ticket?.supportNotes ?? '';
  const { notes, over } = typed ?? { notes: stored, over: stored };

  async function storeNotes(id: string) {
    // The update carries both the new text and the text it was written over. If typing began over
    // "A" and reached "AB", it sends "AB" with "A", even if a reload has brought "C" since.
    setTicket(await updatePreloginSupportCase(id, { supportNotes: notes, shownNotes: over }));
    // Each keystroke makes a new object, so this comparison by identity keeps what was typed while
    // the save was running and clears only the text that was sent.
    setTyped((held) => (held === typed ? null : held));
  }

  async function setStatus(status: SupportCaseStatus) {
    // Choosing the status that the ticket already has asks nothing and sends nothing.
    if (!ticket || status === ticket.status) return;
    const closing = status === 'closed';
    const agreed =
      !closing ||
      (await confirm({
        title: localizedCopy('lit.573df60d30'),
        message: localizedCopy('lit.38ce7b66fd'),
        confirmLabel: localizedCopy('lit.28ef706e4c'),
        cancelLabel: localizedCopy('lit.7f4981c5b5'),
        tone: 'danger',
      }));
    if (!agreed) return;
    await run(
      status,
      async () => {
        // A closed ticket takes no notes any more.
        if (closing && notes !== stored) await storeNotes(ticket.id);
        // If saving the notes throws, this is not reached: the ticket stays open and the typed
        // notes are kept.
        setTicket(await updatePreloginSupportCase(ticket.id, { status }));
      },
      (error) => {
        // Somebody else may have moved it on.
        void reload();
        return tellFailure('lit.bae7d5be70', 'lang.admin.status.changeFailed')(error);
      },
    );
  }

  const saveNotes = () =>
    run(
      'notes',
      async () => {
        if (!ticket) return;
        await storeNotes(ticket.id);
        return () => tell('lit.95477f7e6f', 'lit.266dfcfca8');
      },
      tellFailure('lit.70440046a3', 'manual.notesNotSaved'),
    );

  const setNotes = (typedNotes: string) => setTyped({ notes: typedNotes, over });

  return { busy, notes, setNotes, saveNotes, setStatus };
}
