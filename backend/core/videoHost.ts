import { randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { createWriteStream, rmSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { pipeline } from 'node:stream/promises';
import type { Files } from './files';
import { keptType } from './receivedFile';
import type { Store, StoredRecord } from './store';

/** Leave to put one file here, under the secret part of its address. */
type Upload = StoredRecord & { received: boolean; contentType?: string };

/**
 * Plays the company that takes videos in: another address than the service's own, to which the app sends whole files
 * without a word about the person. What has arrived is kept among the service's files.
 */
export class VideoHost {
  private readonly server = createServer((request, response) => void this.answer(request, response));
  private readonly running = new Set<string>();

  constructor(
    private readonly store: Store,
    private readonly files: Files,
  ) {}

  private get uploads() {
    return this.store.collection<Upload>('video_uploads');
  }

  /** Takes the port, or any other one when somebody else holds it. */
  async listen(port: number, host: string): Promise<void> {
    const listening = once(this.server.listen(port, host), 'listening');
    await listening.catch((error: NodeJS.ErrnoException) => {
      if (error.code !== 'EADDRINUSE') throw error;
      return once(this.server.listen(0, host), 'listening');
    });
  }

  async close(): Promise<void> {
    this.server.closeAllConnections();
    await new Promise((closed) => this.server.close(closed));
  }

  begin(): string {
    return this.uploads.put({ id: randomUUID(), received: false }).id;
  }

  /** Where the file is to be put, under the host name by which the caller has reached the service. */
  address(uploadId: string, { host = 'localhost' }: { host?: string }): string {
    const { port } = this.server.address() as AddressInfo;
    return `http://${host.replace(/:\d+$/, '')}:${port}/uploads/${uploadId}`;
  }

  /** How far an upload has come. */
  stateOf(uploadId: string): 'waiting' | 'running' | 'received' {
    if (this.uploads.get(uploadId)?.received) return 'received';
    return this.running.has(uploadId) ? 'running' : 'waiting';
  }

  /** Hands the file over to the service, which keeps it at this path. */
  deliver(uploadId: string, path: string): void {
    const contentType = this.uploads.get(uploadId)?.contentType ?? 'video/mp4';
    this.files.adopt(path, partOf(uploadId), contentType);
    this.uploads.remove(uploadId);
  }

  forget(uploadId: string): void {
    this.uploads.remove(uploadId);
    rmSync(join(this.files.folder, partOf(uploadId)), { force: true });
  }

  private async answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    response.setHeader('Access-Control-Allow-Origin', '*');
    response.setHeader('Access-Control-Allow-Methods', 'PUT');
    response.setHeader('Access-Control-Allow-Headers', 'Content-Type');
    if (request.method === 'OPTIONS') return void response.writeHead(204).end();

    const [, id = ''] = /^\/uploads\/([\w-]+)$/.exec(request.url ?? '') ?? [];
    const known = this.uploads.get(id);
    if (request.method !== 'PUT' || !known || known.received || this.running.has(id)) {
      request.resume();
      return void response.writeHead(known ? 409 : 404).end();
    }
    this.running.add(id);
    try {
      await pipeline(request, createWriteStream(join(this.files.folder, partOf(id))));
      // A new upload may have taken the place of this one meanwhile.
      if (this.uploads.get(id)) {
        const type = keptType(request.headers['content-type']);
        const contentType = type.startsWith('video/') ? type : undefined;
        this.uploads.patch(id, { received: true, contentType });
        response.writeHead(200).end();
      } else {
        this.forget(id);
        response.writeHead(410).end();
      }
    } catch {
      // The line broke: a new try begins from the first byte.
      response.destroy();
    } finally {
      this.running.delete(id);
    }
  }
}

const partOf = (uploadId: string) => `upload-${uploadId}`;
