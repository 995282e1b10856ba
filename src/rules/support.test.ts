/*
 * Checks which texts count as giving a secret away, how a ticket number is read, and how the two
 * support lists are ordered.
 */
import { containsSecretCredential, readTicketNumber, supportDeskSort, supportQueueSort } from './support';

// 'PIN 1234' alone passes, as only the longer phrases count without a linking word. Nine digits
// are too many for the pattern, which takes four to eight.
test.each([
  ['sim pin 1234', true],
  ['PIN ya Vumaro ni 4821', true],
  ['nenosiri: abcd', true],
  ['Payment PIN=99887', true],
  ['My password is forgotten', true],
  ['Nimesahau PIN 1234', false],
  ['sim pin 123456789', false],
  ['Sikumbuki nenosiri langu', false],
])('the guard reads "%s"', (text, secret) => {
  expect(containsSecretCredential(text)).toBe(secret);
});

test('a ticket is read without its hyphen, too', () => {
  expect(['vmr 123456', 'VMR-123456 ', 'VMR-12345'].map(readTicketNumber)).toEqual([
    'VMR-123456',
    'VMR-123456',
    null,
  ]);
});

test('support works on what presses most, and then on the latest', () => {
  // 'old' has no priority and counts as normal. 'low' stays last although it was assisted, because
  // priority is compared first.
  const queue = [
    { id: 'old', updatedAt: '2026-01-01' },
    { id: 'low', priority: 'low', aiAssistedEscalation: true },
    { id: 'late', priority: 'normal', updatedAt: '2026-01-03' },
    { id: 'assisted', createdAt: '2026-01-01', aiAssistedEscalation: true },
    { id: 'urgent', priority: 'URGENT' },
  ];
  expect(supportQueueSort(queue).map(({ id }) => id)).toEqual(['urgent', 'assisted', 'late', 'old', 'low']);
});

test('at a desk, whoever waits stands above those who were answered, however urgent they were', () => {
  // The second sort is stable, so within those waiting and within the rest the order by priority
  // remains.
  const desk = [
    { id: 'answered', status: 'answered', priority: 'urgent', updatedAt: '2026-01-09' },
    { id: 'waiting', status: 'in_progress', priority: 'high' },
    { id: 'closed', status: 'closed', priority: 'high', updatedAt: '2026-01-09' },
    { id: 'new', status: 'new', priority: 'urgent' },
  ];
  expect(supportDeskSort(desk).map(({ id }) => id)).toEqual(['new', 'waiting', 'answered', 'closed']);
});
