/*
 * Checks how offerCut deals with photos that cannot be read: among others they are left out and an
 * alert reports them, while alone they reject the promise.
 */
import { alertQueue, answerAlert } from '@/platform/alerts';
import { cutToShape } from '@/platform/cutPicture';
import type { PickedPicture } from '@/platform/pictures';

import { offerCut } from './offerCut';

jest.mock('@/platform/cutPicture', () => ({ cutToShape: jest.fn() }));

/**
 * The shape is 4:3, so 4000 wide means 3000 high, and the square asked for needs a cut.
 */
const photo = (uri: string, width = 4000): PickedPicture => ({ uri, width, height: 0.75 * width });
const offer = (...pictures: PickedPicture[]) =>
  offerCut(pictures, [1, 1], { title: 'Picha', message: 'Mraba.' });
const answer = (button: number) => {
  const alert = alertQueue.first()!;
  answerAlert(alert, alert.buttons[button]);
};

test('one photo that cannot be read costs none of the others, and the person hears of it', async () => {
  jest.mocked(cutToShape).mockImplementation(async (picture) => {
    if (picture.uri === 'torn') throw new Error('The source image could not be decoded.');
    return { ...picture, width: 3000, height: 3000 };
  });
  // The torn photo stands in the middle, to show that its failure neither loses the one before nor
  // stops the one after.
  const cut = offer(photo('goat'), photo('torn'), photo('hen'));
  answer(1);
  expect((await cut).map(({ uri }) => uri)).toEqual(['goat', 'hen']);
  expect(alertQueue.first()?.message).toContain('Picha haijasomeka');
  // Closes the report; left first in the queue, it would get the next answer in place of the new
  // question.
  answer(0);

  const torn = offer(photo('torn'));
  answer(1);
  await expect(torn).rejects.toThrow('Picha haijasomeka');
  // Its shape is not what is wrong with it.
  await expect(offer(photo('empty', 0))).rejects.toThrow('Picha haijasomeka');
  // A lone failure is told by the rejection only, with no alert left over.
  expect(alertQueue.first()).toBeNull();
});
