/*
 * Does the phone's HTTP requests and live connections with Node's `fetch` and with `ws`. The app
 * calls the functions in `modules` with an id of its own choice, and hears of results through
 * `emit` under the same id. The maps hold what is still needed between such calls: texts to be
 * read as blobs, requests that can be aborted, and sockets.
 */
import { randomUUID } from 'node:crypto';
import { createRequire } from 'node:module';

type Emit = (event: string, payload: unknown) => void;
type Socket = {
  on(event: string, listener: (data: unknown) => void): void;
  send(message: string): void;
  close(): void;
};

// Only the package that serves live connections brings it along, and without types.
const WebSocket = createRequire(__filename)('ws') as new (url: string) => Socket;

/** The phone's line: whatever address the app was built for, it leads to the back end of the test. */
export function createNetwork(backendUrl: string, emit: Emit) {
  const blobs = new Map<string, string>();
  const requests = new Map<number, AbortController>();
  const sockets = new Map<number, Socket>();
  // Swaps scheme and host, and keeps path and query. The s of https or wss falls away, and the
  // scheme that is left replaces the `http` in `backendUrl`, so one address serves both kinds.
  const reached = (url: string) =>
    url.replace(/^(http|ws)s?:\/\/[^/]+/, (_, scheme) => backendUrl.replace('http', scheme));

  // Reports the status before the data, and the address as the app asked for it. Failures are left
  // to the caller.
  async function request(id: number, url: string, responseType: string, options: RequestInit): Promise<void> {
    const response = await fetch(reached(url), options);
    const text = await response.text();
    emit('didReceiveNetworkResponse', [id, response.status, Object.fromEntries(response.headers), url]);
    const blobId = randomUUID();
    blobs.set(blobId, text);
    const blob = { blobId, offset: 0, size: text.length };
    emit('didReceiveNetworkData', [id, responseType === 'blob' ? blob : text]);
  }

  return {
    // Counts requests only: an open socket would otherwise keep the phone busy for good.
    isBusy: () => requests.size > 0,
    close: () => sockets.forEach((socket) => socket.close()),
    modules: {
      Networking: {
        sendRequest(
          method: string,
          url: string,
          id: number,
          headers: [string, string][],
          data: { string?: string } | null,
          responseType: string,
        ) {
          const controller = new AbortController();
          // Kept before the request starts, so that it can be aborted from the beginning.
          requests.set(id, controller);
          // Success turns into null, and a failure or an abort into its text, so the last step
          // runs either way: it frees the id and tells the app.
          request(id, url, responseType, { method, headers, body: data?.string, signal: controller.signal })
            .then(() => null, String)
            .then((error) => {
              requests.delete(id);
              emit('didCompleteNetworkResponse', [id, error, false]);
            });
        },
        abortRequest: (id: number) => requests.get(id)?.abort(),
      },
      BlobModule: { getConstants: () => ({ BLOB_URI_SCHEME: 'content' }) },
      FileReaderModule: { readAsText: async ({ blobId }: { blobId: string }) => blobs.get(blobId) },
      WebSocketModule: {
        // The listeners are added in the same turn in which the socket is made, before it can
        // report anything.
        connect(url: string, _protocols: unknown, _options: unknown, id: number) {
          const socket = new WebSocket(reached(url));
          sockets.set(id, socket);
          socket.on('open', () => emit('websocketOpen', { id }));
          socket.on('message', (data) => emit('websocketMessage', { id, type: 'text', data: String(data) }));
          socket.on('close', () => emit('websocketClosed', { id }));
          socket.on('error', (error) => emit('websocketFailed', { id, message: String(error) }));
        },
        send: (message: string, id: number) => sockets.get(id)?.send(message),
        close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
      },
    },
  };
}
