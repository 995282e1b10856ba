/*
 * Signs people in by phone number and PIN and handles what can change that access: a new PIN, a
 * second number, or a recovery approved by support. Login checks the device and the allowance for
 * guesses before it compares the PIN. Somebody with a temporary PIN gets a limited token, and the
 * route for changing it hands out a full one. Reauthentication also leaves the note that
 * payoutProfiles.ts asks for before payout details may change. Recovery runs through recover,
 * which moves the account to its new number and PIN.
 */
import { readLoginPhone } from '@/rules/phones';
import type { Account } from '../core/account';
import { text, type Body } from '../core/body';
import { ACCOUNT_GONE } from '../core/identity';
import { Refusal } from '../core/refusal';
import type { Area, Service } from '../core/service';
import { say, sayTo } from '../core/words';
import {
  checkOwnPin,
  checkPin,
  checkPinUsable,
  credentialsOf,
  duration,
  hasChosenPin,
  hasPin,
  mustChoosePin,
  newPin,
  saveCredentials,
  setPin,
  STRANGERS,
  temporaryPinOver,
} from '../shared/people/credentials';
import { admitDevice, bindDevice, createDevice, hasOpened, requireDevice } from '../shared/people/devices';
import { offerPanelPassword, passWithPanelPassword } from '../shared/people/emergencySignIn';
import { allowGuess } from '../shared/people/guesses';
import { moveToNumber, refuseMovedNumber, requireFreeNumber, takeOver } from '../shared/people/handBack';
import {
  accountByPhone,
  accountsOf,
  invalidPhone,
  maskPhone,
  secondaryPhonesOf,
} from '../shared/people/accounts';
import { register } from '../shared/people/registration';
import { warnOwner } from '../shared/people/securityNotices';
import { isApprovalLive, recoveriesOf, ticketsOf, type StoredTicket } from '../shared/supportRecords';

