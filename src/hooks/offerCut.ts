import { localizedCopy } from '@/content/localizedCopy';
import { showAlert } from '@/platform/alerts';
import { cutToShape } from '@/platform/cutPicture';
import type { PickedPicture } from '@/platform/pictures';

type Refusal = { title: string; message: string };

/**
 * Refuses pictures of another shape than this one, and offers to keep the middle of each. An empty list when the person
 * would rather choose others. Whatever cannot be read is left out, with a word; fails when that is all of them.
 */
export async function offerCut(
  pictures: readonly PickedPicture[],
  aspect: [number, number],
  { title, message }: Refusal,
): Promise<PickedPicture[]> {
  const unreadable = localizedCopy('deep.7b3aff79a15a');
  if (pictures.every(({ width }) => !width)) throw new Error(unreadable);
  const agreed = await new Promise<boolean>((answer) =>
    showAlert(title, `${message} ${localizedCopy('pictures.cutQuestion')}`, [
      { text: localizedCopy('lit.7f4981c5b5'), style: 'cancel', onPress: () => answer(false) },
      { text: localizedCopy('pictures.cut'), onPress: () => answer(true) },
    ]),
  );
  if (!agreed) return [];

  const done: PickedPicture[] = [];
  // One after the other: together they are more than a cheap phone can hold.
  for (const picture of pictures) {
    const cut = await cutToShape(picture, aspect, 0.9).catch(() => null);
    if (cut) done.push(cut);
  }
  if (!done.length) throw new Error(unreadable);
  if (done.length < pictures.length) showAlert(title, unreadable);
  return done;
}
