/*
 * Reads what a seller sends about a digital product and checks it against the operators' settings.
 * firstGoods does this for a new product: it takes the delivery method, the terms, and the link or
 * codes, and returns the product's fields beside a goods record. It stores neither, so the caller
 * has to keep both.
 */
import type { DigitalProductSettings } from '@/api/digitalProducts';
import type { ShopProduct } from '@/api/shops';
import type { Account } from '../../core/account';
import { choice, number, optionalText, type Body } from '../../core/body';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import { transactionsOf } from '../transactions/transactionRecords';
import { goodsOf, type DigitalGoods } from './digitalRecords';

/** What the operators allow; one record, which the seeds write. */
export function digitalSettingsOf({ store }: Service): DigitalProductSettings {
  const found = store.collection<StoredRecord & DigitalProductSettings>('settings').get('digital_products');
  // A plain Error rather than a Refusal: no input from a seller can cause or cure this.
  if (!found) throw new Error('The settings of digital products have not been seeded.');
  // The record's id is dropped so that only the settings are returned.
  const { id: _id, ...settings } = found;
  return settings;
}

/** The terms that go with each delivery, as the product shows them and as its goods keep them. */
export function readDigitalTerms({ maximumDownloadLimit: max }: DigitalProductSettings, body: Body) {
  const downloadLimit = number(body, 'downloadLimit', { min: 1, max, whole: true });
  const updatePolicy = choice(body, 'updatePolicy', ['PURCHASED_VERSION_ONLY', 'LATEST_VERSION']);
  const customerInstructions = optionalText(body, 'customerInstructions', 2000);
  // The same three values go out twice, under the names of the goods and under those of the
  // product. A new term has to be added to both, or the two will disagree.
  return {
    goods: { downloadLimit, updatePolicy, customerInstructions } satisfies Partial<DigitalGoods>,
    fields: {
      digitalCustomerInstructions: customerInstructions,
      digitalDownloadLimit: downloadLimit,
      digitalUpdatePolicy: updatePolicy,
    } satisfies Partial<ShopProduct>,
  };
}

/** A new product brings its link or its codes along; its file comes later. */
export function firstGoods(service: Service, seller: Account, id: string, config: unknown) {
  // A missing config is read as an empty body, so the checks below judge it like any other input.
  const body = (config ?? {}) as Body;
  const settings = digitalSettingsOf(service);
  if (!settings.featureEnabled) throw new Refusal(403, 'DIGITAL_PRODUCTS_PAUSED', PAUSED);
  const digitalDeliveryMethod = choice(body, 'deliveryMethod', settings.allowedDeliveryMethods);
  const terms = readDigitalTerms(settings, body);
  // A method other than link or code starts with both lists empty, which keepGoods reports as
  // 'PENDING' in the product.
  const record: DigitalGoods = {
    id,
    ...terms.goods,
    versions: digitalDeliveryMethod === 'PRIVATE_LINK' ? [{ link: readLink(body) }] : [],
    codes:
      digitalDeliveryMethod === 'ACCESS_CODE'
        ? readCodes(service, seller, id, body.accessCodes).map((code) => ({ code }))
        : [],
  };
  return { fields: { ...terms.fields, digitalDeliveryMethod }, record };
}

export function readLink(body: Body): string {
  const link = optionalText(body, 'privateLink', 2000);
  if (!/^https:\/\/[^\s/]+\.[^\s/]+/i.test(link)) throw new Refusal(400, 'INVALID_LINK', LINK_NEEDED);
  return link;
}

/** Each once, however often it was sent, and without those that the seller has sold with another product. */
export function readCodes(service: Service, seller: Account, productId: string, given: unknown): string[] {
  const { maximumCodesPerRequest: most } = digitalSettingsOf(service);
  const codes = Array.isArray(given) ? given.filter((code) => typeof code === 'string') : [];
  // Codes are trimmed before they are compared, so " A1" and "A1" become one, and blank ones fall
  // away.
  const distinct = [...new Set(codes.map((code) => code.trim()).filter(Boolean))];
  if (!distinct.length) throw new Refusal(400, 'CODES_MISSING', NO_CODES);
  // The limit counts the strings as sent, before duplicates are removed: with a limit of 2, "A",
  // "A", "A" is refused although it holds one distinct code.
  if (codes.length > most) throw new Refusal(400, 'TOO_MANY_CODES', tooMany(most));
  // Gathers codes in other products that are tied to a transaction of this seller. A code is tied
  // as soon as a payment holds it, so one in a payment still under way is left out too. This
  // product's own codes are not looked at here.
  const sold = new Set(
    goodsOf(service)
      .filter(({ id }) => id !== productId)
      .flatMap(({ codes }) => codes)
      .filter(({ transactionId = '' }) => transactionsOf(service).get(transactionId)?.sellerId === seller.id)
      .map(({ code }) => code),
  );
  // Codes already sold are dropped without a word as long as one remains; the refusal comes only
  // when none is left. The caller may therefore get fewer codes than were sent.
  const unsold = distinct.filter((code) => !sold.has(code));
  if (!unsold.length) throw new Refusal(409, 'CODES_SOLD', SOLD_ALREADY);
  return unsold;
}

const tooMany = (most: number) => ({
  sw: `Usiongeze zaidi ya access codes ${most} kwa wakati mmoja.`,
  en: `Add no more than ${most} access codes at once.`,
  fr: `N’ajoutez pas plus de ${most} codes d’accès à la fois.`,
});
const NO_CODES = {
  sw: 'Weka angalau access code moja.',
  en: 'Enter at least one access code.',
  fr: 'Saisissez au moins un code d’accès.',
};
const SOLD_ALREADY = {
  sw: 'Codes hizi umeshaziuza. Weka nyingine.',
  en: 'You have sold these codes already. Enter others.',
  fr: 'Vous avez déjà vendu ces codes. Saisissez-en d’autres.',
};
const LINK_NEEDED = {
  sw: 'Weka private link salama inayoanza na https://.',
  en: 'Enter a secure private link beginning with https://.',
  fr: 'Saisissez un lien privé sécurisé commençant par https://.',
};
const PAUSED = {
  sw: 'Kupublish bidhaa mpya za kidigitali kumesitishwa kwa sasa.',
  en: 'Publishing new digital products is currently paused.',
  fr: 'La publication de nouveaux produits numériques est suspendue pour le moment.',
};
