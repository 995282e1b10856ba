/*
 * Holds the photos for one transaction, from picking to upload state, with a limit of five. Picked
 * and pending pictures take the same path: add waits for them, evidenceOf turns them into items,
 * and the state takes them in. The uploading is done elsewhere and reports back through
 * changePhoto.
 */
import { useEffect, useState } from 'react';

import { IMAGE_UPLOAD_MAX_SOURCE_BYTES } from '@/api/core/prepareImage';
import {
  createServiceEvidenceUploadKey,
  serviceImageContentType,
  type ServiceEvidenceItem,
} from '@/api/serviceCompletion';
import { localizedCopy } from '@/content/localizedCopy';
import { offerPictures } from '@/hooks/offerPictures';
import { tellFailure } from '@/hooks/tell';
import { useLatest } from '@/hooks/useLatest';
import { showAlert } from '@/platform/alerts';
import { takePendingPictures, type PickedPicture } from '@/platform/pictures';

export const MOST_PHOTOS = 5;
const QUALITY = 0.72;

const WORDS = {
  title: 'lit.54e9fd3146',
  message: 'lit.86f5675a2f',
  fromPhone: 'lit.9dd66688a1',
  cameraRefused: 'lit.3c441212eb',
} as const;

/** The photos of finished work, as the provider gathers them. */
export function useEvidence(transactionId: string) {
  const [photos, setPhotos] = useState<ServiceEvidenceItem[]>([]);
  // With 3 photos held there is room for 2, so of 4 pictures only the first 2 go on to evidenceOf.
  const room = MOST_PHOTOS - photos.length;

  const add = async (pictures: Promise<PickedPicture[]>) => {
    try {
      const added = evidenceOf(transactionId, (await pictures).slice(0, room), photos.length);
      // Cuts once more against the list as it is now, because room dates from the render in which
      // add was called and photos may have come in while it waited.
      setPhotos((held) => [...held, ...added].slice(0, MOST_PHOTOS));
    } catch (error) {
      tellFailure('lit.83d57f14c9', 'deep.7b9d52092277')(error);
    }
  };

  // The function add is new on each render; through the ref the effect can call the current one
  // without running again each time.
  const latestAdd = useLatest(add);
  useEffect(() => {
    void latestAdd.current(takePendingPictures(transactionId));
  }, [latestAdd, transactionId]);

  return {
    photos,
    addPhoto() {
      if (room > 0) void add(offerPictures(transactionId, WORDS, { quality: QUALITY, limit: room }));
    },
    removePhoto: (uploadKey: string) =>
      setPhotos((held) => held.filter((photo) => photo.uploadKey !== uploadKey)),
    changePhoto: (uploadKey: string, fields: Partial<ServiceEvidenceItem>) =>
      setPhotos((held) =>
        held.map((photo) => (photo.uploadKey === uploadKey ? { ...photo, ...fields } : photo)),
      ),
  };
}

/** Each photo gets its upload key now and keeps it, so that sending it again cannot store it twice. */
function evidenceOf(transactionId: string, pictures: PickedPicture[], alreadyHeld: number) {
  const items: ServiceEvidenceItem[] = [];
  for (const { uri, fileSize, mimeType, ...picture } of pictures) {
    // The position keeps unnamed pictures apart when they are handled within the same millisecond.
    const fileName = picture.fileName ?? `service_evidence_${Date.now()}_${items.length + 1}.jpg`;
    // Only a known size can rule a picture out. One of exactly the limit passes, and one that is
    // too large is skipped with an alert while the others go on.
    if (fileSize && fileSize > IMAGE_UPLOAD_MAX_SOURCE_BYTES) {
      showAlert(localizedCopy('lit.7443068ffe'), localizedCopy('tpl.2ac6c52b7d', { v0: fileName }));
      continue;
    }
    items.push({
      uri,
      fileName,
      fileSize,
      contentType: serviceImageContentType(fileName, mimeType),
      uploadKey: createServiceEvidenceUploadKey(transactionId, alreadyHeld + items.length),
      progress: 0,
    });
  }
  return items;
}
