import { useEffect, useState } from 'react';

import { IMAGE_UPLOAD_MAX_SOURCE_BYTES } from '@/api/core/prepareImage';
import {
  createServiceEvidenceUploadKey,
  serviceImageContentType,
  type ServiceEvidenceItem,
} from '@/api/serviceCompletion';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';
import { useLatest } from '@/hooks/useLatest';
import { showAlert } from '@/platform/alerts';
import { requestCameraPermission, takePicture } from '@/platform/camera';
import { askForPictures, pickPictures, takePendingPictures, type PickedPicture } from '@/platform/pictures';

export const MOST_PHOTOS = 5;
const QUALITY = 0.72;

/** The photos of finished work, as the provider gathers them. */
export function useEvidence(transactionId: string) {
  const [photos, setPhotos] = useState<ServiceEvidenceItem[]>([]);
  const room = MOST_PHOTOS - photos.length;

  const pick = () => pickPictures({ quality: QUALITY, limit: room });

  const add = async (pictures: Promise<PickedPicture[]>) => {
    try {
      const added = evidenceOf(transactionId, (await pictures).slice(0, room), photos.length);
      setPhotos((held) => [...held, ...added].slice(0, MOST_PHOTOS));
    } catch (error) {
      tellFailure('lit.83d57f14c9', 'deep.7b9d52092277')(error);
    }
  };

  const addFrom = (source: () => Promise<PickedPicture[]>) => () =>
    void add(askForPictures(transactionId, source));

  const latestAdd = useLatest(add);
  useEffect(() => {
    void latestAdd.current(takePendingPictures(transactionId));
  }, [latestAdd, transactionId]);

  return {
    photos,
    addPhoto() {
      if (room <= 0) return;
      showAlert(localizedCopy('lit.54e9fd3146'), localizedCopy('lit.86f5675a2f'), [
        { text: localizedCopy('lit.1e5e4f6ed4'), onPress: addFrom(take) },
        { text: localizedCopy('lit.9dd66688a1'), onPress: addFrom(pick) },
        { text: localizedCopy('lit.7f4981c5b5'), style: 'cancel' },
      ]);
    },
    removePhoto: (uploadKey: string) =>
      setPhotos((held) => held.filter((photo) => photo.uploadKey !== uploadKey)),
    changePhoto: (uploadKey: string, fields: Partial<ServiceEvidenceItem>) =>
      setPhotos((held) =>
        held.map((photo) => (photo.uploadKey === uploadKey ? { ...photo, ...fields } : photo)),
      ),
  };
}

async function take(): Promise<PickedPicture[]> {
  if (!(await requestCameraPermission())) {
    // eslint-disable-next-line vumaro/nothing-after-wait -- the phone's own question has held the person here
    tell('lit.4da9c9af96', 'lit.3c441212eb');
    return [];
  }
  const picture = await takePicture(QUALITY);
  return picture ? [picture] : [];
}

/** Each photo gets its upload key now and keeps it, so that sending it again cannot store it twice. */
function evidenceOf(transactionId: string, pictures: PickedPicture[], alreadyHeld: number) {
  const items: ServiceEvidenceItem[] = [];
  for (const { uri, fileSize, mimeType, ...picture } of pictures) {
    const fileName = picture.fileName ?? `service_evidence_${Date.now()}_${items.length + 1}.jpg`;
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
