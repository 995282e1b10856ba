/*
 * Serves sign-in, documents, files, live connections and push launches over HTTP, and leaves the
 * decisions to the parts it is given. Sign-in trades a custom token for an id token and a renewal
 * token, and later calls carry the id token in their Authorization header. Document calls,
 * uploads, removals and requests for a file's address go through actingAsCaller, which turns that
 * header into an account or a stranger before the rules are asked. Opening a file goes by the
 * query of its address instead.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Account } from './account';
import { text, type Body } from './body';
import { readQuery, type Documents } from './documents';
import { FILE_ADDRESS, type FileAction, type Files } from './files';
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
  // Looks the person up anew at sign-in and at each renewal, so an account that is gone ends here
  // even if its token still reads well. Just these claims go into the new tokens, and
  // pin_change_required is left out unless it is set. Each answer brings a new renewal token as
  // well.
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
    // A token that no longer reads names no session to end; the app gets the same answer either
    // way.
    if (claims) identities.endSession(claims);
    return {};
  });
}

/**
 * Raw bytes hold no fields: they count as an empty body, so a required field is refused as missing
 * instead of being looked up on a Buffer.
 */
const bodyOf = ({ body }: FastifyRequest): Body => (Buffer.isBuffer(body) ? {} : ((body ?? {}) as Body));

/** Acts with the rights of whoever calls. A session that waits for the PIN has those of a stranger, and hears why. */
const actingAsCaller =
  (identities: Identities) =>
  async <T>({ headers }: FastifyRequest, act: (account: Account | null) => T): Promise<T> => {
    const identity = await identities.optional(headers.authorization);
    // Without a sign-in the caller is a stranger; a session that is awake acts as its account.
    if (!identity || identities.isAwake(identity.claims)) return act(identity?.account ?? null);
    try {
      // What is open to strangers stays open to an idle session. Whatever is thrown becomes the
      // request for the PIN, so `act` must throw at once: its result is not awaited here, and a
      // promise that rejects later would slip past the catch.
      return act(null);
    } catch {
      throw identities.pinWanted(identity.claims);
    }
  };

function serveDocuments(web: FastifyInstance, { documents, identities }: Parts): void {
  const asCaller = actingAsCaller(identities);

  web.post('/cloud/documents/query', async (request) => {
    const query = readQuery(bodyOf(request));
    return { documents: await asCaller(request, (account) => documents.query(account, query)) };
  });

  type Path = { Params: { collection: string; id: string } };
  web.get<Path>('/cloud/documents/:collection/:id', async (request) => {
    const { collection, id } = request.params;
    return { document: await asCaller(request, (account) => documents.get(account, collection, id)) };
  });

  web.patch<Path>('/cloud/documents/:collection/:id', async (request) => {
    const { collection, id } = request.params;
    await asCaller(request, (account) => documents.update(account, collection, id, bodyOf(request)));
    return {};
  });
}

function serveFiles(web: FastifyInstance, { files, identities }: Parts): void {
  type Path = { Params: { '*': string }; Querystring: { key?: string; until?: string } };
  const asCaller = actingAsCaller(identities);
  // Hands back the account that passed, so that an upload can note its owner; it is null for a
  // stranger.
  const check = (request: FastifyRequest, path: string, action: FileAction) =>
    asCaller(request, (account) => {
      files.check(account, path, action);
      return account;
    });

  web.get<Path>(`${FILE_ADDRESS}*`, async (request, reply) => {
    const path = request.params['*'];
    // The Authorization header is not looked at here: files.opened gets the query of the address,
    // and the app asks for that address at the file-address route, which checks the right to read.
    const { contentType } = files.opened(path, request.query);
    // Uploaded by people and served from the app's own address: it must never run as a page.
    reply.header('X-Content-Type-Options', 'nosniff').header('Content-Security-Policy', 'sandbox');
    // A changed picture has another address.
    reply.type(contentType).header('Cache-Control', 'private, max-age=86400');
    // Only the app's own code has smaller twins: the search for one would cost this file its type.
    delete request.headers['accept-encoding'];
    // With contentType false, sendFile leaves the type that was set above.
    return reply.sendFile(files.fileName(path), files.folder, { contentType: false });
  });

  web.get<Path>('/cloud/file-address/*', async (request) => {
    const path = request.params['*'];
    await check(request, path, 'read');
    return { url: files.address(path) };
  });

  web.post<Path>('/cloud/file-upload/*', async (request) => {
    const path = request.params['*'];
    const account = await check(request, path, 'write');
    const metadata = readMetadata(request.headers['x-vumaro-file-metadata']);
    // A body that did not arrive as bytes counts as an empty file.
    const bytes = Buffer.isBuffer(request.body) ? request.body : Buffer.alloc(0);
    const sent = receivedFile({ file: { bytes, contentType: request.headers['content-type'] ?? '' } });
    const { size } = files.put(path, sent.bytes, sent.contentType, { metadata, ownerId: account?.id });
    return { size };
  });

  web.delete<Path>(`${FILE_ADDRESS}*`, async (request) => {
    const path = request.params['*'];
    await check(request, path, 'write');
    files.remove(path);
    return {};
  });
}

function readMetadata(header: string | string[] | undefined): Record<string, string> {
  try {
    // A missing header reads as an empty record. A broken escape or broken JSON throws, while null
    // or 5 parses but falls through; both end in the refusal below.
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
