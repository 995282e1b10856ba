import { useEffect, useRef, useState } from 'react';

import { isTransientNetworkError } from '@/api/client';
import { getRegisteredUserById, searchRegisteredUsers, type RegisteredUser } from '@/api/registeredUsers';
import { runAfterNavigationTransition } from '@/hooks/navigation';
import { messageOf } from '@/hooks/useAction';
import { mobileSafeLogger } from '@/platform/logger';
import { useAuth } from '@/providers/AuthProvider';

const TYPING_PAUSE_MS = 300;
/** After a search without an answer. */
const NEXT_TRY_MS = 3_000;
const SHORTEST_SEARCH = 2;

/** Whom an order names as its seller; empty for a transaction typed by hand. */
export type GivenSeller = { sellerId: string; sellerName: string; sellerPhone: string };

/** The name that others see. */
export function sellerDisplayName({ displayName, businessName, fullName }: RegisteredUser): string {
  return [displayName, businessName, fullName].map((name) => name?.trim()).find(Boolean) || 'Mtumiaji';
}

/**
 * Finds the other party of a transaction among registered people: the one an order names, or by typing. A `fixed` party
 * cannot be exchanged.
 */
export function useCounterpart(given: GivenSeller, fixed: boolean) {
  const { currentUser } = useAuth();
  const ownPhone = currentUser?.phone;
  const { sellerId, sellerName, sellerPhone } = given;
  const isGiven = Boolean(sellerId || sellerPhone);

  const [text, setText] = useState(sellerName || sellerPhone);
  const [selected, setSelected] = useState<RegisteredUser | null>(null);
  const [results, setResults] = useState<readonly RegisteredUser[]>([]);
  const [searching, setSearching] = useState(isGiven);
  const [failure, setFailure] = useState('');
  // Each new question takes the next number, and only the latest may answer.
  const question = useRef(0);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(
    () => () => {
      question.current++;
      clearTimeout(pause.current);
    },
    [],
  );

  useEffect(() => {
    if (!isGiven) return;
    const mine = ++question.current;
    return runAfterNavigationTransition(async () => {
      try {
        const seller = await findGivenSeller({ sellerId, sellerPhone }, ownPhone);
        if (mine === question.current && seller) select(seller);
      } catch (error) {
        mobileSafeLogger.warn('PREFILLED_SELLER_RESOLUTION_FAILED', { error });
      }
      if (mine === question.current) setSearching(false);
    });
  }, [isGiven, sellerId, sellerPhone, ownPhone]);

  function select(person: RegisteredUser) {
    setSelected(person);
    setText(sellerDisplayName(person));
    setResults([]);
  }

  function startOver(typed: string) {
    clearTimeout(pause.current);
    setText(typed);
    setSelected(null);
    setResults([]);
    setFailure('');
    return ++question.current;
  }

  function type(typed: string) {
    const mine = startOver(typed);
    const worthAsking = typed.trim().length >= SHORTEST_SEARCH;
    setSearching(worthAsking);
    if (!worthAsking) return;
    pause.current = setTimeout(() => search(typed, mine), TYPING_PAUSE_MS);
  }

  /** Without an answer nobody knows whether there is such a person. Without a network it goes on asking. */
  async function search(typed: string, mine: number) {
    try {
      const found = await searchRegisteredUsers(typed);
      if (mine !== question.current) return;
      setResults(found.filter(({ phone }) => phone !== ownPhone));
      setFailure('');
      setSearching(false);
    } catch (error) {
      mobileSafeLogger.warn('REGISTERED_SELLER_SEARCH_FAILED', { error });
      if (mine !== question.current) return;
      setFailure(messageOf(error));
      if (isTransientNetworkError(error)) pause.current = setTimeout(() => search(typed, mine), NEXT_TRY_MS);
      else setSearching(false);
    }
  }

  function choose(person: RegisteredUser) {
    clearTimeout(pause.current);
    question.current++;
    setSearching(false);
    setFailure('');
    select(person);
  }

  function change() {
    startOver('');
    setSearching(false);
  }

  /** The selected person; for an order whose seller was not found yet, one more try. */
  async function resolve(): Promise<RegisteredUser | null> {
    // Where the person may choose, nobody is chosen for them: they may just have taken the given one away.
    if (selected || !isGiven || !fixed) return selected;
    setSearching(true);
    try {
      const seller = await findGivenSeller(given, ownPhone);
      if (seller) select(seller);
      return seller;
    } catch (error) {
      mobileSafeLogger.warn('PREFILLED_SELLER_SUBMIT_RESOLUTION_FAILED', { error });
      throw error;
    } finally {
      setSearching(false);
    }
  }

  const nobodyFound =
    text.trim().length >= SHORTEST_SEARCH && !searching && !failure && !selected && results.length === 0;
  return { text, selected, results, searching, failure, nobodyFound, type, choose, change, resolve };
}

async function findGivenSeller(
  { sellerId, sellerPhone }: Pick<GivenSeller, 'sellerId' | 'sellerPhone'>,
  ownPhone: string | undefined,
): Promise<RegisteredUser | null> {
  let seller = sellerId ? await getRegisteredUserById(sellerId) : null;
  if (!seller && sellerPhone) {
    const wanted = normalizePhone(sellerPhone) || sellerPhone;
    const found = await searchRegisteredUsers(sellerPhone);
    seller = found.find(({ phone }) => (normalizePhone(phone) || phone) === wanted) ?? null;
  }
  return seller?.phone === ownPhone ? null : seller;
}

/** A Tanzanian number in international form, however it was written; empty when it is none. */
function normalizePhone(text: string): string {
  const digits = text.replace(/\D/g, '').replace(/^(255|0)/, '');
  return digits.length === 9 ? `+255${digits}` : '';
}