export const pinAuth: Area = {
  install(service) {
    const { rest, identities, store } = service;

    rest('POST', '/pin-auth/device/bootstrap', { access: 'public' }, () => createDevice(service));

    rest('POST', '/pin-auth/register', { access: 'public' }, ({ body }) => {
      register(service, body);
      return { registered: true };
    });

    rest('POST', '/pin-auth/login', { access: 'public' }, async ({ body, address }) => {
      const deviceId = requireDevice(service, body);
      const account = accountByPhone(service, text(body, 'phone'));
      // A number without an account counts as strange too, so the address is then part of the
      // tally for guesses. For a device that has opened the account before, only the device is
      // counted.
      const fromStranger = !account || !hasOpened(service, account, body);
      // Others in the same mobile network must not keep the owner out.
      const noteMiss = allowGuess(service, {
        device: deviceId,
        ...(fromStranger && { address, strangersAt: address }),
      });
      // An unknown number costs a guess as well, which limits trying out numbers to see who is
      // registered.
      if (!account) {
        noteMiss();
        throw new Refusal(404, 'ACCOUNT_NOT_FOUND', UNKNOWN_NUMBER);
      }
      admitDevice(service, account, deviceId);
      offerPanelPassword(service, account, deviceId);
      const pin = text(body, 'pin');
      // Devices new to the account share the one key STRANGERS, while a known device goes by its
      // own id. Wrong PINs typed by strangers are thus kept apart from the owner's.
      const triedBy = fromStranger ? STRANGERS : deviceId;
      // Stands outside noteRefusal, so being turned away here is not counted as another wrong
      // guess.
      checkPinUsable(service, account, triedBy);
      noteRefusal(noteMiss, () => checkPin(service, account, pin, triedBy));
      // Comes after the PIN check, so only somebody who typed the right PIN learns that it has run
      // out.
      const temporaryPinExpiresAt = endOfTemporaryPin(service, account);
      // A full session needs both: no operator's PIN, and no choice still due on this device.
      // Where only the choice is due, the limited reply below has no temporaryPinExpiresAt.
      if (!temporaryPinExpiresAt && !mustChoosePin(service, account.id, deviceId)) {
        bindDevice(service, account, deviceId);
        return { customToken: await identities.issue(account) };
      }
      return {
        customToken: await identities.issue(account, { temporaryPin: true }),
        requiresPinChange: true,
        temporaryPinExpiresAt,
      };
    });

    rest('POST', '/pin-auth/admin-emergency/complete', { access: 'public' }, async ({ body }) => {
      const account = passWithPanelPassword(service, body);
      return { customToken: await identities.issue(account), ...service.panels.open(account) };
    });

    rest('POST', '/pin-auth/temporary/change', { access: 'user', temporaryPin: true }, async (call) => {
      const { account, claims, body } = call;
      const deviceId = requireDevice(service, body);
      admitDevice(service, account, deviceId);
      // A full session has to use /pin-auth/change, which asks for the current PIN; this route
      // does not ask for it.
      if (!claims.pin_change_required) {
        throw new Refusal(403, 'PIN_CHANGE_NOT_REQUIRED', NO_TEMPORARY_PIN);
      }
      const pin = newPin(body, 'pin');
      // Throws if the operator's PIN ran out after the sign-in, so a late choice is refused before
      // anything is written.
      const isTemporary = endOfTemporaryPin(service, account) !== undefined;
      // The session outlives the choice. It may repeat one whose answer was lost, but make no other.
      if (isTemporary || !hasChosenPin(service, account.id, deviceId)) {
        // Whoever gave it out, or saw it, would get in with it for good.
        if (hasPin(service, account.id, pin)) throw new Refusal(400, 'PIN_UNCHANGED', SAME_PIN);
        // The phones that were in the account hear it now, and nothing more from here on.
        if (!isTemporary) warnOwner(service, account.id, PIN_CHANGED);
        takeOver(service, account, pin, { deviceId, sid: claims.sid, isFirst: isTemporary });
      } else checkPin(service, account, pin, claims.sid);
      return {
        // A session of its own: the phone signs out of the one with the temporary PIN.
        customToken: await identities.issue(account),
        message: say(call, PIN_SET),
      };
    });

    rest('POST', '/pin-auth/reauthenticate', { access: 'user', idle: true }, async (call) => {
      const { account, claims, body } = call;
      checkOwnPin(service, call, text(body, 'pin'));
      // Other purposes get only the answer that the PIN was right. The credentials are read again
      // after the check and spread, so their other fields are carried over as they stand by then.
      if (body.purpose === 'payout_profile_edit') {
        const payoutPin = { sid: claims.sid, at: service.clock.iso() };
        saveCredentials(service, { ...credentialsOf(service, account.id), payoutPin });
      }
      // The token keeps its sid. With a new one, the sid stored in payoutPin would no longer match
      // the session, and the payout edit that follows would be refused.
      return {
        customToken: await identities.issue(account, { sid: claims.sid }),
        message: say(call, PIN_RIGHT),
      };
    });

    rest('POST', '/pin-auth/change', { access: 'user' }, async (call) => {
      const { account, claims, body } = call;
      // Read before the current PIN is tried, so a new PIN that is not acceptable is refused
      // without that check.
      const pin = newPin(body, 'newPin');
      checkOwnPin(service, call, text(body, 'currentPin'));
      // The typed currentPin has just passed checkOwnPin, so comparing the two texts is enough to
      // tell that nothing would change.
      if (pin === body.currentPin) throw new Refusal(400, 'PIN_UNCHANGED', SAME_PIN);
      setPin(service, account.id, pin);
      // This session is the first to show it: others who guess from now on do not lock it.
      checkPin(service, account, pin, claims.sid);
      warnOwner(service, account.id, PIN_CHANGED);
      // Whoever still uses the old PIN on another device has to show the new one.
      identities.expireSessions(account.id, claims.sid);
      // Carries on under the sid that was named to expireSessions, so this device stays signed in
      // while the others have to sign in again.
      return {
        customToken: await identities.issue(account, { sid: claims.sid }),
        message: say(call, PIN_CHANGED),
      };
    });

    rest('POST', '/pin-auth/secondary', { access: 'user' }, (call) => {
      const { account, body } = call;
      admitDevice(service, account, requireDevice(service, body));
      const phone = text(body, 'phone');
      // The number becomes the record's id, so it must arrive exactly as readLoginPhone writes it.
      // Another spelling of the same number would be stored under a different key.
      if (readLoginPhone(phone).phone !== phone) throw invalidPhone();
      checkOwnPin(service, call, text(body, 'pin'));
      const phones = secondaryPhonesOf(store);
      // The same number may come again, since the answer can get lost.
      const isOwnSecond = phones.get(phone)?.accountId === account.id;
      // Refuses the number of any account, the caller's own first number included. Only the
      // caller's present second number may come again.
      if (!isOwnSecond && accountByPhone(service, phone)) {
        throw new Refusal(409, 'PHONE_IN_USE', NUMBER_TAKEN);
      }
      refuseMovedNumber(service, phone, account.id);
      // An account has one second number, so the earlier one goes before the new one is put. On a
      // repeat the same record is removed and written again, and no second warning is sent.
      for (const earlier of phones.filter((one) => one.accountId === account.id)) phones.remove(earlier.id);
      phones.put({ id: phone, accountId: account.id });
      if (!isOwnSecond) warnOwner(service, account.id, secondNumberAdded(maskPhone(phone)));
      return { message: say(call, SECOND_NUMBER_SET) };
    });

    rest('POST', '/pin-auth/recovery/complete', { access: 'public' }, ({ body, address }) => {
      const deviceId = requireDevice(service, body);
      const [ticketNumber, phone] = [text(body, 'ticketNumber', 20).toUpperCase(), text(body, 'phone', 20)];
      // Who knows one of the two must not find out the other, from however many devices.
      const noteMiss = allowGuess(service, { ticket: ticketNumber, phone, device: deviceId, address });
      // Both values have to match on the same ticket. A wrong ticket number and a wrong phone end
      // in the same refusal and both count as a miss. The ticket number was put in capitals above,
      // so it may be typed in small letters.
      const ticket = ticketsOf(service).find(
        (one) => one.ticketNumber === ticketNumber && one.newPhone === phone,
      );
      if (!ticket) {
        noteMiss();
        throw notApproved();
      }
      return { message: sayTo(recover(service, ticket, body, deviceId), RECOVERED) };
    });

    rest('POST', '/pin-auth/session/activity', { access: 'user' }, ({ account, claims }) =>
      identities.recordActivity({ account, claims }),
    );

    service.control('POST', '/session-expired', ({ body }) => {
      const account = accountsOf(store).get(text(body, 'userId'));
      if (!account) throw new Refusal(404, 'NOT_FOUND', '"userId" must be the id of an account.');
      // The PIN change names its own sid here to keep that session; undefined names none to keep.
      identities.expireSessions(account.id, undefined, 'by-control');
      return { expired: true };
    });
  },
};

