import { existsSync } from 'node:fs';
import { join, relative } from 'node:path';
import cors from '@fastify/cors';
import staticFiles from '@fastify/static';
import websocket from '@fastify/websocket';
import fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import type { Clock } from './clock';
import { FILE_ADDRESS } from './files';
import { Refusal } from './refusal';
import { savingReply } from './savingReply';
import { sayIn } from './words';

const JSON_TYPE = 'application/json; charset=utf-8';
const LARGEST_UPLOAD = 32 * 1024 * 1024;

/** What is no call is an address of the app. */
const CALL = /^\/(api|cloud|controls)(\/|$)/;

/** Where the app's browser build keeps its files. The loading of screens relies on a 404 for one that is gone. */
const BUILD_FILE = /^\/(_expo|assets)\//;

const ALLOWED_HEADERS = [
  'Content-Type',
  'Authorization',
  'X-Vumaro-App-Version',
  'X-Vumaro-Runtime-Version',
  'X-Vumaro-Admin-Panel',
  'Idempotency-Key',
  'X-Idempotency-Key',
  'X-Vumaro-Admin-Step-Up',
  'X-Vumaro-Demo-Session',
  'X-Vumaro-File-Name',
  'X-Vumaro-File-Metadata',
  'X-Vumaro-Upload-Key',
  'X-Vumaro-Attachment-Type',
  'X-Vumaro-Support-Upload-Token',
  'X-Vumaro-Signature-Consent',
];

/** The web server with its manners: strict JSON, errors as {message, code}, other origins let in. */
export async function createWeb(clock: Clock): Promise<FastifyInstance> {
  const web = fastify({
    forceCloseConnections: true,
    bodyLimit: LARGEST_UPLOAD,
    routerOptions: {
      // Whatever stands in a link, its reader is told what was not found.
      maxParamLength: 4000,
      // Each name once and as a text, also when a link repeats it.
      querystringParser: (query) => Object.fromEntries(new URLSearchParams(query)),
    },
    // A link that broke on its way opens the app too, which knows what to do with it.
    rewriteUrl: ({ url = '/' }) => (CALL.test(url) || isReadable(url) ? url : '/'),
  });
  // Bearer tokens, no cookies: a foreign page can do no more than any program on this machine.
  await web.register(cors, {
    origin: true,
    methods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'],
    allowedHeaders: ALLOWED_HEADERS,
    exposedHeaders: ['Date'],
    maxAge: 600,
  });
  // Watched lists come again whole with each change, and resemble themselves.
  await web.register(websocket, { options: { perMessageDeflate: true } });

  web.removeAllContentTypeParsers();
  web.addContentTypeParser(
    'application/json',
    { parseAs: 'string' },
    async (request: FastifyRequest, body: string) => readJson(inward(request, body)),
  );
  web.addContentTypeParser(
    '*',
    { parseAs: 'buffer' },
    async (_request: FastifyRequest, body: Buffer) => body,
  );

  // The app counts deadlines by it.
  web.addHook('onRequest', async (_request, reply) => {
    reply.header('Date', new Date(clock.now()).toUTCString());
  });
  web.addHook('onSend', async (request, reply, payload) =>
    typeof payload === 'string' && /^\/(api|cloud)\b/.test(request.url)
      ? savingReply(request, reply, outward(request, payload))
      : payload,
  );

  web.setErrorHandler((error: Error & { statusCode?: number; code?: string }, request, reply) => {
    // What breaks off has announced a type of its own, and perhaps that it comes packed.
    reply.type(JSON_TYPE).removeHeader('Content-Encoding');
    if (error instanceof Refusal) {
      const { status, code, words, details } = error;
      // The language of their screen; that of an account is not known before its owner has signed in.
      const message = sayIn(request.headers['accept-language'], words);
      return reply.code(status).send({ ...details, message, code });
    }
    const status = error.statusCode ?? 500;
    if (status >= 500) console.error(error);
    return reply.code(status).send({ message: error.message, code: error.code ?? 'INTERNAL_ERROR' });
  });
  return web;
}

function isReadable(url: string): boolean {
  try {
    return !decodeURIComponent(url.split('?')[0]!).includes('\0');
  } catch {
    return false;
  }
}

function readJson(text: string): Record<string, unknown> {
  if (!text.trim()) return {};
  let body: unknown;
  try {
    body = JSON.parse(text);
  } catch {
    throw new Refusal(400, 'INVALID_JSON', 'The request body is not valid JSON.');
  }
  if (body === null || typeof body !== 'object' || Array.isArray(body)) {
    throw new Refusal(400, 'INVALID_JSON', 'The request body must be a JSON object.');
  }
  return body as Record<string, unknown>;
}

/**
 * A phone, a browser and a test reach this machine under different names. Records hold the addresses of
 * files without a host; replies carry the one under which the caller came.
 */
export const outward = (request: FastifyRequest, text: string) =>
  text.replaceAll(`"${FILE_ADDRESS}`, `"${origin(request)}${FILE_ADDRESS}`);

const inward = (request: FastifyRequest, text: string) =>
  text.replaceAll(`"${origin(request)}${FILE_ADDRESS}`, `"${FILE_ADDRESS}`);

export const origin = ({ headers }: Pick<FastifyRequest, 'headers'>) => {
  // A gateway in front of this machine speaks https to the world, and http to us.
  const [scheme] = String(headers['x-forwarded-proto'] ?? 'http').split(',');
  return `${scheme}://${headers.host}`;
};

/** The app's browser build at every address that is no call; the app finds the screen by itself. */
export async function serveApp(web: FastifyInstance, webRoot: string): Promise<void> {
  await web.register(staticFiles, {
    root: webRoot,
    wildcard: true,
    index: 'index.html',
    preCompressed: true,
    // Its own header would replace the one below.
    cacheControl: false,
    setHeaders: (response, path) => {
      const named = /^(_expo.static|assets)\W/.test(relative(webRoot, path));
      // Files whose names change with their content never need to be asked for again.
      response.setHeader('Cache-Control', named ? 'public, max-age=31536000, immutable' : 'no-cache');
    },
  });

  web.setNotFoundHandler((request, reply) => {
    const [path = ''] = request.url.split('?');
    if (request.url.includes('vumaroNetworkWarmup=1')) return reply.send({});
    // A file that is gone from the disk has announced its own type, and how long it may be kept.
    const missing = (message: string) =>
      reply.code(404).type(JSON_TYPE).removeHeader('Cache-Control').send({ message, code: 'NOT_FOUND' });
    if (CALL.test(path)) return missing(`There is no ${request.method} ${path}.`);
    if (request.method !== 'GET' || BUILD_FILE.test(path)) return missing('Not found.');
    if (!existsSync(join(webRoot, 'index.html'))) {
      return reply
        .code(503)
        .type('text/plain')
        .send('The browser version is not built yet: "npm start" builds it.');
    }
    return reply.sendFile('index.html');
  });
}
