/*
 * Lets administrators answer two kinds of support ticket from people who cannot get into their
 * accounts. A review of lost numbers only stores an approval with a time window and moves nothing
 * by itself; a Start Key takes effect at once, as a temporary PIN on the account. Both calls find
 * the ticket by number and kind, ask for a reason and identity checks, and let mayGiveBack object
 * before an account is touched. Both end by signing the log and updating the ticket. A ticket and
 * its Start Key are tied together only by the key's expiry time, which stands in the ticket and in
 * the credentials.
 */
import { randomUUID } from 'node:crypto';
import { copyTextsOf } from '@/content/copyCatalogue';
import { normalizeUser } from '@/rules/accounts';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import { FORGOT_PIN, LOST_NUMBERS } from '@/rules/support';
import type { Account } from '../core/account';
import { choice, optionalText, text, type Body } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import { credentialsOf, isTemporaryPinLive, randomPin, setTemporaryPin } from '../shared/people/credentials';
import {
  accountMovedFrom,
  moveToNumber,
  requireFreeNumber,
  shutOutOthers,
  whyNotGiveBack,
} from '../shared/people/handBack';
import { accountByPhone, accountsOf } from '../shared/people/accounts';
import { isApprovalLive, recoveriesOf, ticketsOf, type StoredTicket } from '../shared/supportRecords';

/**
 * A Start Key opens the account for 24 hours, that is 86,400,000 ms.
 */
const START_KEY_MS = 24 * 3600_000;
/** So long the owner has to say that the account is not to go to another number. */
const OBJECTION_MS = 24 * 3600_000;
/**
 * Counted from the approval, like the objection time, so of the seven days six are left once the
 * first 24 hours are over.
 */
const APPROVAL_MS = 7 * 24 * 3600_000;

/** Administrators give people back their accounts: to a new number, or with a temporary PIN. */
export const accountAccess: Area = {
  install(service) {
    // "as const" keeps the access as the literal 'admin' rather than a string, which is what lets
    // the handlers take a Call<'admin'>.
    const rules = { access: 'admin', permission: 'accountRecovery.manage' } as const;
    service.rest('POST', '/phone-aliases/admin/recovery/:ticketNumber/review', rules, (call) =>
      reviewRecovery(service, call),
    );
    service.rest('POST', '/phone-aliases/admin/start-key/:ticketNumber/issue', rules, (call) =>
      issueStartKey(service, call),
    );
  },
};

/**
 * Approving stores or renews the recovery under the ticket's number; either other decision removes
 * it. The ticket and the log then record the decision, whichever it was.
 */
function reviewRecovery(service: Service, call: Call<'admin'>) {
  const ticket = ticketOf(service, call, LOST_NUMBERS);
  const decision = choice(call.body, 'decision', ['APPROVE', 'NEEDS_MORE_INFORMATION', 'REJECT']);
  // One identity check is enough here, while a Start Key needs two: an approval still leaves the
  // owner time to object, and a key works immediately.
  const review = readReview(call.body, 1);
  const recoveries = recoveriesOf(service);
  // The ticket's number is also the id of its recovery, so a ticket has one recovery at most and a
  // new approval replaces the earlier one.
  const id = ticket.ticketNumber;
  // Comes before both branches, since one would overwrite the completed recovery and the other
  // would remove it.
  if (recoveries.get(id)?.status === 'completed') throw new Refusal(409, 'RECOVERY_COMPLETED', DONE_ALREADY);

  if (decision === 'APPROVE') {
    const account = accountsOf(service.store).get(text(call.body, 'accountId', 128));
    // A closed account keeps its emptied record, so finding one is not enough.
    if (!account || account.deleted) throw new Refusal(404, 'ACCOUNT_NOT_FOUND', NO_SUCH_ACCOUNT);
    mayGiveBack(service, call.account, account);
    requireFreeNumber(service, account, ticket.newPhone ?? '');
    // Must be read before the put below, which replaces the record under this id.
    const earlier = recoveries.get(id);
    // Whoever never got the answer approves once more: a second warning would frighten the owner.
    const isRepeat = earlier?.accountId === account.id && isApprovalLive(service, earlier);
    // Approved on Monday at 10:00, it opens on Tuesday at 10:00 and ends the next Monday. Approved
    // again on Wednesday for the same account, it still opens from Tuesday but now ends the
    // Wednesday after. For a different account both times start afresh, and that account's owner
    // is told.
    recoveries.put({
      id,
      accountId: account.id,
      status: 'approved',
      opensAt: isRepeat ? earlier.opensAt : service.clock.iso(OBJECTION_MS),
      expiresAt: service.clock.iso(APPROVAL_MS),
    });
    if (!isRepeat) {
      service.notify(account.id, {
        type: 'account_recovery_approved',
        title: RECOVERY_TITLE,
        message: GOES_TO_ANOTHER_NUMBER,
      });
    }
  } else {
    // An approval that was a mistake opens nothing any more.
    recoveries.remove(id);
  }
  // A rejection or a question may come without an account; the one already noted in the ticket is
  // then kept. An empty string counts as none.
  const recoveryAccountId = optionalText(call.body, 'accountId', 128) || ticket.recoveryAccountId;
  // The ticket is stored under its own id, unlike the recovery, which goes by the ticket's number.
  ticketsOf(service).patch(ticket.id, {
    recoveryState: STATES[decision],
    recoveryAccountId,
    updatedAt: service.clock.iso(),
  });
  sign(service, call, ticket, { action: decision, accountId: recoveryAccountId, ...review });
  return { recoveryState: STATES[decision] };
}

