import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { sha256 } from './sha256';

const compress = promisify(gzip);

/** Below this, compressing saves less than its header costs. */
const WORTH_COMPRESSING = 1000;

/** Phones keep answers on disk, but never those about somebody's health, pay or payout details. */
const KEPT_NOWHERE = /^\/api\/(health|hr|payout-profiles|support\/cases)\b/;

/** Sends a JSON text as cheaply as it goes: not again to whoever still holds it, and else compressed. */
export async function savingReply(request: FastifyRequest, reply: FastifyReply, text: string) {
  if (KEPT_NOWHERE.test(request.url)) {
    reply.header('Cache-Control', 'no-store');
  } else if (request.method === 'GET' && reply.statusCode === 200) {
    const tag = `"${sha256(text)}"`;
    reply.header('ETag', tag).header('Cache-Control', 'private, no-cache');
    if (request.headers['if-none-match']?.includes(tag)) {
      reply.code(304);
      return null;
    }
  }
  const packs = /\bgzip\b/.test(String(request.headers['accept-encoding']));
  if (!packs || text.length < WORTH_COMPRESSING) return text;
  reply.header('Content-Encoding', 'gzip');
  return compress(text);
}
