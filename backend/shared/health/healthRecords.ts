/*
 * Reads and changes a person's health record, stored under their account id. A summary is built
 * from the record at each reading, and a change runs an operation on that summary and stores the
 * record's fields from the result.
 */
import type { HealthSummary, HealthWriteResult } from '@/api/health';
import { copyTextsOf } from '@/content/copyCatalogue';
import { buildSummary, EMPTY_HEALTH_RECORD, HealthRefusal, type HealthRecord } from '@/rules/health';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';

/** What people record about their health, each under their own id. Nobody else ever reads it. */
export const healthRecordsOf = ({ store }: Service) =>
  store.collection<StoredRecord & HealthRecord>('health_records');

export function healthSummaryOf(service: Service, accountId: string): HealthSummary {
  // Somebody without a record gets the empty one, and reading does not store it.
  const { id: _id, ...record } = healthRecordsOf(service).get(accountId) ?? {
    id: '',
    ...EMPTY_HEALTH_RECORD,
  };
  return buildSummary(record, service.clock.now());
}

export function changeHealthRecord(
  service: Service,
  accountId: string,
  operation: (held: HealthSummary, now: number) => HealthWriteResult,
): HealthWriteResult {
  const held = healthSummaryOf(service, accountId);
  try {
    const result = operation(held, service.clock.now());
    // Only these fields are stored; the rest of the summary is built anew when it is read.
    const { schemaVersion, profile, cycles, weights, pregnancy } = result.summary;
    // An operation that changes nothing may return the summary it was given, which saves the
    // write. One that alters that same object in place would lose its change.
    if (result.summary !== held) {
      healthRecordsOf(service).put({ id: accountId, schemaVersion, profile, cycles, weights, pregnancy });
    }
    return result;
  } catch (error) {
    // A broken health rule becomes a 400 with its own words; other errors pass through unchanged.
    if (!(error instanceof HealthRefusal)) throw error;
    throw new Refusal(400, 'HEALTH_ENTRY_REFUSED', copyTextsOf(error.reason));
  }
}
