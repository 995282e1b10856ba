/** What a question of somebody who is signed in is about. */
export const SUPPORT_CATEGORIES = [
  'Payment',
  'Account Access',
  'Transaction / Dispute',
  'Seller / Shop',
  'Delivery',
  'Digital Product',
  'Fraud / Abuse',
  'General Support',
] as const;

export type SupportCategory = (typeof SUPPORT_CATEGORIES)[number];

/** What keeps somebody out. The words are stored and sent as they stand, in every language of the app. */
export const PRELOGIN_CATEGORIES = [
  'Nimesahau PIN',
  'PIN imefungwa',
  'Nimeshindwa kuingia',
  'Namba imezuiwa',
  'App haifunguki',
  'Sina access na namba zangu',
  'Tatizo jingine',
] as const;

export type PreloginSupportCategory = (typeof PRELOGIN_CATEGORIES)[number];

/** Support answers it with a temporary PIN. */
export const FORGOT_PIN: PreloginSupportCategory = 'Nimesahau PIN';
/** Support answers it with a review of who the person is. */
export const LOST_NUMBERS: PreloginSupportCategory = 'Sina access na namba zangu';

const PIN_PHRASE = String.raw`(?:pin\s*ya\s*vumaro|sim\s*pin|payment\s*pin)`;
const STATED_SECRETS = [
  new RegExp(String.raw`(?:${PIN_PHRASE}|password|nenosiri)\s*(?:ni|is|[:=-])\s*[a-z0-9]{4}`, 'i'),
  new RegExp(String.raw`${PIN_PHRASE}\s+\d{4,8}(?!\w)`, 'i'),
];

/** Whether a text gives a PIN or password away, rather than only speaking of one. */
export const containsSecretCredential = (text: string): boolean =>
  STATED_SECRETS.some((stated) => stated.test(text));

/** A ticket as the person types it: in any letter case, with or without its hyphen; null for anything else. */
export function readTicketNumber(typed: string): string | null {
  const [, digits] = /^VMR(\d{6})$/.exec(typed.toUpperCase().replace(/[^A-Z0-9]/g, '')) ?? [];
  return digits ? `VMR-${digits}` : null;
}

type Queued = {
  status?: string;
  priority?: string;
  aiAssistedEscalation?: boolean;
  createdAt?: string;
  updatedAt?: string;
};

const WEIGHTS = new Map([
  ['urgent', 4],
  ['high', 3],
  ['normal', 2],
  ['low', 1],
]);

/** The order in which support works: the most pressing, then those whom the assistant could not help, then the latest. */
export function supportQueueSort<Case extends Queued>(cases: readonly Case[]): Case[] {
  const weight = ({ priority }: Case) => WEIGHTS.get((priority ?? 'normal').toLowerCase()) ?? 2;
  const assisted = (one: Case) => Number(one.aiAssistedEscalation === true);
  const latest = ({ updatedAt, createdAt }: Case) => updatedAt || createdAt || '';
  return [...cases].sort(
    (one, other) =>
      weight(other) - weight(one) ||
      assisted(other) - assisted(one) ||
      latest(other).localeCompare(latest(one)),
  );
}

/** Whether somebody has asked, and has no answer yet. */
export const isWaiting = ({ status }: Queued): boolean => status === 'new' || status === 'in_progress';

/** The same for a desk that has answered and closed cases in the one list: whoever waits stands above them. */
export const supportDeskSort = <Case extends Queued>(cases: readonly Case[]): Case[] =>
  supportQueueSort(cases).sort((one, other) => Number(isWaiting(other)) - Number(isWaiting(one)));

export const needsAttention = ({ priority, aiAssistedEscalation }: Queued): boolean =>
  priority === 'urgent' || priority === 'high' || aiAssistedEscalation === true;

export const SUPPORT_QUEUES = ['NEW', 'ATTENTION', 'IN_PROGRESS', 'RESOLVED'] as const;

export type SupportQueue = (typeof SUPPORT_QUEUES)[number];

/** A ticket that is new or in progress may need attention as well, and then stands in both queues. */
export function isInQueue(queue: SupportQueue, ticket: Queued): boolean {
  const { status } = ticket;
  switch (queue) {
    case 'NEW':
      return status === 'new';
    case 'ATTENTION':
      return status !== 'closed' && needsAttention(ticket);
    case 'IN_PROGRESS':
      return status === 'in_progress' || status === 'answered';
    case 'RESOLVED':
      return status === 'closed';
  }
}

/** What an administrator has checked, one a line or between commas. */
export const readIdentityChecks = (typed: string): string[] =>
  typed
    .split(/[\n,]/)
    .map((check) => check.trim())
    .filter(Boolean);
