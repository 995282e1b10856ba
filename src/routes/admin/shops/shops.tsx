/*
 * Lists the shops and lets administrators change, hand over or delete them. `useShopsDesk` holds
 * the state that the parts share: a shop in `editing` adds the transfer card and the policy
 * history below the form, and a shop in `deleted` brings up the dialog that asks for a reason. The
 * functions after the screen turn a shop into the lines and badges of its card and change nothing.
 */
import { Text } from 'react-native';

import type { Shop } from '@/api/shops';
import Desk from '@/components/admin/Desk';
import ReasonDialog from '@/components/admin/ReasonDialog';
import PolicyHistory from '@/components/admin/shops/PolicyHistory';
import ShopForm from '@/components/admin/shops/ShopForm';
import TransferCard from '@/components/admin/shops/TransferCard';
import { dayOf, ownerOf, useShopsDesk } from '@/components/admin/shops/useShopsDesk';
import SmallButton from '@/components/admin/SmallButton';
import { RecordCard } from '@/components/FormKit';
import Thumbnail from '@/components/Thumbnail';
import { localizedCopy } from '@/content/localizedCopy';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import { themedStyles } from '@/theme/themedStyles';

/** The register of shops: who owns them, how they stand, and what was done about them. */
export default function AdminPilotShopsScreen() {
  useLocalizedCopyRevision();
  const styles = useStyles();
  const desk = useShopsDesk();
  // While `busy` is other than null, the edit and delete buttons of all cards are disabled, so no
  // second change starts from the list before the first has ended.
  const { editing, busy, deleted } = desk;
  // The transfer card is keyed by the shop's id, so going from one shop to another mounts a new
  // card and nothing entered for the first shop is carried over to the second.
  return (
    <>
      <Desk
        opened={editing?.id}
        title={localizedCopy('adminShops.title')}
        rows={desk.shops}
        reading={desk.reading}
        empty={{ icon: '🏪', title: localizedCopy('adminShops.shops.empty') }}
        moreTitle={localizedCopy('adminShops.shops.more')}
        renderRow={(shop) => (
          <RecordCard
            icon={<Thumbnail uri={shop.logoUrl} icon="🏪" />}
            title={shop.name}
            lines={linesOf(shop)}
            badges={badgesOf(shop)}
            disabled={busy !== null}
            onEdit={() => desk.edit(shop)}
          >
            <SmallButton
              label={localizedCopy('adminShops.shops.delete')}
              about={shop.name}
              tone="quietDanger"
              disabled={busy !== null}
              onPress={() => desk.askToDelete(shop)}
            />
          </RecordCard>
        )}
      >
        <ShopForm desk={desk} />
        {editing ? (
          <>
            <TransferCard
              key={editing.id}
              shop={editing}
              busy={busy}
              onTransfer={(newOwner, reason, onDone) => desk.transfer(editing, newOwner, reason, onDone)}
            />
            <PolicyHistory shop={editing} />
          </>
        ) : null}
        <Text accessibilityRole="header" style={styles.title}>
          {localizedCopy('adminShops.shops.existing')}
        </Text>
      </Desk>
      {deleted ? (
        <ReasonDialog
          title={localizedCopy('adminShops.shops.deleteTitle')}
          message={localizedCopy('adminShops.shops.deleteMessage', { v0: deleted.name })}
          confirmLabel={localizedCopy('adminShops.shops.delete')}
          least={SHORTEST_REASON.shopsAndProducts}
          tone="danger"
          busy={busy !== null}
          onCancel={() => desk.askToDelete(null)}
          onConfirm={({ reason }) => desk.remove(deleted, reason)}
        />
      ) : null}
    </>
  );
}

/**
 * A missing location or phone stays in the list as undefined, which the return type allows for.
 */
function linesOf(shop: Shop): (string | undefined)[] {
  // Without a day the second half of the rent line is filtered out, and the line ends after the
  // rent status.
  const until = dayOf(shop);
  // Whatever isn't exactly `WHOLESALE`, a missing type included, is written as retail.
  const type = localizedCopy(shop.storeType === 'WHOLESALE' ? 'manual.wholesale' : 'manual.retail');
  return [
    shop.location,
    shop.phone,
    shop.ownerUserId ? `Owner: ${ownerOf(shop)}` : localizedCopy('manual.ownerUnlinked'),
    `${localizedCopy('manual.typeLabel')}: ${type}`,
    [
      `${localizedCopy('manual.rentLabel')}: ${shop.rentStatus ?? 'trial'}`,
      until && `${localizedCopy('adminShops.shops.until')} ${until}`,
    ]
      .filter(Boolean)
      .join(' '),
  ];
}

function badgesOf({ isActive, isOpen, isVerified, rentExempt, rentStatus = 'trial', owesRent }: Shop) {
  // `isOpen` decides when it is set, even against `isActive`: false and true give inactive.
  // Without it only an explicit `isActive` of false closes the shop, so one with neither flag
  // counts as open.
  const open = isOpen ?? isActive !== false;
  // A missing rent status has become `trial` by now and so counts as in time.
  const inTime = ['active', 'trial'].includes(rentStatus);
  // In the rent badge an exemption outranks everything else. Otherwise `active` with rent owed
  // reads EXPIRED and isn't positive, `trial` with nothing owed reads TRIAL and is positive, and a
  // status outside those two keeps its own word and is never positive.
  return [
    { label: localizedCopy(open ? 'manual.active' : 'manual.inactive'), positive: open },
    {
      label: localizedCopy(isVerified ? 'manual.verified' : 'manual.unverified'),
      positive: isVerified === true,
    },
    {
      label: rentExempt
        ? localizedCopy('manual.rentExempt')
        : (owesRent && inTime ? 'expired' : rentStatus).toUpperCase(),
      positive: rentExempt === true || (inTime && !owesRent),
    },
  ];
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  // Small beside EDIT, which is what people come for.
}));
