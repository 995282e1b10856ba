import type { DigitalProductSettings } from '@/api/digitalProducts';
import type { ShopProduct } from '@/api/shops';
import { choice, number, optionalText, type Body } from '../../core/body';
import { Refusal } from '../../core/refusal';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import type { DigitalGoods } from './digitalRecords';

/** What the operators allow; one record, which the seeds write. */
export function digitalSettingsOf({ store }: Service): DigitalProductSettings {
  const found = store.collection<StoredRecord & DigitalProductSettings>('settings').get('digital_products');
  if (!found) throw new Error('The settings of digital products have not been seeded.');
  const { id: _id, ...settings } = found;
  return settings;
}

/** The terms that go with each delivery, as the product shows them and as its goods keep them. */
export function readDigitalTerms({ maximumDownloadLimit: max }: DigitalProductSettings, body: Body) {
  const downloadLimit = number(body, 'downloadLimit', { min: 1, max, whole: true });
  const updatePolicy = choice(body, 'updatePolicy', ['PURCHASED_VERSION_ONLY', 'LATEST_VERSION']);
  const customerInstructions = optionalText(body, 'customerInstructions', 2000);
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
export function firstGoods(service: Service, id: string, config: unknown) {
  const body = (config ?? {}) as Body;
  const settings = digitalSettingsOf(service);
  if (!settings.featureEnabled) throw new Refusal(403, 'DIGITAL_PRODUCTS_PAUSED', PAUSED);
  const digitalDeliveryMethod = choice(body, 'deliveryMethod', settings.allowedDeliveryMethods);
  const terms = readDigitalTerms(settings, body);
  const record: DigitalGoods = {
    id,
    ...terms.goods,
    versions: digitalDeliveryMethod === 'PRIVATE_LINK' ? [{ link: readLink(body) }] : [],
    codes:
      digitalDeliveryMethod === 'ACCESS_CODE'
        ? readCodes(body.accessCodes, settings).map((code) => ({ code }))
        : [],
  };
  return { fields: { ...terms.fields, digitalDeliveryMethod }, record };
}

export function readLink(body: Body): string {
  const link = optionalText(body, 'privateLink', 2000);
  if (!/^https:\/\/[^\s/]+\.[^\s/]+/i.test(link)) throw new Refusal(400, 'INVALID_LINK', LINK_NEEDED);
  return link;
}

/** Each once, however often it was sent. */
export function readCodes(
  given: unknown,
  { maximumCodesPerRequest: most }: DigitalProductSettings,
): string[] {
  const codes = Array.isArray(given) ? given.filter((code) => typeof code === 'string') : [];
  const distinct = [...new Set(codes.map((code) => code.trim()).filter(Boolean))];
  if (!distinct.length) throw new Refusal(400, 'CODES_MISSING', NO_CODES);
  if (codes.length > most) throw new Refusal(400, 'TOO_MANY_CODES', tooMany(most));
  return distinct;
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
