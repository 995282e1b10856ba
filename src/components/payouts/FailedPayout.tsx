import ListRow from '@/components/ListRow';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';

/** Most payouts fail for a wrong number. Once it is corrected, the money is sent again. */
export default function FailedPayout() {
  return (
    <ListRow
      icon="⚠️"
      title={localizedCopy('payout.checkDestination')}
      subtitle={localizedCopy('payout.sentAgain')}
      wholeSubtitle
      onPress={() => instantPush('/seller/payout')}
    />
  );
}