/**
 * Counts a miss when the check throws and passes the same refusal on, so the caller's reply does
 * not change. The check must be synchronous: a promise that is rejected later would slip past the
 * catch and not be counted.
 */
function noteRefusal<T>(noteMiss: () => void, check: () => T): T {
  try {
    return check();
  } catch (refusal) {
    noteMiss();
    throw refusal;
  }
}

/** Until when the account's PIN is one from an operator; undefined for a PIN of one's own. Refuses one that is over. */
function endOfTemporaryPin(service: Service, account: Account): string | undefined {
  const { temporaryPinExpiresAt } = credentialsOf(service, account.id);
  // The end itself is already too late: a PIN valid until 12:00:00 is refused at 12:00:00. An
  // account without such a date skips this.
  if (temporaryPinExpiresAt && Date.parse(temporaryPinExpiresAt) <= service.clock.now()) {
    throw temporaryPinOver();
  }
  return temporaryPinExpiresAt;
}

/** Gives the account back to its owner: a new number, a new PIN, and no device of before. */
function recover(service: Service, ticket: StoredTicket, body: Body, deviceId: string): Account {
  const recoveries = recoveriesOf(service);
  const recovery = recoveries.get(ticket.ticketNumber);
  const account = recovery && accountsOf(service.store).get(recovery.accountId);
  const phone = text(body, 'phone');
  // True when this same device has already completed the recovery and is asking again, as after a
  // lost answer. From another device a completed recovery counts as not approved.
  const sentAgain = recovery?.status === 'completed' && recovery.deviceId === deviceId;
  if (!account || (recovery.status !== 'approved' && !sentAgain)) throw notApproved(ticket);
  // Not the code of a deleted account that is signed in: the app would leave for the sign-in without a word.
  if (account.deleted) throw new Refusal(409, 'RECOVERED_ACCOUNT_DELETED', ACCOUNT_GONE);
  // Moves nothing a second time: it only checks that the PIN sent is the one now set. The
  // approval's end and the waiting time no longer matter on this path.
  if (sentAgain) {
    checkPin(service, account, newPin(body, 'pin'), deviceId);
    return account;
  }
  if (!isApprovalLive(service, recovery)) throw new Refusal(403, 'RECOVERY_EXPIRED', APPROVAL_OVER);
  // The number must be in the full form that readLoginPhone gives, as it is about to become the
  // one the account signs in with.
  if (readLoginPhone(phone).phone !== phone) throw invalidPhone();
  requireFreeNumber(service, account, phone);
  const waitMs = Date.parse(recovery.opensAt ?? '') - service.clock.now();
  // Rounded up, so that whoever comes back after the stated time is not too early: with 61 seconds
  // left, the text speaks of 2 minutes.
  if (waitMs > 0) throw new Refusal(403, 'RECOVERY_NOT_OPEN', opensIn(Math.ceil(waitMs / 60_000), ticket));
  // Read before the move. A PIN refused any later would leave the account on its new number with
  // the old PIN.
  const pin = newPin(body, 'pin');
  moveToNumber(service, account.id, phone);
  takeOver(service, account, pin, { deviceId, isFirst: true });
  const move = { formerPhone: account.phone, completedAt: service.clock.iso() };
  // The status and deviceId written here are what sentAgain compares when the same request comes
  // once more.
  recoveries.patch(recovery.id, { status: 'completed', deviceId, ...move });
  ticketsOf(service).patch(ticket.id, { recoveryState: 'RECOVERY_COMPLETED' });
  return account;
}

