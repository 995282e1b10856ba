/*
 * Finds what belongs to the calling account, its shop and a product in that shop, or ends the call
 * with a 404 Refusal. Both functions return a record or throw, so callers need no check for a
 * missing one.
 */
import type { Shop } from '@/api/shops';
import type { Account } from '../../core/account';
import { Refusal } from '../../core/refusal';
import type { Call, Service } from '../../core/service';
import { productsOf, shopOwnedBy, type ProductRecord } from './shopRecords';

export function ownShop(service: Service, { id }: Account): Shop {
  const shop = shopOwnedBy(service, id);
  if (!shop) throw new Refusal(404, 'SHOP_NOT_FOUND', NO_SHOP);
  return shop;
}

/** The caller's product that a call names. */
export function ownProduct(service: Service, { account, params }: Call<'user'>): ProductRecord {
  const product = productsOf(service).get(params.id ?? '');
  // Another shop's product gets the same 404 as a missing one. If the product exists but the
  // account has no shop, ownShop throws first with SHOP_NOT_FOUND.
  if (!product || product.shopId !== ownShop(service, account).id) {
    throw new Refusal(404, 'PRODUCT_NOT_FOUND', NO_PRODUCT);
  }
  return product;
}

const NO_SHOP = {
  sw: 'Bado huna duka.',
  en: 'You do not have a shop yet.',
  fr: 'Vous n’avez pas encore de boutique.',
};

const NO_PRODUCT = {
  sw: 'Bidhaa hii haijapatikana kwenye duka lako.',
  en: 'This product was not found in your shop.',
  fr: 'Ce produit est introuvable dans votre boutique.',
};
