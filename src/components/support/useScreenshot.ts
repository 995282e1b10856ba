import { useEffect, useState } from 'react';

import { IMAGE_UPLOAD_MAX_SOURCE_BYTES } from '@/api/core/prepareImage';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';
import { messageOf, useAction } from '@/hooks/useAction';
import { useLatest } from '@/hooks/useLatest';
import { askForPictures, pickPictures, takePendingPictures, type PickedPicture } from '@/platform/pictures';
import { imageRefusal } from '@/rules/attachmentTypes';

/** The one screenshot that goes with a request for help. The name tells the screens apart that ask for one. */
export function useScreenshot(askedBy: string) {
  const [screenshot, setScreenshot] = useState<PickedPicture | null>(null);
  const { busy, read } = useAction();

  function accept(picture: PickedPicture | undefined) {
    if (!picture) return;
    switch (imageRefusal(picture, IMAGE_UPLOAD_MAX_SOURCE_BYTES)) {
      case 'type':
      case 'extension':
        return () => tell('lit.60c152d92d', 'lit.db512cf157');
      case 'missing':
        return () => tell('lit.60c152d92d', 'lit.0d6a137530');
      case 'size':
        return () => tell('lit.c98c8b21bf', 'lit.25b0976f59');
      default:
        setScreenshot(picture);
    }
  }

  // A phone with little memory may have ended the app behind its picture library.
  const latestAccept = useLatest(accept);
  useEffect(() => {
    void read('pending', async () => latestAccept.current((await takePendingPictures(askedBy))[0]));
  }, [askedBy, latestAccept, read]);

  return {
    screenshot,
    picking: busy === 'pick',
    pick: () =>
      void read(
        'pick',
        async () => accept((await askForPictures(askedBy, () => pickPictures({ quality: 0.6 })))[0]),
        tellFailure('lit.60c152d92d', 'deep.8a46f1236487'),
      ),
    put: setScreenshot,
    remove: () => setScreenshot(null),
  };
}

/** Why a screenshot stayed behind, for the person whose ticket stands. */
export const reasonNotSent = (error: unknown) => messageOf(error) || localizedCopy('deep.a0c799416dbf');
