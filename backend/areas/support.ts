import type { SupportCase, SupportCaseMessage } from '@/api/support';
import type { Account } from '../core/account';
import { Refusal } from '../core/refusal';
import type { Area, Service } from '../core/service';
import type { StoredRecord } from '../core/store';

/** A question to the support team or to a doctor, with the id of who asked. */
type StoredCase = SupportCase & { userId: string };
type StoredCaseMessage = StoredRecord & SupportCaseMessage & { caseId: string };

export const casesOf = ({ store }: Service) => store.collection<StoredCase>('support_cases');
export const caseMessagesOf = ({ store }: Service) => store.collection<StoredCaseMessage>('support_messages');

const isForDoctor = ({ caseType }: SupportCase) => caseType === 'health_doctor';

export const support: Area = {
  install(service) {
    const { rest } = service;

    const list = (account: Account, forDoctor: boolean, limit: string | undefined) => {
      const size = Number(limit) || 100;
      const found = casesOf(service)
        .filter((one) => one.userId === account.id && isForDoctor(one) === forDoctor)
        .sort((one, other) => ((one.updatedAt ?? '') < (other.updatedAt ?? '') ? 1 : -1));
      return { cases: found.slice(0, size), pagination: { limit: size, hasMore: found.length > size } };
    };

    rest('GET', '/support/cases', { access: 'user' }, ({ account, query }) =>
      list(account, false, query.limit),
    );
    rest('GET', '/support/doctor/cases', { access: 'user' }, ({ account, query }) =>
      list(account, true, query.limit),
    );

    rest('GET', '/support/cases/:id/messages', { access: 'user' }, (call) => {
      const found = casesOf(service).get(call.params.id ?? '');
      if (found?.userId !== call.account.id) throw new Refusal(404, 'CASE_NOT_FOUND', NO_SUCH_CASE);
      const messages = caseMessagesOf(service)
        .filter(({ caseId }) => caseId === found.id)
        .sort((one, other) => (one.createdAt < other.createdAt ? -1 : 1));
      return { case: found, messages };
    });
  },
};

const NO_SUCH_CASE = {
  sw: 'Ombi hili la msaada halijapatikana.',
  en: 'This support case was not found.',
  fr: 'Cette demande d’assistance est introuvable.',
};
