import { localizedCopy, localizedLocaleTag } from '@/content/localizedCopy';
import { appVersion } from '@/platform/appVersion';
import { attestationHeaders } from '@/platform/attestation';
import { cloudAuth } from '@/platform/cloudAuth';
import { startFileUpload, type FileUploadTask, type UploadProgress } from '@/platform/uploadFile';
import { asRecord } from '@/rules/records';

import type { Reply } from '../replies';
import { clearAdminPanelSession, getAdminPanelToken } from './adminPanelSession';
import { restAddress } from './restAddress';
import { serviceClock } from './serviceClock';

export type ApiRequestOptions<Method extends string = string> = Omit<
  RequestInit,
  'method' | 'headers' | 'body' | 'signal'
> & {
  method?: Method;
  /** Already serialised as JSON. */
  body?: string;
  headers?: Record<string, string>;
  /** Cancels nothing: only the time limit ends a request. One that has a signal shares its answer with no other. */
  signal?: AbortSignal | null;
};

export type ApiFileUploadOptions = {
  contentType: string;
  headers?: Record<string, string>;
  onProgress?: (progress: UploadProgress) => void;
  /** Bounds the whole upload; without it an upload takes the time it needs. */
  timeoutMs?: number;
};

/** A refusal of the service: the message is for the person, the code for the app. */
export class ApiError extends Error {
  readonly code?: string;
  readonly status: number;
  readonly responseData?: Record<string, unknown>;

  constructor(message: string, status: number, reply: unknown, responseData?: Record<string, unknown>) {
    super(message);
    this.name = 'ApiError';
    this.status = status;
    const code = asRecord(reply).code;
    if (typeof code === 'string') this.code = code;
    if (responseData) this.responseData = responseData;
  }
}

/** The service did not answer in time, so what was asked may or may not have been done. */
export class RequestTimeoutError extends Error {}

const REQUEST_LIMIT_MS = 30_000;
const PANEL_HEADER = 'X-Vumaro-Admin-Panel';

const sharedGets = new Map<string, Promise<unknown>>();

/** A JSON request. Plain GETs of the same path by the same person share one request while it is in flight. */
export function apiRequest<Path extends string, Method extends string = 'GET'>(
  path: Path,
  options: ApiRequestOptions<Method> = {},
): Promise<Reply<Method, Path>> {
  const method = (options.method ?? 'GET').toUpperCase();
  const shareable =
    method === 'GET' && !options.body && !options.headers && !options.signal && options.cache !== 'no-store';
  if (!shareable) {
    const request = performApiRequest(path, options) as Promise<Reply<Method, Path>>;
    return method === 'GET' ? request : endingOldReads(request);
  }

  const key = `${cloudAuth.currentUser()?.uid ?? 'anonymous'}:${getAdminPanelToken() || 'user'}:${path}`;
  const running = sharedGets.get(key);
  if (running) return running as Promise<Reply<Method, Path>>;
  const request = performApiRequest(path, options);
  sharedGets.set(key, request);
  const leave = () => {
    if (sharedGets.get(key) === request) sharedGets.delete(key);
  };
  request.then(leave, leave);
  return request as Promise<Reply<Method, Path>>;
}

/** Whoever reads a list anew after an act must not be given what was asked before it. */
const endingOldReads = <T>(act: Promise<T>): Promise<T> => act.finally(() => sharedGets.clear());

/** Posts the raw bytes of a local file. */
export const apiFileUploadRequest = <Path extends string>(
  path: Path,
  fileUri: string,
  options: ApiFileUploadOptions,
): Promise<Reply<'POST', Path>> => endingOldReads(inSession(() => performFileUpload(path, fileUri, options)));

async function performFileUpload<Path extends string>(
  path: Path,
  fileUri: string,
  options: ApiFileUploadOptions,
  repeated = false,
): Promise<Reply<'POST', Path>> {
  const headers = await requestHeaders(options.contentType, options.headers);
  const task = startFileUpload(`${restAddress}${path}`, fileUri, headers, options.onProgress);
  const result = await uploadFileTaskWithTimeout(task, options.timeoutMs);
  if (!result) throw new Error(localizedCopy('deep.146cd0d92350'));

  const reply = parseReply(result.status, result.body);
  if (isSuccess(result.status)) return reply as Reply<'POST', Path>;
  if (asRecord(reply).code === 'AUTH_TOKEN_EXPIRED' && !repeated) {
    await cloudAuth.getIdToken(true);
    return performFileUpload(path, fileUri, options, true);
  }
  actOnErrorCode(reply, headers);
  throw new ApiError(uploadFailureMessage(reply, result.status), result.status, reply);
}

