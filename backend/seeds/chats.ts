/*
 * Plays short conversations into the chats, line by line, each at its own time in the past. Chats
 * about a deal are opened from an existing transaction, so the transactions must be seeded first;
 * the product enquiry is put into the store directly.
 */
import { markChatRead, openTransactionChat, write } from '../areas/chats';
import { chatsOf, sideOf } from '../shared/chats/chatRecords';
import { accountsOf } from '../shared/people/accounts';
import type { Service } from '../core/service';
import { serviceBefore } from './past';

/**
 * Lines stand oldest first, since they are written in this order. Hours may be fractions.
 */
type Line = [sender: string, hoursAgo: number, words: string];

/** Talk about transactions that the other seeds have made. */
const DEAL_CHATS: Record<string, Line[]> = {
  VMDEMO001: [
    ['amina', 6, 'Habari Baraka, redio inakuja na charger yake?'],
    ['baraka', 5.5, 'Ndiyo, na kebo ya AUX pia. Naituma leo jioni.'],
  ],
  VMDEMO003: [
    ['baraka', 20, 'Pasi imeshatoka na basi la Shabiby, utaipokea kesho.'],
    ['amina', 19, 'Asante sana, nitathibitisha nikiipata.'],
  ],
};

const ENQUIRY: Line[] = [
  ['amina', 3, 'Kikapu hiki kinapatikana kwa rangi ya bluu?'],
  ['neema', 1, 'Kipo kimoja cha bluu. Nikuwekee?'],
];

export function seedChats(service: Service): void {
  const people = accountsOf(service.store);
  const speak = (chatId: string, lines: Line[]) => {
    for (const [sender, hoursAgo, words] of lines) {
      const then = serviceBefore(service, hoursAgo * 3600_000);
      // Looked up anew for each line, so that it includes what the previous line changed.
      const chat = chatsOf(service).get(chatId);
      const account = people.get(sender);
      const side = chat && account && sideOf(chat, account);
      // A line is dropped silently if the chat or the sender is missing or the sender has no side
      // in the chat.
      if (!side) continue;
      // Whoever answers has read what came before, so reading precedes writing.
      markChatRead(then, chat, side);
      write(then, chat, account, { body: words });
    }
  };

  for (const [transactionId, lines] of Object.entries(DEAL_CHATS)) {
    openTransactionChat(service, transactionId);
    speak(transactionId, lines);
  }
  // Created four hours ago, an hour before its first line.
  const enquiry = chatsOf(service).put({
    id: 'enquiry-basket-amina',
    type: 'product_enquiry',
    buyerId: 'amina',
    sellerId: 'neema',
    productId: 'basket',
    createdAt: service.clock.iso(-4 * 3600_000),
    readAt: {},
  });
  speak(enquiry.id, ENQUIRY);
}