/**
 * The keys must be the same words as the choices that reviewRecovery accepts for "decision".
 */
const STATES = {
  APPROVE: 'RECOVERY_APPROVED',
  NEEDS_MORE_INFORMATION: 'MORE_INFORMATION',
  REJECT: 'RECOVERY_REJECTED',
};

/**
 * Refusals come first, then the message to the owner, the move of the number, the new PIN, the log
 * and the ticket. The key is handed over in this answer alone, so whoever loses it has to rotate
 * it.
 */
function issueStartKey(service: Service, call: Call<'admin'>) {
  const ticket = ticketOf(service, call, FORGOT_PIN);
  if (ticket.status === 'closed') throw new Refusal(409, 'CASE_CLOSED', CLOSED);
  const review = readReview(call.body, 2);
  // Where an account has moved away from this number, that account is meant, even if
  // accountByPhone would find another one under the number.
  const moved = accountMovedFrom(service, ticket.phone);
  const account = moved ?? accountByPhone(service, ticket.phone);
  if (!account) throw new Refusal(404, 'ACCOUNT_NOT_FOUND', UNKNOWN_NUMBER);
  // It may have been mistyped, or have passed to somebody else, who would get the account.
  if (!moved && account.phone !== ticket.phone) {
    // accountByPhone also finds an account by its second number, in which case account.phone
    // differs from the ticket's. A moved account differs as well, but rightly so, and is let
    // through.
    throw new Refusal(409, 'SECOND_NUMBER', firstNumberOnly(account));
  }
  mayGiveBack(service, call.account, account);

  // Three cases follow. A live key of this ticket is replaced only on request; one of another open
  // ticket has to be rotated there; one of a closed ticket is simply replaced.
  const opening = ticketWithLiveKey(service, account.id, ticket.phone);
  const isLive = opening?.id === ticket.id;
  if (isLive && call.body.rotate !== true) throw new Refusal(409, 'START_KEY_LIVE', ROTATE_IT);
  if (opening && !isLive && opening.status !== 'closed') {
    // A closed ticket must not block the way, because it accepts no rotation itself and the
    // customer would have to wait until its key runs out.
    throw new Refusal(409, 'START_KEY_ELSEWHERE', rotateThere(opening.ticketNumber));
  }

  // Only now: with the PIN, the account's phones are signed out, and hear of nothing any more.
  if (!opening) {
    // Sent with the first key only. Neither a rotation nor the replacement of a closed ticket's
    // key sends it again.
    service.notify(account.id, { type: 'system', title: RECOVERY_TITLE, message: RECOVERY_APPROVED });
  }
  // The customer writes from the ticket's number, so a moved account returns to it along with the
  // new key.
  if (moved) moveToNumber(service, account.id, ticket.phone);
  const startKey = randomPin();
  // This exact time goes into the ticket below. ticketWithLiveKey compares the two for equality,
  // so it must not be rounded or worked out a second time.
  const expiresAt = setTemporaryPin(service, account.id, startKey, START_KEY_MS);
  shutOutOthers(service, account.id);
  // The log entry comes first because the ticket takes over its id and time, so that both tell of
  // the same moment.
  const signature = sign(service, call, ticket, {
    action: isLive ? 'START_KEY_ROTATED' : 'START_KEY_ISSUED',
    accountId: account.id,
    ...review,
  });
  // Name and role are copied as they are now; a later change to the administrator's account does
  // not alter who the ticket says issued the key.
  ticketsOf(service).patch(ticket.id, {
    startKeyState: 'ISSUED',
    startKeyIssuedBy: call.account.id,
    startKeyIssuedByName: normalizeUser(call.account).fullName,
    startKeyIssuedByRole: call.account.adminRole,
    startKeyIssuedAt: signature.at,
    startKeyExpiresAt: expiresAt,
    startKeySignatureId: signature.id,
    updatedAt: signature.at,
  });
  return { startKey, expiresAt, signature: { id: signature.id } };
}

