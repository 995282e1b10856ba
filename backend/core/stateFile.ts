import { randomUUID } from 'node:crypto';
import {
  appendFileSync,
  existsSync,
  readFileSync,
  renameSync,
  statSync,
  truncateSync,
  writeFileSync,
} from 'node:fs';
import type { FastifyInstance } from 'fastify';
import type { Clock } from './clock';
import type { Store, StoredRecord } from './store';

type State = Written & { records: Record<string, StoredRecord[]> };
type Change = { collection: string; id: string; after?: StoredRecord };
/** What was written between two answers, as one line of the journal. */
type Step = Written & { changes: Change[] };
type Written = {
  /** Each data file has its own, and its journal's steps carry it. Those of earlier versions have none. */
  fileId?: string;
  /** The service's time at that moment. */
  writtenAt?: number;
  /** How far it ran ahead of the machine's. */
  aheadMs: number;
};

const WRITE_AFTER_MS = 300;
/** A journal that has outgrown the file is folded into it, for no start reads much more than the records. */
const SHORT_JOURNAL = 1_000_000;

/**
 * Keeps the records between runs: all of them in a file, and what has changed since in a journal beside it. Whatever was
 * answered is on disk before the answer leaves, so that a killed service remembers what people were told.
 */
export class StateFile {
  private changes: Change[] = [];
  private fileId = '';
  private savedAt = 0;
  private aheadMs = 0;
  private planned: NodeJS.Timeout | null = null;
  private readonly journal: string;

  constructor(
    private readonly path: string,
    private readonly store: Store,
    private readonly clock: Clock,
  ) {
    this.journal = `${path}.journal`;
  }

  /** Gives the service's time when it was last written; null when there was nothing to load. */
  load(): number | null {
    if (!existsSync(this.path)) return null;
    const state = JSON.parse(readFileSync(this.path, 'utf8')) as State;
    this.store.load(state.records);
    let { writtenAt, aheadMs } = state;
    for (const step of this.readJournal()) {
      // Killed while it replaced the file, the service left the journal of the one before: it is older than these records.
      if (step.fileId !== state.fileId) continue;
      ({ writtenAt, aheadMs } = step);
      for (const { collection, id, after } of step.changes) {
        if (after) this.store.collection(collection).put(after);
        else this.store.collection(collection).remove(id);
      }
    }
    this.clock.restart(aheadMs);
    return writtenAt ?? this.clock.now();
  }

  follow(web: FastifyInstance): void {
    this.save();
    this.store.onChange(({ collection, id, after }) => {
      this.changes.push({ collection, id, after });
      // For what timers do: no answer follows them.
      this.planned ??= setTimeout(() => this.write(), WRITE_AFTER_MS);
    });
    web.addHook('onSend', async () => this.write());
  }

  save(): void {
    this.forgetPlan();
    // Written beside and moved over: a stop half-way must not cost the earlier state.
    const draft = `${this.path}.new`;
    const fileId = randomUUID();
    const state = { fileId, writtenAt: this.clock.now(), aheadMs: this.clock.ahead, records: this.store };
    writeFileSync(draft, JSON.stringify(state), { mode: 0o600 });
    renameSync(draft, this.path);
    this.fileId = fileId;
    this.savedAt = statSync(this.path).mtimeMs;
    writeFileSync(this.journal, '', { mode: 0o600 });
    this.changes = [];
  }

  private write(): void {
    this.forgetPlan();
    if (!this.changes.length && this.aheadMs === this.clock.ahead) return;
    this.aheadMs = this.clock.ahead;
    const [file, journal] = [this.path, this.journal].map((one) => statSync(one, { throwIfNoEntry: false }));
    // Moved away or replaced while the service runs, by a backup perhaps: one is worth nothing without the other.
    if (!journal || file?.mtimeMs !== this.savedAt) return this.save();
    const { fileId, aheadMs, changes } = this;
    const step: Step = { fileId, writtenAt: this.clock.now(), aheadMs, changes };
    try {
      appendFileSync(this.journal, `${JSON.stringify(step)}\n`, { mode: 0o600 });
    } catch (error) {
      // A full disk takes half a line. The next one would go on in it, and no start could read them.
      truncateSync(this.journal, journal.size);
      throw error;
    }
    this.changes = [];
    if (journal.size > Math.max(SHORT_JOURNAL, file.size)) this.save();
  }

  private readJournal(): Step[] {
    if (!existsSync(this.journal)) return [];
    const lines = readFileSync(this.journal, 'utf8').split('\n');
    // What follows the last line's end was cut off while it was written, and never answered.
    return lines.slice(0, -1).map((line) => JSON.parse(line) as Step);
  }

  private forgetPlan(): void {
    if (this.planned) clearTimeout(this.planned);
    this.planned = null;
  }
}
