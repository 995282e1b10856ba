import { useSyncExternalStore } from 'react';

import type { UploadedAttachment } from '@/api/core/attachments';
import type { PickedPicture } from '@/platform/pictures';
import { subscribable } from '@/platform/subscribable';

export type PickupDraft = {
  days: number;
  /** Digits only; null until something was typed, for a job may come with a fare. */
  fare: string | null;
  photo: PickedPicture | null;
  /** The photo as it has arrived: another try does not send it again. */
  uploaded: (UploadedAttachment & { url: string }) | null;
  /** Of the photo on its way, in percent. */
  progress: number;
};

export const EMPTY_PICKUP: PickupDraft = { days: 3, fare: null, photo: null, uploaded: null, progress: 0 };

const changes = subscribable();
let drafts: Readonly<Record<string, PickupDraft>> = {};

/**
 * What an agent has entered for a job. It outlives the card and its screen: on the road, notices and calls lead past
 * both.
 */
export function usePickupDraft(deliveryId: string): PickupDraft {
  const read = () => pickupDraft(deliveryId);
  return useSyncExternalStore(changes.subscribe, read, read);
}

export const pickupDraft = (deliveryId: string): PickupDraft => drafts[deliveryId] ?? EMPTY_PICKUP;

export function changePickupDraft(deliveryId: string, fields: Partial<PickupDraft>) {
  drafts = { ...drafts, [deliveryId]: { ...pickupDraft(deliveryId), ...fields } };
  changes.notify();
}
