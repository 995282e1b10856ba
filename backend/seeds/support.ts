import type { SupportCase } from '@/api/support';
import { caseMessagesOf, casesOf } from '../areas/support';
import type { Service } from '../core/service';

type Line = [sender: string, role: 'user' | 'admin', message: string];

/** What Amina has asked, and how it was answered. */
const CASES: [case_: Omit<SupportCase, 'lastMessage'>, hoursAgo: number, lines: Line[]][] = [
  [
    {
      id: 'case-payout',
      ticketNumber: 'VMR-204118',
      category: 'Malipo',
      subject: 'Risiti ya malipo',
      status: 'answered',
      priority: 'normal',
    },
    30,
    [
      ['Amina Mushi', 'user', 'Naomba nakala ya risiti ya simu niliyonunua mwezi uliopita.'],
      [
        'Rehema Shirima',
        'admin',
        'Fungua muamala kwenye Activity, kisha gusa "Risiti". Unaweza kuipakua kama PDF.',
      ],
    ],
  ],
  [
    {
      id: 'case-doctor',
      ticketNumber: 'VMR-204377',
      category: 'Afya',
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

export function seedSupport(service: Service): void {
  const at = (hoursAgo: number) => service.clock.iso(-hoursAgo * 3600_000);
  for (const [record, hoursAgo, lines] of CASES) {
    casesOf(service).put({
      ...record,
      userId: 'amina',
      lastMessage: lines.at(-1)?.[2],
      createdAt: at(hoursAgo + lines.length),
      updatedAt: at(hoursAgo),
    });
    lines.forEach(([senderName, senderRole, message], index) =>
      caseMessagesOf(service).put({
        id: `${record.id}-${index + 1}`,
        caseId: record.id,
        senderName,
        senderRole,
        message,
        type: 'text',
        createdAt: at(hoursAgo + lines.length - 1 - index),
      }),
    );
  }
}
