import { getMyShopSummary, getShopSettings } from '@/api/shops';
import { instantPush } from '@/hooks/navigation';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';

/** The way to the person's own shop, or to opening one where the operators allow it. */
export function useOwnShop(enabled: boolean) {
  const { currentUser } = useAuth();
  // A failure needs no words here: pressing the door asks again.
  const { data, setData } = useScreenQuery({
    queryKey: ['own shop', currentUser?.id],
    queryFn: getMyShopSummary,
    enabled,
  });
  const { busy, read } = useAction();

  const open = () =>
    read(
      'open',
      async () => {
        const summary = await getMyShopSummary();
        setData(summary);
        if (summary.shop) return () => instantPush('/shops/manage');
        const { usersCanCreateShops } = await getShopSettings();
        if (usersCanCreateShops === true) return () => instantPush('/shops/apply');
        return () => tell('lit.14600207b2', 'lit.e9f62b2032');
      },
      tellFailure('lit.14600207b2', 'deep.175fa2ae7690'),
    );

  return {
    /** Undefined until it is known. */
    exists: enabled && data ? Boolean(data.shop) : undefined,
    opening: Boolean(busy),
    open,
  };
}
