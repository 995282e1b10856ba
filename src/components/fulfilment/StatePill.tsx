import { displayStatus, STATUS, type DisplayStatus } from '@/rules/transactionStatus';

import Pill, { type PillTone } from '../Pill';

const TONES: Record<DisplayStatus, PillTone> = {
  [STATUS.PENDING]: 'neutral',
  [STATUS.PAID]: 'info',
  [STATUS.WAITING]: 'warning',
  [STATUS.COMPLETED]: 'success',
  [STATUS.CANCELLED]: 'neutral',
  [STATUS.DISPUTED]: 'danger',
  [STATUS.FAILED]: 'danger',
};

/** The exact state of a deal: "Payment secured", "Shipped". A label of the screen's own may say it better. */
export default function StatePill({ status = '', label }: { status?: string; label?: string }) {
  const words = status.replaceAll('_', ' ');
  return (
    <Pill
      label={label ?? words.charAt(0).toUpperCase() + words.slice(1)}
      tone={TONES[displayStatus(status)]}
    />
  );
}
