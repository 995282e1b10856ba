/** East Africa keeps one time all year. */
const LOCAL_OFFSET_MS = 3 * 3600_000;
const DAY_MS = 24 * 3600_000;

/** When the day of a moment began in East Africa. */
export const startOfDay = (time: number): number =>
  Math.floor((time + LOCAL_OFFSET_MS) / DAY_MS) * DAY_MS - LOCAL_OFFSET_MS;

type Timer = { due: number; task: () => unknown };

/**
 * The machine's timers stand still while it sleeps, and do not notice when its clock is put forward: the alarm goes off
 * each minute at least, and looks what is due.
 */
const LONGEST_WAIT_MS = 60_000;

/** The service's time. The controls can move it forward; what falls due on the way then acts in order. */
export class Clock {
  private aheadMs = 0;
  private readonly timers = new Map<string, Timer>();
  private alarm: NodeJS.Timeout | undefined;
  /** When the timer falls due that the alarm is set for. */
  private firstDue = Infinity;

  /** Milliseconds since the epoch. */
  now(): number {
    return Date.now() + this.aheadMs;
  }

  /** Now, or some time from now, as the ISO text that records hold. */
  iso(afterMs = 0): string {
    return new Date(this.now() + afterMs).toISOString();
  }

  /** Runs the task when the time has come. Setting a key again replaces its timer. */
  after(ms: number, key: string, task: () => unknown): void {
    const due = this.now() + Math.max(0, ms);
    this.timers.set(key, { due, task });
    if (due < this.firstDue) this.setAlarm();
  }

  cancel(key: string): void {
    this.timers.delete(key);
    this.setAlarm();
  }

  async advance(ms: number): Promise<void> {
    const goal = this.now() + ms;
    for (let next = this.next(); next && next[1].due <= goal; next = this.next()) {
      this.moveTo(Math.max(this.now(), next[1].due));
      await this.act(...next);
    }
    this.moveTo(Math.max(this.now(), goal));
    this.setAlarm();
  }

  /** Does all that is due by now. */
  async actOnDue(): Promise<void> {
    for (let next = this.next(); next && next[1].due <= this.now(); next = this.next())
      await this.act(...next);
    this.setAlarm();
  }

  /** How far the service's time runs ahead of the machine's. */
  get ahead(): number {
    return this.aheadMs;
  }

  /** Forgets all timers and sets the time: to the machine's, or as far ahead as it was. */
  restart(aheadMs = 0): void {
    this.timers.clear();
    this.aheadMs = aheadMs;
    this.setAlarm();
  }

  stop(): void {
    this.timers.clear();
    clearTimeout(this.alarm);
  }

  private moveTo(time: number): void {
    this.aheadMs = time - Date.now();
  }

  private next(): [string, Timer] | undefined {
    let earliest: [string, Timer] | undefined;
    // Not sorted: thousands of timers may be set before this is asked again.
    for (const entry of this.timers) if (!earliest || entry[1].due < earliest[1].due) earliest = entry;
    return earliest;
  }

  private async act(key: string, timer: Timer): Promise<void> {
    this.timers.delete(key);
    try {
      await timer.task();
    } catch (error) {
      console.error(`The timer "${key}" failed:`, error);
    }
  }

  private setAlarm(): void {
    clearTimeout(this.alarm);
    const next = this.next();
    this.firstDue = next?.[1].due ?? Infinity;
    if (!next) return;
    const wait = Math.min(Math.max(0, this.firstDue - this.now()), LONGEST_WAIT_MS);
    this.alarm = setTimeout(() => void this.actOnDue(), wait);
    this.alarm.unref();
  }
}
