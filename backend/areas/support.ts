/*
 * Serves support cases over HTTP: people list, open, read and write in their own, while holders of
 * the `support.manage` right do so in everybody's and can close them. A call for one case first
 * looks the record up and compares its owner with the caller, and only then reads or changes
 * anything. Records and messages pass through `shown` and `shownMessage` on their way out, which
 * drop internal fields and turn a stored file path into an address. A closed case can still be
 * read, but takes no new messages.
 */
import type { SupportCase, SupportCaseMessage } from '@/api/support';
import { SUPPORT_CATEGORIES } from '@/rules/support';
import { choice, text } from '../core/body';
import { markRead, noticesOf, type NotificationRecord } from '../core/notify';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import {
  CASE_FILES,
  caseMessagesOf,
  casesOf,
  isForDoctor,
  pageOfCases,
  openCase,
  writeInCase,
  type StoredCase,
  type StoredCaseMessage,
} from '../shared/supportRecords';

const LONGEST_MESSAGE = 3000;

/** Questions of people who are signed in, to the support team and to a doctor, and the talk about each. */
export const support: Area = {
  install(service) {
    const { rest } = service;
    const isAgent = (call: Call<'user'>) => service.panels.permits(call, 'support.manage');

    // Both paths get the same two handlers. `forDoctor` decides which cases a list holds and what
    // kind of case a new one becomes, so a doctor's case does not turn up in the ordinary list.
    for (const [path, forDoctor] of [
      ['/support/cases', false],
      ['/support/doctor/cases', true],
    ] as const) {
      rest('GET', path, { access: 'user' }, (call) => {
        // An agent's list drops the owner condition but keeps the split between doctor and
        // support.
        const everybodys = isAgent(call);
        const { cases, pagination } = pageOfCases(
          casesOf(service).filter(
            (one) => (everybodys || one.userId === call.account.id) && isForDoctor(one) === forDoctor,
          ),
          call.query,
          { forStaff: everybodys },
        );
        return { cases: cases.map(shown), pagination };
      });

      rest('POST', path, { access: 'user' }, (call) =>
        service.once(call, () => {
          const message = text(call.body, 'message', LONGEST_MESSAGE);
          // A doctor's case gets its category here, and one sent in the body is not read; an
          // ordinary case must name one of SUPPORT_CATEGORIES.
          const kind = forDoctor
            ? { category: 'Doctor Help', caseType: 'health_doctor' }
            : { category: choice(call.body, 'category', SUPPORT_CATEGORIES) };
          return shown(openCase(service, call.account, kind, message));
        }),
      );
    }

    const caseOf = (call: Call<'user'>): StoredCase => {
      const found = existingCase(service, call.params.id);
      // Somebody else's case gets the same 404 as a missing one, so the answer does not tell that
      // the id exists.
      if (found.userId !== call.account.id && !isAgent(call)) throw noSuchCase();
      return found;
    };

    rest('GET', '/support/cases/:id/messages', { access: 'user' }, (call) => {
      const found = caseOf(call);
      // Matches the caller's own notices, not the case owner's: an agent who reads a case leaves
      // the owner's notice unread.
      const tellsOfIt = ({ userId, supportCaseId }: NotificationRecord) =>
        userId === call.account.id && supportCaseId === found.id;
      markRead(service.store, noticesOf(service.store).filter(tellsOfIt));
      const messages = caseMessagesOf(service)
        .filter(({ caseId }) => caseId === found.id)
        .sort((one, other) => one.createdAt.localeCompare(other.createdAt));
      return { case: shown(found), messages: messages.map((message) => shownMessage(service, message)) };
    });

    rest('POST', '/support/cases/:id/messages', { access: 'user' }, (call) =>
      service.once(call, () => {
        const found = caseOf(call);
        // Checked before the body is read, so a closed case answers 409 even to a malformed
        // message.
        if (found.status === 'closed') throw new Refusal(409, 'CASE_CLOSED', CLOSED);
        // The role follows the right to manage support, not ownership: an agent who writes in a
        // case of their own is still 'admin'.
        const role = isAgent(call) ? 'admin' : 'user';
        return shownMessage(
          service,
          writeInCase(service, found, call.account, role, readMessage(service, found, call)),
        );
      }),
    );

    rest(
      'POST',
      '/support/cases/:id/close',
      { access: 'admin', permission: 'support.manage' },
      ({ params }) => {
        const found = existingCase(service, params.id);
        // Closing twice is harmless: the second call returns the case as it is, without a new
        // `updatedAt` or a second notice to the owner.
        if (found.status === 'closed') return shown(found);
        const closed = casesOf(service).patch(found.id, { status: 'closed', updatedAt: service.clock.iso() });
        service.notify(found.userId, {
          type: 'support_closed',
          title: found.ticketNumber ?? found.category,
          message: CASE_CLOSED_NOTICE,
          supportCaseId: found.id,
        });
        return shown(closed);
      },
    );
  },
};

