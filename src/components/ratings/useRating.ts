/*
 * Keeps the score and comment while a rating is written, and sends them through useAction. save
 * first makes sure there is somebody to rate and a score, then stores the rating, marks the check
 * as rated and returns the thanks and the move to the dashboard as a function.
 */
import { useState } from 'react';

import { sendSurely } from '@/api/core/sendSurely';
import { createRating, hasUserRatedTransaction } from '@/api/ratings';
import type { Transaction } from '@/api/transactions';
import { instantReplace } from '@/hooks/navigation';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { mobileSafeLogger } from '@/platform/logger';
import { useAuth } from '@/providers/AuthProvider';

import { useRatingCheck } from './useRatingCheck';

/** What one party of a finished transaction says of the other, once. */
export function useRating(transaction: Transaction) {
  const { refreshCurrentUser } = useAuth();
  const { busy, run } = useAction();
  const check = useRatingCheck(transaction, 'RATING_EXISTENCE_CHECK_FAILED');
  const [score, setScore] = useState(0);
  const [comment, setComment] = useState('');

  async function save() {
    const { id } = transaction;
    if (!check.ratedId) return tell('lit.fe192c044a', 'lit.b7ae8c201b');
    // 0 is the starting value, before a star is pressed.
    if (score < 1) return tell('lit.32b300e780', 'lit.4cfad6c556');

    await sendSurely(
      () => createRating({ transactionId: id, score, comment: comment.trim() }),
      () => hasUserRatedTransaction(id),
    );
    // Not awaited: the rating is stored by now, so a failed refresh is logged and not told as a
    // failed rating.
    void refreshCurrentUser().catch((error: unknown) =>
      mobileSafeLogger.warn('RATING_PROFILE_REFRESH_FAILED', { error }),
    );
    check.markRated();
    return () => {
      tell('lit.fb410b18aa', 'lit.488e8b3c4b');
      instantReplace('/dashboard');
    };
  }

  return {
    ...check,
    score,
    setScore,
    comment,
    setComment,
    saving: busy !== null,
    save: () => run('save', save, tellFailure('lit.fe192c044a', 'deep.5539ee2c33a0')),
  };
}
