import type { FastifyInstance } from 'fastify';
import type { Reply } from '@/api/replies';
import type { AdminPermission } from '@/rules/adminPermissions';
import type { Account } from './account';
import type { AdminPanels } from './adminPanels';
import type { Clock } from './clock';
import type { Files } from './files';
import type { Identities } from './identity';
import type { Notice } from './notify';
import type { Push } from './push';
import type { Store } from './store';
import type { Claims } from './tokens';
import type { VideoHost } from './videoHost';

export type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** Who may make a call: everyone, whoever is signed in, or an administrator whose panel is open. */
export type Rules<A extends Access = Access> = {
  access: A;
  /** One of these permissions is needed (administrators only). */
  permission?: AdminPermission | AdminPermission[];
  /** Also answered while the session waits for the PIN after idle hours. */
  idle?: boolean;
  /** Also answered while the person still has to replace a temporary PIN. */
  temporaryPin?: boolean;
};

export type Access = 'public' | 'user' | 'admin';

export type Call<A extends Access = Access> = {
  /** The caller's own account, told from the token; null when an open call comes from someone signed out. */
  account: A extends 'public' ? Account | null : Account;
  claims: A extends 'public' ? Claims | null : Claims;
  params: Record<string, string>;
  query: Record<string, string | undefined>;
  /** The JSON body; an empty record when there is none. */
  body: Record<string, unknown>;
  headers: Record<string, string | undefined>;
  /** What the caller sent as Idempotency-Key, X-Idempotency-Key or X-Vumaro-Upload-Key. */
  idempotencyKey: string | null;
  /** The raw body of an upload. */
  file: { bytes: Buffer; contentType: string } | null;
  method: string;
  /** The network address that the call came from. */
  address: string;
  /** The path under /api that was called, without its query. */
  path: string;
};

/** Answers a call with what `src/api/replies.ts` promises the app. */
export type Handler<A extends Access, M extends Method, Path extends string> = (
  call: Call<A>,
) => Reply<M, Path> | Promise<Reply<M, Path>>;

export type ControlCall = Pick<Call, 'params' | 'query' | 'body'>;

/** What the service gives to each area. All state belongs into the store, so that a reset covers it. */
export interface Service {
  /**
   * Answers a REST call at a path under /api, such as '/transactions/:id'. The handler returns the JSON
   * reply; it refuses by throwing a Refusal.
   */
  rest<A extends Access, M extends Method, Path extends string>(
    method: M,
    path: Path,
    rules: Rules<A>,
    handler: Handler<A, M, Path>,
  ): void;
  /** Answers a test control at a path under /controls. */
  control(method: Method, path: string, handler: (call: ControlCall) => unknown): void;
  /** Does the work once for each caller, path and idempotency key; a repeat gets the first answer. */
  once<T>(call: Call, work: () => T | Promise<T>): Promise<T>;
  /** Writes a notice into the person's feed and pushes it to their devices. */
  notify(accountId: string, notice: Notice): void;
  store: Store;
  clock: Clock;
  identities: Identities;
  panels: AdminPanels;
  files: Files;
  push: Push;
  videoHost: VideoHost;
  /** The web server itself, for the rare page or stream that is no JSON call. */
  web: FastifyInstance;
}

/** One part of the service: its calls, and the timers that its records need. */
export interface Area {
  install(service: Service): void;
  /** Sets timers again from the records, after a start from a saved file that was last written at `since`. */
  resume?(service: Service, since: number): void;
}
