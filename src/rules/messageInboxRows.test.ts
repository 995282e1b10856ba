/*
 * Checks the titles, roles, order and targets of the rows that `inboxRows` makes from chats and
 * cases. The two helpers fill in what a test does not care about.
 */
import type { ChatConversation } from '@/api/chats';

import { inboxRows } from './messageInboxRows';

/**
 * A transaction chat seen by its buyer, unless the fields say otherwise.
 */
const chat = (fields: Partial<ChatConversation>): ChatConversation => ({
  id: 't1',
  type: 'transaction_chat',
  viewerRole: 'buyer',
  ...fields,
});
const rowsOf = (chats: ChatConversation[], more = {}) =>
  inboxRows({ chats, supportCases: [], doctorCases: [], ...more });

test('a talk is named after the other side, else after the shop, else after the product', () => {
  // All four names are present, so each case shows which one wins. The empty seller name in the
  // third must be passed over like a missing one.
  const names = { buyerName: 'Amina', sellerName: 'Baraka', shopName: 'Duka', productName: 'Redio' };
  const titles = rowsOf([
    chat(names),
    chat({ ...names, viewerRole: 'seller' }),
    chat({ ...names, sellerName: '' }),
    chat({ productName: 'Redio' }),
  ]).map(({ role, title }) => [role, title]);
  const [buyer, seller] = ['uiCopy.mtejaK912dda', 'uiCopy.muuzajiK1ca09f'];
  expect(titles).toEqual([
    [seller, 'Baraka'],
    [buyer, 'Amina'],
    [seller, 'Duka'],
    [seller, 'Redio'],
  ]);
});

test('what moved last comes first, what has no time last, and each row opens its own screen', () => {
  // The input order differs from the expected one, and the support case has no time at all, which
  // must put it at the end.
  const rows = rowsOf(
    [
      chat({ lastMessageAt: '2026-01-02T00:00:00.000Z' }),
      chat({ id: 'e1', type: 'product_enquiry', updatedAt: '2026-01-04T00:00:00.000Z' }),
    ],
    {
      supportCases: [{ id: 's1', category: 'Malipo' }],
      doctorCases: [{ id: 'd1', category: 'Afya', createdAt: '2026-01-03T00:00:00.000Z' }],
    },
  );
  expect(rows.map(({ opens }) => opens)).toEqual([
    { pathname: '/chat/product-enquiry', params: { conversationId: 'e1' } },
    { pathname: '/help/case', params: { caseId: 'd1', channel: 'doctor' } },
    { pathname: '/chat/transaction', params: { transactionId: 't1' } },
    { pathname: '/help/case', params: { caseId: 's1' } },
  ]);
});
