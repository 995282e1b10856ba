import { randomBytes } from 'node:crypto';
import { text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area } from '../core/service';
import { sha256 } from '../core/sha256';
import type { StoredRecord } from '../core/store';
import { accountsOf } from '../shared/people/accounts';
import { credentialsOf, mustChoosePin } from '../shared/people/credentials';

/** A way into the app for somebody who is signed in to VUBusiness. Its id is made of the code, which is kept nowhere. */
type Handoff = StoredRecord & { accountId: string; expiresAt: string };

const HANDOFF_MS = 5 * 60_000;

/** VUBusiness sends its people into the app without asking for their PIN again. */
export const businessHandoff: Area = {
  install(service) {
    const { clock, identities, rest, store } = service;
    const handoffs = () => store.collection<Handoff>('business_handoffs');

    rest('POST', '/internal/vumaro-identity/web-handoff/redeem', { access: 'public' }, async ({ body }) => {
      const handoff = handoffs().get(sha256(text(body, 'code', 120)));
      const account = accountsOf(store).get(handoff?.accountId ?? '');
      if (handoff) handoffs().remove(handoff.id);
      if (!handoff || Date.parse(handoff.expiresAt) <= clock.now() || !account || account.deleted)
        throw new Refusal(403, 'WEB_HANDOFF_INVALID', LINK_OVER);
      // The code shows neither a device nor a PIN: whose account needs more than that signs in at the front door.
      const { onlyDeviceId, temporaryPinExpiresAt } = credentialsOf(service, account.id);
      if (onlyDeviceId || temporaryPinExpiresAt || mustChoosePin(service, account.id)) {
        throw new Refusal(403, 'PIN_REQUIRED', USE_PIN);
      }
      return { customToken: await identities.issue(account) };
    });

    service.control('POST', '/handoffs', ({ body }) => {
      const account = accountsOf(store).get(text(body, 'userId'));
      if (!account) throw new Refusal(404, 'NOT_FOUND', '"userId" must be the id of an account.');
      const code = randomBytes(32).toString('base64url');
      handoffs().put({ id: sha256(code), accountId: account.id, expiresAt: clock.iso(HANDOFF_MS) });
      return { code };
    });
  },
};

const LINK_OVER = {
  sw: 'Link ya kuingia imeisha muda wake au si sahihi. Ifungue tena kutoka VUBusiness.',
  en: 'The sign-in link has expired or is invalid. Open it again from VUBusiness.',
  fr: 'Le lien de connexion a expiré ou n’est pas valide. Ouvrez-le à nouveau depuis VUBusiness.',
};

const USE_PIN = {
  sw: 'Ingia kwa namba yako ya simu na PIN.',
  en: 'Sign in with your phone number and PIN.',
  fr: 'Connectez-vous avec votre numéro de téléphone et votre PIN.',
};
