/*
 * Lets a person who cannot sign in raise a support ticket with a screenshot, and lets agents with
 * support.manage list, read and work on those tickets. A public call goes through raiseTicket,
 * which finds the same fresh ticket again or stores a new one, and answers with its number and, if
 * a screenshot is announced, its upload token. The upload route wants both back. What agents
 * receive passes through shown, which takes out the token and guards the phone numbers of a claim.
 * Where one ticket is returned, inDetail adds marks of the claimed account for an agent who may
 * give it back.
 */
import { randomUUID } from 'node:crypto';
import type { PreloginSupportCase } from '@/api/support';
import { readLoginPhone } from '@/rules/phones';
import { normalizeUser } from '@/rules/accounts';
import { hasAdminPermission } from '@/rules/routeGroups';
import { containsSecretCredential, FORGOT_PIN, LOST_NUMBERS, PRELOGIN_CATEGORIES } from '@/rules/support';
import type { Account } from '../core/account';
import { choice, flag, optionalText, text, type Body } from '../core/body';
import { receivedFile, fileName } from '../core/receivedFile';
import { Refusal } from '../core/refusal';
import type { Area, Service } from '../core/service';
import { accountByPhone, accountsOf, invalidPhone, maskPhone } from '../shared/people/accounts';
import { accountMovedFrom, ownerMarksOf, whyNotGiveBack } from '../shared/people/handBack';
import {
  newTicketNumber,
  pageOfCases,
  publicHandoffsOf,
  ticketsOf,
  type StoredTicket,
} from '../shared/supportRecords';

/** How long the same words from the same number are the same call for help, sent again. */
const SAME_CALL_MS = 15 * 60_000;
/**
 * Bounds the notes as sent and again after merging, where both texts and the line break between
 * them count.
 */
const LONGEST_NOTES = 4000;

/** Calls for help from people who cannot sign in, and the administrators' work on them. */
export const preloginSupport: Area = {
  install(service) {
    const { rest } = service;
    // Enough for the three agent routes. What concerns the recovery of an account needs
    // accountRecovery.manage as well, which shown and inDetail check for the agent who asks.
    const agents = { access: 'admin', permission: 'support.manage' } as const;

    // A call that is sent again gets the number and token of the first ticket, so a person whose
    // first answer got lost can still upload the screenshot.
    rest('POST', '/support/public/cases', { access: 'public' }, ({ body }) => {
      const { ticketNumber, uploadToken } = raiseTicket(service, body);
      return { ticketNumber, ...(body.hasScreenshot === true && { screenshotUploadToken: uploadToken }) };
    });

    rest('POST', '/support/public/cases/:ticketNumber/screenshot', { access: 'public' }, (call) => {
      const ticket = ticketsOf(service).find((one) => one.ticketNumber === call.params.ticketNumber);
      const token = call.headers['x-vumaro-support-upload-token'];
      // An unknown number and a wrong token end in the same refusal, so the answer does not tell
      // which of them was wrong. A missing token is refused before the comparison, since two
      // missing values would otherwise count as equal.
      if (!ticket || !token || ticket.uploadToken !== token) {
        throw new Refusal(403, 'UPLOAD_NOT_ALLOWED', NOT_YOURS);
      }
      const { bytes, contentType } = receivedFile(call, 'image');
      if (!contentType.startsWith('image/')) throw new Refusal(400, 'NOT_AN_IMAGE', PICTURES_ONLY);
      // The path depends on the ticket's id alone, so a later upload goes to the same place and
      // the ticket refers to one picture. The sender's file name is kept as a detail on the ticket
      // and takes no part in the path.
      const screenshotPath = `attachments/support/prelogin/${ticket.id}/screenshot`;
      const { size } = service.files.put(screenshotPath, bytes, contentType);
      ticketsOf(service).patch(ticket.id, {
        screenshotUploaded: true,
        screenshotPath,
        screenshotFileName: fileName(call),
        screenshotContentType: contentType,
        screenshotSize: size,
        updatedAt: service.clock.iso(),
      });
      return { uploaded: true };
    });

    rest('GET', '/support/prelogin/cases', agents, ({ query, account }) => {
      const { cases, pagination } = pageOfCases(ticketsOf(service).all(), query, { forStaff: true });
      return { cases: cases.map((ticket) => shown(service, ticket, account)), pagination };
    });

    // Turns an unknown id into a 404, so the routes below can use the ticket without a check of
    // their own.
    const ticketOf = (id = '') => {
      const ticket = ticketsOf(service).get(id);
      if (!ticket) throw new Refusal(404, 'CASE_NOT_FOUND', NO_SUCH_TICKET);
      return ticket;
    };

    rest('GET', '/support/prelogin/cases/:id', agents, ({ params, account }) => ({
      case: inDetail(service, ticketOf(params.id), account),
    }));

    rest('PATCH', '/support/prelogin/cases/:id', agents, ({ params, body, account }) => {
      const ticket = ticketOf(params.id);
      // Closing a closed ticket again answers as if it had worked but writes nothing, so the time
      // and name of the first closing stay. Other changes, notes included, are refused.
      if (ticket.status === 'closed') {
        if (body.status === 'closed') return { case: inDetail(service, ticket, account) };
        throw new Refusal(409, 'CASE_CLOSED', CLOSED);
      }
      // One reading of the clock serves all the time fields, so updatedAt, statusUpdatedAt and
      // closedAt agree exactly after a closing.
      const at = service.clock.iso();
      const change: Partial<StoredTicket> = { updatedAt: at };
      // One request changes either the notes or the status. If supportNotes is present, a status
      // in the same body is not read, and statusUpdatedAt keeps its value.
      if (body.supportNotes === undefined) {
        change.status = choice(body, 'status', ['new', 'in_progress', 'answered', 'closed']);
        change.statusUpdatedAt = at;
        if (change.status === 'closed') {
          change.closedAt = at;
          change.closedByAdminName = normalizeUser(account).fullName;
        }
      } else {
        change.supportNotes = readNotes(ticket, body);
      }
      return { case: inDetail(service, ticketsOf(service).patch(ticket.id, change), account) };
    });
  },
};

