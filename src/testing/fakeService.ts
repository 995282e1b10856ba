import { restAddress } from '@/api/core/restAddress';

export type Reply = { status: number; body: unknown } | 'no network';

export const ok = (body: unknown = {}): Reply => ({ status: 200, body });
export const refused = (code: string, status = 401): Reply => ({ status, body: { code, message: code } });

/**
 * Stands in for the REST service. It answers each path as `replies` says, an unplanned one with an empty
 * success, and keeps what it was asked in `calls`.
 */
export function fakeService(replies: Record<string, Reply | Promise<Reply>>) {
  const calls: { path: string; body: Record<string, unknown> }[] = [];
  global.fetch = jest.fn(async (address, options) => {
    const path = String(address).replace(restAddress, '');
    calls.push({ path, body: JSON.parse((options?.body as string) || '{}') });
    const reply = (await replies[path]) ?? ok();
    if (reply === 'no network') throw new TypeError('Network request failed');
    return new Response(JSON.stringify(reply.body), { status: reply.status });
  });
  return { replies, calls };
}

/** A reply that is given when the test says so. */
export function lateReply() {
  let answer: (reply: Reply) => void = () => {};
  const reply = new Promise<Reply>((resolve) => {
    answer = resolve;
  });
  return { reply, answer };
}
