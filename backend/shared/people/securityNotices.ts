import type { Service } from '../../core/service';
import { followed, type Words } from '../../core/words';
import { currentWords } from '../publishedTexts';

/** Tells the owner what was done to the account, for it may have been somebody else who knows the PIN. */
export function warnOwner(service: Service, accountId: string, done: Words): void {
  service.notify(accountId, {
    type: 'system',
    title: currentWords(service, 'notifications.accountSecurity.title'),
    message: followed(done, IF_NOT_YOU),
  });
}

const IF_NOT_YOU = {
  sw: 'Kama si wewe, badilisha PIN yako. Ikikataliwa, toka kwenye akaunti, kisha andika “Nimesahau PIN” kwenye Kituo cha Msaada.',
  en: 'If it was not you, change your PIN. If yours no longer works, log out, then write “I forgot my PIN” to the Help Center.',
  fr: 'Si ce n’était pas vous, changez votre code PIN. S’il ne fonctionne plus, déconnectez-vous, puis écrivez « J’ai oublié mon code PIN » au centre d’aide.',
};
