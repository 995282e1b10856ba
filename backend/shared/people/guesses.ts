import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;

/**
 * How many wrong tries are free within a time, and the longest wait after those beyond. Whole mobile networks stand
 * behind one address, so that its limit is wide and nobody there waits long.
 */
const LIMITS = {
  phone: { free: 5, within: 24 * HOUR_MS, longestWait: 24 * HOUR_MS },
  ticket: { free: 5, within: 24 * HOUR_MS, longestWait: 24 * HOUR_MS },
  device: { free: 10, within: 24 * HOUR_MS, longestWait: 24 * HOUR_MS },
  address: { free: 3000, within: HOUR_MS, longestWait: MINUTE_MS },
  /** An address, for the PINs that phones behind it try on accounts which they never opened. */
  strangersAt: { free: 300, within: HOUR_MS, longestWait: MINUTE_MS },
};

/** These count the tries of others, too: whoever meets them may never have mistyped. */
const SHARED = ['address', 'strangersAt'];

type Guesser = { [Kind in keyof typeof LIMITS]?: string };
type Guesses = StoredRecord & { misses: number; since: string; waitUntil?: string };

/**
 * For what only somebody who knows a secret can do: refuses whoever has guessed wrong too often. Returns the function
 * that notes a wrong guess. Each one beyond the free ones is followed by a wait, twice as long as the last.
 */
export function allowGuess({ store, clock }: Service, guesser: Guesser): () => void {
  const records = store.collection<Guesses>('guesses');
  const guessers = Object.entries(guesser).map(([kind, value]) => ({
    id: `${kind}/${value}`,
    kind,
    ...LIMITS[kind as keyof Guesser],
  }));
  for (const { id, kind } of guessers) {
    const wait = Date.parse(records.get(id)?.waitUntil ?? '') - clock.now();
    const minutes = Math.ceil(wait / MINUTE_MS);
    const words = SHARED.includes(kind) ? NETWORK_WAITS : waitFor(minutes);
    if (minutes > 0) throw new Refusal(429, 'TOO_MANY_TRIES', words);
  }
  return () => {
    for (const { id, free, within, longestWait } of guessers) {
      const known = records.get(id);
      const counts = known && clock.now() - Date.parse(known.since) < within;
      const { misses, since } = counts ? known : { misses: 0, since: clock.iso() };
      const beyond = misses + 1 - free;
      const wait = Math.min(longestWait, MINUTE_MS * 2 ** beyond);
      records.put({ id, since, misses: misses + 1, waitUntil: beyond < 0 ? undefined : clock.iso(wait) });
    }
  };
}

const NETWORK_WAITS = {
  sw: 'Majaribio mengi yasiyo sahihi yanatoka kwenye mtandao wako. Jaribu tena baada ya dakika 1, au tumia mtandao mwingine.',
  en: 'Too many wrong tries come from your network. Try again in a minute, or use another network.',
  fr: 'Trop d’essais incorrects viennent de votre réseau. Réessayez dans une minute, ou utilisez un autre réseau.',
};

const waitFor = (minutes: number) => ({
  sw: `Majaribio yamezidi. Jaribu tena baada ya dakika ${minutes}.`,
  en: `Too many tries. Try again in ${minutes} minutes.`,
  fr: `Trop d'essais. Réessayez dans ${minutes} minutes.`,
});
