/*
 * Holds one picture and its caption until they are cleared or replaced. The library, the camera
 * and a picture left from before the app was ended all feed `accept`, which checks the picture and
 * then swaps it in. A refusal comes back as a function that shows the alert, and each source
 * returns it to `read` instead of showing it itself.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { tellFailure, tellPermissionNeeded } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useLatest } from '@/hooks/useLatest';
import { showAlert } from '@/platform/alerts';
import { requestCameraPermission, takePicture } from '@/platform/camera';
import { askForPictures, pickPictures, takePendingPictures, type PickedPicture } from '@/platform/pictures';
import { imageRefusal } from '@/rules/attachmentTypes';

type ImageDraftOptions = {
  conversationId: string;
  maxBytes?: number;
  /** How much of the picture's quality is kept, from 0 to 1. */
  quality?: number;
  /**
   * Blocks both ways of picking and `clearImage`; the caption can still change.
   */
  disabled?: boolean;
};

const REFUSALS = {
  type: 'deep.60e114eface8',
  extension: 'res.3624b852fe3c',
  size: 'deep.cc2a61f3f76c',
  missing: 'deep.e4da3c56ad09',
} as const;

/** The one picture that waits to be sent, and its caption. */
export function useChatImageDraft({
  conversationId,
  maxBytes = 31_457_280,
  quality = 0.62,
  disabled = false,
}: ImageDraftOptions) {
  const [pendingImage, setPendingImage] = useState<PickedPicture | null>(null);
  const [caption, setCaption] = useState('');
  const { busy, read } = useAction();

  /** A picture that already waits stays until another one is accepted. */
  function accept(picture: PickedPicture | null | undefined) {
    // Nothing was chosen: an empty list has no first picture.
    if (!picture) return;
    const refusal = imageRefusal(picture, maxBytes);
    if (refusal) {
      // For the words of the alert, in units of 1,048,576 bytes: the default limit gives 30.
      const limit = Math.round(maxBytes / 1_048_576);
      return () =>
        showAlert(localizedCopy('lit.5ab3f04308'), localizedCopy(REFUSALS[refusal], { v0: limit }));
    }
    // The caption belonged to the picture before, so it goes when a new one is accepted.
    setPendingImage(picture);
    setCaption('');
    Keyboard.dismiss();
  }

  async function pickFromLibrary() {
    if (disabled) return;
    await read(
      'library',
      async () => accept((await pickPictures({ quality }))[0]),
      tellFailure('lit.83d57f14c9', 'deep.7b9d52092277'),
    );
  }

  async function takePhoto() {
    if (disabled) return;
    await read(
      'camera',
      async () => {
        // The pictures are asked for under the conversation's id, the same id that the effect
        // below uses to collect one left waiting.
        if (await requestCameraPermission()) return accept((await askForPictures(conversationId, take))[0]);
        return () => tellPermissionNeeded('lit.be60d36649', 'chat.cameraUse');
      },
      tellFailure('chat.cameraFailed', 'deep.7b9d52092277'),
    );
  }

  async function take() {
    const picture = await takePicture(quality);
    return picture ? [picture] : [];
  }

  // The phone may have ended the app behind its camera.
  const latestAccept = useLatest(accept);
  // `accept` is new at each render, so it is read through `latestAccept`; as a dependency it would
  // ask for pending pictures again every time.
  useEffect(() => {
    void read('pending', async () => latestAccept.current((await takePendingPictures(conversationId))[0]));
  }, [conversationId, latestAccept, read]);

  function clearImage() {
    if (disabled) return;
    setPendingImage(null);
    setCaption('');
  }

  return {
    pendingImage,
    caption,
    setCaption,
    selecting: busy !== null,
    pickFromLibrary,
    takePhoto,
    clearImage,
  };
}
