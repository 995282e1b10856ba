/*
 * Collects a description and photos and sends them as the report that a service is done. submit
 * checks the input, asks for a yes, uploads the photos one by one and then sends the report with
 * what the uploads returned. The evidence state and the key in the ref outlast a failed try, which
 * is what lets the next one go on from there.
 */
import { useRef, useState } from 'react';

import type { UploadedAttachment } from '@/api/attachments';
import { sendSurely } from '@/api/sendSurely';
import { submitServiceCompletion, uploadServiceEvidence } from '@/api/serviceCompletion';
import { getTransaction, type Transaction } from '@/api/transactions';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { useConfirmation } from '@/providers/ConfirmationProvider';
import { useTransaction } from '@/providers/TransactionProvider';

import { tellFailure } from './tellFailure';
import { useEvidence } from './useEvidence';

/** The provider's word, with photos, that the work is done. A new try sends only what has not arrived yet. */
export function useWorkReport({ id, serviceDetails }: Transaction) {
  const { confirm } = useConfirmation();
  const { updateCurrentTransaction } = useTransaction();
  const { busy, run } = useAction();
  const evidence = useEvidence(id);
  const [description, setDescription] = useState('');
  /** One for all tries, so that the report counts once. */
  const idempotencyKey = useRef('');

  async function submit() {
    const { photos, changePhoto } = evidence;
    // Both the check and the report use the trimmed text: "  ok " counts as two characters and is
    // refused.
    const work = description.trim();
    const refuse = (title: CopyKey, message: CopyKey) =>
      showAlert(localizedCopy(title), localizedCopy(message));
    if (work.length < 3) return refuse('lit.c7135fc713', 'lit.c2f28120fc');
    // Only work at a physical place must have a photo; other reports may go out with an empty
    // attachments list.
    if (serviceDetails?.serviceLocationType === 'physical_location' && photos.length === 0) {
      return refuse('lit.2682fb8019', 'lit.1c409f6174');
    }
    const agreed = await confirm({
      title: localizedCopy('lit.f9b2333964'),
      message: localizedCopy('lit.2b21747d17'),
      confirmLabel: localizedCopy('lit.b4784bb06d'),
      tone: 'success',
    });
    if (!agreed) return;

    // Filled on the first confirmed try and kept by ||= afterwards. For id 42 it is
    // "service_completion_42_" and the milliseconds of that first try; a fresh key per try would
    // make each one look like a new report.
    idempotencyKey.current ||= `service_completion_${id}_${Date.now()}`;
    const attachments: UploadedAttachment[] = [];
    for (const photo of photos) {
      const { uploadKey } = photo;
      // A photo that already carries its upload result is not sent again. The uploads run in
      // sequence, so attachments keep the order of the photos, and a failure ends the loop before
      // the report is sent.
      const uploaded =
        photo.uploaded ??
        (await uploadServiceEvidence(id, photo, (progress) => changePhoto(uploadKey, { progress })));
      // Noted before the next photo starts: if the third of three fails, the first two are already
      // marked as uploaded.
      changePhoto(uploadKey, { progress: 100, uploaded });
      attachments.push(uploaded);
    }
    const report = { transactionId: id, description: work, attachments };
    // The second function looks up whether the transaction already holds a completion and gives
    // null if it does not. Either way the result is a transaction, which becomes the current one.
    const reported = await sendSurely(
      () => submitServiceCompletion({ ...report, idempotencyKey: idempotencyKey.current }),
      async () => {
        const held = await getTransaction(id);
        return held.serviceCompletion ? held : null;
      },
    );
    updateCurrentTransaction(reported);
    showAlert(localizedCopy('lit.7df0f16b76'), localizedCopy('lit.d75b3d360f'));
  }

  return {
    ...evidence,
    description,
    setDescription,
    submitting: busy !== null,
    submit: () => run('submit', submit, tellFailure('lit.10b0ca5fea', 'deep.7f93f1ed4da1')),
  };
}
