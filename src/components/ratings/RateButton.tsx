/*
 * Offers the way to the rating screen as long as useRatingCheck knows of no rating by this person.
 */
import type { Transaction } from '@/api/transactions';
import AppButton from '@/components/AppButton';
import { instantPush } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';

import { useRatingCheck } from './useRatingCheck';

/** Leads to the rating of a completed transaction, until it was given. */
export default function RateButton({ transaction }: { transaction: Transaction }) {
  const { t } = useContentConfig();
  const { checking, alreadyRated } = useRatingCheck(transaction, 'PURCHASE_RATING_CHECK_FAILED');
  // Waiting for the check keeps the button from flashing up for somebody who has rated. A failed
  // check leaves alreadyRated false.
  if (checking || alreadyRated) return null;
  return (
    <AppButton
      title={t('uiCopy.toaMaoniK78ad54')}
      variant="secondary"
      onPress={() => instantPush('/rating')}
    />
  );
}
