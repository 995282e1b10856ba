/*
 * Writes support cases with their messages, and separate tickets for people without a session.
 * Each case is given as a short conversation, from which its last message, translation and times
 * are worked out, so that the case and its messages agree. Tickets have no conversation and are
 * stored nearly as written. Ages are given in hours before the service's clock.
 */
import type { SupportCase, SupportCaseMessage } from '@/api/support';
import type { Service } from '../core/service';
import { caseMessagesOf, casesOf, ticketsOf, type StoredTicket } from '../shared/supportRecords';

/**
 * The English text is optional; a line without it is stored with no translation and no source
 * language.
 */
type Line = [sender: string, role: 'user' | 'admin', message: string, inEnglish?: string];
/**
 * The last message is left out because it is taken from the conversation. A seed without a userId
 * goes to the default user set in seedSupport.
 */
type Seed = Omit<SupportCase, 'lastMessage'> & { userId?: string };

/** What people have asked, and how it was answered. Most of it is Amina's. */
const CASES: [case_: Seed, hoursAgo: number, lines: Line[]][] = [
  [
    {
      id: 'case-payout',
      ticketNumber: 'VMR-204118',
      category: 'Payment',
      subject: 'Risiti ya malipo',
      status: 'answered',
      priority: 'normal',
    },
    30,
    [
      [
        'Amina Mushi',
        'user',
        'Naomba nakala ya risiti ya simu niliyonunua mwezi uliopita.',
        'Please send me a copy of the receipt for the phone that I bought last month.',
      ],
      [
        'Rehema Shirima',
        'admin',
        'Fungua muamala kwenye Activity, kisha gusa "Risiti". Unaweza kuipakua kama PDF.',
        'Open the deal in Activity, then press "Receipt". You can download it as a PDF.',
      ],
    ],
  ],
  [
    {
      id: 'case-fraud',
      userId: 'wanjiru',
      ticketNumber: 'VMR-204390',
      category: 'Fraud / Abuse',
      status: 'new',
      priority: 'urgent',
    },
    2,
    [
      [
        'Wanjiru Kamau',
        'user',
        'Muuzaji ananiomba nimlipe nje ya Vumaro. Nifanye nini?',
        'The seller asks me to pay outside Vumaro. What should I do?',
      ],
    ],
  ],
  [
    {
      id: 'case-payout-late',
      userId: 'baraka',
      ticketNumber: 'VMR-204385',
      category: 'General Support',
      status: 'in_progress',
      priority: 'normal',
      aiAssistedEscalation: true,
      aiHandoff: {
        customerIssue: 'Payout ya jana haijafika kwenye M-Pesa.',
        escalationReason: 'Nataka kuongea na support',
        authoritativeStatusesChecked: ['payout: paid'],
        assistantTurnsBeforeEscalation: 3,
        toolCallsBeforeEscalation: 1,
        verifiedLookupCount: 1,
      },
    },
    5,
    [
      ['Baraka Mwakalinga', 'user', 'Payout ya jana haijafika kwenye M-Pesa.'],
      ['Daudi Lyimo', 'admin', 'Tunaangalia na mtandao wa simu. Tutakujibu leo.'],
      ['Baraka Mwakalinga', 'user', 'Asante, nasubiri.'],
    ],
  ],
  [
    {
      id: 'case-doctor',
      ticketNumber: 'VMR-204377',
      category: 'Doctor Help',
      subject: 'Maumivu ya tumbo',
      status: 'answered',
      caseType: 'health_doctor',
      priority: 'high',
    },
    52,
    [
      ['Amina Mushi', 'user', 'Nina maumivu ya tumbo siku ya pili sasa. Nifanye nini?'],
      [
        'Dkt. Zawadi',
        'admin',
        'Pole sana. Kunywa maji ya kutosha; yakizidi au ukiwa na homa, nenda hospitali leo.',
      ],
    ],
  ],
];

/**
 * The picked fields are required in each ticket, while the rest, such as notes or a translation,
 * may be added where a ticket needs them.
 */
