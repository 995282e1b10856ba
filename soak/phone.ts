import { randomBytes } from 'node:crypto';
import { createRequire } from 'node:module';
import { join, resolve } from 'node:path';
import { compileFunction } from 'node:vm';
import { buildSync } from 'esbuild';

import type { Line } from './line';
import { ADDRESS, type Service } from './service';

export type Client = typeof import('./client');

/** A picture as a phone has made it: small enough to be sent as it is. */
export const PHOTO = { uri: 'file:///photo.webp', fileName: 'photo.webp', fileSize: 40 };
const PHOTO_BYTES = Buffer.from(`RIFF    WEBP${'.'.repeat(28)}`);

const load = createRequire(__filename);

type Program = (...surroundings: unknown[]) => void;
let program: Program | null = null;

/** The names under which the app's code finds what a phone gives it. */
const SURROUNDINGS = ['module', 'exports', 'require', 'fetch', 'setTimeout', 'clearTimeout', 'Date'];

/**
 * One person's phone: a copy of the app's own client code, with a memory, a clock and a line of its own. The packages
 * that reach into a real phone have small stand-ins here.
 */
export function openPhone(service: Service, line: Line): Client {
  program ??= build();
  const waits = new Waits(service);
  const send: Send = (request, givesUp) => waits.during(line.send(request, givesUp));
  const module = { exports: {} };
  program(
    module,
    module.exports,
    packagesFor(send),
    fetchOver(send),
    waits.start,
    waits.stop,
    clockAt(service.now),
  );
  return module.exports as Client;
}

type Send = Line['send'];

function build(): Program {
  const root = resolve(__dirname, '..');
  const { outputFiles } = buildSync({
    absWorkingDir: root,
    entryPoints: [join(__dirname, 'client.ts')],
    tsconfig: join(root, 'tsconfig.json'),
    bundle: true,
    write: false,
    format: 'cjs',
    packages: 'external',
    jsx: 'automatic',
    define: { 'process.env.EXPO_PUBLIC_BACKEND_URL': JSON.stringify(ADDRESS), __DEV__: 'false' },
  });
  return compileFunction(outputFiles[0]!.text, SURROUNDINGS) as Program;
}

/**
 * Time passes only while nothing is under way: then all of a pause is over at once, and a limit is reached by what never
 * comes.
 */
class Waits {
  private readonly waiting = new Map<object, { due: number; task: () => void }>();
  private underWay = 0;
  private passing = false;

  constructor(private readonly service: Service) {}

  start = (task: () => void, ms = 0): object => {
    const id = {};
    this.waiting.set(id, { due: this.service.now() + ms, task });
    this.plan();
    return id;
  };

  stop = (id: object) => void this.waiting.delete(id);

  async during<T>(work: Promise<T>): Promise<T> {
    this.underWay += 1;
    try {
      return await work;
    } finally {
      this.underWay -= 1;
      this.plan();
    }
  }

  private plan(): void {
    // First everything goes on that has just got its answer.
    setImmediate(() => void this.passTime());
  }

  private async passTime(): Promise<void> {
    const [next] = [...this.waiting].sort(([, one], [, other]) => one.due - other.due);
    if (!next || this.underWay > 0 || this.passing) return;
    const [id, { due, task }] = next;
    this.passing = true;
    const left = due - this.service.now();
    if (left > 0) await this.service.pass(left);
    this.passing = false;
    if (this.waiting.delete(id)) task();
    this.plan();
  }
}

function fetchOver(send: Send) {
  return async (address: string, { method = 'GET', headers, body, signal }: RequestInit = {}) => {
    const answer = await send(requestTo(address, method, headers, body as string), Boolean(signal));
    // Here the phone waits until it gives up.
    if (!answer)
      await new Promise((_, fail) => signal!.addEventListener('abort', () => fail(signal!.reason)));
    return new Response(answer!.body, answer!);
  };
}

const requestTo = (address: string, method: string, headers: unknown, body?: string | Buffer) => ({
  method,
  path: address.slice(ADDRESS.length),
  headers: headers as Record<string, string>,
  body,
});

function clockAt(now: () => number) {
  return class extends Date {
    constructor(...given: [] | [string | number]) {
      super(...((given.length ? given : [now()]) as [number]));
    }
    static now = now;
  };
}

/** What screens are made of is loaded with the code that serves them, but never drawn. */
const nothing: object = new Proxy(() => nothing, {
  get: (_, name) => (name === 'then' || typeof name === 'symbol' ? undefined : nothing),
  getPrototypeOf: () => nothing,
  construct: () => nothing,
});

function packagesFor(send: Send) {
  const secrets = new Map<string, string>();
  const texts = new Map<string, string>();
  const packages: Record<string, object> = {
    'expo-constants': { expoConfig: { version: '1.0.0' } },
    'expo-crypto': { getRandomBytes: randomBytes },
    'expo-secure-store': {
      isAvailableAsync: async () => true,
      getItemAsync: async (key: string) => secrets.get(key) ?? null,
      setItemAsync: async (key: string, value: string) => void secrets.set(key, value),
      deleteItemAsync: async (key: string) => void secrets.delete(key),
    },
    '@react-native-async-storage/async-storage': {
      getItem: async (key: string) => texts.get(key) ?? null,
      setItem: async (key: string, value: string) => void texts.set(key, value),
      removeItem: async (key: string) => void texts.delete(key),
    },
    'expo-image-manipulator': {
      ImageManipulator: {
        manipulate: () => ({
          renderAsync: async () => ({ width: 40, height: 40, release() {} }),
          release() {},
        }),
      },
    },
    'expo-file-system': {
      File: class {
        createUploadTask = (address: string, { httpMethod, headers }: Record<string, string>) => ({
          uploadAsync: () => send(requestTo(address, httpMethod!, headers, PHOTO_BYTES)),
        });
      },
    },
  };
  return (name: string): unknown =>
    packages[name] ?? (/^(react(\/.*)?|@tanstack\/.*)$/.test(name) ? load(name) : nothing);
}
