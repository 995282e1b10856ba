/*
 * Checks what Documents lets a person read and change: queries over a list, the reading rule of
 * each collection, and updates to one's own users record. documentsWith builds a new Store for
 * every call, and refusals are recognised by the word 'permissions' in their message.
 */
import type { Account } from './account';
import { Clock } from './clock';
import { Documents, type Query } from './documents';
import { Store, type StoredRecord } from './store';

/**
 * Records may name a person by either of these two ids, and the tests use both. The cast lets the
 * other account fields be left out.
 */
const amina = { id: 'amina', authUid: 'uid-amina' } as Account;

function documentsWith(collection: string, records: (StoredRecord & Record<string, unknown>)[]): Documents {
  const store = new Store();
  // Written straight to the store, past the rules, so that a test can also hold documents that the
  // reader may not see.
  for (const record of records) store.collection(collection).put(record);
  return new Documents(store, new Clock());
}

test('a query filters, orders and pages as the feeds need it', () => {
  // By time the order is a, c, b, which differs from the order of insertion, so a missing sort
  // would show.
  const documents = documentsWith('notifications', [
    { id: 'a', userId: 'amina', read: false, createdAt: '2026-01-01T08:00:00.000Z' },
    { id: 'b', userId: 'amina', read: true, createdAt: '2026-01-03T08:00:00.000Z' },
    { id: 'c', userId: 'amina', read: false, createdAt: '2026-01-02T08:00:00.000Z' },
    { id: 'd', userId: 'uid-amina', read: false, createdAt: '2026-01-04T08:00:00.000Z' },
    { id: 'e', userId: 'baraka', read: false, createdAt: '2026-01-05T08:00:00.000Z' },
  ]);
  // A `where` that is passed in replaces the default one entirely. The joined ids check content
  // and order at once.
  const find = (query: Partial<Query>) =>
    documents
      .query(amina, { collection: 'notifications', where: [['userId', 'amina']], ...query })
      .map(({ id }) => id)
      .join('');

  expect(find({ orderBy: ['createdAt', 'desc'] })).toBe('bca');
  expect(find({ orderBy: ['createdAt', 'desc'], limit: 2 })).toBe('bc');
  // The bound is exclusive: b has exactly this time and drops out, which leaves c and a.
  expect(find({ orderBy: ['createdAt', 'desc'], before: '2026-01-03T08:00:00.000Z' })).toBe('ca');
  // Conditions compare values literally, so records under amina's other id are not mixed in.
  expect(find({ where: [['userId', 'uid-amina']] })).toBe('d');
  const unread: Query['where'] = [
    ['userId', 'amina'],
    ['read', false],
  ];
  expect(find({ where: unread })).toBe('ac');
  // Refused for its conditions alone, because they do not name the reader.
  expect(() => find({ where: [['read', false]] })).toThrow('permissions');
});

test('documents open only to whom they belong', () => {
  // Only sellerAuthUid ties this one to amina; one matching party is enough.
  const transaction = { id: 'transaction', buyerId: 'baraka', sellerAuthUid: 'uid-amina' };
  expect(
    documentsWith('transactions', [transaction]).get(amina, 'transactions', 'transaction'),
  ).toMatchObject(transaction);
  // The second case has neither a reader nor parties: two absent values must not count as a match.
  const closed: [string, StoredRecord & Record<string, unknown>, Account | null][] = [
    ['transactions', { id: 'transaction', buyerId: 'baraka', sellerId: 'juma' }, amina],
    ['transactions', { id: 'transaction' }, null],
    ['users', { id: 'baraka' }, amina],
    ['credentials', { id: 'amina', pinHash: 'x' }, amina],
    // What every object has is no rule.
    ['constructor', { id: 'x' }, amina],
  ];
  for (const [collection, document, reader] of closed) {
    expect(() => documentsWith(collection, [document]).get(reader, collection, document.id)).toThrow(
      'permissions',
    );
  }
  // A refusal must not tell what there is.
  for (const phone of ['+255712000002', '+255712000099']) {
    // The first number exists and the second does not, yet both must be refused alike.
    const people = documentsWith('users', [{ id: 'baraka', phone: '+255712000002' }]);
    expect(() => people.query(amina, { collection: 'users', where: [['phone', phone]] })).toThrow(
      'permissions',
    );
  }
  const flags = documentsWith('system_config', [{ id: 'feature_flags', disputes: true }]);
  expect(flags.get(null, 'system_config', 'feature_flags')).toMatchObject({ disputes: true });
});

test('people change the photo of their own record, and nothing else', () => {
  const documents = documentsWith('users', [{ id: 'amina', trustScore: 1 }]);
  const profileImageUri = '/cloud/files/users/amina/profile/avatar?key=k';
  documents.update(amina, 'users', 'amina', { profileImageUri });
  expect(documents.get(amina, 'users', 'amina')).toMatchObject({ profileImageUri, trustScore: 1 });
  // The first lies on another host, the second in another person's folder; the address must begin
  // with the folder of the record's own id.
  for (const elsewhere of ['https://example.com/a.webp', '/cloud/files/users/baraka/profile/avatar']) {
    const update = () => documents.update(amina, 'users', 'amina', { profileImageUri: elsewhere });
    expect(update).toThrow('permissions');
  }
  expect(() => documents.update(amina, 'users', 'amina', { trustScore: 5 })).toThrow('permissions');
  expect(() => documents.update(amina, 'users', 'amina', { profileImageUri: [] })).toThrow('permissions');
  // No such record is stored, but the right is checked before existence, so the error is the
  // refusal and not 'not-found'.
  expect(() => documents.update(amina, 'users', 'baraka', { profileImageUri: 'x' })).toThrow('permissions');
});
