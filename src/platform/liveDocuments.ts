import { cloudAuth } from './cloudAuth';
import { cloudConnection } from './cloudConnection';
import { cloudRequest } from './cloudRequest';

export type LiveDocument = { id: string } & Record<string, unknown>;

/** What the app may read by itself; everything else comes from the REST service. */
export type LiveCollection = 'notifications' | 'system_config' | 'transactions' | 'users';

export type DocumentQuery = {
  collection: LiveCollection;
  where: [field: string, value: unknown][];
  orderBy?: [field: string, direction: 'asc' | 'desc'];
  /** Only documents whose `orderBy` field is less than this. */
  before?: string | number;
  limit?: number;
};

type OnError = (error: Error) => void;

const pathOf = (collection: LiveCollection, id: string) =>
  `/documents/${collection}/${encodeURIComponent(id)}`;

/**
 * The document database. What is watched reports at once, at each change, and again after a lost connection
 * when something has changed meanwhile. After an error a watch has ended.
 */
export const liveDocuments = {
  async get(collection: LiveCollection, id: string): Promise<LiveDocument | null> {
    const token = await cloudAuth.getIdToken();
    const options = { method: 'GET', token };
    return (await cloudRequest<{ document: LiveDocument | null }>(pathOf(collection, id), options)).document;
  },

  async query(query: DocumentQuery): Promise<LiveDocument[]> {
    const token = await cloudAuth.getIdToken();
    const options = { token, body: query };
    return (await cloudRequest<{ documents: LiveDocument[] }>('/documents/query', options)).documents;
  },

  watch(
    collection: LiveCollection,
    id: string,
    onNext: (document: LiveDocument | null) => void,
    onError: OnError,
  ): () => void {
    return cloudConnection.watch({
      target: { collection, document: id },
      onResult: (result) => onNext(result as LiveDocument | null),
      onError,
    });
  },

  watchQuery(
    query: DocumentQuery,
    onNext: (documents: LiveDocument[]) => void,
    onError: OnError,
  ): () => void {
    return cloudConnection.watch({
      target: { query },
      onResult: (result) => onNext(result as LiveDocument[]),
      onError,
    });
  },

  /** Changes fields of a document that exists. */
  async update(collection: LiveCollection, id: string, fields: Record<string, unknown>): Promise<void> {
    const token = await cloudAuth.getIdToken();
    await cloudRequest(pathOf(collection, id), { method: 'PATCH', token, body: fields });
  },
};
