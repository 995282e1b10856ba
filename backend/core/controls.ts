/*
 * Registers HTTP routes under /controls through which tests steer the running service: its clock,
 * planned faults, push messages and stored records. testControls binds a web server and yields the
 * registering function that the service carries as `control`; addCommonControls registers its
 * routes through it. A request passes refuseStrangers first, then its handler gets params, query
 * and body, and what the handler returns becomes the reply. Input that breaks a rule ends in a
 * thrown Refusal.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { choice, flag, number, optionalText, text, type Body } from './body';
import { Refusal } from './refusal';
import type { ControlCall, Method, Service } from './service';
import type { StoredRecord } from './store';
import type { Traffic } from './traffic';
import { origin } from './web';

const METHODS = ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'] as const;
const TEN_YEARS_MS = 10 * 365 * 24 * 3600_000;

const wrong = (message: string) => new Refusal(400, 'INVALID_CONTROL', message);

export const testControls =
  (web: FastifyInstance): Service['control'] =>
  (method: Method, path: string, handler: (call: ControlCall) => unknown) => {
    web.route({
      method,
      url: `/controls${path}`,
      // Runs before the body is parsed, so a refused call never gets as far as its handler.
      onRequest: async (request) => refuseStrangers(request),
      // A request without a body arrives as {}, so handlers can read fields such as body.method
      // directly. A handler that returns nothing answers {}.
      handler: async (request) =>
        (await handler({
          params: request.params as Record<string, string>,
          query: request.query as Record<string, string>,
          body: (request.body ?? {}) as Body,
        })) ?? {},
    });
  };

/** What a gateway adds to the calls that it passes on. */
const PASSED_ON = /^(via|x-real-ip|(x-)?forwarded)/;

/** They show and change everything: no caller from outside may use them, and of all pages only the app's own. */
function refuseStrangers(request: FastifyRequest): void {
  // Node gives header names in lower case, so the pattern needs no other spelling. It is bound
  // only at the start: x-forwarded-for and x-forwarded-proto both match.
  if (Object.keys(request.headers).some((name) => PASSED_ON.test(name))) {
    throw new Refusal(403, 'FROM_OUTSIDE', 'Behind a gateway there are no test controls.');
  }
  const { origin: page, 'sec-fetch-site': relation = 'none' } = request.headers;
  // A script that sends neither header passes, since the relation then defaults to 'none'. A page
  // must have this server's own origin, and even 'same-site' is refused.
  const own = (!page || page === origin(request)) && ['none', 'same-origin'].includes(String(relation));
  if (!own) throw new Refusal(403, 'FOREIGN_PAGE', 'Other pages may not use the test controls.');
}

/** The controls that concern the whole service; areas add their own. */
export function addCommonControls(service: Service, traffic: Traffic, reset: () => void): void {
  const { store, clock, control } = service;

  control('POST', '/reset', () => {
    reset();
    return { reset: true };
  });

  control('POST', '/clock', async ({ body }) => {
    // All that falls due on the way happens, so a way without an end would never come back.
    await clock.advance(number(body, 'advanceMs', { min: 0, max: TEN_YEARS_MS }));
    return { now: clock.iso() };
  });

  control('GET', '/calls', ({ query }) => ({
    calls: traffic.callsBelow(query.path ?? ''),
  }));

  control('POST', '/next', ({ body }) => {
    // Gives undefined for an absent field, so that `?? 1` below can supply the default for times.
    const optionalNumber = (name: string, limits: Parameters<typeof number>[2]) =>
      body[name] === undefined ? undefined : number(body, name, { ...limits, whole: true });
    const fault = {
      path: text(body, 'path'),
      method: body.method === undefined ? undefined : choice(body, 'method', METHODS),
      times: optionalNumber('times', { min: 1 }) ?? 1,
      status: optionalNumber('status', { min: 200, max: 599 }),
      body: body.body,
      delayMs: optionalNumber('delayMs', { min: 0 }),
      lose: body.lose === undefined ? false : flag(body, 'lose'),
    };
    if (!fault.path.startsWith('/')) {
      throw wrong('"path" must be how the path begins, such as "/transactions" or "/cloud/auth".');
    }
    // A "body" alone plans nothing. Zero counts as absent here: { path: '/transactions', delayMs:
    // 0 } is refused.
    if (!fault.status && !fault.delayMs && !fault.lose) {
      throw wrong('Say what shall happen: "status" (with "body"), "delayMs" or "lose".');
    }
    return { planned: traffic.plan(fault) };
  });

  control('POST', '/push', ({ body }) => {
    const userId = text(body, 'userId');
    if (!store.collection('users').get(userId)) throw wrong('"userId" must be the id of an account.');
    // `||` makes an empty title or body undefined, just like a missing one.
    const message = {
      notification: {
        title: optionalText(body, 'title') || undefined,
        body: optionalText(body, 'body') || undefined,
      },
      data: textsOf(body.data ?? {}),
    };
    // The person taps the message at once.
    const opened = body.opened === undefined ? false : flag(body, 'opened');
    return service.push.send(userId, message, { opened });
  });

  const records = (name = '') => store.collection<StoredRecord>(name);
  // PATCH and DELETE go through this, so an unknown id answers 404 before anything is written.
  const existing = ({ collection = '', id = '' }: Record<string, string>) => {
    const record = records(collection).get(id);
    if (!record) throw new Refusal(404, 'NOT_FOUND', `There is no ${collection}/${id}.`);
    return record;
  };

  control('GET', '/documents', () => ({ collections: store.names().sort() }));
  control('GET', '/documents/:collection', ({ params }) => ({ documents: records(params.collection).all() }));
  control('GET', '/documents/:collection/:id', ({ params }) => existing(params));
  control('PATCH', '/documents/:collection/:id', ({ params, body }) =>
    records(params.collection).patch(existing(params).id, body),
  );
  // Does not ask for an existing record, so it can create one. The id from the path is spread last
  // and wins: a body with id 'b' sent to /documents/users/a is stored as 'a'.
  control('PUT', '/documents/:collection/:id', ({ params, body }) =>
    records(params.collection).put({ ...body, id: params.id ?? '' }),
  );
  control('DELETE', '/documents/:collection/:id', ({ params }) => {
    records(params.collection).remove(existing(params).id);
    return { removed: true };
  });
}

function textsOf(data: unknown): Record<string, string> {
  // null and arrays need their own checks because typeof calls both 'object'. An empty object
  // passes; { count: 7 } does not, as 7 is no text.
  const isTexts = (value: unknown): value is Record<string, string> =>
    value !== null &&
    typeof value === 'object' &&
    !Array.isArray(value) &&
    Object.values(value).every((content) => typeof content === 'string');
  if (!isTexts(data)) throw wrong('"data" must hold names with texts, as push messages do.');
  return data;
}