type TicketSeed = Pick<
  StoredTicket,
  'id' | 'ticketNumber' | 'category' | 'phone' | 'name' | 'message' | 'status'
> &
  Partial<StoredTicket>;

/** Calls for help from people who could not sign in. */
const TICKETS: [ticket: TicketSeed, hoursAgo: number][] = [
  [
    {
      id: 'ticket-pin',
      ticketNumber: 'VMR-310552',
      category: 'Nimesahau PIN',
      phone: '+255712000014',
      name: 'Asha',
      message: 'Nimebadilisha simu na sikumbuki PIN yangu tena.',
      messageTranslations: { en: 'I changed my phone and no longer remember my PIN.' },
      messageSourceLanguage: 'sw',
      status: 'new',
    },
    1,
  ],
  [
    {
      id: 'ticket-app',
      ticketNumber: 'VMR-310540',
      category: 'App haifunguki',
      phone: '+255754200311',
      name: '',
      message: 'App inafunga yenyewe kila nikiifungua tangu jana jioni.',
      status: 'in_progress',
      supportNotes: 'Amepigiwa simu. Ana toleo la zamani, ameombwa kusasisha.',
    },
    7,
  ],
  [
    {
      id: 'ticket-old',
      ticketNumber: 'VMR-310498',
      category: 'Nimeshindwa kuingia',
      phone: '+255713455120',
      name: 'Elia Mrema',
      message: 'Naandika namba yangu lakini inasema haijasajiliwa.',
      status: 'closed',
      closedByAdminName: 'Daudi Lyimo',
      supportNotes: 'Alikuwa anaandika namba ya mke wake.',
    },
    49,
  ],
];

export function seedSupport(service: Service): void {
  const at = (hoursAgo: number) => service.clock.iso(-hoursAgo * 3600_000);
  for (const [record, hoursAgo, lines] of CASES) {
    // A case needs at least one line: with an empty conversation there is nothing to take apart
    // here, and the seeding fails.
    const [, , lastMessage, inEnglish] = lines.at(-1)!;
    // The default user stands before the record so that a userId in the seed replaces it. The
    // creation time lies one hour before the first message. With hoursAgo 30 and two lines, the
    // case is created 32 hours ago and updated 30 hours ago.
    casesOf(service).put({
      userId: 'amina',
      ...record,
      lastMessage,
      ...(inEnglish && { lastMessageTranslations: { en: inEnglish } }),
      createdAt: at(hoursAgo + lines.length),
      updatedAt: at(hoursAgo),
    });
    // Messages are one hour apart and end exactly at the case's update time: for the same case
    // they fall 31 and 30 hours ago. Ids count from 1 within their case, so inserting a line
    // renumbers those after it.
    lines.forEach(([senderName, senderRole, message, english], index) =>
      caseMessagesOf(service).put({
        id: `${record.id}-${index + 1}`,
        caseId: record.id,
        senderName,
        senderRole,
        message,
        type: 'text',
        ...(english && translated(english)),
        createdAt: at(hoursAgo + lines.length - 1 - index),
      }),
    );
  }
  for (const [ticket, hoursAgo] of TICKETS) {
    const times = { createdAt: at(hoursAgo), updatedAt: at(hoursAgo), statusUpdatedAt: at(hoursAgo) };
    // The priority may be replaced by the ticket, but the times may not, as they are spread after
    // it. Only a closed ticket gets closedAt, equal to its other times: 49 hours ago for the
    // closed one here.
    ticketsOf(service).put({
      priority: 'normal',
      ...ticket,
      ...times,
      ...(ticket.status === 'closed' && { closedAt: at(hoursAgo) }),
    });
  }
}

/**
 * Marks the original as Swahili, so give an English text only to lines whose message is in
 * Swahili.
 */
const translated = (en: string): Pick<SupportCaseMessage, 'translations' | 'sourceLanguage'> => ({
  translations: { en },
  sourceLanguage: 'sw',
});
