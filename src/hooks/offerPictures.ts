import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { showAlert } from '@/platform/alerts';
import { requestCameraPermission, takePicture } from '@/platform/camera';
import { askForPictures, pickPictures, type PickedPicture, type PictureChoice } from '@/platform/pictures';

import { tellPermissionNeeded } from './tell';

type PictureWords = { title: CopyKey; message: CopyKey; fromPhone: CopyKey; cameraRefused: CopyKey };

/**
 * Offers the camera and the phone's own pictures, in the name of something such as a transaction. An empty list when
 * the person wanted neither. See `takePendingPictures` for what the camera brings when the phone ends the app.
 */
export function offerPictures(
  askedBy: string,
  { title, message, fromPhone, cameraRefused }: PictureWords,
  choice: PictureChoice,
): Promise<PickedPicture[]> {
  return new Promise((resolve, reject) => {
    const from = (source: () => Promise<PickedPicture[]>) => () =>
      void askForPictures(askedBy, source).then(resolve, reject);

    async function take() {
      if (!(await requestCameraPermission())) {
        tellPermissionNeeded('lit.4da9c9af96', cameraRefused);
        return [];
      }
      const picture = await takePicture(choice.quality);
      return picture ? [picture] : [];
    }

    showAlert(localizedCopy(title), localizedCopy(message), [
      { text: localizedCopy('lit.1e5e4f6ed4'), onPress: from(take) },
      { text: localizedCopy(fromPhone), onPress: from(() => pickPictures(choice)) },
      { text: localizedCopy('lit.7f4981c5b5'), style: 'cancel', onPress: () => resolve([]) },
    ]);
  });
}
