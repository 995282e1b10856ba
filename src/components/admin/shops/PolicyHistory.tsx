/*
 * Lists the policy actions recorded for one shop, with the reason, time and actor of each. The
 * query result is split in two: the data feeds the list, and the remaining loading state goes to
 * LoadState, which stands in while there is nothing to list.
 */
import { Text, View } from 'react-native';

import { adminGetShopPolicyHistory } from '@/api/adminShops';
import type { Shop } from '@/api/shops';
import { SectionCard } from '@/components/FormKit';
import LoadState from '@/components/LoadState';
import Spinner from '@/components/Spinner';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { themedStyles } from '@/theme/themedStyles';

/** What administrators did about a shop, and why. */
export default function PolicyHistory({ shop }: { shop: Shop }) {
  const styles = useStyles();
  // The query's other fields are kept together as reading and spread into LoadState, so a renamed
  // field in useScreenQuery affects that component too.
  const { data: actions, ...reading } = useScreenQuery({
    // Each change of hands or standing adds to it.
    queryKey: ['shopPolicyHistory', shop.id, shop.ownerUserId, shop.policyStatus],
    queryFn: () => adminGetShopPolicyHistory(shop.id),
  });
  // LoadState is rendered only when the actions are undefined or empty, so entries already on
  // screen are not replaced by the spinner during a later fetch. Its child is the text for an
  // empty history. An entry with a null or empty reason gets the no-reason text.
  return (
    <SectionCard>
      <Text accessibilityRole="header" style={styles.title}>
        {`${localizedCopy('adminShops.shops.history')} ${shop.name}`}
      </Text>
      {actions?.map(({ id, action, reason, createdAt, actorId }) => (
        <View key={id} style={styles.action}>
          <Text style={styles.name}>{action.toUpperCase()}</Text>
          <Text style={styles.text}>{reason || localizedCopy('adminShops.shops.noReason')}</Text>
          <Text style={styles.moment}>
            {`${writtenMoment(createdAt, localizedCopy('adminShops.shops.noDate'))} · ${actorId}`}
          </Text>
        </View>
      ))}
      {actions?.length ? null : (
        <LoadState {...reading} skeleton={<Spinner />}>
          <Text style={styles.text}>{localizedCopy('adminShops.shops.noHistory')}</Text>
        </LoadState>
      )}
    </SectionCard>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  title: { fontSize: typography.fontSize.md, fontWeight: '700', color: colors.text },
  action: { gap: 2, paddingTop: spacing.xs, borderTopWidth: 1, borderTopColor: colors.border },
  name: { fontSize: typography.fontSize.xs, fontWeight: '800', color: colors.text },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  moment: { fontSize: typography.fontSize.caption, color: colors.textMuted },
}));
