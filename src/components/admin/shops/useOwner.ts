import { getRegisteredUserById, searchRegisteredUsers, type RegisteredUser } from '@/api/registeredUsers';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useSettled } from '@/hooks/useSettled';
import { phonesMeantBy } from '@/rules/phones';

/** Whom an administrator means by a user id or by a whole phone number. */
export async function findOwner(typed: string): Promise<RegisteredUser | null> {
  const phones = phonesMeantBy(typed);
  // Names can hold digits, so not everybody whom the search finds has this number.
  const named = (await searchRegisteredUsers(typed)).find(({ phone }) => phones.includes(phone));
  return named ?? getRegisteredUserById(typed);
}

/** The same while it is being typed: undefined until it is known, null for nobody. */
export function useOwner(typed: string): RegisteredUser | null | undefined {
  const wanted = useSettled(typed.trim());
  const { data } = useScreenQuery({
    queryKey: ['shop owner', wanted],
    queryFn: () => findOwner(wanted),
    enabled: wanted !== '',
  });
  return wanted && wanted === typed.trim() ? data : undefined;
}
