import { isPerson, type Account } from './account';
import type { Clock } from './clock';
import { FILE_ADDRESS } from './files';
import { Refusal } from './refusal';
import type { Store, StoredRecord } from './store';

export type Query = {
  collection: string;
  where: [field: string, value: unknown][];
  orderBy?: [field: string, direction: 'asc' | 'desc'];
  /** Only documents whose orderBy field is less than this. */
  before?: string | number;
  limit?: number;
};

/** A query as it was sent; refuses what is none. */
export function readQuery(sent: Record<string, unknown>): Query {
  const { collection, where = [], orderBy, before, limit } = sent;
  const isText = (value: unknown) => typeof value === 'string';
  const sound =
    isText(collection) &&
    Array.isArray(where) &&
    where.every((condition) => Array.isArray(condition) && isText(condition[0])) &&
    (orderBy === undefined || (Array.isArray(orderBy) && isText(orderBy[0]))) &&
    (before === undefined || isText(before) || typeof before === 'number') &&
    (limit === undefined || (Number.isInteger(limit) && Number(limit) > 0));
  if (!sound) throw new Refusal(400, 'invalid-argument', 'The query is not valid.');
  return { ...sent, where } as Query;
}

type Document = StoredRecord & Record<string, unknown>;
type Rule = (account: Account | null, document: Document) => boolean;

/** Which documents the app may read by itself. Every other collection is closed to it. */
const READABLE = new Map<string, Rule>([
  ['system_config', () => true],
  ['users', (account, document) => isPerson(account, document.id)],
  ['notifications', (account, document) => isPerson(account, document.userId)],
  [
    'transactions',
    (account, document) =>
      [document.buyerId, document.sellerId, document.buyerAuthUid, document.sellerAuthUid].some((party) =>
        isPerson(account, party),
      ),
  ],
]);

/** The texts that people may change in their own `users` document without the REST service. */
const OWN_FIELDS = ['profileImageUri', 'updatedAt'];

const denied = () => new Refusal(403, 'permission-denied', 'Missing or insufficient permissions.');

/** The document database as the app sees it: with the rights of the person who is signed in. */
export class Documents {
  constructor(
    private readonly store: Store,
    private readonly clock: Clock,
  ) {}

  get(account: Account | null, collection: string, id: string): Document | null {
    const rule = READABLE.get(collection);
    if (!rule) throw denied();
    const document = this.collection(collection).get(id);
    // One may learn that a document does not exist.
    if (document && !rule(account, document)) throw denied();
    return document ?? null;
  }

  /**
   * Its conditions alone must keep it to what the person may read. Were it refused only for what it finds, the
   * refusal would tell that there is something.
   */
  query(account: Account | null, query: Query): Document[] {
    if (!READABLE.get(query.collection)?.(account, Object.fromEntries(query.where) as Document))
      throw denied();
    return arrange(
      this.collection(query.collection).filter((document) => meets(query, document)),
      query,
    ).map(forList);
  }

  update(account: Account | null, collection: string, id: string, fields: Record<string, unknown>): void {
    const own = collection === 'users' && isPerson(account, id);
    const sound = ([field, value]: [string, unknown]) =>
      OWN_FIELDS.includes(field) && typeof value === 'string';
    // A photo on another server would tell it who looks.
    const { profileImageUri } = fields;
    const photoHere =
      profileImageUri === undefined || String(profileImageUri).startsWith(`${FILE_ADDRESS}users/${id}/`);
    if (!own || !photoHere || !Object.entries(fields).every(sound)) throw denied();
    if (!this.collection(collection).get(id)) {
      throw new Refusal(404, 'not-found', `No document to update: ${collection}/${id}`);
    }
    this.collection(collection).patch(id, { updatedAt: this.clock.iso(), ...fields });
  }

  private collection(name: string) {
    return this.store.collection<Document>(name);
  }
}

/** A list comes whole with each change of one of its records, so it goes without what only details show. */
export const forList = <T extends StoredRecord>(record: T): T => ({
  ...record,
  descriptionAtOrder: undefined,
  imageAtOrder: undefined,
  freeShippingAtOrder: undefined,
});

/** Whether a document of the query's collection belongs to what it asks for. */
export const meets = ({ where }: Query, document: StoredRecord) =>
  where.every(([field, value]) => (document as Document)[field] === value);

function arrange(documents: Document[], { orderBy, before, limit }: Query): Document[] {
  if (!orderBy) return documents.slice(0, limit);
  const [field, direction] = orderBy;
  const sign = direction === 'desc' ? -1 : 1;
  const key = (document: Document) => document[field] as string | number;
  return documents
    .filter((document) => document[field] !== undefined && (before === undefined || key(document) < before))
    .sort((a, b) => sign * (key(a) < key(b) ? -1 : key(a) > key(b) ? 1 : 0))
    .slice(0, limit);
}
