import { useState } from 'react';

import { uploadDeliveryPickupImage } from '@/api/core/attachments';
import { isRefusal } from '@/api/core/client';
import { sendSurely } from '@/api/core/sendSurely';
import { authorizeDeliveryPickup, confirmAgentPickup, type AssistedDelivery } from '@/api/deliveries';
import { useConfirmedAction } from '@/components/transactions/useConfirmedAction';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenAmount } from '@/content/written';
import { offerPictures } from '@/hooks/offerPictures';
import { tellFailure } from '@/hooks/tell';
import { takePendingPictures, type PickedPicture } from '@/platform/pictures';
import { fareOf } from '@/rules/agentJobs';

import { changePickupDraft, EMPTY_PICKUP, pickupDraft, type PickupDraft } from './pickupDrafts';

const QUALITY = 0.65;

const PHOTO_WORDS = {
  title: 'pickup.photoTitle',
  message: 'pickup.photoMessage',
  fromPhone: 'pickup.chooseImage',
  cameraRefused: 'pickup.allowCamera',
} as const;

/** The fare as it would be sent: what was typed, or else what the job came with. */
export const fareToSend = (delivery: AssistedDelivery, { fare }: PickupDraft): number =>
  Number(fare) || fareOf(delivery);

type PickupSteps = {
  /** The photo now has time of its own to get through. */
  onAuthorized: (delivery: AssistedDelivery) => void;
  onPickedUp: (delivery: AssistedDelivery) => void;
  /** The job is not as it shows. */
  onRefused: () => void;
};

/** The parcel is in the agent's hands: the photo that proves it, the fare, and by when it will arrive. */
export function usePickup() {
  const { running, start } = useConfirmedAction();
  const [latestId, setLatestId] = useState<string | null>(null);

  async function takeOver(id: string, pictures: Promise<PickedPicture[]>) {
    try {
      const [photo] = await pictures;
      if (photo) changePickupDraft(id, { photo, uploaded: null, progress: 0 });
    } catch (error) {
      tellFailure('lit.86bfbd2c66', 'pickup.imageFailed')(error);
    }
  }

  const choosePhoto = (id: string) => takeOver(id, offerPictures(id, PHOTO_WORDS, { quality: QUALITY }));

  /** A phone with little memory may have ended the app behind its camera. */
  const findPhoto = (id: string) => takeOver(id, takePendingPictures(id));

  function confirmPickup(delivery: AssistedDelivery, { onAuthorized, onPickedUp, onRefused }: PickupSteps) {
    if (running) return;
    const { id } = delivery;
    const draft = pickupDraft(id);
    const { days } = draft;
    const fare = fareToSend(delivery, draft);
    setLatestId(id);
    void start(
      {
        title: localizedCopy('pickup.question'),
        message: localizedCopy('pickup.questionMessage', { v0: writtenAmount(fare), v1: days }),
        confirmLabel: localizedCopy('pickup.yes'),
        tone: 'success',
      },
      async () => {
        const authorized = await sendSurely(() => authorizeDeliveryPickup(id));
        if (authorized) onAuthorized(authorized);
        const photo = await sendPhoto(id);
        const send = () => confirmAgentPickup(id, days, fare, photo);
        const pickedUp = await sendSurely(send);
        // Without a word of its own, the failure is told in ours.
        if (!pickedUp) throw new Error();
        changePickupDraft(id, { ...EMPTY_PICKUP, days });
        onPickedUp(pickedUp);
      },
      (error) => {
        if (isRefusal(error)) onRefused();
        return tellFailure('lit.9631af52c6', 'pickup.failed')(error);
      },
    );
  }

  /** `busyId`: the job whose pickup is on its way to the service. */
  return { busyId: running ? latestId : null, choosePhoto, findPhoto, confirmPickup };
}

async function sendPhoto(id: string) {
  const { photo, uploaded } = pickupDraft(id);
  if (uploaded) return uploaded;
  const { uri = '', fileName, fileSize, mimeType } = photo ?? {};
  const sent = await uploadDeliveryPickupImage({
    deliveryId: id,
    uri,
    fileName: fileName ?? `pickup_${Date.now()}.jpg`,
    fileSize,
    contentType: mimeType,
    onProgress: ({ progress }) => changePickupDraft(id, { progress: Math.round(progress * 100) }),
  });
  changePickupDraft(id, { uploaded: sent });
  return sent;
}
