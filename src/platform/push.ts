import { appLifecycle } from './appLifecycle';
import { cloudConnection, type PushMessage } from './cloudConnection';
import { cloudRequest } from './cloudRequest';
import { keyValueStore } from './keyValueStore';
import { randomHex } from './randomHex';

export type { PushMessage };

type MessageListener = (message: PushMessage) => void;

const TOKEN_KEY = 'vumaro.push-token.v1';

const messageListeners = new Set<MessageListener>();
const openedListeners = new Set<MessageListener>();
const tokenListeners = new Set<(token: string) => void>();
let backgroundHandler: MessageListener = () => {};

/**
 * Push messages. They come over the live connection, so they reach the app while it runs, not a phone on which
 * it is closed.
 */
export const push = {
  /** This device's address for push messages. From then on they arrive. */
  async getToken(): Promise<string> {
    const token = (await keyValueStore.get(TOKEN_KEY)) ?? (await createToken());
    receive(token);
    return token;
  },

  async deleteToken(): Promise<void> {
    receive(null);
    await keyValueStore.remove(TOKEN_KEY);
  },

  /** The device got another token, which the back end does not know yet. */
  onTokenRefresh: (listener: (token: string) => void) => subscribe(tokenListeners, listener),

  /** A message arrives while the person uses the app. */
  onMessage: (listener: MessageListener) => subscribe(messageListeners, listener),

  /** The person tapped a message, which brought the app back to the front. */
  onOpened: (listener: MessageListener) => subscribe(openedListeners, listener),

  /** The message whose tap started the app, once; null when it was started otherwise. */
  async takeInitialMessage(): Promise<PushMessage | null> {
    const pushToken = await keyValueStore.get(TOKEN_KEY);
    if (!pushToken) return null;
    type Launch = { message: PushMessage | null };
    // Without a network the app starts all the same, on its first screen.
    const launch = await cloudRequest<Launch>('/push/launch', { body: { pushToken } }).catch(() => null);
    return launch?.message ?? null;
  },

  /** Receives the messages that arrive while the app is in the background. */
  setBackgroundHandler(handler: MessageListener): void {
    backgroundHandler = handler;
  },
};

function subscribe<T>(listeners: Set<T>, listener: T): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

async function createToken(): Promise<string> {
  const token = randomHex(32);
  await keyValueStore.set(TOKEN_KEY, token);
  return token;
}

function receive(token: string | null): void {
  cloudConnection.receivePush(token, {
    onPush(message, opened) {
      if (opened) openedListeners.forEach((listener) => listener(message));
      else if (appLifecycle.isActive()) messageListeners.forEach((listener) => listener(message));
      else backgroundHandler(message);
    },
    async onTokenLost() {
      const fresh = await createToken();
      receive(fresh);
      tokenListeners.forEach((listener) => listener(fresh));
    },
  });
}
