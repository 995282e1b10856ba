import { isRefusal } from '@/api/core/client';
import { uniqueKey } from '@/api/core/uniqueKey';
import {
  addDigitalAccessCodes,
  addDigitalPrivateLinkVersion,
  uploadDigitalProductFile,
} from '@/api/digitalProducts';
import {
  cleanupMyShopAssets,
  createMyShopProduct,
  deleteMyShopProduct,
  getMyShopProducts,
  updateMyShopProduct,
  type ShopProduct,
  type ShopProductUpdateInput,
  type StoreType,
} from '@/api/shops';
import {
  accessCodesOf,
  changedTerms,
  changesOf,
  createInputOf,
  withoutDelivered,
  type Delivered,
  type ProductForm,
} from '@/rules/productForm';

import { sendPictures } from './sendPictures';

/** What a save that broke off has left behind, for the next one to go on from. */
export type Unfinished = {
  /** Of a creation whose answer never came: the next save sends it again. */
  creation?: { key: string; delivered: Delivered };
  /** Of a product that was created, but may be half: the next save looks whether it is still there. */
  productId?: string;
  delivered?: Delivered;
};

export type ProductSave = {
  form: ProductForm;
  storeType: StoreType;
  /** The product that is being changed; none for a new one. */
  editing: ShopProduct | null;
  /** The form as that product filled it. */
  opened: ProductForm | null;
  /** How a product fills the form; null while that cannot be said. */
  formOf(product: ShopProduct): ProductForm | null;
  unfinished: Unfinished;
  onProgress(percent: number): void;
  onDelivered(delivered: Delivered): void;
  onUnfinished(unfinished: Unfinished): void;
  /** A product that a failed save had to leave is from now on the one that is being changed. */
  onKept(product: ShopProduct): void;
};

/**
 * Creates or changes a product, one request after the other. Whatever fails on the way, the next save ends with one
 * product, all its pictures, and each code once.
 */
export async function saveProduct(save: ProductSave): Promise<ShopProduct> {
  if (save.editing) return finish(save, save.editing, false);
  const kept = await endFormerSave(save);
  if (kept) {
    const form = withoutDelivered(save.form, save.unfinished.delivered ?? {});
    return finish({ ...save, form, editing: kept, opened: save.formOf(kept) }, kept, false);
  }

  const repeated = save.unfinished.creation;
  const { key, delivered } = repeated ?? {
    key: uniqueKey('product'),
    delivered: deliveryOf(save.form),
  };
  save.onUnfinished({ creation: { key, delivered } });
  const created = await createMyShopProduct(createInputOf(save.form, save.storeType), key).catch((error) => {
    if (isRefusal(error)) save.onUnfinished({});
    throw error;
  });
  save.onUnfinished({ productId: created.id, delivered });
  // A creation does not take all of the form, and its first try may have come with older values.
  const product = await finish({ ...save, opened: save.formOf(created) }, created, true, delivered);
  save.onUnfinished({});
  return product;
}

async function finish(
  save: ProductSave,
  product: ShopProduct,
  isNew: boolean,
  delivered: Delivered = {},
): Promise<ShopProduct> {
  const { form, opened, storeType } = save;
  const { id } = product;
  const uploaded: string[] = [];
  let imageUrls: string[] | undefined;
  let sent = delivered;
  try {
    const now = await deliver(save, id);
    sent = { ...sent, ...now };
    if (!isNew) save.onDelivered(now);
    imageUrls = await sendPictures(form.pictures, {
      productId: id,
      scope: 'owner',
      uploaded,
      onProgress: save.onProgress,
    });
    const changes = changesOf(form, opened, storeType, imageUrls);
    if (isNew && isEmpty(changes)) return product;
    return await updateMyShopProduct(id, changes);
  } catch (error) {
    const stored = await storedProduct(id).catch(() => undefined);
    if (stored && imageUrls && hasArrived(save, stored, imageUrls)) return stored;
    // Where nobody knows what the product shows, no picture is taken from it.
    if (stored) await release(id, uploaded, stored);
    if (isNew) await endCreation(save, id, sent, stored);
    throw error;
  }
}

