/*
 * Deletes the files of disputes and support cases once the case has been over for longer than its
 * retention period. A file's id holds the folder and the case it belongs to; the case's status and
 * last change then decide. Settings in the store give the periods and the daily switch, and each
 * run writes back its time and the bytes it freed. planCleanUp keeps this going by planning itself
 * again.
 */
import type { DataRetentionRunResult, DataRetentionSettings } from '@/api/settings';
import type { StoredFile } from '../core/files';
import type { Service } from '../core/service';
import type { Store, StoredRecord } from '../core/store';
import { CASE_FILES } from './supportRecords';

const DAY_MS = 86_400_000;

type Case = StoredRecord & { status?: string; updatedAt?: string };

/** Where people's evidence lies, the records that it belongs to, and the state from which nobody needs it. */
const KINDS = [
  {
    folder: 'attachments/disputes/',
    records: 'disputes',
    done: 'resolved',
    days: 'disputeMediaRetentionDays',
  },
  {
    folder: CASE_FILES,
    records: 'support_cases',
    done: 'closed',
    days: 'supportMediaRetentionDays',
  },
] as const;

/**
 * The settings record has to exist: the "!" only quiets the compiler, and a missing one would make
 * the callers throw.
 */
const retentionOf = (store: Store) =>
  store.collection<StoredRecord & DataRetentionSettings>('settings').get('data_retention')!;

/** Removes the files of cases that ended long enough ago. */
export function cleanUp({ store, clock, files }: Service): DataRetentionRunResult['result'] {
  const retention = retentionOf(store);
  // The results come in the order of KINDS, disputes first, which the destructuring relies on.
  const [disputes, supportCases] = KINDS.map(({ folder, records, done, days }) => {
    const oldest = clock.now() - retention[days] * DAY_MS;
    return store.collection<StoredFile>('files').filter(({ id }) => {
      // The part after the folder names the case: "attachments/disputes/D1/a.jpg" gives "D1".
      const [caseId = ''] = id.startsWith(folder) ? id.slice(folder.length).split('/') : [];
      // Files whose case is not found stay, as there is no status to match. Without updatedAt the
      // date is NaN, the comparison is false, and the file stays too.
      const { status, updatedAt = '' } = store.collection<Case>(records).get(caseId) ?? {};
      // Nothing changes a case after its end.
      return status === done && Date.parse(updatedAt) < oldest;
    });
  }) as [StoredFile[], StoredFile[]];

  const removed = [...disputes, ...supportCases];
  const storageReclaimedBytes = removed.reduce((total, { size }) => total + size, 0);
  for (const { id } of removed) files.remove(id);
  store.collection<StoredRecord & DataRetentionSettings>('settings').patch('data_retention', {
    lastCleanupAt: clock.iso(),
    cleanupStatus: 'completed',
    storageReclaimedBytes: retention.storageReclaimedBytes + storageReclaimedBytes,
  });
  // Counts folders, not files: two files under the same case make one.
  const cases = (found: StoredFile[]) =>
    new Set(found.map(({ id }) => id.slice(0, id.lastIndexOf('/')))).size;
  return {
    status: 'completed',
    message: '',
    disputesProcessed: cases(disputes),
    supportCasesProcessed: cases(supportCases),
    attachmentsArchived: removed.length,
    storageReclaimedBytes,
    errors: [],
  };
}

/** Cleans up once a day, as long as administrators leave that switched on. */
export function planCleanUp(service: Service): void {
  // The switch is read when the day is over, so changing it needs no restart.
  service.clock.after(DAY_MS, 'data-retention', () => {
    if (retentionOf(service.store).automaticCleanupEnabled) cleanUp(service);
    planCleanUp(service);
  });
}
