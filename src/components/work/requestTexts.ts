/*
 * Turns the type and the status of a request into what the employee reads: a title, and a label
 * with a tone for the pill. Both functions are plain lookups that get t from the calling
 * component. Both end in a default that shows the value itself, so an unknown one still appears on
 * the card.
 */
import type { EmployeeRequest } from '@/api/work';
import type { PillTone } from '@/components/Pill';
import { localizedCopy } from '@/content/localizedCopy';
import type { useContentConfig } from '@/providers/ContentConfigProvider';
import type { RequestType } from '@/rules/work';

/**
 * Taken from the hook's own result, so that it cannot drift from the real t. The import is for
 * types only and loads nothing at run time.
 */
export type Translate = ReturnType<typeof useContentConfig>['t'];

/** What a request is called; a kind that this version does not know, by its own name. */
export function requestTitle(t: Translate, type: RequestType): string {
  switch (type) {
    case 'SALARY_ADVANCE':
      return t('hr.requests.advance');
    case 'STAFF_LOAN':
      return t('hr.requests.loan');
    case 'LEAVE':
      return localizedCopy('work.leave');
    case 'COMPLAINT':
      return t('hr.requests.complaint');
    case 'SUGGESTION':
      return t('hr.requests.suggestion');
    default:
      return type;
  }
}

/** How a request stands, in words and in colour. */
export function requestState(
  t: Translate,
  { status = '' }: Pick<EmployeeRequest, 'status'>,
): { label: string; tone: PillTone } {
  // The cases below are in upper case, so 'paid' and 'PAID' give the same pill.
  const state = status.toUpperCase();
  switch (state) {
    case 'REQUESTED':
      return { label: t('hr.requests.statusRequested'), tone: 'info' };
    case 'OFFERED':
      return { label: t('hr.requests.statusOffered'), tone: 'warning' };
    case 'PROPOSED':
      return { label: 'PROPOSAL YA BOSS', tone: 'warning' };
    case 'ACCEPTED':
      return { label: t('hr.requests.statusAccepted'), tone: 'info' };
    case 'PROPOSAL_ACCEPTED':
      return { label: 'PROPOSAL IMEKUBALIWA', tone: 'info' };
    case 'PENDING_FINAL_APPROVAL':
      return { label: 'INASUBIRI FINAL APPROVAL', tone: 'info' };
    case 'APPROVED':
      return { label: 'APPROVED', tone: 'success' };
    case 'PAID':
      return { label: t('hr.requests.statusPaid'), tone: 'success' };
    case 'RESPONDED':
      return { label: t('hr.requests.statusResponded'), tone: 'success' };
    case 'DECLINED':
      return { label: t('hr.requests.statusDeclined'), tone: 'muted' };
    case 'PROPOSAL_DECLINED':
      return { label: localizedCopy('work.proposalRejected'), tone: 'muted' };
    case 'REJECTED':
      return { label: t('hr.requests.statusRejected'), tone: 'danger' };
    default:
      // An unknown 'on_hold' becomes the label 'ON_HOLD' in the neutral tone. A missing status
      // ends here as well.
      return { label: state, tone: 'neutral' };
  }
}