/**
 * Reads and checks the fields first, then looks for the same call sent before, and stores a new
 * ticket if there is none. A refusal on the way leaves no ticket behind.
 */
function raiseTicket(service: Service, body: Body): StoredTicket {
  const category = choice(body, 'category', PRELOGIN_CATEGORIES);
  const phone = phoneOf(body, 'phone');
  const message = text(body, 'message', 2000);
  if (message.length < 5) throw new Refusal(400, 'MESSAGE_TOO_SHORT', SAY_MORE);
  // Agents read the message later, so one that contains a PIN or password is turned away here
  // instead of being stored.
  if (containsSecretCredential(message)) throw new Refusal(400, 'SECRET_IN_MESSAGE', NO_SECRETS);
  const name = optionalText(body, 'name', 100);
  const screenshotExpected = flag(body, 'hasScreenshot');

  // The call carries no key of its own, so a person whose answer got lost is known by the same words.
  const since = service.clock.iso(-SAME_CALL_MS);
  // A repeat must match in category, phone, name and message, and for lost numbers in the new
  // phone too. With a ticket raised at 10:00, the same words at 10:14 find it, while at 10:15 they
  // open another. They also do so once an agent has moved the ticket on from "new". ISO times in
  // one format sort as text in order of time, so comparing strings is enough.
  const sentBefore = ticketsOf(service).find(
    (one) =>
      one.status === 'new' &&
      (one.createdAt ?? '') > since &&
      [one.category, one.phone, one.name, one.message].join('\n') ===
        [category, phone, name, message].join('\n') &&
      (one.newPhone ?? '') === (category === LOST_NUMBERS ? phoneOf(body, 'newPhone') : ''),
  );
  // The screenshot flag is the one answer that may differ in a repeat. The creation time stays, so
  // repeats do not stretch the fifteen minutes.
  if (sentBefore) return ticketsOf(service).patch(sentBefore.id, { screenshotExpected });

  // An unknown or missing token yields no handoff, and the ticket is then raised without one: help
  // does not depend on it.
  const handoff = publicHandoffsOf(service).get(optionalText(body, 'aiEscalationToken', 200))?.handoff;
  const at = service.clock.iso();
  // The claim is read while this record is being built, before put runs, so a refused claim stores
  // no ticket.
  return ticketsOf(service).put({
    id: randomUUID(),
    ticketNumber: newTicketNumber(service),
    category,
    phone,
    name,
    message,
    status: 'new',
    priority: category === LOST_NUMBERS ? 'high' : 'normal',
    screenshotExpected,
    screenshotUploaded: false,
    uploadToken: randomUUID(),
    createdAt: at,
    updatedAt: at,
    ...(handoff && { aiAssistedEscalation: true, aiHandoff: handoff }),
    ...(category === LOST_NUMBERS && readClaim(service, body, phone, name)),
  });
}

