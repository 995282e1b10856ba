import ListRow from '@/components/ListRow';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';

/** Nobody can be paid who has not said where to. `message` may tell what waits for it. */
export default function MissingDestination({ message }: { message?: string }) {
  return (
    <ListRow
      icon="🏦"
      title={localizedCopy('payout.addDestination')}
      subtitle={message}
      wholeSubtitle
      onPress={() => instantPush('/seller/payout')}
    />
  );
}
