/*
 * Translates a case's status and priority into the label and tone of a `Pill`. Both functions
 * return the same shape, so callers spread the result straight into the component.
 */
import type { PreloginSupportCase, SupportCase, SupportCaseStatus } from '@/api/support';
import type { PillTone } from '@/components/Pill';
import { localizedCopy } from '@/content/localizedCopy';

type State = { label: string; tone: PillTone };

/** How a case or ticket stands, for a `Pill`. */
export function supportState(status: SupportCaseStatus | undefined): State {
  switch (status) {
    case 'new':
      return { label: localizedCopy('manual.new'), tone: 'info' };
    case 'in_progress':
      return { label: localizedCopy('deep.5e04d247efe2'), tone: 'warning' };
    case 'answered':
      return { label: 'IMEJIBIWA', tone: 'success' };
    case 'closed':
      return { label: localizedCopy('deep.ac2350d1b7b5'), tone: 'muted' };
    default:
      return { label: 'WAZI', tone: 'neutral' };
  }
}

/** How much a case presses, and whether the assistant was there first. */
export function supportUrgency({
  aiAssistedEscalation,
  priority,
}: Pick<SupportCase | PreloginSupportCase, 'aiAssistedEscalation' | 'priority'>): State {
  // Only these two priorities count as pressing, and they turn the pill to `danger` with or
  // without the assistant.
  const pressing = priority === 'urgent' || priority === 'high';
  const tone = pressing ? 'danger' : 'muted';
  // With the assistant involved, a case that does not press is `info` instead of `muted`, and its
  // label leaves the priority out. Without it, `urgent` gives `NORMAL SUPPORT · URGENT` in
  // `danger`.
  return aiAssistedEscalation
    ? { label: localizedCopy('lit.f953a0448b'), tone: pressing ? tone : 'info' }
    : { label: `NORMAL SUPPORT · ${(priority || localizedCopy('lit.21b3708ac8')).toUpperCase()}`, tone };
}
