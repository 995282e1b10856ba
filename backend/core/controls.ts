import type { FastifyInstance } from 'fastify';
import { Refusal } from './refusal';
import type { ControlCall, Method, Service } from './service';
import type { StoredRecord } from './store';
import type { Traffic } from './traffic';

type Body = Record<string, unknown>;

const wrong = (message: string) => new Refusal(400, 'INVALID_CONTROL', message);

export const testControls =
  (web: FastifyInstance): Service['control'] =>
  (method: Method, path: string, handler: (call: ControlCall) => unknown) => {
    web.route({
      method,
      url: `/controls${path}`,
      handler: async (request) =>
        (await handler({
          params: request.params as Record<string, string>,
          query: request.query as Record<string, string>,
          body: (request.body ?? {}) as Body,
        })) ?? {},
    });
  };

/** The controls that concern the whole service; areas add their own. */
export function addCommonControls(service: Service, traffic: Traffic, reset: () => void): void {
  const { store, clock, control } = service;

  control('POST', '/reset', () => {
    reset();
    return { reset: true };
  });

  control('POST', '/clock', async ({ body }) => {
    const { advanceMs } = body;
    if (typeof advanceMs !== 'number' || !(advanceMs >= 0)) {
      throw wrong('"advanceMs" must be the number of milliseconds by which the clock moves forward.');
    }
    await clock.advance(advanceMs);
    return { now: clock.iso() };
  });

  control('GET', '/calls', ({ query }) => ({
    calls: traffic.calls.filter((call) => call.path.startsWith(query.path ?? '')),
  }));

  control('POST', '/next', ({ body }) => {
    const { method, path, times = 1, status, delayMs, lose } = body;
    if (typeof path !== 'string' || !path.startsWith('/')) {
      throw wrong('"path" must be how the path begins, such as "/transactions" or "/cloud/auth".');
    }
    if (!isCount(times, 1)) throw wrong('"times" must be a whole number from 1.');
    if (status !== undefined && !(isCount(status, 200) && status < 600)) {
      throw wrong('"status" must be an HTTP status from 200 to 599.');
    }
    if (delayMs !== undefined && !isCount(delayMs, 0)) throw wrong('"delayMs" must be a whole number.');
    if (status === undefined && !delayMs && !lose) {
      throw wrong('Say what shall happen: "status" (with "body"), "delayMs" or "lose".');
    }
    if (method !== undefined && typeof method !== 'string') throw wrong('"method" must be a text.');
    traffic.faults.push({ method, path, times, status, body: body.body, delayMs, lose: lose === true });
    return { planned: traffic.faults.filter((fault) => fault.times > 0).length };
  });

  control('POST', '/push', ({ body }) => {
    const { userId, title, body: text, data, opened } = body;
    if (!store.collection('users').get(String(userId))) {
      throw wrong('"userId" must be the id of an account; "opened" lets the person tap the message at once.');
    }
    const message = {
      notification: { title: title as string, body: text as string },
      data: (data ?? {}) as Record<string, string>,
    };
    return { devices: service.push.send(String(userId), message, { opened: opened === true }) };
  });

  const records = (name = '') => store.collection<StoredRecord>(name);
  const existing = ({ collection = '', id = '' }: Record<string, string>) => {
    const record = records(collection).get(id);
    if (!record) throw new Refusal(404, 'NOT_FOUND', `There is no ${collection}/${id}.`);
    return record;
  };

  control('GET', '/documents/:collection', ({ params }) => ({ documents: records(params.collection).all() }));
  control('GET', '/documents/:collection/:id', ({ params }) => existing(params));
  control('PATCH', '/documents/:collection/:id', ({ params, body }) =>
    records(params.collection).patch(existing(params).id, body),
  );
  control('PUT', '/documents/:collection/:id', ({ params, body }) =>
    records(params.collection).put({ ...body, id: params.id ?? '' }),
  );
  control('DELETE', '/documents/:collection/:id', ({ params }) => {
    records(params.collection).remove(existing(params).id);
    return { removed: true };
  });
}

const isCount = (value: unknown, least: number): value is number =>
  typeof value === 'number' && Number.isInteger(value) && value >= least;
