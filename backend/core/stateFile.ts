import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import type { Clock } from './clock';
import type { Store, StoredRecord } from './store';

type State = { aheadMs: number; records: Record<string, StoredRecord[]> };

const SAVE_AFTER_MS = 300;

/** Keeps the records in a file between runs, a moment after each change. */
export class StateFile {
  private planned: NodeJS.Timeout | null = null;

  constructor(
    private readonly path: string,
    private readonly store: Store,
    private readonly clock: Clock,
  ) {}

  /** True when there was something to load. */
  load(): boolean {
    if (!existsSync(this.path)) return false;
    const state = JSON.parse(readFileSync(this.path, 'utf8')) as State;
    this.clock.restart(state.aheadMs);
    this.store.load(state.records);
    return true;
  }

  follow(): void {
    this.store.onChange(() => {
      this.planned ??= setTimeout(() => this.save(), SAVE_AFTER_MS);
    });
  }

  save(): void {
    if (this.planned) clearTimeout(this.planned);
    this.planned = null;
    // Written beside and moved over: a stop half-way must not cost the earlier state.
    const draft = `${this.path}.new`;
    writeFileSync(draft, JSON.stringify({ aheadMs: this.clock.ahead, records: this.store }), { mode: 0o600 });
    renameSync(draft, this.path);
  }
}
