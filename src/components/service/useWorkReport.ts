/*
 * Checks the report, asks for confirmation, uploads the photos one after another and then submits
 * everything together. Upload results are kept in the state of useEvidence and the idempotency key
 * in a ref, so both outlast a failed try.
 */
import { useRef, useState } from 'react';

import type { UploadedAttachment } from '@/api/core/attachments';
import { sendSurely } from '@/api/core/sendSurely';
import { submitServiceCompletion, uploadServiceEvidence } from '@/api/serviceCompletion';
import { getTransaction, type Transaction } from '@/api/transactions';
import { useConfirmedAction } from '@/components/transactions/useConfirmedAction';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useTransaction } from '@/providers/TransactionProvider';

import { useEvidence } from './useEvidence';

/** The provider's word, with photos, that the work is done. A new try sends only what has not arrived yet. */
export function useWorkReport({ id, serviceDetails }: Transaction) {
  const { updateCurrentTransaction } = useTransaction();
  const { running, start } = useConfirmedAction();
  const evidence = useEvidence(id);
  const fields = useFieldFocus<'description'>();
  const [description, setDescription] = useState('');
  /** One for all tries, so that the report counts once. */
  const idempotencyKey = useRef('');

  function submit() {
    // Spaces at the ends do not count: "ok " has 2 characters left and is refused.
    if (description.trim().length < 3)
      return fields.refuse('description', 'lit.c7135fc713', 'lit.c2f28120fc');
    // Work at a physical location needs at least one photo; for other types the description is
    // enough.
    if (serviceDetails?.serviceLocationType === 'physical_location' && evidence.photos.length === 0) {
      return tell('lit.2682fb8019', 'lit.1c409f6174');
    }
    void start(
      {
        title: localizedCopy('lit.f9b2333964'),
        message: localizedCopy('lit.2b21747d17'),
        confirmLabel: localizedCopy('lit.b4784bb06d'),
        tone: 'success',
      },
      send,
      tellFailure('lit.10b0ca5fea', 'deep.7f93f1ed4da1'),
    );
  }

  async function send() {
    const { photos, changePhoto } = evidence;
    // Set on the first try only; later tries find it filled and send the same key.
    idempotencyKey.current ||= `service_completion_${id}_${Date.now()}`;
    const attachments: UploadedAttachment[] = [];
    for (const photo of photos) {
      const { uploadKey } = photo;
      const upload = () =>
        uploadServiceEvidence(id, photo, (progress) => changePhoto(uploadKey, { progress })).catch(
          (error) => {
            // All of it may have gone out, but it did not arrive.
            changePhoto(uploadKey, { progress: 0 });
            // Thrown on so that the loop stops and no report goes out with a photo missing.
            throw error;
          },
        );
      // If the third photo failed last time, the first two still carry their results and are not
      // uploaded again.
      const uploaded = photo.uploaded ?? (await upload());
      changePhoto(uploadKey, { progress: 100, uploaded });
      // Collected locally, because changePhoto updates the state and not the photos this run is
      // looping over.
      attachments.push(uploaded);
    }
    const report = { transactionId: id, description: description.trim(), attachments };
    const reported = await sendSurely(
      () => submitServiceCompletion({ ...report, idempotencyKey: idempotencyKey.current }),
      async () => {
        // Looks up whether the report is already there: a transaction with a serviceCompletion is
        // returned as the result, and null says that none is held.
        const held = await getTransaction(id);
        return held.serviceCompletion ? held : null;
      },
    );
    updateCurrentTransaction(reported);
    return () => tell('lit.7df0f16b76', 'lit.d75b3d360f');
  }

  // The photos and their actions are passed on along with the form, so a screen needs only this
  // hook.
  return {
    ...evidence,
    fields,
    description,
    setDescription,
    submitting: running,
    submit,
  };
}
