import AppInput, { type AppInputProps } from '@/components/AppInput';
import { localizedCopy } from '@/content/localizedCopy';

import { useOwner } from './useOwner';

/** Takes a seller's user id or phone number, and says beneath it whose that is. */
export default function OwnerInput({ value = '', helperText, ...inputProps }: AppInputProps) {
  const owner = useOwner(value);
  return (
    <AppInput
      placeholder={localizedCopy('adminShops.shops.ownerPlaceholder')}
      autoCapitalize="none"
      autoCorrect={false}
      value={value}
      helperText={
        owner ? `✓ ${owner.fullName}` : owner === null ? localizedCopy('adminShops.shops.nobody') : helperText
      }
      {...inputProps}
    />
  );
}
