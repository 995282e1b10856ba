/*
 * Draws the status of a case as a coloured pill, with the tone from a table and the label from a
 * switch. An undefined status gets the neutral tone and the default label.
 */
import type { SupportCaseStatus } from '@/api/support';
import Pill, { type PillTone } from '@/components/Pill';
import { localizedCopy } from '@/content/localizedCopy';

/**
 * The `Record` type demands a tone for each status, so a newly added one does not compile until it
 * has an entry here.
 */
const TONES: Record<SupportCaseStatus, PillTone> = {
  new: 'info',
  in_progress: 'warning',
  answered: 'success',
  closed: 'muted',
};

/** How a case or ticket stands. */
export default function SupportPill({ status }: { status: SupportCaseStatus | undefined }) {
  return <Pill label={supportStatusLabel(status)} tone={status ? TONES[status] : 'neutral'} />;
}

function supportStatusLabel(status: SupportCaseStatus | undefined): string {
  switch (status) {
    case 'new':
      return localizedCopy('manual.new');
    case 'in_progress':
      return localizedCopy('deep.5e04d247efe2');
    case 'answered':
      return 'IMEJIBIWA';
    case 'closed':
      return localizedCopy('deep.ac2350d1b7b5');
    default:
      return 'WAZI';
  }
}