/** What somebody says of an account whose numbers they have lost. */
function readClaim(service: Service, body: Body, phone: string, name: string): Partial<StoredTicket> {
  // The name is optional for other categories, but a claim to an account needs at least three
  // characters.
  if (name.length < 3) throw new Refusal(400, 'NAME_REQUIRED', FULL_NAME);
  const newPhone = phoneOf(body, 'newPhone');
  if (newPhone === phone) throw new Refusal(400, 'NEW_PHONE_REQUIRED', ANOTHER_NUMBER);
  // An omitted second number is fine, but one that is given must be a valid phone.
  const secondary =
    optionalText(body, 'previousSecondaryPhone', 20) && phoneOf(body, 'previousSecondaryPhone');
  // The present holder of the number comes first, then an account that was moved away from it, and
  // last whoever holds the second number. If none is found the ticket is still raised, without an
  // account id, and the caller's answer does not tell.
  const account =
    accountByPhone(service, phone) ??
    accountMovedFrom(service, phone) ??
    (secondary ? accountByPhone(service, secondary) : undefined);
  // The masked copies stay in what agents see, because shown takes the full numbers out of the
  // record.
  return {
    newPhone,
    recoveryState: 'RECOVERY_REQUESTED',
    recoveryAccountId: account?.id,
    recoveryProposedPhoneMasked: maskPhone(newPhone),
    ...(secondary && {
      previousSecondaryPhone: secondary,
      recoveryPreviousSecondaryMasked: maskPhone(secondary),
    }),
  };
}

/**
 * Returns the number as readLoginPhone gives it, not as typed. The checks for a repeat and for an
 * unchanged number compare results of this function, so a number must not reach them by another
 * way.
 */
function phoneOf(body: Body, name: string): string {
  const { phone } = readLoginPhone(text(body, name, 20));
  if (!phone) throw invalidPhone();
  return phone;
}

/** Two people may write at once: what the second one has added goes below notes that they had not seen. */
function readNotes({ supportNotes: stored = '' }: StoredTicket, body: Body): string {
  // Called for its checks alone. Its result is dropped, and the text is taken from the body as it
  // was sent.
  optionalText(body, 'supportNotes', LONGEST_NOTES);
  const typed = String(body.supportNotes);
  // An agent's client sends along the notes it had on screen. Without them it counts as having
  // seen the stored ones, and the typed text replaces those.
  const { shownNotes: shown = stored } = body;
  if (shown === stored) return typed;
  // With "A" shown, "A, B" stored on two lines and "A, C" typed on two lines, the typed text
  // begins with what was shown, so "C" is the addition and the result is A, B, C. If the agent
  // rewrote the shown part, the whole typed text counts as added.
  const added = (typed.startsWith(String(shown)) ? typed.slice(String(shown).length) : typed).trim();
  // The line breaks around both sides make whole lines match, so "call" is not found inside "call
  // back".
  const isThere = (notes: string) => `\n${stored}\n`.includes(`\n${notes}\n`);
  // Nothing new, or a repeat after an answer that got lost.
  if (!added || isThere(typed) || isThere(added)) return stored;
  const notes = `${stored}\n${added}`;
  // Stored notes of 2500 characters and an addition of 1500 make 4001 with the line break, which
  // is refused, and the stored notes stay as they are.
  if (notes.length > LONGEST_NOTES) throw new Refusal(409, 'NOTES_FULL', NOTES_FULL);
  return notes;
}

