import { useState } from 'react';

import { isTransientSessionError } from '@/api/accounts';
import { getRegisteredUserById, searchRegisteredUsers, type RegisteredUser } from '@/api/registeredUsers';
import { messageOf } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useSettled } from '@/hooks/useSettled';
import { mobileSafeLogger } from '@/platform/logger';
import { useAuth } from '@/providers/AuthProvider';
import { phonesIn } from '@/rules/phones';

/** After a search without an answer, or one that found nobody. */
const NEXT_TRY_MS = 3_000;
const SHORTEST_SEARCH = 2;
const NOBODY: readonly RegisteredUser[] = [];

/** Whom an order names as its seller; empty for a transaction typed by hand. */
export type GivenSeller = { sellerId: string; sellerName: string; sellerPhone: string };

/** The name that others see. */
export function sellerDisplayName({ displayName, businessName, fullName }: RegisteredUser): string {
  return [displayName, businessName, fullName].map((name) => name?.trim()).find(Boolean) || 'Mtumiaji';
}

/** Finds the other party of a transaction among registered people: the one an order names, or by typing. */
export function useCounterpart(given: GivenSeller) {
  const { currentUser } = useAuth();
  const ownPhone = currentUser?.phone;
  const { sellerId, sellerName, sellerPhone } = given;
  const isGiven = Boolean(sellerId || sellerPhone);

  const [text, setText] = useState(sellerName || sellerPhone);
  // Undefined while the one whom the order names counts, null while somebody else is looked for.
  const [chosen, setChosen] = useState<RegisteredUser | null>();

  const named = useScreenQuery<RegisteredUser | null>({
    queryKey: ['named seller', sellerId, sellerPhone, ownPhone],
    queryFn: logged('PREFILLED_SELLER_RESOLUTION_FAILED', () => findGivenSeller(given, ownPhone)),
    enabled: isGiven,
    onReturn: 'stay',
    pollMs: (_seller, failure) => (isTransientSessionError(failure) ? NEXT_TRY_MS : false),
  });
  const selected = chosen === undefined ? (named.data ?? null) : chosen;

  const typed = chosen === null && text.trim().length >= SHORTEST_SEARCH ? text.trim() : '';
  const settled = useSettled(typed);
  const { data: found, error } = useScreenQuery<readonly RegisteredUser[]>({
    queryKey: ['registered people', settled],
    queryFn: logged('REGISTERED_SELLER_SEARCH_FAILED', () => searchRegisteredUsers(settled)),
    enabled: settled !== '',
    // Without an answer it goes on asking; and whoever was missing may be registering right now.
    pollMs: (people, failure) =>
      people?.length === 0 || isTransientSessionError(failure) ? NEXT_TRY_MS : false,
  });
  const answered = typed !== '' && typed === settled;
  const results = (answered && found?.filter(({ phone }) => phone !== ownPhone)) || NOBODY;
  const failure = messageOf(chosen === undefined ? named.error : answered && !found && error);
  const searchEnded = answered && (found !== undefined || (error && !isTransientSessionError(error)));

  /** The selected person; for an order whose seller was not found yet, one more try. */
  async function resolve(): Promise<RegisteredUser | null> {
    if (selected || !isGiven || chosen === null) return selected;
    const seller = await logged('PREFILLED_SELLER_SUBMIT_RESOLUTION_FAILED', () =>
      findGivenSeller(given, ownPhone),
    )();
    named.setData(seller);
    return seller;
  }

  return {
    text,
    selected,
    /** What the person has typed or chosen themselves. */
    choice: chosen === undefined ? undefined : (chosen?.id ?? text),
    results,
    searching: typed
      ? !searchEnded
      : chosen === undefined && (named.loading || isTransientSessionError(named.error)),
    /** Without an answer nobody knows whether there is such a person. */
    failure,
    nobodyFound: Boolean(answered && found && results.length === 0),
    /** The search leaves oneself out. */
    isOwnNumber: phonesIn(typed, currentUser?.country ?? '').includes(ownPhone ?? ''),
    type(entry: string) {
      setText(entry);
      setChosen(null);
    },
    choose: setChosen,
    change() {
      setText('');
      setChosen(null);
    },
    resolve,
  };
}

const logged =
  <T>(event: string, read: () => Promise<T>) =>
  () =>
    read().catch((error: unknown) => {
      mobileSafeLogger.warn(event, { error });
      throw error;
    });

async function findGivenSeller(
  { sellerId, sellerPhone }: Pick<GivenSeller, 'sellerId' | 'sellerPhone'>,
  ownPhone: string | undefined,
): Promise<RegisteredUser | null> {
  let seller = sellerId ? await getRegisteredUserById(sellerId) : null;
  if (!seller && sellerPhone) {
    const wanted = phonesIn(sellerPhone, 'TZ');
    const found = await searchRegisteredUsers(sellerPhone);
    seller = found.find(({ phone }) => wanted.includes(phone)) ?? null;
  }
  return seller?.phone === ownPhone ? null : seller;
}
