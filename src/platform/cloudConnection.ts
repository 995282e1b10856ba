import { appLifecycle } from './appLifecycle';
import { backendAddress } from './backendAddress';
import { cloudAuth } from './cloudAuth';
import { CloudError } from './cloudRequest';

export type PushMessage = {
  notification?: { title?: string; body?: string };
  data: Record<string, string>;
};

/** What to follow: one document, or the documents that a query finds. */
type Target = { collection: string; document: string } | { query: object };

type Watch = {
  target: Target;
  onResult(result: unknown): void;
  onError(error: Error): void;
  /** The last result as text: after a lost connection the same one comes again. */
  last?: string;
};

type Incoming =
  | { type: 'ready' | 'pong' }
  | { type: 'result'; id: number; result: unknown }
  | { type: 'error'; id?: number; code: string; message: string }
  | { type: 'push'; message: PushMessage; opened: boolean }
  | { type: 'push-token-lost' };

type PushListener = {
  onPush(message: PushMessage, opened: boolean): void;
  onTokenLost(): void;
};

const FIRST_RETRY_MS = 500;
const LONGEST_RETRY_MS = 15_000;
const HEARTBEAT_MS = 25_000;
const ANSWER_MS = 8_000;

const watches = new Map<number, Watch>();
let nextWatch = 1;
let pushToken: string | null = null;
let pushListener: PushListener | null = null;

let socket: WebSocket | null = null;
let greeted = false;
/** Whose rights the open connection has. */
let greetedUid: string | undefined;
let answered = true;
let failures = 0;
let retryTimer: ReturnType<typeof setTimeout> | undefined;
let heartbeat: ReturnType<typeof setInterval> | undefined;
let followsApp = false;

/** The one live connection to the cloud. It is open while something is followed, and mends itself. */
export const cloudConnection = {
  watch(watch: Watch): () => void {
    const id = nextWatch;
    nextWatch += 1;
    watches.set(id, watch);
    if (greeted) send({ type: 'watch', id, ...watch.target });
    else connect();
    return () => {
      if (watches.delete(id) && greeted) send({ type: 'stop', id });
      if (!isNeeded()) close();
    };
  },

  /** Push messages come over this connection for as long as the device has a token. */
  receivePush(token: string | null, listener: PushListener): void {
    if (pushToken === token && socket) return;
    pushToken = token;
    pushListener = listener;
    if (!isNeeded()) close();
    else if (greeted) void greet();
    else connect();
  },
};

const isNeeded = () => watches.size > 0 || pushToken !== null;
const send = (message: object) => socket?.send(JSON.stringify(message));

function connect(): void {
  clearTimeout(retryTimer);
  if (socket || !isNeeded()) return;
  followApp();
  const opened = new WebSocket(`${backendAddress.replace(/^http/, 'ws')}/cloud/live`);
  socket = opened;
  opened.onopen = () => void greet();
  opened.onmessage = ({ data }) => {
    answered = true;
    if (socket === opened) receive(JSON.parse(String(data)) as Incoming);
  };
  opened.onclose = () => {
    if (socket !== opened) return;
    close();
    if (!isNeeded()) return;
    retryTimer = setTimeout(connect, Math.min(FIRST_RETRY_MS * 2 ** failures, LONGEST_RETRY_MS));
    failures += 1;
  };
}

/** Says who is there, and then what to follow: the rights of a watch are those of the person at that time. */
async function greet(): Promise<void> {
  const current = socket;
  if (!current) return;
  try {
    const token = await cloudAuth.getIdToken();
    if (socket !== current) return;
    send({ type: 'hello', token, pushToken });
    greetedUid = cloudAuth.currentUser()?.uid;
    if (greeted) return;
    greeted = true;
    for (const [id, { target }] of watches) send({ type: 'watch', id, ...target });
    heartbeat = setInterval(checkPulse, HEARTBEAT_MS);
  } catch {
    // No token without a network: closing starts the next try.
    current.close();
  }
}

function receive(message: Incoming): void {
  failures = 0;
  if (message.type === 'result') {
    const watch = watches.get(message.id);
    const text = JSON.stringify(message.result);
    if (!watch || watch.last === text) return;
    watch.last = text;
    watch.onResult(message.result);
  } else if (message.type === 'error') {
    const watch = watches.get(message.id ?? 0);
    watches.delete(message.id ?? 0);
    watch?.onError(new CloudError(message.code, message.message));
    // What was open to the person until now is closed: the cloud tells whether their sign-in is over.
    if (watch?.last !== undefined) cloudAuth.getIdToken(true).catch(() => {});
  } else if (message.type === 'push') {
    pushListener?.onPush(message.message, message.opened);
  } else if (message.type === 'push-token-lost') {
    pushListener?.onTokenLost();
  }
}

/** A phone that changed its network keeps a dead connection open for minutes: silence tells. */
function checkPulse(): void {
  const current = socket;
  answered = false;
  send({ type: 'ping' });
  setTimeout(() => {
    if (socket === current && !answered) reconnect();
  }, ANSWER_MS);
}

function close(): void {
  clearTimeout(retryTimer);
  clearInterval(heartbeat);
  const old = socket;
  socket = null;
  greeted = false;
  // A phone's socket that is still connecting takes no close: it would open after it, and stay.
  if (old) old.onopen = () => old.close();
  old?.close();
}

function reconnect(): void {
  close();
  failures = 0;
  connect();
}

/** Another person has other rights; and whoever returns to the app wants the present, not the next retry. */
function followApp(): void {
  if (followsApp) return;
  followsApp = true;
  cloudAuth.onStateChanged((user) => {
    if (greeted && user?.uid !== greetedUid) reconnect();
  });
  appLifecycle.onChange((active) => {
    if (!active) return;
    if (greeted) checkPulse();
    else reconnect();
  });
}
