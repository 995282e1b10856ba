/*
 * Turns a status into a badge with a translated label and a tone, both found in one table. A
 * status without an entry is shown as its own text, with no tone.
 */
import Pill, { type PillTone } from '@/components/Pill';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { STATUS, type DisplayStatus } from '@/rules/transactionStatus';

/**
 * The record type demands an entry for each `DisplayStatus`. It holds keys and not words, since
 * the words are looked up at render.
 */
const LOOKS: Record<DisplayStatus, { label: CopyKey; tone: PillTone }> = {
  [STATUS.PENDING]: { label: 'lit.c8aca3c1a6', tone: 'warning' },
  [STATUS.PAID]: { label: 'lit.eaf5e99c99', tone: 'info' },
  [STATUS.WAITING]: { label: 'lit.a2323c795f', tone: 'warning' },
  [STATUS.COMPLETED]: { label: 'final.22a970d2e5b1', tone: 'success' },
  [STATUS.CANCELLED]: { label: 'lit.a1bf92eff4', tone: 'muted' },
  [STATUS.DISPUTED]: { label: 'lit.465681c687', tone: 'danger' },
  [STATUS.FAILED]: { label: 'lit.d3437ac9da', tone: 'danger' },
};

/** How a transaction stands, in one word and one colour. */
export default function StatusBadge({ status }: { status: string }) {
  // The value is not used: `localizedCopy` is a plain function, and this hook is what ties the
  // badge to the provider of the texts.
  useLocalizedCopyRevision();
  // The status can be any string, and a plain lookup of 'constructor' would find something on the
  // prototype.
  const look = Object.hasOwn(LOOKS, status) ? LOOKS[status as DisplayStatus] : null;
  return <Pill badge label={look ? localizedCopy(look.label) : status} tone={look?.tone} />;
}