/** With what the account's owner knows, for whoever may give it back. */
function inDetail(service: Service, ticket: StoredTicket, agent: Account): PreloginSupportCase {
  // The marks are left out if no account is found, if it is deleted, if the agent lacks the
  // permission, or if whyNotGiveBack names a reason. The answer therefore depends on who asks, not
  // just on the ticket.
  const account = claimedAccount(service, ticket);
  const mayGiveBack =
    account &&
    !account.deleted &&
    hasAdminPermission(agent, 'accountRecovery.manage') &&
    !whyNotGiveBack(service, agent, account);
  return {
    ...shown(service, ticket, agent),
    ...(mayGiveBack && { claimedAccount: ownerMarksOf(service, account, ticket) }),
  };
}

/**
 * For lost numbers the account is the one fixed when the ticket was raised. For a forgotten PIN it
 * is looked up again at each reading, so a number that has changed hands since then leads to its
 * present holder. Other categories claim no account.
 */
function claimedAccount(service: Service, ticket: StoredTicket): Account | undefined {
  const { category, phone, recoveryAccountId = '' } = ticket;
  const accounts = accountsOf(service.store);
  if (category === LOST_NUMBERS) return accounts.get(recoveryAccountId);
  if (category !== FORGOT_PIN) return undefined;
  // A second number gets no Start Key.
  return accounts.find((account) => account.phone === phone) ?? accountMovedFrom(service, phone);
}

function shown({ files }: Service, ticket: StoredTicket, agent: Account): PreloginSupportCase {
  // Whatever is not named here goes out to agents with the rest of the record, so a new secret
  // field on the ticket must be added to this list.
  const { uploadToken: _token, newPhone, previousSecondaryPhone: _old, screenshotPath, ...record } = ticket;
  return {
    ...record,
    // Whoever knows it beside the ticket's number can complete an approved recovery.
    ...(hasAdminPermission(agent, 'accountRecovery.manage') && { newPhone }),
    ...(screenshotPath && files.get(screenshotPath) && { screenshotUrl: files.address(screenshotPath) }),
  };
}

const NOTES_FULL = {
  sw: 'Mwenzako ameongeza notes, na sasa nafasi haitoshi. Fupisha zako.',
  en: 'A colleague has added notes, and now there is too little room. Shorten yours.',
  fr: 'Un collègue a ajouté des notes et il manque de la place. Raccourcissez les vôtres.',
};
const NOT_YOURS = {
  sw: 'Huna ruhusa ya kuweka screenshot kwenye ticket hii.',
  en: 'You may not add a screenshot to this ticket.',
  fr: 'Vous ne pouvez pas ajouter de capture à ce ticket.',
};
const PICTURES_ONLY = {
  sw: 'Tuma picha pekee.',
  en: 'Send an image only.',
  fr: 'Envoyez uniquement une image.',
};
const NO_SUCH_TICKET = {
  sw: 'Ticket hii haijapatikana.',
  en: 'This ticket was not found.',
  fr: 'Ce ticket est introuvable.',
};
const CLOSED = {
  sw: 'Ticket hii imefungwa na haibadilishwi tena.',
  en: 'This ticket is closed and can no longer be changed.',
  fr: 'Ce ticket est fermé et ne peut plus être modifié.',
};
const SAY_MORE = {
  sw: 'Eleza tatizo lako vizuri.',
  en: 'Describe your issue clearly.',
  fr: 'Décrivez clairement votre problème.',
};
const NO_SECRETS = {
  sw: 'Ondoa PIN au nenosiri kwenye ujumbe wako.',
  en: 'Remove the PIN or password from your message.',
  fr: 'Retirez le code PIN ou le mot de passe de votre message.',
};
const FULL_NAME = {
  sw: 'Andika jina lako kamili.',
  en: 'Enter your full name.',
  fr: 'Saisissez votre nom complet.',
};
const ANOTHER_NUMBER = {
  sw: 'Andika namba mpya tofauti na ya zamani.',
  en: 'Enter a new number that differs from the old one.',
  fr: 'Saisissez un nouveau numéro différent de l’ancien.',
};
