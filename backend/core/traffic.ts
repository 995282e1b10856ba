import { Readable } from 'node:stream';
import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { FILE_ADDRESS } from './files';

type ReceivedCall = {
  method: string;
  path: string;
  headers: Record<string, unknown>;
  body: unknown;
  status: number | null;
};

export type Fault = {
  method?: string;
  path: string;
  times: number;
  status?: number;
  body?: unknown;
  delayMs?: number;
  /** The call is carried out, but its reply never arrives. */
  lose?: boolean;
};

const KEPT_CALLS = 2000;
/** Of a larger body only the size is noted. */
const LONGEST_NOTED_BODY = 20_000;
const SECRETS =
  /pin$|password$|token$|^(deviceKey|authorization|x-vumaro-admin-panel|x-vumaro-admin-step-up)$/i;

/** What reached the service, and what the next calls will suffer. Page loads and test controls do not count. */
export class Traffic {
  private calls: ReceivedCall[] = [];
  private faults: Fault[] = [];
  private readonly records = new WeakMap<FastifyRequest, ReceivedCall>();
  private readonly lost = new WeakSet<FastifyRequest>();

  constructor(web: FastifyInstance) {
    web.addHook('onRequest', async (request) => this.record(request));
    web.addHook('preHandler', async (request, reply) => this.disturb(request, reply));
    web.addHook('onSend', async (request, reply, payload) =>
      this.lost.has(request) ? breakOff(reply) : payload,
    );
    web.addHook('onResponse', async (request, reply) => {
      const call = this.records.get(request);
      if (call) call.status = reply.statusCode;
    });
  }

  clear(): void {
    this.calls = [];
    this.faults = [];
  }

  callsBelow(path: string): ReceivedCall[] {
    return this.calls.filter((call) => call.path.startsWith(inService(path)));
  }

  /** Returns how many plans still wait for their calls. */
  plan(fault: Fault): number {
    this.faults = [
      ...this.faults.filter(({ times }) => times > 0),
      { ...fault, path: inService(fault.path) },
    ];
    return this.faults.length;
  }

  private record(request: FastifyRequest): void {
    const loadsFile = request.method === 'GET' && request.url.startsWith(FILE_ADDRESS);
    if (loadsFile || !/^\/(api|cloud)\b/.test(request.url)) return;
    const call: ReceivedCall = {
      method: request.method,
      path: inService(request.url),
      headers: withoutSecrets(request.headers),
      body: null,
      status: null,
    };
    this.records.set(request, call);
    this.calls.push(call);
    if (this.calls.length > KEPT_CALLS) this.calls.shift();
  }

  private async disturb(request: FastifyRequest, reply: FastifyReply): Promise<unknown> {
    const call = this.records.get(request);
    if (!call) return;
    const size = Number(request.headers['content-length']);
    const noted = !Buffer.isBuffer(request.body) && !(size > LONGEST_NOTED_BODY);
    call.body = noted ? withoutSecrets(request.body) : `${size} bytes`;

    const fault = this.faults.find(
      ({ method, path, times }) =>
        times > 0 && call.path.startsWith(path) && (!method || method === call.method),
    );
    if (!fault) return;
    fault.times -= 1;
    if (fault.delayMs) await wait(fault.delayMs, undefined, { ref: false });
    if (fault.lose) this.lost.add(request);
    if (fault.status) return reply.code(fault.status).send(fault.body ?? {});
  }
}

/**
 * The line breaks after the first byte of the reply. (Closing it before that would make browsers send the
 * call once more by themselves.)
 */
function breakOff(reply: FastifyReply): Readable {
  reply.code(200).removeHeader('content-length').removeHeader('content-encoding');
  return Readable.from(
    (async function* () {
      yield ' ';
      await wait(20);
      throw new Error('The reply was lost on purpose.');
    })(),
    { objectMode: false },
  );
}

/** The REST service's own paths stand without the "/api" under which it lies here. */
const inService = (path: string) => path.replace(/^\/api(?=\/)/, '');

/** PINs, passwords and tokens are shown as present, never as what they are. */
function withoutSecrets(value: unknown): Record<string, unknown> {
  if (value === null || typeof value !== 'object') return {};
  return Object.fromEntries(
    Object.entries(value).map(([name, content]) => [name, SECRETS.test(name) && content ? '•••' : content]),
  );
}
