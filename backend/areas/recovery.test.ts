/*
 * Checks what administrators can do at the recovery desk when a payout or payment is stuck, and
 * that money moves once or not at all. The provider helper sets how payouts turn out, act presses
 * a button as one of two administrators, and timeline and listed read back what the desk shows.
 * paidOut supplies the total for comparisons before and after. The backend is shared, so each test
 * starts with a reset and with fresh sign-ins.
 */
import type { Backend } from '../server';
import { PHONES, startForTest, type TestClient } from '../testClient';

type Headers = Record<string, string>;

let backend: Backend;
let client: TestClient;
let amina: Headers;
let admins: Record<'rehema' | 'daudi', Headers>;

beforeAll(async () => {
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());
beforeEach(async () => {
  await client.call('POST', '/controls/reset');
  const people = await client.signInAll(['amina', 'rehema', 'daudi']);
  amina = people.amina;
  // The desk is called with the headers that openPanel returns, not with those of the plain
  // sign-in. Two administrators are needed to let them press at the same time.
  admins = { rehema: await client.openPanel(people.rehema), daudi: await client.openPanel(people.daudi) };
});

const provider = (outcome: string) => client.call('POST', '/controls/payouts', { outcome });

const act = (id: string, action: string, admin: keyof typeof admins = 'rehema') =>
  client.call(
    'POST',
    `/api/recovery/transactions/${id}/action`,
    { action, reason: 'The dashboard confirms it.' },
    admins[admin],
  );

const timeline = async (id: string) =>
  (await client.call('GET', `/api/recovery/transactions/${id}/timeline`, undefined, admins.rehema)).body;

const listed = async (): Promise<string[]> =>
  (await client.call('GET', '/api/recovery/attention', undefined, admins.rehema)).body.items.map(
    ({ id }: { id: string }) => id,
  );

/**
 * Besides returning the total, this checks that the books balance: what came in, with the
 * platform's own share, equals what was paid out, kept as fees, refunded or is still held. Calling
 * it is therefore a test in itself.
 */
async function paidOut() {
  const { body } = await client.call('GET', '/controls/books');
  expect(body.paidIn + body.paidByPlatform).toBe(body.paidOut + body.fees + body.refunded + body.held);
  return body.paidOut as number;
}

test('a failed payout is sent again until it arrives, and then never more, whoever presses', async () => {
  const id = 'VMDEMO016';
  const before = await paidOut();
  expect(await listed()).toContain(id);

  await provider('failed');
  // A failed attempt must leave the retry available, since the same action is used again below.
  expect((await act(id, 'retry_payout')).body.code).toBe('PAYOUT_FAILED_AGAIN');
  expect(await paidOut()).toBe(before);

  await provider('paid');
  // Two administrators press together. One is served and the other refused, and sorting makes it
  // irrelevant who came first.
  const both = await Promise.all([act(id, 'retry_payout'), act(id, 'retry_payout', 'daudi')]);
  expect(both.map(({ status }) => status).sort()).toEqual([200, 409]);
  expect((await act(id, 'retry_payout')).body.code).toBe('ACTION_NOT_AVAILABLE');

  const documents = await client.records('payout_transfers');
  // The failed attempts may leave records too, so the count is of paid ones: exactly one, although
  // the button was pressed four times.
  const sent = documents.filter(
    ({ subjectId, status }: Record<string, string>) => subjectId === id && status === 'paid',
  );
  expect(sent).toHaveLength(1);
  // The total rises by the amount of that one transfer, so a second payout would show here even if
  // it had left no record.
  expect(await paidOut()).toBe(before + sent[0].amount);
  expect(await listed()).not.toContain(id);
  const { events, transaction, availableActions } = await timeline(id);
  expect(transaction).toMatchObject({ status: 'completed', payoutStatus: 'paid' });
  expect(availableActions).toEqual([]);
  // The administrator's action with its reason comes first, and the changes of status that it
  // caused follow.
  expect(events.slice(-3)).toMatchObject([
    { action: 'Tuma malipo ya muuzaji tena', reason: 'The dashboard confirms it.' },
    { from: 'payout_failed', to: 'release_processing' },
    { from: 'release_processing', to: 'completed' },
  ]);
});

test.each([
  ['the provider holds the payout', 'VMDEMO003', 'retry_payout', 'held'],
  ['the provider has not answered', 'VMDEMO003', 'retry_payout', 'silent'],
  ['the seller never said where to be paid', 'VMDEMO023', 'retry_payout', 'paid'],
  ['the buyer can still confirm the payment', 'VMDEMO009', 'reject_payment', 'paid'],
])('no money moves while %s', async (_, id, action, outcome) => {
  await provider(outcome);
  // This transaction has no payout under way yet. The buyer's release starts one while the
  // provider is set to hold it or stay silent.
  if (id === 'VMDEMO003') await client.call('POST', `/api/payouts/seller/${id}/release`, {}, amina);
  const before = await paidOut();
  const { availableActions, transaction } = await timeline(id);
  // The action is listed but switched off, with a reason, which differs from an action that is not
  // available at all.
  expect(availableActions).toMatchObject([{ key: action, enabled: false }]);
  // From here a payout would succeed, so an unchanged total shows that the desk itself refused and
  // not the provider.
  await provider('paid');
  // The refusal must give the same reason that the desk showed beside the disabled action.
  expect((await act(id, action)).body).toMatchObject({
    code: 'ACTION_NOT_ALLOWED',
    message: availableActions[0].disabledReason,
  });
  expect((await timeline(id)).transaction).toEqual(transaction);
  expect(await paidOut()).toBe(before);
});

test('a payment request that has lapsed is rejected, and the buyer can pay anew', async () => {
  const id = 'VMDEMO009';
  // The table above shows this transaction's rejection refused while its payment is still open.
  // Marking the collection as failed is what makes the difference.
  await client.call('PATCH', `/controls/documents/payment_collections/PAY${id}`, { status: 'failed' });
  expect((await act(id, 'reject_payment')).body).toEqual({ status: 'payment_failed' });
  expect((await act(id, 'reject_payment')).body.code).toBe('ACTION_NOT_AVAILABLE');
  const wish = { transactionId: id, method: 'mpesa', paymentCountry: 'TZ' };
  // A quote that succeeds shows that the rejection has set the transaction free for another
  // payment.
  expect((await client.call('POST', '/api/payments/quote', wish, amina)).status).toBe(200);
  // The total is not used here. The call is made for its check that the books balance.
  await paidOut();
});

test('the desk is closed to whoever may only look at payouts', async () => {
  const { headers } = await client.signIn(PHONES.zawadi);
  const codeFor = async (permission: string) => {
    // Replaces the whole list of permissions, so each case is tried with a single one, and the
    // panel is opened again after the change.
    await client.call('PATCH', '/controls/documents/users/zawadi', { permissions: [permission] });
    const panel = await client.openPanel(headers);
    return (await client.call('GET', '/api/recovery/attention', undefined, panel)).body.code;
  };
  expect(await codeFor('payouts.view')).toBe('ADMIN_PERMISSION_DENIED');
  // A successful answer has no code, so undefined means that the desk has opened.
  expect(await codeFor('payouts.authorise')).toBeUndefined();
});
