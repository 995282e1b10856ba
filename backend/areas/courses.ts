import type { CourseSummary } from '@/api/courses';
import { isTransactionBuyer } from '@/rules/transactions';
import type { Area, Service } from '../core/service';
import { transactionsOf } from '../shared/transactionRecords';

/** A course as the service keeps it. */
type Course = Omit<CourseSummary, 'progress'> & {
  /** Whole TZS. */
  price: number;
  creatorId: string;
  shopId?: string;
};

export const coursesOf = ({ store }: Service) => store.collection<Course>('courses');

const BOUGHT = [
  'awaiting_customer_confirmation',
  'release_processing',
  'completed',
  'payout_failed',
  'disputed',
];

/** What learners see of their courses. */
export const courses: Area = {
  install(service) {
    service.rest('GET', '/courses/mine', { access: 'user' }, ({ account }) => {
      const bought = transactionsOf(service).filter(
        (transaction) =>
          transaction.commerceTypeAtOrder === 'COURSE' &&
          BOUGHT.includes(transaction.status) &&
          isTransactionBuyer(transaction, account),
      );
      const ids = new Set(bought.map(({ productId }) => productId));
      return { courses: coursesOf(service).filter(({ id }) => ids.has(id)) };
    });
  },
};
