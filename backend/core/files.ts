import { randomUUID } from 'node:crypto';
import { mkdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Account } from './account';
import type { Clock } from './clock';
import { Refusal } from './refusal';
import { sha256 } from './sha256';
import type { Store, StoredRecord } from './store';

export type StoredFile = StoredRecord & {
  contentType: string;
  size: number;
  metadata: Record<string, string>;
  /** Who sent it to the cloud: nobody else replaces or removes it there. */
  ownerId?: string;
  /** Whoever knows it may read the file: the download address is made with it. */
  key: string;
};

export type FileAction = 'read' | 'write';
type FileRule = (account: Account, segments: string[], action: FileAction) => boolean;

const LEASE_MS = 12 * 3600_000;

/** Stored files: their records in the store, their bytes in a folder. */
export class Files {
  private readonly rules = new Map<string, FileRule>();
  private readonly leased = new Set<string>();

  constructor(
    private readonly store: Store,
    readonly folder: string,
    private readonly clock: Clock,
  ) {
    mkdirSync(folder, { recursive: true });
  }

  private get records() {
    return this.store.collection<StoredFile>('files');
  }

  /** Says who may reach the files whose path begins with that word. Files without a rule are closed. */
  allow(firstSegment: string, rule: FileRule): void {
    this.rules.set(firstSegment, rule);
  }

  /**
   * For what people pay for: the addresses of files whose path begins with that word end after 12 hours. All others
   * last, since records hold them.
   */
  lease(firstSegment: string): void {
    this.leased.add(firstSegment);
  }

  /** Fails with "unauthorized" unless a rule lets the person do that with the file. */
  check(account: Account | null, path: string, action: FileAction): void {
    const segments = path.split('/');
    const { ownerId = account?.id } = this.records.get(path) ?? {};
    const allowed =
      account &&
      (action === 'read' || ownerId === account.id) &&
      this.rules.get(segments[0] ?? '')?.(account, segments, action);
    if (!allowed) throw new Refusal(403, 'storage/unauthorized', 'Not authorised to reach this file.');
  }

  put(
    path: string,
    bytes: Buffer,
    contentType: string,
    { metadata = {}, ownerId }: Partial<Pick<StoredFile, 'metadata' | 'ownerId'>> = {},
  ): StoredFile {
    const key = this.records.get(path)?.key ?? randomUUID();
    writeFileSync(this.place(path), bytes);
    return this.records.put({ id: path, contentType, size: bytes.length, metadata, ownerId, key });
  }

  /** Takes over a file that lies in the folder already, however large it is. */
  adopt(path: string, fileName: string, contentType: string): StoredFile {
    renameSync(join(this.folder, fileName), this.place(path));
    const { size } = statSync(this.place(path));
    return this.records.put({ id: path, contentType, size, metadata: {}, key: randomUUID() });
  }

  get(path: string): StoredFile | undefined {
    return this.records.get(path);
  }

  bytes(path: string): Buffer {
    return readFileSync(this.place(path));
  }

  remove(path: string): void {
    rmSync(this.place(path), { force: true });
    this.records.remove(path);
  }

  /** Removes all files of one folder. */
  removeAll(folder: string): void {
    for (const { id } of this.records.filter((file) => file.id.startsWith(folder))) this.remove(id);
  }

  /** Removes everything. */
  clear(): void {
    rmSync(this.folder, { recursive: true, force: true });
    mkdirSync(this.folder, { recursive: true });
  }

  /**
   * Where a browser or phone can load the file. It begins with /cloud/files; the host is put in front of it
   * when a reply leaves, so that records hold for every way to reach this machine.
   */
  address(path: string): string {
    const file = this.records.get(path);
    if (!file) throw noSuchFile();
    const place = `${FILE_ADDRESS}${path.split('/').map(encodeURIComponent).join('/')}`;
    if (!this.isLeased(path)) return `${place}?key=${file.key}`;
    const until = String(this.clock.now() + LEASE_MS);
    return `${place}?until=${until}&key=${leaseKey(file, until)}`;
  }

  /** The file that an address leads to, while it holds. */
  opened(path: string, { key, until = '' }: { key?: string; until?: string }): StoredFile {
    const file = this.records.get(path);
    const leased = this.isLeased(path);
    if (!file || key !== (leased ? leaseKey(file, until) : file.key)) throw noSuchFile();
    if (leased && Number(until) <= this.clock.now()) throw new Refusal(410, 'ADDRESS_EXPIRED', EXPIRED);
    return file;
  }

  private isLeased(path: string): boolean {
    return this.leased.has(path.split('/')[0]!);
  }

  /** The name of the file that holds the bytes, inside the folder. */
  fileName(path: string): string {
    return sha256(path);
  }

  private place(path: string): string {
    return join(this.folder, this.fileName(path));
  }
}

export const FILE_ADDRESS = '/cloud/files/';

const leaseKey = ({ key }: StoredFile, until: string) => sha256(`${until} ${key}`);

const noSuchFile = () => new Refusal(404, 'storage/object-not-found', 'There is no such file.');

const EXPIRED = {
  sw: 'Muda wa link hii umeisha. Ifungue tena ndani ya Vumaro.',
  en: 'This link has expired. Open it again in Vumaro.',
  fr: 'Ce lien a expiré. Ouvrez-le à nouveau dans Vumaro.',
};
