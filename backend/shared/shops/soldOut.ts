/*
 * Tells a seller after a purchase that a product can no longer be ordered, either because its
 * codes are used up or because the stock is below the smallest order. The two checks are
 * independent. The payment must be confirmed in the store beforehand, or the purchase's own code
 * would not count as sold.
 */
import type { Service } from '../../core/service';
import { transactionsOf, type TransactionRecord } from '../transactions/transactionRecords';
import { goodsOf } from './digitalRecords';
import { productsOf } from './shopRecords';

/** Who sold the last that could be ordered hears of it: nobody can buy before there is more. */
export function tellSoldOut(
  service: Service,
  { id, productId = '', product = '', sellerId }: TransactionRecord,
): void {
  for (const name of withoutCodes(service, id)) {
    service.notify(sellerId, { type: 'shop_codes_sold_out', ...noCodes(name) });
  }
  const { stock = 0, wholesaleMoq = 0 } = productsOf(service).get(productId) ?? {};
  // Quantities in waiting payments have already left the stock but may return, so they still
  // count. With a minimum of 10, a stock of 4 and 6 being paid for, nothing is sent; once those 6
  // are paid, 4 is below 10 and the seller hears. Without a minimum this is never true.
  if (stock + quantityBeingPaid(service, productId) < wholesaleMoq) {
    service.notify(sellerId, {
      type: 'shop_stock_sold_out',
      productId,
      ...tooFewLeft(product, stock, wholesaleMoq),
    });
  }
}

/** The products whose last code went with this purchase: one code may stand in several. */
function withoutCodes(service: Service, purchaseId: string): string[] {
  // A code held by a purchase that is not confirmed yet does not count as sold.
  const isSold = ({ transactionId = '' }) =>
    Boolean(transactionsOf(service).get(transactionId)?.paymentConfirmedAt);
  // Only goods with a code in this purchase are looked at, so those used up earlier are not
  // announced again. A product that no longer exists drops out.
  return goodsOf(service)
    .filter(({ codes }) => codes.some((one) => one.transactionId === purchaseId) && codes.every(isSold))
    .flatMap(({ id }) => productsOf(service).get(id)?.name ?? []);
}

/** It comes back to the stock if the payment fails. */
const quantityBeingPaid = (service: Service, productId: string) =>
  transactionsOf(service)
    .filter((order) => order.productId === productId && order.status === 'waiting')
    .reduce((sum, { quantity = 0 }) => sum + quantity, 0);

const noCodes = (product: string) => ({
  title: { sw: 'Codes zimeisha', en: 'No codes left', fr: 'Plus aucun code' },
  message: {
    sw: `Umeuza code ya mwisho ya ${product}. Ongeza codes ili uendelee kuiuza.`,
    en: `You sold the last code of ${product}. Add codes to go on selling it.`,
    fr: `Vous avez vendu le dernier code de ${product}. Ajoutez-en pour continuer à le vendre.`,
  },
});
/**
 * Gives both numbers, because some stock may remain that is too little for an order.
 */
const tooFewLeft = (product: string, stock: number, least: number) => ({
  title: { sw: 'Stock imeisha', en: 'Out of stock', fr: 'Rupture de stock' },
  message: {
    sw: `${product}: stock iliyobaki ni ${stock}, na agizo la chini ni ${least}. Ongeza stock ili uendelee kuiuza.`,
    en: `${product}: ${stock} left in stock, and the smallest order is ${least}. Add stock to go on selling it.`,
    fr: `${product} : il en reste ${stock}, et la commande minimale est de ${least}. Ajoutez du stock pour continuer à le vendre.`,
  },
});
