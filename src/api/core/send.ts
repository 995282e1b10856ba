import { apiRequest } from './client';

/** Sends a change. The same key on a repeat makes nothing new. */
export const send = <T = Record<string, unknown>>(
  method: 'POST' | 'PATCH' | 'PUT' | 'DELETE',
  path: string,
  body?: object,
  idempotencyKey?: string,
) =>
  apiRequest<T>(path, {
    method,
    body: body && JSON.stringify(body),
    headers: idempotencyKey ? { 'Idempotency-Key': idempotencyKey } : undefined,
  });