function existingCase(service: Service, id = ''): StoredCase {
  const found = casesOf(service).get(id);
  if (!found) throw noSuchCase();
  return found;
}

/**
 * Reads NO_SUCH_CASE, which is declared further down. That works because the body runs on a
 * request, after the module has loaded.
 */
const noSuchCase = () => new Refusal(404, 'CASE_NOT_FOUND', NO_SUCH_CASE);

function readMessage({ files }: Service, { id }: StoredCase, { body }: Call<'user'>) {
  const message = text(body, 'message', LONGEST_MESSAGE);
  // Without `attachmentType` the message is plain text, and the other attachment fields in the
  // body are ignored.
  if (body.attachmentType === undefined) return { message, type: 'text' as const };
  const attachmentStoragePath = text(body, 'attachmentStoragePath');
  // Whoever reads the message gets the file's address: it must not be that of another case's file.
  const isOfCase = attachmentStoragePath.startsWith(`${CASE_FILES}${id}/`);
  // The slash after the id matters: without it, the prefix for case 12 would also fit a file of
  // case 123. The file must exist too, so an upload has to come before its message.
  if (!isOfCase || !files.get(attachmentStoragePath))
    throw new Refusal(400, 'UNKNOWN_ATTACHMENT', NO_SUCH_FILE);
  return {
    message,
    type: choice(body, 'type', ['text', 'image', 'audio']),
    attachmentType: choice(body, 'attachmentType', ['image', 'document', 'audio']),
    attachmentStoragePath,
    attachmentName: text(body, 'attachmentName', 200),
    ...(body.attachmentType === 'audio' && { audioDuration: Number(body.audioDuration) || 0 }),
  };
}

/**
 * Takes out two fields and passes on the rest, so a field added to StoredCase reaches the client
 * unless it is named here.
 */
const shown = ({ userId: _userId, aiConversationId: _talk, ...record }: StoredCase): SupportCase => record;

function shownMessage({ files }: Service, record: StoredCaseMessage): SupportCaseMessage {
  const { caseId: _caseId, attachmentStoragePath: path, ...message } = record;
  // The address is made at each reading and not stored. If the file is gone, the message still
  // comes, with its attachment name and type but no `attachmentUrl`.
  return path && files.get(path) ? { ...message, attachmentUrl: files.address(path) } : message;
}

const NO_SUCH_CASE = {
  sw: 'Ombi hili la msaada halijapatikana.',
  en: 'This support case was not found.',
  fr: 'Cette demande d’assistance est introuvable.',
};
const CLOSED = {
  sw: 'Mazungumzo haya yamefungwa. Fungua ombi jipya kama unahitaji msaada zaidi.',
  en: 'This conversation is closed. Open a new request if you need more help.',
  fr: 'Cette conversation est fermée. Ouvrez une nouvelle demande si vous avez encore besoin d’aide.',
};
const NO_SUCH_FILE = {
  sw: 'Faili haijapokelewa. Itume tena.',
  en: 'The file was not received. Send it again.',
  fr: 'Le fichier n’a pas été reçu. Envoyez-le à nouveau.',
};
const CASE_CLOSED_NOTICE = {
  sw: 'Ombi lako la msaada limekamilika na kufungwa.',
  en: 'Your support request is finished and closed.',
  fr: 'Votre demande d’assistance est terminée et fermée.',
};