/** Whether the update took effect, and only its answer was lost. What others have changed since does not matter. */
function hasArrived(
  { form, opened, formOf, storeType }: ProductSave,
  stored: ShopProduct,
  imageUrls: string[],
): boolean {
  const missing = changesOf(form, formOf(stored), storeType, imageUrls);
  return Object.keys(changesOf(form, opened, storeType, imageUrls)).every((name) => !(name in missing));
}

const isEmpty = (changes: ShopProductUpdateInput) => Object.keys(changes).length === 0;

/** The product as the service has it; null when it is not among the newest. */
async function storedProduct(id: string): Promise<ShopProduct | null> {
  return (await getMyShopProducts()).find((product) => product.id === id) ?? null;
}

async function release(id: string, uploaded: string[], { imageUrls = [] }: ShopProduct): Promise<void> {
  const unused = uploaded.filter((url) => !imageUrls.includes(url));
  // What stays behind costs some room, and harms nobody.
  if (unused.length) await cleanupMyShopAssets(id, unused).catch(() => {});
}

/** Takes a half product back, or lets the seller go on with it. What cannot be done now, the next save does. */
async function endCreation(
  save: ProductSave,
  productId: string,
  delivered: Delivered,
  stored: ShopProduct | null | undefined,
): Promise<void> {
  save.onUnfinished({ productId, delivered });
  if (stored) await settle(save, stored, delivered).catch(() => {});
}

/** Gives the product that a former save has left, where it has to be kept. */
async function endFormerSave(save: ProductSave): Promise<ShopProduct | null> {
  const { productId, delivered = {} } = save.unfinished;
  if (!productId) return null;
  const stored = await storedProduct(productId);
  if (stored) return settle(save, stored, delivered);
  save.onUnfinished({});
  return null;
}

/** A product that shows nothing and delivers nothing is deleted; any other is kept, and changed from now on. */
async function settle(
  save: ProductSave,
  stored: ShopProduct,
  delivered: Delivered,
): Promise<ShopProduct | null> {
  const { imageUrls = [], productType, digitalConfigurationStatus, digitalCurrentVersion = 0 } = stored;
  const delivers =
    productType === 'DIGITAL' && digitalConfigurationStatus === 'READY' && digitalCurrentVersion > 0;
  if (imageUrls.length || delivers) {
    save.onDelivered(delivered);
    save.onKept(stored);
    save.onUnfinished({});
    return stored;
  }
  await deleteMyShopProduct(stored.id);
  save.onUnfinished({});
  return null;
}

const deliveryOf = ({ deliveryMethod, privateLink, accessCodesText }: ProductForm): Delivered => ({
  ...(deliveryMethod === 'PRIVATE_LINK' && { privateLink }),
  ...(deliveryMethod === 'ACCESS_CODE' && { accessCodesText }),
});

/** Sends what buyers get. A new product has brought its link or its codes along. */
async function deliver(
  { form, editing, opened, onProgress }: ProductSave,
  productId: string,
): Promise<Delivered> {
  const { productType, deliveryMethod, digitalFile, privateLink, accessCodesText } = form;
  if (productType !== 'DIGITAL') return {};
  const terms = changedTerms(form, opened);
  if (deliveryMethod === 'FILE' && digitalFile) {
    await uploadDigitalProductFile({
      productId,
      uri: digitalFile.uri,
      fileName: digitalFile.name,
      contentType: digitalFile.mimeType ?? 'application/octet-stream',
      onProgress,
    });
    return { digitalFile };
  }
  if (editing && deliveryMethod === 'PRIVATE_LINK' && privateLink.trim()) {
    await addDigitalPrivateLinkVersion({ productId, privateLink: privateLink.trim(), ...terms });
    return { privateLink };
  }
  const codes = accessCodesOf(accessCodesText);
  if (editing && deliveryMethod === 'ACCESS_CODE' && codes.length) {
    await addDigitalAccessCodes({ productId, codes, ...terms });
    return { accessCodesText };
  }
  return {};
}
