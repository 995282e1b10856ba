/*
 * Collects a new owner and a reason for handing over a shop, and passes them on once the owner is
 * known to exist. The checks that need no request come first, then the typed text is looked up
 * through findOwner, and then onTransfer receives the user found. The card does not transfer
 * anything itself: it waits for its parent to call back, and empties its two fields at that
 * moment.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import type { RegisteredUser } from '@/api/registeredUsers';
import type { Shop } from '@/api/shops';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import { SectionCard } from '@/components/FormKit';
import { localizedCopy } from '@/content/localizedCopy';
import { useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import { themedStyles } from '@/theme/themedStyles';

import OwnerInput from './OwnerInput';
import { findOwner } from './useOwner';

type TransferCardProps = {
  shop: Shop;
  /**
   * Names the parent's running action: "transfer" makes the button show progress, while another
   * name just disables it.
   */
  busy: string | null;
  /**
   * The parent calls onDone after a successful transfer. If it never does, the typed owner and
   * reason stay for another try.
   */
  onTransfer: (newOwner: RegisteredUser, reason: string, onDone: () => void) => void;
};

/** Hands a shop and its products to another seller. */
export default function TransferCard({ shop, busy, onTransfer }: TransferCardProps) {
  const styles = useStyles();
  const focus = useFieldFocus<'owner' | 'reason'>();
  const [owner, setOwner] = useState('');
  const [reason, setReason] = useState('');
  // The lookup has a busy state of its own beside the parent's, and the button has to heed both,
  // or a second press could start another lookup.
  const { busy: looksUp, read } = useAction({ about: owner });

  function ask() {
    const title = 'adminShops.shops.transferTitle';
    const typed = owner.trim();
    if (!typed) return focus.refuse('owner', title, 'adminShops.shops.newOwnerMissing');
    // The trimmed length counts, so spaces cannot fill up a short reason; the same trimmed text is
    // later handed over.
    if (reason.trim().length < SHORTEST_REASON.shopsAndProducts) {
      return focus.refuse('reason', title, 'adminShops.shops.transferReasonShort');
    }
    // Each outcome is returned as a function for read to carry out, rather than acted on in the
    // middle of the lookup.
    void read('owner', async () => {
      const newOwner = await findOwner(typed);
      if (!newOwner) return () => focus.refuse('owner', title, 'adminShops.shops.nobody');
      // The comparison is by id, so it catches the present owner whether an id or a phone number
      // was typed.
      if (newOwner.id === shop.ownerUserId) {
        return () => focus.refuse('owner', title, 'adminShops.shops.sameOwner');
      }
      return () =>
        onTransfer(newOwner, reason.trim(), () => {
          setOwner('');
          setReason('');
        });
    });
  }

  return (
    <SectionCard>
      <Text accessibilityRole="header" style={styles.title}>
        {localizedCopy('adminShops.shops.transfer')}
      </Text>
      <Text style={styles.help}>{localizedCopy('adminShops.shops.transferHelp')}</Text>
      <OwnerInput
        ref={focus.of('owner')}
        label={localizedCopy('adminShops.shops.newOwner')}
        value={owner}
        onChangeText={setOwner}
      />
      <AppInput
        ref={focus.of('reason')}
        label={localizedCopy('adminShops.shops.transferReason')}
        placeholder={localizedCopy('adminShops.shops.transferPlaceholder')}
        multiline
        maxLength={500}
        value={reason}
        onChangeText={setReason}
      />
      <AppButton
        title={localizedCopy('adminShops.shops.transferButton')}
        variant="secondary"
        loading={busy === 'transfer' || looksUp !== null}
        disabled={busy !== null || looksUp !== null}
        onPress={ask}
      />
    </SectionCard>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.md, fontWeight: '700', color: colors.text },
  help: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
