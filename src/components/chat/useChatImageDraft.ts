/*
 * Holds one picture and its caption between choosing and sending. Library and camera both run
 * through the same useAction and end in accept, which checks the picture before it replaces the
 * waiting one. Sending is left to the caller, who calls clearImage afterwards.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { tellFailure, tellPermissionNeeded } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { requestCameraPermission, takePicture } from '@/platform/camera';
import { pickPictures, type PickedPicture } from '@/platform/pictures';
import { imageRefusal } from '@/rules/attachmentTypes';

type ImageDraftOptions = {
  maxBytes?: number;
  /** How much of the picture's quality is kept, from 0 to 1. */
  quality?: number;
  disabled?: boolean;
};

/**
 * Keyed by what imageRefusal returns; a new reason there needs an entry here.
 */
const REFUSALS = {
  type: 'deep.60e114eface8',
  extension: 'res.3624b852fe3c',
  size: 'deep.cc2a61f3f76c',
  missing: 'deep.e4da3c56ad09',
} as const;

/** The one picture that waits to be sent, and its caption. */
export function useChatImageDraft({
  maxBytes = 31_457_280,
  quality = 0.62,
  disabled = false,
}: ImageDraftOptions = {}) {
  const [pendingImage, setPendingImage] = useState<PickedPicture | null>(null);
  const [caption, setCaption] = useState('');
  const { busy, run } = useAction();

  // False means that nothing was changed: no picture came back, or it was refused with an alert. A
  // new picture starts with an empty caption, so the text of the previous one cannot go out with
  // it.
  function accept(picture: PickedPicture | null | undefined): boolean {
    if (!picture) return false;
    const refusal = imageRefusal(picture, maxBytes);
    if (refusal) {
      // The limit is told in units of 1,048,576 bytes, so the default 31,457,280 reads as 30.
      const limit = Math.round(maxBytes / 1_048_576);
      showAlert(localizedCopy('lit.5ab3f04308'), localizedCopy(REFUSALS[refusal], { v0: limit }));
      return false;
    }
    setPendingImage(picture);
    setCaption('');
    Keyboard.dismiss();
    return true;
  }

  /** True when a picture was accepted; one that was already waiting stays until then. */
  async function pickFromLibrary(): Promise<boolean> {
    if (disabled) return false;
    // An empty selection has no first element, and accept answers undefined with false.
    const pick = async () => accept((await pickPictures({ quality }))[0]);
    return (await run('library', pick, tellFailure('lit.83d57f14c9', 'deep.7b9d52092277'))) ?? false;
  }

  async function takePhoto(): Promise<boolean> {
    if (disabled) return false;
    const take = async () => {
      if (await requestCameraPermission()) return accept(await takePicture(quality));
      tellPermissionNeeded('lit.be60d36649', 'chat.cameraUse');
      return false;
    };
    // When run yields no result, the caller still gets a plain false.
    return (await run('camera', take, tellFailure('chat.cameraFailed', 'deep.7b9d52092277'))) ?? false;
  }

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
