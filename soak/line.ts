import type { Random } from './random';
import type { Answer, Request, Service } from './service';

const HOUR_MS = 3600_000;

/** What phones say when the network breaks off. */
const brokenOff = () => new TypeError('Network request failed');

/** How often each happens when something goes wrong. */
const TROUBLES = {
  /** The request never leaves the phone. */
  unsent: 3,
  /** It is carried out, but nobody hears of it. */
  lost: 5,
  /** It arrives after the phone has given up, and perhaps after the next try. */
  late: 2,
  /** The service is busy and does nothing. */
  refused: 2,
  /** The service is busy, and does it all the same. */
  overloaded: 2,
};

/** The network between the phones and the back end, which is as bad as `trouble` says. */
export class Line {
  /** The share of requests that suffer. */
  trouble = 0;
  /** Counts what went wrong so far. */
  incidents = 0;
  private late: { request: Request; after: number }[] = [];
  private killIn = Infinity;

  constructor(
    private readonly service: Service,
    private readonly random: Random,
  ) {}

  /** Has the back end killed at one of the next requests. */
  killSoon(): void {
    this.killIn = this.random.between(1, 30);
  }

  /** Null where no answer will come in time: that happens only to a phone that gives up some day. */
  async send(request: Request, givesUp = false): Promise<Answer | null> {
    await this.deliverLate();
    const kind = this.trouble && this.random.chance(this.trouble) ? this.random.weighted(TROUBLES) : null;
    this.killIn -= 1;
    const dies = this.killIn <= 0 && this.service.idle;
    if (kind || dies) this.incidents += 1;
    if (dies) return this.sendIntoDeath(request);
    if (kind === 'unsent') throw brokenOff();
    if (kind === 'refused') return busy(503);
    if (kind === 'late' && givesUp) {
      this.late.push({ request, after: this.random.between(1, 6) });
      return null;
    }
    const answer = await this.carry(request);
    if (kind === 'overloaded') return busy(504);
    if (kind) throw brokenOff();
    return answer;
  }

  /** What is still on its way arrives now. */
  async settle(): Promise<void> {
    this.trouble = 0;
    this.killIn = Infinity;
    for (const { request } of this.late.splice(0)) await this.carry(request);
  }

  private async deliverLate(): Promise<void> {
    for (const one of this.late) one.after -= 1;
    const due = this.late.filter(({ after }) => after <= 0);
    this.late = this.late.filter(({ after }) => after > 0);
    this.incidents += due.length;
    for (const { request } of due) await this.carry(request);
  }

  private async sendIntoDeath(request: Request): Promise<never> {
    this.killIn = Infinity;
    const last = this.random.chance(0.5) ? request : null;
    await this.service.killAndStart(last, this.random.between(0, 70) * HOUR_MS);
    throw brokenOff();
  }

  private async carry(request: Request): Promise<Answer> {
    try {
      return await this.service.send(request);
    } catch {
      throw brokenOff();
    }
  }
}

const busy = (status: number): Answer => ({ status, body: 'Service Unavailable' });
