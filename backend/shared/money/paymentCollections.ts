import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';
import { freeCode } from '../shops/digitalRecords';
import { returnStock } from '../shops/shopRecords';
import { failPayment } from '../transactions/transactionRecords';

/** One request for money on a buyer's phone. */
export type Collection = StoredRecord & {
  transactionId: string;
  method: string;
  phone: string;
  status: 'pending' | 'secured' | 'failed';
  /** When the answer comes; the request lapses then if there is none. */
  settlesAt: string;
  outcome: 'secured' | 'failed' | 'silent';
};

/** No money has come and none will: the goods are free again, and so is the buyer to try anew. */
export function endUnpaid(service: Service, transactionId: string): void {
  const unpaid = failPayment(service, transactionId);
  returnStock(service, unpaid);
  freeCode(service, unpaid);
}

/** The request that the buyer can still confirm on their phone. */
export const openCollection = (service: Service, transaction: string) =>
  collectionsOf(service).find(
    ({ transactionId, status }) => transactionId === transaction && status === 'pending',
  );

export const collectionsOf = ({ store }: Service) => store.collection<Collection>('payment_collections');