/** The ticket of this number whose Start Key opens the account now, if that is how it opens. */
function ticketWithLiveKey(service: Service, id: string, phone: string): StoredTicket | undefined {
  const { temporaryPinExpiresAt } = credentialsOf(service, id);
  // Without this check, an account with no temporary PIN could match a ticket that never had a
  // key, as two missing times are equal.
  if (!isTemporaryPinLive(service, id)) return undefined;
  // If ticket A got a key that ends at 10:00 and B a later one that ends at 12:00, the credentials
  // say 12:00 and only B is found. A temporary PIN given in some other way fits no ticket.
  return ticketsOf(service).find(
    (one) => one.phone === phone && one.startKeyExpiresAt === temporaryPinExpiresAt,
  );
}

function ticketOf(service: Service, call: Call<'admin'>, category: string): StoredTicket {
  const ticket = ticketsOf(service).find(({ ticketNumber }) => ticketNumber === call.params.ticketNumber);
  // A ticket of the other kind gets the same answer as an unknown number, so a forgotten PIN
  // cannot be handled as lost numbers, or the reverse.
  if (ticket?.category !== category) throw new Refusal(404, 'CASE_NOT_FOUND', NO_SUCH_TICKET);
  return ticket;
}

/** Why, and by what the person was recognised. */
function readReview(body: Body, leastChecks: number) {
  const reason = text(body, 'reason', 2000);
  // Anything but a list counts as no checks, and blank entries are dropped: [' ', 'ID card'] is
  // one check, enough for a review but not for a Start Key.
  const checks = Array.isArray(body.verificationChecks)
    ? body.verificationChecks.map((check) => String(check).trim()).filter(Boolean)
    : [];
  if (reason.length < SHORTEST_REASON.accountRecovery || checks.length < leastChecks)
    throw new Refusal(400, 'REVIEW_INCOMPLETE', SAY_WHY);
  return { reason, checks };
}

/**
 * Turns the refusal that whyNotGiveBack returns into a thrown one, so both callers stop before
 * they change anything.
 */
function mayGiveBack(service: Service, admin: Account, account: Account): void {
  const refusal = whyNotGiveBack(service, admin, account);
  if (refusal) throw refusal;
}

/** Writes down who did what for whom; the key itself is never written anywhere. */
function sign(
  { store, clock }: Service,
  { account }: Call<'admin'>,
  { ticketNumber }: StoredTicket,
  what: { action: string; accountId?: string; reason: string; checks: string[] },
) {
  // Each signature has an id of its own, so repeated decisions on one ticket stand side by side in
  // the log.
  const signature = { id: randomUUID(), ticketNumber, adminId: account.id, at: clock.iso(), ...what };
  // Hands back the stored entry, whose id and time issueStartKey copies into the ticket.
  return store.collection<typeof signature>('account_access_log').put(signature);
}

