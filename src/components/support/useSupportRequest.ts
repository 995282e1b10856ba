import { useState } from 'react';

import { uploadSupportAttachment, type UploadedAttachment } from '@/api/core/attachments';
import { isInactivityExpired, isRefusal } from '@/api/core/client';
import { sendSurely } from '@/api/core/sendSurely';
import { queryClient } from '@/api/core/queryClient';
import { uniqueKey } from '@/api/core/uniqueKey';
import { createSupportCase, sendSupportMessage, type SupportCase } from '@/api/support';
import { localizedCopy } from '@/content/localizedCopy';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import type { PickedPicture } from '@/platform/pictures';
import type { SupportCategory } from '@/rules/support';

import { reasonNotSent } from './useScreenshot';

/** A request that was sent but is not through yet: what arrived of it is not sent twice. */
type Begun = {
  category: SupportCategory;
  /** Opens the ticket. Words that were changed since then follow as further messages. */
  first: { message: string; key: string };
  later: { message: string; key: string; arrived?: boolean }[];
  ticket?: SupportCase;
  screenshot?: { uri: string; key: string; uploaded?: UploadedAttachment };
};

/** What was written in the form, and how far it got. */
type Unsent = {
  category: SupportCategory;
  message: string;
  picture: PickedPicture | null;
  begun: Begun | null;
};

/** Whoever leaves the form while it sends finds it again, should that fail; until sign-out, like what was read. */
const UNSENT = 'unsent support request';
queryClient.setQueryDefaults([UNSENT], { gcTime: Infinity, structuralSharing: false });

/** Sends a request for help, once, however often it takes. */
export function useSupportRequest({
  userId,
  onTicket,
  onSent,
}: {
  userId: string;
  /** There is a ticket, though something of it may still be missing. */
  onTicket: () => Promise<unknown>;
  onSent: (ticket: SupportCase) => void;
}) {
  const { busy, run } = useAction();
  const [begun, setBegun] = useState<Begun | null>(null);
  const [progress, setProgress] = useState(0);
  const unsentKey = [UNSENT, userId];

  async function addScreenshot(request: Begun, ticket: SupportCase, picture: PickedPicture) {
    const before = request.screenshot;
    const sending =
      before?.uri === picture.uri
        ? before
        : { uri: picture.uri, key: `${before?.key ?? request.first.key}_screenshot` };
    request.screenshot = sending;
    sending.uploaded ??= await uploadSupportAttachment({
      caseId: ticket.id,
      uri: picture.uri,
      fileName: picture.fileName ?? `support_${Date.now()}.jpg`,
      fileSize: picture.fileSize,
      contentType: picture.mimeType,
      type: 'image',
      onProgress: ({ progress: done }) => setProgress(100 * done),
    });
    const { storagePath, fileName, size } = sending.uploaded;
    const body = {
      message: localizedCopy('lit.400c4efc5f'),
      type: 'image',
      attachmentType: 'image',
      attachmentStoragePath: storagePath,
      attachmentName: fileName,
      attachmentSize: size,
    } as const;
    await sendSupportMessage(ticket.id, body, sending.key);
  }

  function submit(category: SupportCategory, message: string, picture: PickedPicture | null) {
    const request = continued(begun, { category, message, userId });
    const keep = (reached: Begun | null) => {
      setBegun(reached);
      queryClient.setQueryData<Unsent>(unsentKey, { category, message, picture, begun: reached });
    };
    void run(
      'send',
      async (stillHere) => {
        setProgress(0);
        keep(request);
        try {
          const ticket = await open(request);
          // All words are there. Whoever comes back later has something else to ask.
          queryClient.removeQueries({ queryKey: unsentKey });
          const trouble =
            picture && (await addScreenshot(request, ticket, picture).then(() => null, reasonNotSent));
          await onTicket();
          if (trouble) {
            const title = localizedCopy('lit.791990826b');
            const number = ticket.ticketNumber ?? ticket.id;
            // eslint-disable-next-line vumaro/nothing-after-wait -- whoever has left must hear of it, too
            if (!stillHere()) return void showAlert(title, `${number}: ${trouble}`);
            return () => showAlert(title, localizedCopy('tpl.c6440d76db', { v0: number, v1: trouble }));
          }
          setBegun(null);
          onSent(ticket);
        } catch (error) {
          // Without an answer there may be a ticket; after a refusal the next try begins anew.
          const refused = isRefusal(error) && !isInactivityExpired(error);
          if (refused) keep(null);
          throw error;
        }
      },
      tellFailure('lit.2357127ec4', 'deep.7b9d52092277'),
    );
  }

  return {
    sending: busy !== null,
    progress,
    /** There may be a ticket already: what it is about can no longer be changed. */
    begun: begun !== null,
    submit,
    /** Ends a request of which only the screenshot is missing. False while something that was written is not sent yet. */
    end(message: string): boolean {
      if (!begun || latestWords(begun) !== message || queryClient.getQueryData(unsentKey)) return false;
      setBegun(null);
      return true;
    },
    /** What an earlier visit could not send. */
    resume() {
      const unsent = queryClient.getQueryData<Unsent>(unsentKey);
      if (unsent) setBegun(unsent.begun);
      return unsent;
    },
  };
}

async function open(request: Begun): Promise<SupportCase> {
  const { category, first } = request;
  const create = () => createSupportCase({ category, message: first.message, idempotencyKey: first.key });
  request.ticket ??= await sendSurely(create);
  for (const one of request.later) {
    if (!one.arrived) await sendSupportMessage(request.ticket.id, one.message, one.key);
    one.arrived = true;
  }
  return request.ticket;
}

/** The request that was begun, with what was written since; or a new one. */
function continued(
  begun: Begun | null,
  { category, message, userId }: { category: SupportCategory; message: string; userId: string },
): Begun {
  if (!begun) {
    return { category, first: { message, key: uniqueKey(`support_${userId}`) }, later: [] };
  }
  const { first, later } = begun;
  if (latestWords(begun) === message) return begun;
  return { ...begun, later: [...later, { message, key: `${first.key}_${later.length + 2}` }] };
}

const latestWords = ({ first, later }: Begun) => (later.at(-1) ?? first).message;
