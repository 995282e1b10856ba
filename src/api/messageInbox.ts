import { getChatInbox, type ChatConversation } from './chats';
import { createReplyCache } from './core/replyCache';
import { listDoctorHelpCasesPage, listSupportCases, type SupportCase } from './support';

/** Everything in which somebody writes with others. */
export type MessageInboxSnapshot = {
  chats: ChatConversation[];
  supportCases: SupportCase[];
  doctorCases: SupportCase[];
};

const cache = createReplyCache({ prefix: '@vumaro/messages-inbox/v1', accepts: isSnapshot });

const inbox = cache.resource<[userId: string], MessageInboxSnapshot>({
  key: (userId) => encodeURIComponent(userId.trim()) || null,
  freshMs: 20_000,
  ask: fetchInbox,
});

export const peekCachedMessageInbox = inbox.peek;
export const readCachedMessageInbox = inbox.read;
export const clearCachedMessageInbox = inbox.remove;

/** The inbox for `useScreenQuery`, asked for anew at each return: somebody has just read a message. */
export const messageInboxQuery = (userId: string) => ({ ...inbox.options(userId), staleTime: 0 });

/** Loads what the device holds, so that the first render can already show it. */
export async function hydrateMessageInboxCache(userId: string): Promise<void> {
  await inbox.read(userId);
}

export function refreshCachedMessageInbox(userId: string, force = false): Promise<MessageInboxSnapshot> {
  return inbox.refresh(force, userId);
}

export async function warmMessageInboxCache(userId: string): Promise<void> {
  // The inbox asks again when it is opened, and tells what is wrong there.
  await inbox.refresh(false, userId).catch(() => {});
}

/** Support and doctor cases carry no mark of what was read. */
export function countUnreadMessageInbox(snapshot: MessageInboxSnapshot | null): number {
  return snapshot?.chats.filter((chat) => chat.unread === true).length ?? 0;
}

/** A list that could not be read keeps what was known of it; only when all three fail there is no answer. */
async function fetchInbox(userId: string): Promise<MessageInboxSnapshot> {
  if (!userId.trim()) return { chats: [], supportCases: [], doctorCases: [] };
  const [chats, support, doctor] = await Promise.allSettled([
    getChatInbox(),
    listSupportCases(),
    listDoctorHelpCasesPage(),
  ]);
  if (chats.status === 'rejected' && support.status === 'rejected' && doctor.status === 'rejected') {
    throw chats.reason;
  }
  const known = inbox.peek(userId);
  return {
    chats: chats.status === 'fulfilled' ? chats.value : (known?.chats ?? []),
    supportCases: support.status === 'fulfilled' ? support.value : (known?.supportCases ?? []),
    doctorCases: doctor.status === 'fulfilled' ? doctor.value.cases : (known?.doctorCases ?? []),
  };
}

function isSnapshot(data: unknown): boolean {
  const { chats, supportCases, doctorCases } = (data ?? {}) as Record<string, unknown>;
  return [chats, supportCases, doctorCases].every(Array.isArray);
}