const UNKNOWN_NUMBER = {
  sw: 'Namba hii haijasajiliwa Vumaro.',
  en: 'This number is not registered with Vumaro.',
  fr: "Ce numéro n'est pas inscrit chez Vumaro.",
};

const NO_TEMPORARY_PIN = {
  sw: 'PIN yako si ya muda. Ibadilishe kwenye Taarifa Zangu.',
  en: 'Your PIN is not a temporary one. Change it in My Information.',
  fr: "Votre PIN n'est pas temporaire. Modifiez-le dans Mes informations.",
};

const PIN_SET = {
  sw: 'PIN yako mpya imewekwa.',
  en: 'Your new PIN has been set.',
  fr: 'Votre nouveau PIN est défini.',
};

const PIN_RIGHT = {
  sw: 'PIN imethibitishwa.',
  en: 'PIN confirmed.',
  fr: 'PIN confirmé.',
};

/**
 * Serves both as the reply to whoever changed the PIN and as the warning to the account's owner,
 * so it has to make sense to either.
 */
const PIN_CHANGED = {
  sw: 'PIN yako imebadilishwa.',
  en: 'Your PIN has been changed.',
  fr: 'Votre PIN a été modifié.',
};

const SAME_PIN = {
  sw: 'PIN mpya lazima iwe tofauti na PIN ya sasa.',
  en: 'The new PIN must be different from your current PIN.',
  fr: 'Le nouveau PIN doit être différent du PIN actuel.',
};

