/*
 * Creates a support case and then uploads its picture, as two steps of one action. A case whose
 * upload failed is held in state, so the next submit goes straight to the upload.
 */
import { useState } from 'react';

import {
  createPreloginSupportCase,
  uploadPreloginSupportScreenshot,
  type PreloginSupportCaseInput,
} from '@/api/support';
import { localizedCopy } from '@/content/localizedCopy';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import type { PickedPicture } from '@/platform/pictures';

import { reasonNotSent } from './useScreenshot';

type Ticket = Awaited<ReturnType<typeof createPreloginSupportCase>>;

/** Raises a ticket for somebody who is signed out, and then sends its screenshot for as long as that takes. */
export function usePublicTicket() {
  const { busy, run } = useAction();
  const [pending, setPending] = useState<Ticket | null>(null);
  const [sent, setSent] = useState<string | null>(null);

  const submit = (request: Omit<PreloginSupportCaseInput, 'hasScreenshot'>, picture: PickedPicture | null) =>
    void run(
      'send',
      async () => {
        const hasScreenshot = picture !== null;
        // A ticket left from a failed upload is used again, so a second press opens no second
        // case; the request passed with that press is then ignored.
        const ticket = pending ?? (await createPreloginSupportCase({ ...request, hasScreenshot }));
        // A failed upload becomes a text instead of an exception, because the ticket exists by
        // then; only a failing create reaches tellFailure. Without a picture the result is null,
        // so submitting without one while a ticket is pending finishes that ticket as sent.
        const trouble = picture && (await sendScreenshot(ticket, picture).then(() => null, reasonNotSent));
        if (!trouble) return setSent(ticket.ticketNumber);
        setPending(ticket);
        const words = { v0: ticket.ticketNumber, v1: trouble };
        return () => showAlert(localizedCopy('lit.791990826b'), localizedCopy('tpl.90eaea46d4', words));
      },
      tellFailure('lit.2357127ec4', 'deep.cc20461273b6'),
    );

  return {
    sending: busy !== null,
    /** The number of a ticket that support has, while its screenshot is still here. */
    pendingTicket: pending?.ticketNumber,
    sentTicket: sent,
    submit,
  };
}

async function sendScreenshot(
  { ticketNumber, screenshotUploadToken: uploadToken }: Ticket,
  picture: PickedPicture,
): Promise<void> {
  // Throwing here takes the same path as a failed upload: the ticket stays pending.
  if (!uploadToken) throw new Error(localizedCopy('res.2de70d147958'));
  await uploadPreloginSupportScreenshot({
    ticketNumber,
    uploadToken,
    uri: picture.uri,
    fileName: picture.fileName ?? `screenshot_${Date.now()}.jpg`,
    fileSize: picture.fileSize,
    contentType: picture.mimeType,
  });
}
