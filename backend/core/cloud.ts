import type { FastifyInstance, FastifyRequest } from 'fastify';
import { text, type Body } from './body';
import { readQuery, type Documents } from './documents';
import { FILE_ADDRESS, type Files } from './files';
import type { Identities } from './identity';
import { serveLiveConnection, type Socket } from './live';
import type { Push } from './push';
import { receivedFile } from './receivedFile';
import { Refusal } from './refusal';
import type { Store } from './store';
import { ID_TOKEN_SECONDS, type Claims, type Tokens } from './tokens';

type Parts = {
  store: Store;
  documents: Documents;
  identities: Identities;
  tokens: Tokens;
  files: Files;
  push: Push;
};

/** What a cloud platform gives to the app beside the REST service: sign-in, documents, files and push. */
export function serveCloud(web: FastifyInstance, parts: Parts, outward: Outward): void {
  serveSignIn(web, parts);
  serveDocuments(web, parts);
  serveFiles(web, parts);
  web.get('/cloud/live', { websocket: true }, (socket, request) =>
    serveLiveConnection(socket as Socket, parts, (text) => outward(request, text)),
  );
  web.post('/cloud/push/launch', async (request) => ({
    message: parts.push.takeLaunchMessage(text(bodyOf(request), 'pushToken')),
  }));
}

type Outward = (request: FastifyRequest, text: string) => string;

function serveSignIn(web: FastifyInstance, { tokens, identities }: Parts): void {
  const session = async ({ sub, sid, pin_change_required }: Claims) => {
    const account = identities.personOf({ sub, sid });
    if (!account && identities.isDeleted({ sub, sid })) {
      throw new Refusal(403, 'auth/user-deleted', 'The account has been deleted.');
    }
    if (!account) throw new Refusal(403, 'auth/user-not-found', 'There is no such user.');
    const claims = { sub, sid, ...(pin_change_required && { pin_change_required }) };
    return {
      uid: sub,
      phoneNumber: account.phone,
      idToken: await tokens.sign('id', claims),
      expiresIn: ID_TOKEN_SECONDS,
      renewalToken: await tokens.sign('renewal', claims),
    };
  };

  web.post('/cloud/auth/sign-in', async (request) => {
    const { claims } = await tokens.read('custom', text(bodyOf(request), 'customToken'));
    if (!claims) throw new Refusal(403, 'auth/invalid-custom-token', 'The sign-in token is not valid.');
    return session(claims);
  });

  web.post('/cloud/auth/renew', async (request) => {
    const { claims } = await tokens.read('renewal', text(bodyOf(request), 'renewalToken'));
    if (!claims) throw new Refusal(403, 'auth/user-token-expired', 'The sign-in is no longer valid.');
    return session(claims);
  });

  web.post('/cloud/auth/sign-out', async (request) => {
    const { claims } = await tokens.read('renewal', text(bodyOf(request), 'renewalToken'));
    if (claims) identities.endSession(claims);
    return {};
  });
}

const bodyOf = ({ body }: FastifyRequest): Body => (Buffer.isBuffer(body) ? {} : ((body ?? {}) as Body));

const callerFrom = (identities: Identities) => async (request: FastifyRequest) => {
  const identity = await identities.optional(request.headers.authorization);
  return identity && !identities.isShut(identity.claims) ? identity.account : null;
};

function serveDocuments(web: FastifyInstance, { documents, identities }: Parts): void {
  const caller = callerFrom(identities);

  web.post('/cloud/documents/query', async (request) => ({
    documents: documents.query(await caller(request), readQuery(bodyOf(request))),
  }));

  type Path = { Params: { collection: string; id: string } };
  web.get<Path>('/cloud/documents/:collection/:id', async (request) => ({
    document: documents.get(await caller(request), request.params.collection, request.params.id),
  }));

  web.patch<Path>('/cloud/documents/:collection/:id', async (request) => {
    const { collection, id } = request.params;
    documents.update(await caller(request), collection, id, bodyOf(request));
    return {};
  });
}

function serveFiles(web: FastifyInstance, { files, identities }: Parts): void {
  type Path = { Params: { '*': string }; Querystring: { key?: string; until?: string } };
  const caller = callerFrom(identities);

  web.get<Path>(`${FILE_ADDRESS}*`, async (request, reply) => {
    const path = request.params['*'];
    const { contentType } = files.opened(path, request.query);
    // Uploaded by people and served from the app's own address: it must never run as a page.
    reply.header('X-Content-Type-Options', 'nosniff').header('Content-Security-Policy', 'sandbox');
    reply.type(contentType);
    // Only the app's own code has smaller twins: the search for one would cost this file its type.
    delete request.headers['accept-encoding'];
    return reply.sendFile(files.fileName(path), files.folder, { contentType: false, maxAge: '1h' });
  });

  web.get<Path>('/cloud/file-address/*', async (request) => {
    const path = request.params['*'];
    files.check(await caller(request), path, 'read');
    return { url: files.address(path) };
  });

  web.post<Path>('/cloud/file-upload/*', async (request) => {
    const path = request.params['*'];
    const account = await caller(request);
    files.check(account, path, 'write');
    const metadata = readMetadata(request.headers['x-vumaro-file-metadata']);
    const bytes = Buffer.isBuffer(request.body) ? request.body : Buffer.alloc(0);
    const sent = receivedFile({ file: { bytes, contentType: request.headers['content-type'] ?? '' } });
    const { size } = files.put(path, sent.bytes, sent.contentType, { metadata, ownerId: account?.id });
    return { size };
  });

  web.delete<Path>(`${FILE_ADDRESS}*`, async (request) => {
    const path = request.params['*'];
    files.check(await caller(request), path, 'write');
    files.remove(path);
    return {};
  });
}

function readMetadata(header: string | string[] | undefined): Record<string, string> {
  try {
    const metadata: unknown = JSON.parse(decodeURIComponent(String(header ?? '{}')));
    if (metadata !== null && typeof metadata === 'object') return metadata as Record<string, string>;
  } catch {
    // Refused below, like any other text that holds no record.
  }
  throw new Refusal(
    400,
    'storage/invalid-argument',
    'The metadata of the file must be an encoded JSON object.',
  );
}
