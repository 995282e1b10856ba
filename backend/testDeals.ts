/*
 * Gives a suite of deal tests one running back end, wiped before each test, and helpers that call
 * it as one of six signed-in people. Calling backendWithDeals registers the hooks, so it belongs
 * where tests are declared, not inside a test. The client and headers it returns are empty until
 * beforeAll has run. A deal usually goes from create to quote to pay, joined by the transaction's
 * id.
 */
import type { Backend } from './server';
import { PHONES, startForTest, type TestClient } from './testClient';

const PEOPLE = ['amina', 'baraka', 'juma', 'emmanuel', 'wanjiru', 'rehema'] as const;
export type Person = (typeof PEOPLE)[number];

export const HOUR = 3600_000;
export const DAY = 24 * HOUR;

export const SHIPMENT = {
  to: 'shipped',
  reason: 'SELLER_CONFIRMED_DELIVERY',
  patch: { courier: 'Basi', trackingNumber: '77', deliveryDays: 2 },
};

/** For tests about deals: a back end that begins anew before each, and what people do there. */
export function backendWithDeals() {
  let backend: Backend;
  // Callers take this object before beforeAll runs, so it is filled in place later; assigning a
  // new one would leave them with the empty one.
  const client = {} as TestClient;
  const headers = {} as Record<Person, Record<string, string>>;

  beforeAll(async () => {
    const { client: started, ...rest } = await startForTest();
    backend = rest;
    Object.assign(client, started);
    Object.assign(headers, await client.signInAll(PEOPLE));
  });
  afterAll(() => backend.close());
  beforeEach(async () => {
    await client.call('POST', '/controls/reset');
    // Comes after the reset, so that a test starts with payments that succeed whatever outcome the
    // last one chose.
    await control('/payments', { outcome: 'secured' });
  });

  const control = (path: string, body: object) => client.call('POST', `/controls${path}`, body);
  const as = (person: Person, method: string, path: string, body?: object, key?: string) =>
    client.call(method, `/api${path}`, body, { ...headers[person], ...(key && { 'Idempotency-Key': key }) });
  const transaction = async (id: string) =>
    (await client.call('GET', `/controls/documents/transactions/${id}`)).body;
  const records = async (collection: string) =>
    (await client.records(collection)) as Record<string, unknown>[];
  const settle = () => control('/clock', { advanceMs: 1 });

  // Given fields win over these, but nothing is worked out again: a new amount alone leaves total
  // at 152,000.
  const draft = (fields: object = {}) => ({
    sellerId: 'baraka',
    transactionType: 'product',
    product: 'Simu ya mkononi',
    source: 'manual',
    amount: 150_000,
    total: 152_000,
    ...fields,
  });

  async function create(fields: object = {}, buyer: Person = 'amina'): Promise<string> {
    const { status, body } = await as(buyer, 'POST', '/transactions', draft(fields));
    // Compares the message along with the status, so a refused deal shows its reason in the
    // failure.
    expect({ status, message: body.message }).toEqual({ status: 200, message: undefined });
    return body.id;
  }

  async function quote(transactionId: string) {
    const { body } = await as('amina', 'POST', '/payments/quote', {
      transactionId,
      paymentCountry: 'TZ',
      method: 'mpesa',
    });
    const { quoteId, amount } = body;
    const request = {
      transactionId,
      amount,
      phone: PHONES.amina,
      method: 'mpesa',
      paymentCountry: 'TZ',
      quoteId,
    };
    // The key names both deal and quote, so paying the same quote again repeats it and a new quote
    // changes it.
    return { request, key: `payment_${transactionId}_${quoteId}`, code: body.code };
  }

  // Pays as Amina, so it does not suit a deal that create made for another buyer.
  async function pay(id: string) {
    const { request, key } = await quote(id);
    await as('amina', 'POST', '/payments/initiate', request, key);
    await settle();
  }

  return { client, headers, as, control, transaction, records, draft, create, quote, pay };
}
