import { randomUUID } from 'node:crypto';
import type { Call, Method, Service } from './service';
import type { Store, StoredRecord } from './store';

/** What an administrator did, to which record, and why. */
type AuditEntry = StoredRecord & {
  action: string;
  actorId: string;
  targetId?: string;
  reason?: string;
  createdAt: string;
};

export const auditLogOf = (store: Store) => store.collection<AuditEntry>('audit_logs');

const VERBS: Record<Method, string> = { GET: '', POST: '', PUT: 'UPDATE', PATCH: 'UPDATE', DELETE: 'REMOVE' };

/** Where a call says why. */
const REASONS = ['reason', 'policyReason', 'rejectionReason', 'adminActionReason'];

/** What an app does by itself is no act of its administrator. */
const BY_ITSELF = /^\/(admin\/(panel|mfa)|pin-auth|notifications)\//;

/** Notes a change that has just been made from the administrators' panel. */
export function noteAdminWrite(service: Service, route: string, call: Call<'user'>, reply: object): void {
  if (call.method === 'GET' || BY_ITSELF.test(route)) return;
  const words = route.split('/').filter((word) => word && word !== 'admin' && !word.startsWith(':'));
  const action = [VERBS[call.method as Method], ...new Set(words)].filter(Boolean).join('_');
  const reason = REASONS.map((name) => call.body[name]).find(Boolean);
  noteAdminAct(service, call, action.replaceAll('-', '_').toUpperCase(), reason, madeIn(reply));
}

/** The id of the record that a call has made: only its answer names it. */
const madeIn = (reply: object) =>
  Object.values(reply as Record<string, { id?: string } | null>).find((made) => made?.id)?.id;

/** Where there is one record only, what was changed in it tells more. */
const changesIn = ({ method, body }: Pick<Call, 'method' | 'body'>) =>
  method === 'PATCH'
    ? Object.entries(body)
        .map(([name, value]) => (typeof value === 'string' ? name : `${name}: ${value}`))
        .join(', ')
    : undefined;

/** Notes what was done to the record that a call names first. Reading is noted by those who keep it from others. */
export function noteAdminAct(
  { store, clock }: Service,
  call: Pick<Call<'user'>, 'account' | 'params' | 'method' | 'body'>,
  action: string,
  reason: unknown,
  madeId?: string,
): void {
  auditLogOf(store).put({
    id: randomUUID(),
    action,
    actorId: call.account.id,
    targetId: Object.values(call.params)[0] ?? changesIn(call) ?? madeId,
    ...(typeof reason === 'string' && reason && { reason }),
    createdAt: clock.iso(),
  });
}
