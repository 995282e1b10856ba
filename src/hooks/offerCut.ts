import { localizedCopy } from '@/content/localizedCopy';
import { showAlert } from '@/platform/alerts';
import { cutToShape } from '@/platform/cutPicture';
import type { PickedPicture } from '@/platform/pictures';

type Refusal = { title: string; message: string };

/**
 * Refuses pictures of another shape than this one, and offers to keep the middle of each. An empty list when the person
 * would rather choose others.
 */
export function offerCut(
  pictures: readonly PickedPicture[],
  aspect: [number, number],
  { title, message }: Refusal,
): Promise<PickedPicture[]> {
  return new Promise((resolve, reject) => {
    async function cut() {
      const done: PickedPicture[] = [];
      // One after the other: together they are more than a cheap phone can hold.
      for (const picture of pictures) done.push(await cutToShape(picture, aspect, 0.9));
      return done;
    }
    // What this phone cannot read, it cannot cut.
    if (!pictures.every(({ width }) => width > 0)) {
      resolve([]);
      return showAlert(title, message);
    }
    showAlert(title, `${message} ${localizedCopy('pictures.cutQuestion')}`, [
      { text: localizedCopy('lit.7f4981c5b5'), style: 'cancel', onPress: () => resolve([]) },
      { text: localizedCopy('pictures.cut'), onPress: () => void cut().then(resolve, reject) },
    ]);
  });
}