const NO_SUCH_TICKET = {
  sw: 'Ticket hii haijapatikana, au ni ya aina nyingine.',
  en: 'This ticket was not found, or is of another kind.',
  fr: 'Ce ticket est introuvable ou d’un autre type.',
};
const DONE_ALREADY = {
  sw: 'Mteja amekwisha kurudishiwa akaunti yake kwa ticket hii.',
  en: 'The customer has already got the account back with this ticket.',
  fr: 'Le client a déjà récupéré son compte avec ce ticket.',
};
const NO_SUCH_ACCOUNT = {
  sw: 'Hakuna akaunti yenye ID hiyo.',
  en: 'No account has that ID.',
  fr: 'Aucun compte n’a cet ID.',
};
const UNKNOWN_NUMBER = {
  sw: 'Hakuna akaunti yenye namba ya ticket hii.',
  en: 'No account has the number of this ticket.',
  fr: 'Aucun compte n’a le numéro de ce ticket.',
};
const CLOSED = {
  sw: 'Ticket hii imefungwa.',
  en: 'This ticket is closed.',
  fr: 'Ce ticket est fermé.',
};
const ROTATE_IT = {
  sw: 'Start Key ya ticket hii bado inafanya kazi. Ibadilishe ukihitaji nyingine.',
  en: 'The Start Key of this ticket still works. Rotate it if you need another one.',
  fr: 'La Start Key de ce ticket est encore valable. Renouvelez-la s’il vous en faut une autre.',
};
const SAY_WHY = {
  sw: 'Andika sababu na uhakiki wa utambulisho uliofanyika.',
  en: 'Enter the reason and the identity checks performed.',
  fr: 'Saisissez le motif et les vérifications d’identité effectuées.',
};
/**
 * Names the other ticket, because only there is a rotation accepted while that ticket is open.
 */
const rotateThere = (ticketNumber: string) => ({
  sw: `Start Key ya ${ticketNumber} bado inafungua akaunti hii. Ibadilishe kwenye ticket hiyo.`,
  en: `The Start Key of ${ticketNumber} still opens this account. Rotate it in that ticket.`,
  fr: `La Start Key de ${ticketNumber} ouvre encore ce compte. Renouvelez-la dans ce ticket.`,
});
/**
 * Taken from the catalogue, so that the advice below quotes the topic in the same words as the
 * catalogue has it.
 */
const NO_NUMBERS = copyTextsOf('manual.supportNoNumbers');
const firstNumberOnly = ({ fullName, phone }: Account) => ({
  sw: `Hii ni namba ya pili ya akaunti ya ${fullName}. Start Key hutolewa kwa namba ya kwanza pekee: ${phone}. Mteja mwenye laini hiyo aandike tena kwa namba hiyo. Asiye nayo aandike chini ya “${NO_NUMBERS.sw}”: namba ya kwanza kama ya zamani, na hii kama mpya. Mteja asiyelijua jina wala namba hiyo, mpigie mwenye akaunti: anaweza kuondoa namba ya pili.`,
  en: `This is the second number of the account of ${fullName}. A Start Key is made for the first one only: ${phone}. A customer who has that SIM should write again with that number. Without it, they should write under “${NO_NUMBERS.en}”, with the first number as the old one and this one as the new one. If the customer knows neither that name nor that number, call the owner, who can remove the second number.`,
  fr: `Ce numéro est le second du compte de ${fullName}. Une Start Key n’est créée que pour le premier : ${phone}. Le client qui a cette SIM doit réécrire avec ce numéro-là. Sinon, il doit écrire sous « ${NO_NUMBERS.fr} », avec le premier numéro comme ancien et celui-ci comme nouveau. S’il ne connaît ni ce nom ni ce numéro, appelez le titulaire du compte, qui peut retirer le second numéro.`,
});
const RECOVERY_TITLE = {
  sw: 'Urejeshaji wa akaunti',
  en: 'Account recovery',
  fr: 'Récupération du compte',
};
/**
 * The 24 hours are written out in three languages and must change together with OBJECTION_MS.
 */
const GOES_TO_ANOTHER_NUMBER = {
  sw: 'Saa 24 baada ya ujumbe huu, akaunti yako itahamia kwenye namba nyingine. Kama si wewe uliyeomba, andika kwenye Kituo cha Msaada kabla ya hapo.',
  en: '24 hours after this message, your account goes to another number. If you did not ask for it, write to the Help Center before then.',
  fr: '24 heures après ce message, votre compte passera à un autre numéro. Si vous ne l’avez pas demandé, écrivez au centre d’aide avant cela.',
};
const RECOVERY_APPROVED = {
  sw: 'Ombi la kurudisha akaunti yako limeidhinishwa. Kama si wewe uliyeomba, wasiliana na support mara moja.',
  en: 'The request to recover your account was approved. If you did not ask for it, contact support at once.',
  fr: 'La demande de récupération de votre compte a été approuvée. Si elle ne vient pas de vous, contactez le support immédiatement.',
};
