import type { Account } from './account';
import { meets, readQuery, type Documents, type Query } from './documents';
import type { Identities } from './identity';
import type { Push } from './push';
import { Refusal } from './refusal';
import type { Change, Store } from './store';
import type { Claims } from './tokens';

/** The little that is needed of a WebSocket. */
export type Socket = {
  send(text: string): void;
  on(event: 'message', listener: (data: { toString(): string }) => void): void;
  on(event: 'close', listener: () => void): void;
};

type Target = { collection: string; document: string } | { query: Query };

/** What a device says over its live connection. The greeting comes first and says who is there. */
type Message =
  | { type: 'hello'; token: string | null; pushToken: string | null }
  | ({ type: 'watch'; id: number } & Target)
  | { type: 'stop'; id: number }
  | { type: 'ping' };

type Parts = { store: Store; documents: Documents; identities: Identities; push: Push };

/** One device's live connection: the documents that it watches, and the push messages for it. */
export function serveLiveConnection(
  socket: Socket,
  { store, documents, identities, push }: Parts,
  outward: (text: string) => string,
): void {
  let claims: Claims | null = null;
  let leavePush = () => {};
  const watches = new Map<number, { target: Target; last: string }>();
  /** What has changed in this step: a list is read once, however many of its records were written. */
  const changed = new Set<number>();

  const send = (message: object) => socket.send(outward(JSON.stringify(message)));

  function report(id: number): void {
    const watch = watches.get(id);
    if (!watch) return;
    const awake = !claims || identities.isAwake(claims);
    try {
      // Asked each time: the connection may outlive the sign-in.
      const account = claims && awake ? identities.personOf(claims) : null;
      const result = JSON.stringify(read(account, watch.target));
      if (result === watch.last) return;
      watch.last = result;
      socket.send(outward(`{"type":"result","id":${id},"result":${result}}`));
    } catch (error) {
      // What is watched goes on once the PIN was shown.
      if (!awake) return;
      watches.delete(id);
      const { code, message } =
        error instanceof Refusal ? error : { code: 'internal', message: String(error) };
      send({ type: 'error', id, code, message });
    }
  }

  function read(account: Account | null, target: Target) {
    return 'query' in target
      ? documents.query(account, target.query)
      : documents.get(account, target.collection, target.document);
  }

  const stopListening = store.onChange((change) => {
    const { collection, id: record, after } = change;
    // What the person may see hangs on both.
    const ownSession = collection === 'sessions' && record === claims?.sid;
    const ownAccount =
      collection === 'users' && (after as Partial<Account> | undefined)?.authUid === claims?.sub;
    for (const [id, { target }] of watches) {
      if (!ownSession && !ownAccount && !concerns(change, target)) continue;
      if (!changed.size) queueMicrotask(reportChanged);
      changed.add(id);
    }
  });

  function reportChanged(): void {
    const ids = [...changed];
    changed.clear();
    ids.forEach(report);
  }

  async function hear(message: Message): Promise<void> {
    if (message.type === 'hello') {
      claims = (await identities.optional(message.token ?? undefined))?.claims ?? null;
      leavePush();
      leavePush = message.pushToken ? push.connect(message.pushToken, send) : () => {};
      send({ type: 'ready' });
    } else if (message.type === 'watch') {
      const { id, type: _type, ...sent } = message;
      const target = 'query' in sent ? { query: readQuery(sent.query) } : sent;
      watches.set(id, { target, last: '' });
      report(id);
    } else if (message.type === 'stop') {
      watches.delete(message.id);
    } else {
      send({ type: 'pong' });
    }
  }

  // One after the other: what is watched must not be read before it is known who asks.
  let previous = Promise.resolve();
  socket.on('message', (data) => {
    previous = previous
      .then(() => hear(JSON.parse(data.toString()) as Message))
      .catch((error) => send({ type: 'error', code: 'invalid-message', message: String(error) }));
  });
  socket.on('close', () => {
    stopListening();
    leavePush();
  });
}

/** Whether somebody who watches this sees the change: a list, also when the record has just left it. */
function concerns({ collection, id, before, after }: Change, target: Target): boolean {
  if (!('query' in target)) return target.collection === collection && target.document === id;
  const { query } = target;
  return query.collection === collection && [before, after].some((record) => record && meets(query, record));
}
