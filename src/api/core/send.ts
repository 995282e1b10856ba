import { apiRequest } from './client';

/** Sends a change. The same key on a repeat makes nothing new. */
export const send = <Method extends 'POST' | 'PATCH' | 'PUT' | 'DELETE', Path extends string>(
  method: Method,
  path: Path,
  body?: object,
  idempotencyKey?: string,
) =>
  apiRequest(path, {
    method,
    body: body && JSON.stringify(body),
    headers: idempotencyKey ? { 'Idempotency-Key': idempotencyKey } : undefined,
  });
