import { backendAddress } from './backendAddress';

/** A refusal of the cloud, or a network that did not reach it: then the message says "network error". */
export class CloudError extends Error {
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}

export const networkError = () =>
  new CloudError('network-request-failed', 'A network error (such as a lost connection) has occurred.');

const TIMEOUT_MS = 20_000;

type Options = { method?: string; token?: string | null; body?: unknown };

/** One call to the cloud's own services, which lie beside the REST service. */
export async function cloudRequest<T>(path: string, { method = 'POST', token, body }: Options): Promise<T> {
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), TIMEOUT_MS);
  try {
    const reply = await fetch(`${backendAddress}/cloud${path}`, {
      method,
      signal: aborter.signal,
      headers: {
        ...(body !== undefined && { 'Content-Type': 'application/json' }),
        ...(token && { Authorization: `Bearer ${token}` }),
      },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    return readReply<T>(reply.status, await reply.text());
  } catch (error) {
    throw error instanceof CloudError ? error : networkError();
  } finally {
    clearTimeout(timer);
  }
}

/** The JSON of a good answer. An overloaded or broken service counts as a network that failed. */
export function readReply<T>(status: number, text: string): T {
  if (status === 408 || status === 429 || status >= 500) throw networkError();
  const reply = JSON.parse(text || '{}') as { code?: string; message?: string };
  if (status >= 200 && status < 300) return reply as T;
  throw new CloudError(reply.code ?? `status-${status}`, reply.message ?? `The cloud answered ${status}.`);
}
