import { validText } from '@/content/publishedText';
import { operatorText } from '@/content/operatorTexts';
import { SHOPS_TEXTS, type ShopsContent } from '@/content/shopsTexts';
import type { Account } from '../core/account';
import { text } from '../core/body';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import { currentText, publish } from '../shared/publishedTexts';

const ADMIN = { access: 'admin', permission: 'shops.approve' } as const;
const FIELDS = Object.keys(SHOPS_TEXTS) as (keyof ShopsContent)[];

/** The operators' texts about the shops, which have an editor of their own. */
export const shopsContent: Area = {
  install(service) {
    // They also say that the shops are off, so they are told then, too.
    service.rest('GET', '/shops/content', { access: 'user' }, ({ account }) => ({
      content: shopsContentFor(service, account),
    }));

    service.rest('GET', '/shops/admin/content', ADMIN, ({ account }) => ({
      content: shopsContentFor(service, account),
    }));

    service.rest('PATCH', '/shops/admin/content', ADMIN, (call) => {
      const given = FIELDS.filter((field) => field in call.body);
      const texts = Object.fromEntries(given.map((field) => [SHOPS_TEXTS[field], textIn(call, field)]));
      publish(service, call.account.preferredLanguage, texts);
      return { content: shopsContentFor(service, call.account) };
    });
  },
};

/** The texts in the language of that person. */
const shopsContentFor = (service: Service, { preferredLanguage }: Account) =>
  Object.fromEntries(
    FIELDS.map((field) => [field, currentText(service, preferredLanguage, SHOPS_TEXTS[field])]),
  ) as ShopsContent;

/** One text that breaks the rules of its key would make every app refuse all texts of the language. */
function textIn({ body }: Call, field: keyof ShopsContent): string {
  const given = text(body, field);
  const rules = operatorText(SHOPS_TEXTS[field])!;
  try {
    return validText(field, rules, given);
  } catch {
    throw new Refusal(400, 'INVALID_TEXT', notAllowed(given, rules.limit), { field });
  }
}

function notAllowed(given: string, limit: number) {
  const start = given.length > 30 ? `${given.slice(0, 30)}…` : given;
  return {
    sw: `“${start}” haikubaliki: andika herufi zisizozidi ${limit}, bila <, > wala {{.`,
    en: `“${start}” is not allowed: use at most ${limit} characters, without <, > or {{.`,
    fr: `« ${start} » n’est pas accepté : ${limit} caractères au plus, sans <, > ni {{.`,
  };
}