/** Posts a raw body that is held in memory. */
export function apiBinaryRequest<Path extends string>(
  path: Path,
  body: BodyInit,
  { contentType, headers }: { contentType: string; headers?: Record<string, string> },
): Promise<Reply<'POST', Path>> {
  return performApiRequest(path, { method: 'POST', body, contentType, headers }) as Promise<
    Reply<'POST', Path>
  >;
}

const TRANSIENT_WORDS = [
  'unknownhostexception',
  'unable to resolve host',
  'network request failed',
  'fetch failed',
  'failed to fetch',
  'network error',
  'timeout',
];

/** Tells a passing fault of the network from a refusal. */
export function isTransientNetworkError(error: unknown): boolean {
  const { name, message } = (error ?? {}) as Partial<Error>;
  const text = String(message || error).toLowerCase();
  return name === 'AbortError' || TRANSIENT_WORDS.some((words) => text.includes(words));
}

/** The service has answered, and nothing was done. */
export const isRefusal = (error: unknown): error is ApiError =>
  error instanceof ApiError && error.status < 500;

const codeOf = (error: unknown) => (error as { code?: unknown } | null)?.code;

/** Where the sign-in has to be renewed first, it is the cloud that no longer knows the person. */
export const isAccountGone = (error: unknown): boolean =>
  codeOf(error) === 'ACCOUNT_DELETED' || String(codeOf(error)).startsWith('auth/user-');

/** The sign-in is over, or the whole account. The app leaves for the sign-in by itself, and says why. */
export const isSignInOver = (error: unknown): boolean =>
  codeOf(error) === 'AUTH_TOKEN_REVOKED' || isAccountGone(error);

/** The service has locked a session that nobody used for long; the app asks for the PIN by itself. */
export const isInactivityExpired = (error: unknown): boolean =>
  codeOf(error) === 'SESSION_INACTIVITY_EXPIRED';

/** The lock that says so came with another PIN, which the person got elsewhere: the old one counts no more. */
export const isPinChanged = (error: unknown): boolean =>
  error instanceof ApiError && error.responseData?.pinChanged === true;

export function toFriendlyNetworkMessage(error: unknown): string {
  if (isTransientNetworkError(error)) return localizedCopy('deep.1f9af8e5e425');
  return (error as Partial<Error> | null)?.message || localizedCopy('res.a9e9074ae4ee');
}

// An unlock that the device itself has checked lets the person in before the service has renewed its session.
// Until then the service still answers "expired"; those answers must not lock the app again. Each request
// carries the epoch in which it began, and only epochs after the last renewal may lock.
let epoch = 0;
let highestGuardedEpoch = -1;
/** What began earlier was asked by a person who has left. */
let firstEpochOfPerson = 0;
const openGuards = new Set<number>();
let waitingForRenewal: (() => void)[] = [];
let onInactivityExpired: ((refusal: unknown) => void) | null = null;

/**
 * Asks in the name of the person's session. Where the service has locked it, the app asks for the PIN. Where the PIN
 * was given and the service is only being told of it, the question waits for that, and is asked again.
 */
export async function inSession<T>(ask: () => Promise<T>): Promise<T> {
  const askedIn = epoch;
  try {
    return await ask();
  } catch (error) {
    if (!isInactivityExpired(error)) throw error;
    if (askedIn > highestGuardedEpoch) {
      onInactivityExpired?.(error);
      throw error;
    }
    if (openGuards.size) await new Promise<void>((resolve) => waitingForRenewal.push(resolve));
    if (askedIn < firstEpochOfPerson) throw error;
    return inSession(ask);
  }
}

export function registerSessionInactivityExpiredHandler(handler: (refusal: unknown) => void): () => void {
  onInactivityExpired = handler;
  return () => {
    if (onInactivityExpired === handler) onInactivityExpired = null;
  };
}

export function beginSessionUnlockRenewalGuard(): number {
  const token = ++epoch;
  highestGuardedEpoch = Math.max(highestGuardedEpoch, token);
  openGuards.add(token);
  sharedGets.clear();
  return token;
}

export function endSessionUnlockRenewalGuard(token: number) {
  if (!openGuards.delete(token)) return;
  if (epoch <= token) epoch = token + 1;
  sharedGets.clear();
  if (openGuards.size) return;
  const waiting = waitingForRenewal;
  waitingForRenewal = [];
  for (const goOn of waiting) goOn();
}

/** What was asked so far concerns a person who has left: late answers must neither lock nor reach the next one. */
export function startRequestsAnew() {
  endSessionUnlockRenewalGuard(beginSessionUnlockRenewalGuard());
  firstEpochOfPerson = epoch;
}

/** The service knows of the PIN. Later reads must not join those that went out with the old credential. */
export function markSessionUnlockCredentialRefreshed() {
  sharedGets.clear();
  for (const token of [...openGuards]) endSessionUnlockRenewalGuard(token);
}

type RawRequest = Omit<RequestInit, 'headers'> & { headers?: Record<string, string>; contentType?: string };