const NUMBER_TAKEN = {
  sw: 'Namba hii tayari inatumika kwenye akaunti.',
  en: 'This number is already used by an account.',
  fr: 'Ce numéro est déjà utilisé par un compte.',
};

const SECOND_NUMBER_SET = {
  sw: 'Namba ya pili imewekwa. Unaweza kuitumia kuingia.',
  en: 'Your second number is set. You can sign in with it.',
  fr: 'Votre second numéro est enregistré. Vous pouvez vous connecter avec.',
};

/**
 * Takes the number already masked, since the warning goes out to the account and need not spell it
 * out in full.
 */
const secondNumberAdded = (phone: string) => ({
  sw: `${phone} sasa inaweza kuingia kwenye akaunti yako.`,
  en: `${phone} can now sign in to your account.`,
  fr: `${phone} peut maintenant se connecter à votre compte.`,
});

const APPROVAL_OVER = {
  sw: 'Idhini ya urejeshaji huu imeisha muda. Omba msaada wa Vumaro waidhinishe tena.',
  en: 'The approval of this recovery has expired. Ask Vumaro support to approve it again.',
  fr: "L'approbation de cette récupération a expiré. Demandez à l'assistance Vumaro de l'approuver de nouveau.",
};

/**
 * Expects whole minutes, which duration turns into words for each language. The ticket number is
 * repeated in the text because the same form asks for it again once the wait is over.
 */
function opensIn(minutes: number, { ticketNumber }: StoredTicket) {
  const { sw, en, fr } = duration(minutes);
  return {
    sw: `Ombi lako limeidhinishwa. Kwa usalama wako akaunti itafunguka baada ya ${sw}. Andika ${ticketNumber}, kisha rudi hapa wakati huo.`,
    en: `Your request is approved. For your safety, the account opens in ${en}. Write down ${ticketNumber}, and come back here then.`,
    fr: `Votre demande est approuvée. Pour votre sécurité, le compte s’ouvrira dans ${fr}. Notez ${ticketNumber}, puis revenez ici à ce moment-là.`,
  };
}

/**
 * The code is the same in both cases and only the text differs. Called without a ticket, when
 * nothing matched, it gives the general text, so nobody learns from it that a ticket exists or was
 * turned down.
 */
function notApproved({ recoveryState = '', status }: Partial<StoredTicket> = {}): Refusal {
  const isTurnedDown =
    ['MORE_INFORMATION', 'RECOVERY_REJECTED'].includes(recoveryState) ||
    // Nobody decides about it any more.
    (status === 'closed' && recoveryState === 'RECOVERY_REQUESTED');
  return new Refusal(403, 'RECOVERY_NOT_APPROVED', isTurnedDown ? NOT_CONFIRMED : NOT_APPROVED);
}

const NOT_CONFIRMED = {
  sw: 'Support haikuweza kuthibitisha akaunti hii ni ya nani. Waandikie tena na ueleze zaidi.',
  en: 'Support could not confirm whose account this is. Write to them again and say more.',
  fr: 'Le support n’a pas pu confirmer à qui est ce compte. Écrivez-lui à nouveau et donnez plus de détails.',
};

/**
 * Names both possible reasons at once, because it answers a recovery that is still pending as well
 * as details that match no ticket.
 */
const NOT_APPROVED = {
  sw: 'Admin bado hajaidhinisha urejeshaji huu, au taarifa hazilingani.',
  en: 'This recovery is not approved yet, or the details do not match.',
  fr: "Cette récupération n'est pas encore approuvée, ou les informations ne correspondent pas.",
};

const RECOVERED = {
  sw: 'Akaunti yako imerudishwa. Ingia kwa namba na PIN mpya.',
  en: 'Your account is yours again. Sign in with the new number and PIN.',
  fr: 'Votre compte est récupéré. Connectez-vous avec le nouveau numéro et le nouveau PIN.',
};
