import { checkBooks, checkRecords } from './audit';
import { beginDeal, type Deal } from './deals';
import { Fault } from './fault';
import { changePayoutModes, collectEverything, moveSomeMoney } from './money';
import { isOver, isUnpaid, stepsOf, type Step } from './steps';
import { World } from './world';

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
const DAY_MS = 24 * HOUR_MS;

/** How many new deals are begun before time moves on. */
const AT_A_TIME = 20;
const DEALS_BETWEEN_KILLS = 100;
/** After so many days of good will nobody knows any more what else to do. */
const LONGEST_END = 40;

/** The share of requests that go wrong on one day or another. */
const WEATHER = [0, 0.05, 0.05, 0.3];

/** Somebody else was faster, or the buyer themselves with another deal. */
const TOO_LATE = [
  'INVALID_QUANTITY',
  'COURSE_OWNED',
  'COURSE_PAYMENT_IN_PROGRESS',
  'STOCK_TOO_LOW',
  'DIGITAL_PRODUCT_UNAVAILABLE',
];
/** What only the service can know: where money is by now, and what has changed since the person last looked. */
const LEARNED_BY_TRYING = [
  'SELLER_PAID',
  'NOT_HELD',
  'INSUFFICIENT_BALANCE',
  'AUTOMATIC_PAYOUTS',
  'QUOTE_EXPIRED',
  'PAID_ELSEWHERE',
];

/** What somebody did, and why it failed if it did. */
type Event = { time: string; what: string; deal?: Deal; failure: string };

/**
 * One game: people make deals on a bad network while the back end is killed now and then. At last the network is good,
 * and everything must come to its end. Throws a `Fault` when something happens that must not.
 */
export class Game {
  readonly deals: Deal[] = [];
  private readonly events: Event[] = [];
  private readonly world: World;

  constructor(
    readonly count: number,
    readonly seed: number,
  ) {
    this.world = new World(seed);
  }

  async play(): Promise<void> {
    const { service, line } = this.world;
    try {
      await this.world.open();
      await changePayoutModes(this.world);
      while (this.deals.length < this.count) {
        const before = this.deals.length;
        while (this.deals.length < Math.min(before + AT_A_TIME, this.count)) await this.begin();
        if (before % DEALS_BETWEEN_KILLS > this.deals.length % DEALS_BETWEEN_KILLS) line.killSoon();
        await this.liveOn();
      }
      for (let day = 0; day < 5; day += 1) await this.liveOn();
      await line.settle();
      await this.bringToEnd();
      await checkBooks(service);
      await checkRecords(this.world, this.deals);
    } finally {
      await service.close();
    }
  }

  /** What happened to one deal, or else to all of them at last. */
  story(dealId?: string): string[] {
    const told = dealId ? this.events.filter(({ deal }) => deal?.id === dealId) : this.events.slice(-60);
    return told.map(({ time, what, deal, failure }) =>
      [time, dealId ? '' : deal?.id, what, failure && `(${failure})`].filter(Boolean).join(' '),
    );
  }

  private async begin(): Promise<void> {
    await this.attempt('somebody looks for something to buy', async () => {
      const deal = await beginDeal(this.world);
      if (deal) this.deals.push(deal);
    });
    const newest = this.deals.at(-1);
    if (newest && !newest.id) await this.introduce(newest);
  }

  /** The buyer sends what they want until they hear that it has arrived. */
  private async introduce(deal: Deal): Promise<void> {
    const act: Step['act'] = async (app) => {
      deal.id = (await deal.send(app)).id;
    };
    await this.take(deal, { by: deal.buyer, does: `begins: ${deal.kind}`, act });
    // It came to nothing.
    if (deal.givenUp) this.deals.splice(this.deals.indexOf(deal), 1);
  }

  /** Everybody may do something, or not, and then some time passes. */
  private async liveOn(): Promise<void> {
    const { service, line, random } = this.world;
    line.trouble = random.pick(WEATHER);
    await service.control('POST', '/payments', {
      outcome: random.weighted({ secured: 8, failed: 1, silent: 1 }),
      delayMs: 3 * MINUTE_MS,
    });
    await service.control('POST', '/payouts', {
      outcome: random.weighted({ paid: 8, held: 1, failed: 1, reversed: 1, silent: 1 }),
      delayMs: random.pick([0, 0, 6 * MINUTE_MS]),
    });
    for (const deal of random.shuffled(this.deals)) {
      // Of what is over, hardly anybody thinks again.
      while (random.chance(deal.over ? 0.01 : 0.6)) if (!(await this.goOn(deal))) break;
    }
    await moveSomeMoney(this.world, this.attempt);
    await checkBooks(service);
    await service.pass(random.pick([7 * MINUTE_MS, 4.1 * HOUR_MS, 13.3 * HOUR_MS, 2.1 * DAY_MS]));
  }

  /** Does one of the things that could be done now about a deal; false when there is none. */
  private async goOn(deal: Deal, straight = false): Promise<boolean> {
    const { random } = this.world;
    if (!deal.id) {
      await this.introduce(deal);
      return false;
    }
    const transaction = await this.world.transaction(deal.id);
    deal.over = isOver(transaction) || (deal.givenUp && isUnpaid(transaction));
    if (deal.givenUp && isUnpaid(transaction)) return false;
    const steps = stepsOf(this.world, deal, transaction).filter(
      ({ aside }) => !aside || (!straight && random.chance(0.3)),
    );
    if (!steps.length) return false;
    deal.over = false;
    await this.take(deal, random.pick(steps));
    return true;
  }

  private async bringToEnd(): Promise<void> {
    const { service } = this.world;
    await service.control('POST', '/payments', { outcome: 'secured', delayMs: MINUTE_MS });
    await service.control('POST', '/payouts', { outcome: 'paid', delayMs: 0 });
    // What arrived late may have opened again what was over.
    for (const deal of this.deals) deal.over = false;
    for (let day = 0; day < LONGEST_END && this.deals.some(({ over }) => !over); day += 1) {
      for (const deal of this.deals) if (!deal.over) await this.goOn(deal, true);
      // Payouts that the provider was silent about are asked for again each hour; other things take days.
      await service.pass(day % 4 < 3 ? 1.1 * HOUR_MS : 3.2 * DAY_MS);
    }
    const stuck = this.deals.find(({ over }) => !over);
    if (stuck) throw new Fault('Nobody can bring it to its end.', stuck.id);
    await collectEverything(this.world, this.attempt);
  }

  private async take(deal: Deal, { by, does, act }: Step): Promise<void> {
    const failure = await this.attempt(`${by.id} ${does}`, () => by.use(act), deal);
    if (TOO_LATE.includes(failure) || failure === deal.outdated) deal.givenUp = true;
  }

  /** Gives the reason of a failure. On a good line, the app offers nothing that the service refuses. */
  private attempt = async (what: string, act: () => Promise<unknown>, deal?: Deal): Promise<string> => {
    const { line, service } = this.world;
    const event = { time: new Date(service.now()).toISOString().slice(0, 16), what, deal, failure: '' };
    this.events.push(event);
    const before = line.incidents;
    try {
      await act();
    } catch (error) {
      if (error instanceof Fault) throw error;
      const { code = '', message } = error as { code?: string; message: string };
      event.failure = code || message;
      const known = [...TOO_LATE, ...LEARNED_BY_TRYING, deal?.outdated].includes(code);
      if (line.incidents === before && !known) throw new Fault('It was offered, and then refused.', deal?.id);
    }
    return event.failure;
  };
}