/** What renews the session cannot wait for that. */
const RENEWAL = '/pin-auth/reauthenticate';

const performApiRequest = (path: string, request: RawRequest): Promise<unknown> =>
  path === RENEWAL ? performOnce(path, request) : inSession(() => performOnce(path, request));

async function performOnce(path: string, request: RawRequest, repeated = false): Promise<unknown> {
  const { headers, contentType, ...options } = request;
  const allHeaders = await requestHeaders(contentType ?? 'application/json', headers);
  const { status, body } = await fetchInTime(`${restAddress}${path}`, { ...options, headers: allHeaders });
  const reply = parseReply(status, body);
  if (isSuccess(status)) return reply;

  const data = asRecord(reply);
  if (data.code === 'AUTH_TOKEN_EXPIRED' && !repeated) {
    // By this phone's clock, which was wrong, the token was still good. Nothing has been done yet.
    await cloudAuth.getIdToken(true);
    return performOnce(path, request, true);
  }
  actOnErrorCode(reply, allHeaders);
  const message = typeof data.message === 'string' && data.message ? data.message : serverError(status);
  throw new ApiError(message, status, reply, data);
}

/** The limit covers the whole answer, down to the last byte of its body. */
async function fetchInTime(address: string, options: RequestInit) {
  const cancel = new AbortController();
  const timer = setTimeout(() => cancel.abort(), REQUEST_LIMIT_MS);
  try {
    const response = await fetch(address, { ...options, signal: cancel.signal });
    serviceClock.note(response.headers.get('Date'));
    return { status: response.status, body: await response.text() };
  } catch (cause) {
    if (cancel.signal.aborted) throw new RequestTimeoutError(localizedCopy('deep.70cadd88fea4'), { cause });
    // Each browser has words of its own for a broken line; these are the phones'.
    throw new TypeError('Network request failed', { cause });
  } finally {
    clearTimeout(timer);
  }
}

/** The order is fixed; a caller's header replaces one of the client's of the same name. */
async function requestHeaders(contentType: string, own: Record<string, string> = {}) {
  const [idToken, attestation] = await Promise.all([
    cloudAuth.currentUser() ? cloudAuth.getIdToken() : null,
    attestationHeaders(),
  ]);
  const panelToken = getAdminPanelToken();
  const headers: Record<string, string> = {
    'Content-Type': contentType,
    'X-Vumaro-App-Version': appVersion,
    'X-Vumaro-Runtime-Version': appVersion,
    // Refusals are read by people, and the service cannot know the language of whoever is signed out.
    'Accept-Language': localizedLocaleTag(),
    ...(idToken && { Authorization: `Bearer ${idToken}` }),
    ...attestation,
    ...(panelToken && { [PANEL_HEADER]: panelToken }),
  };
  for (const [name, value] of Object.entries(own)) {
    const same = Object.keys(headers).find((held) => held.toLowerCase() === name.toLowerCase());
    headers[same ?? name] = value;
  }
  return headers;
}

function actOnErrorCode(reply: unknown, sent: Record<string, string>) {
  const { code } = asRecord(reply);
  // The cloud then refuses a new token as well, which signs out; a slow answer about somebody else does no harm.
  if (isSignInOver(reply)) cloudAuth.getIdToken(true).catch(() => {});
  // A slow answer may speak of a panel session that has been followed by another.
  const ofPanel = sent[PANEL_HEADER] === getAdminPanelToken();
  if (code === 'ADMIN_PANEL_SESSION_REQUIRED' && ofPanel) clearAdminPanelSession();
}

async function uploadFileTaskWithTimeout(task: FileUploadTask, timeoutMs?: number) {
  if (!timeoutMs || !Number.isFinite(timeoutMs) || timeoutMs < 0) return task.result;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLong = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      // In this order, or the person could read of a cancelled upload.
      reject(new Error(localizedCopy('deep.7547765d75e4')));
      task.cancel();
    }, timeoutMs);
  });
  try {
    return await Promise.race([task.result, tooLong]);
  } finally {
    clearTimeout(timer);
  }
}

function uploadFailureMessage(reply: unknown, status: number): string {
  const { message } = asRecord(reply);
  const text = typeof message === 'string' ? message.trim() : '';
  if (status === 503 && (!text || text.toLowerCase() === 'service unavailable')) {
    return localizedCopy('deep.40b0feebbd73');
  }
  return text || serverError(status);
}

function parseReply(status: number, text: string | null | undefined): unknown {
  if (!text) return {};
  try {
    return JSON.parse(text);
  } catch {
    // When the service is down, the gateway before it answers with a page for browsers.
    return { message: isSuccess(status) ? text : localizedCopy('lit.2c57cd1876') };
  }
}

const isSuccess = (status: number) => status >= 200 && status < 300;
const serverError = (status: number) => `Server Error (${status})`;
