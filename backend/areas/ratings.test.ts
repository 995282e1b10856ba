/*
 * Plays both parties of a finished deal, and then people who may not rate, against the rating
 * routes. Trust scores are read from the stored users, as the rating's own answer does not carry
 * them.
 */
import { backendWithDeals, type Person } from '../testDeals';

const { client, as, records, create } = backendWithDeals();

test('each party rates the other once, and the score counts', async () => {
  const id = await create();
  await client.call('PATCH', `/controls/documents/transactions/${id}`, { status: 'completed' });
  const rating = { transactionId: id, score: 2, comment: '' };
  const trustIn = async (person: Person) =>
    Number((await records('users')).find((user) => user.id === person)?.trustScore);
  const before = { amina: await trustIn('amina'), baraka: await trustIn('baraka') };
  // Both calls leave together, and either may win. Sorting puts undefined last, so the refusal
  // stands first whichever it was.
  const rated = await Promise.all([1, 2].map(() => as('amina', 'POST', '/ratings', rating)));
  expect(rated.map(({ body }) => body.code).sort()).toEqual(['ALREADY_RATED', undefined]);
  expect((await as('amina', 'GET', `/ratings/transactions/${id}/status`)).body).toEqual({
    alreadyRated: true,
  });
  expect((await as('baraka', 'GET', `/ratings/transactions/${id}/status`)).body).toEqual({
    alreadyRated: false,
  });
  const after = await trustIn('baraka');
  expect(after).toBeLessThan(before.baraka);

  // The same body rates the other person, because the server takes the rated party from who is
  // calling.
  await as('baraka', 'POST', '/ratings', rating);
  expect(await trustIn('amina')).toBeLessThan(before.amina);
  expect(await trustIn('baraka')).toBe(after);
});

// A stranger is told that the transaction does not exist, while a party to it learns that it is
// not completed yet.
test.each<[what: string, who: Person, transactionId: string, code: string]>([
  ['a stranger rates', 'wanjiru', 'VMDEMO014', 'TRANSACTION_NOT_FOUND'],
  ['an open transaction is rated', 'amina', 'VMDEMO003', 'NOT_COMPLETED'],
])('refused: %s', async (_what, who, transactionId, code) => {
  const rating = { transactionId, score: 1, comment: '' };
  expect((await as(who, 'POST', '/ratings', rating)).body.code).toBe(code);
});
