import { apiFileUploadRequest, apiRequest } from './core/client';
import { send } from './core/send';
import { sendSurely } from './core/sendSurely';
import { uniqueKey } from './core/uniqueKey';
import type { ShopProduct } from './shops';
import type { Transaction } from './transactions';

export type DigitalDeliveryMethod = NonNullable<ShopProduct['digitalDeliveryMethod']>;
export type DigitalUpdatePolicy = NonNullable<ShopProduct['digitalUpdatePolicy']>;

/** What the operators allow sellers of digital products. */
export type DigitalProductSettings = {
  /** New ones may be published; those that exist can always be edited. */
  featureEnabled: boolean;
  allowedDeliveryMethods: DigitalDeliveryMethod[];
  /** In lower case. */
  allowedMimeTypes: string[];
  maximumUploadBytes: number;
  maximumDownloadLimit: number;
  defaultDownloadLimit: number;
  maximumCodesPerRequest: number;
};

export type DigitalProductStats = {
  soldQuantity: number;
  delivered: number;
  failed: number;
  disputed: number;
};

/** Go with a new link or new codes, if they were changed. */
export type DigitalTerms = {
  customerInstructions: string;
  downloadLimit: number;
  updatePolicy: DigitalUpdatePolicy;
};

/** The buyer's right to one purchase. */
export type DigitalEntitlement = {
  /** "DELIVERED" once it can be opened. */
  deliveryStatus: string;
  entitlementStatus: string;
  disputeState: string;
  firstAccessAt?: string;
  deliveryMethod: DigitalDeliveryMethod | 'COURSE';
  /** What the seller wants buyers to know. */
  customerInstructions?: string;
};

/** A code to show, or an address to open. */
export type DigitalAccessGrant = { kind: string; code?: string; url?: string };

export const getDigitalProductSettings = () => apiRequest('/digital-products/settings');

export async function uploadDigitalProductFile({
  productId,
  uri,
  fileName,
  contentType,
  onProgress,
}: {
  productId: string;
  uri: string;
  fileName: string;
  contentType: string;
  /** In whole per cent. */
  onProgress?: (percent: number) => void;
}): Promise<void> {
  await apiFileUploadRequest(`${ownerPath(productId)}/file`, uri, {
    contentType,
    headers: {
      'X-Vumaro-File-Name': encodeURIComponent(fileName),
      'X-Vumaro-Upload-Key': uniqueKey('digital'),
    },
    onProgress: ({ progress }) => onProgress?.(Math.round(progress * 100)),
  });
}

export async function addDigitalPrivateLinkVersion(
  input: Partial<DigitalTerms> & { productId: string; privateLink: string },
): Promise<void> {
  await send('POST', `${ownerPath(input.productId)}/private-link-version`, input);
}

export async function addDigitalAccessCodes(
  input: Partial<DigitalTerms> & { productId: string; codes: string[] },
): Promise<void> {
  await send('POST', `${ownerPath(input.productId)}/codes`, input);
}

export const getSellerDigitalProductStats = (productId: string) =>
  apiRequest(`${ownerPath(productId)}/stats`);

export async function getDigitalPurchase(transactionId: string): Promise<DigitalEntitlement | undefined> {
  return (await apiRequest(purchasePath(transactionId))).entitlement;
}

export const issueDigitalPurchaseAccess = (transactionId: string) =>
  sendSurely(() =>
    send('POST', `${purchasePath(transactionId)}/access`, {}, uniqueKey(`digital_access_${transactionId}`)),
  );

/** The buyer says that a digital purchase works: its protection ends, and the seller is paid, once. */
export async function confirmDigitalPurchase(transactionId: string): Promise<Transaction> {
  const attempt = () => send('POST', `${purchasePath(transactionId)}/confirm`, {});
  return (await sendSurely(attempt)).transaction;
}

const DELIVERY_LABELS: Record<string, string> = {
  COURSE: 'Online Course',
  PRIVATE_LINK: 'Private Link',
  ACCESS_CODE: 'Access Code',
};

/** How a buyer gets it, in words that are the same in every language. */
export const digitalDeliveryLabel = (method?: string): string =>
  DELIVERY_LABELS[method ?? ''] ?? 'Secure File';

const ownerPath = (productId: string) =>
  `/digital-products/owner/products/${encodeURIComponent(productId)}` as const;
const purchasePath = (transactionId: string) =>
  `/digital-products/purchases/${encodeURIComponent(transactionId)}` as const;
