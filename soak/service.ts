import { fork, type ChildProcess } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { Agent, request } from 'node:http';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { letRest } from '../backend/testRest';

/** The phones know the back end by this name, whatever its port is after a new start. */
const HOST = 'vumaro.soak';
export const ADDRESS = `http://${HOST}`;

export type Request = {
  method: string;
  /** With the leading slash. */
  path: string;
  headers?: Record<string, string>;
  body?: string | Buffer;
};
export type Answer = { status: number; body: string };

/** The back end of one game. It keeps its records in a file, as it must to outlive being killed. */
export class Service {
  private folder = '';
  private process: ChildProcess | null = null;
  private port = 0;
  private agent = new Agent({ keepAlive: true });
  /** How far its clock runs ahead of the machine's. */
  private aheadMs = 0;
  private underWay = 0;
  /** While it dies and comes back, whoever else calls it waits. */
  private comeback: Promise<void> | null = null;

  async start(): Promise<void> {
    this.folder ||= mkdtempSync(join(tmpdir(), 'vumaro-soak-'));
    const child = fork(resolve(__dirname, 'backend.ts'), [this.folder], {
      execArgv: ['--import', 'tsx'],
    });
    this.process = child;
    const [url] = await Promise.race([
      once(child, 'message'),
      once(child, 'exit').then(() => Promise.reject(new Error('The back end did not start.'))),
    ]);
    this.port = Number(new URL(String(url)).port);
  }

  /** Only then it is sure what was done before its end. */
  get idle(): boolean {
    return !this.underWay && !this.comeback;
  }

  /** Ends it without a word, perhaps right after a last request, and starts it again from its file some time later. */
  async killAndStart(last: Request | null, restMs: number): Promise<void> {
    const dieAndStart = async () => {
      if (last) await this.carry(last);
      await this.kill();
      letRest(join(this.folder, 'data.json'), restMs);
      this.aheadMs += restMs;
      await this.start();
    };
    this.comeback = dieAndStart();
    await this.comeback;
    this.comeback = null;
  }

  async close(): Promise<void> {
    await this.kill();
    rmSync(this.folder, { recursive: true, force: true });
  }

  now = () => Date.now() + this.aheadMs;

  /** Lets time pass; all that falls due on the way happens. */
  async pass(ms: number): Promise<void> {
    const { now } = await this.control<{ now: string }>('POST', '/clock', { advanceMs: ms });
    this.aheadMs = Date.parse(now) - Date.now();
  }

  async control<T>(method: string, path: string, body?: object): Promise<T> {
    const answer = await this.send({
      method,
      path: `/controls${path}`,
      headers: { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    if (answer.status !== 200) throw new Error(`${method} /controls${path}: ${answer.body}`);
    return JSON.parse(answer.body) as T;
  }

  async documents<T>(collection: string): Promise<T[]> {
    return (await this.control<{ documents: T[] }>('GET', `/documents/${collection}`)).documents;
  }

  async send(request: Request): Promise<Answer> {
    this.underWay += 1;
    try {
      await this.comeback;
      return await this.carry(request);
    } finally {
      this.underWay -= 1;
    }
  }

  private carry(sent: Request): Promise<Answer> {
    const { method, path, headers, body } = sent;
    return new Promise((answer, fail) => {
      const call = request(
        { port: this.port, agent: this.agent, method, path, headers: { ...headers, Host: HOST } },
        (reply) => {
          const pieces: Buffer[] = [];
          reply.on('data', (piece: Buffer) => pieces.push(piece));
          reply.on('error', fail);
          reply.on('end', () =>
            answer({ status: reply.statusCode ?? 0, body: Buffer.concat(pieces).toString() }),
          );
        },
      );
      call.on('error', (error: NodeJS.ErrnoException) => {
        // On a busy machine the back end may have closed an idle connection just before: nothing has arrived.
        if (call.reusedSocket && error.code === 'ECONNRESET') this.carry(sent).then(answer, fail);
        else fail(error);
      });
      call.end(body);
    });
  }

  private async kill(): Promise<void> {
    const child = this.process;
    this.process = null;
    // The connections of the old one are dead.
    this.agent.destroy();
    this.agent = new Agent({ keepAlive: true });
    if (!child || child.exitCode !== null) return;
    const gone = once(child, 'exit');
    child.kill('SIGKILL');
    await gone;
  }
}
