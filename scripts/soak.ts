import { availableParallelism } from 'node:os';

import { Fault } from '../soak/fault';
import { Game } from '../soak/game';
import { stopwatch } from './shell';

/** A fault shows in a game of this size as well as in a larger one, and is found again sooner. */
const DEALS_IN_GAME = 250;

/**
 * `npm run soak -- 10000 7` plays so many deals from this seed on, and ends with the first fault. The same seed plays the
 * same game again.
 */
export async function main([deals = '250', seed = '1']: string[]): Promise<void> {
  const took = stopwatch();
  const count = wholeNumber(deals);
  const games = Array.from(
    { length: Math.ceil(count / DEALS_IN_GAME) },
    (_, index) => new Game(Math.min(DEALS_IN_GAME, count - index * DEALS_IN_GAME), wholeNumber(seed) + index),
  );
  const waiting = [...games];
  const table = async () => {
    for (let game = waiting.shift(); game; game = waiting.shift()) await play(game);
  };
  // Each game keeps two processors busy at most: its phones' and its back end's.
  await Promise.all(Array.from({ length: Math.ceil(availableParallelism() / 2) }, table));
  console.log(`${count} deals came to their end in ${took()}, and every shilling with them.`);
  process.exit();
}

async function play(game: Game): Promise<void> {
  try {
    await game.play();
  } catch (error) {
    if (!(error instanceof Fault)) throw error;
    const { dealId, message } = error;
    throw new Error(
      [
        ...game.story(dealId),
        `\n${dealId ? `Deal ${dealId}: ` : ''}${message}`,
        `This plays the same game again: npm run soak -- ${game.count} ${game.seed}`,
      ].join('\n'),
    );
  }
}

function wholeNumber(text: string): number {
  if (/^[1-9]\d*$/.test(text)) return Number(text);
  throw new Error(`npm run soak -- <deals> <seed>: both are whole numbers from 1, not "${text}".`);
}
