/*
 * Lets the signed-in user give the other party of a transaction a star score and a comment. The
 * outer component finds the user and the transaction and mounts the form when both are there;
 * otherwise it shows the missing state. The score, the comment and the saving belong to useRating:
 * the form reads its values and flags and hands its setters and save to the controls.
 */
import { Text, View } from 'react-native';

import type { Transaction } from '@/api/transactions';
import AppInput from '@/components/AppInput';
import Avatar from '@/components/Avatar';
import Card from '@/components/Card';
import PrimaryButton from '@/components/PrimaryButton';
import Stars from '@/components/ratings/Stars';
import { useRating } from '@/components/ratings/useRating';
import Screen from '@/components/Screen';
import MissingTransactionState from '@/components/transactions/MissingTransactionState';
import { localizedCopy } from '@/content/localizedCopy';
import { useOwnTransaction } from '@/hooks/useOwnTransaction';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

export default function RatingScreen() {
  // Nothing is read from the result. The form below takes a text from localizedCopy, a plain call
  // that cannot cause a render by itself, whereas a hook here can.
  useLocalizedCopyRevision();
  const { currentUser } = useAuth();
  const ownTransaction = useOwnTransaction();
  // The key ties the form to one transaction: a different id mounts a new RateCounterpart, so
  // stars and words begun for one are not carried over to the next. The condition also lets the
  // form take its user and transaction as given.
  return currentUser && ownTransaction ? (
    <RateCounterpart key={ownTransaction.id} transaction={ownTransaction} userId={currentUser.id} />
  ) : (
    <MissingTransactionState />
  );
}

function RateCounterpart({ transaction, userId }: { transaction: Transaction; userId: string }) {
  const { t } = useContentConfig();
  const rating = useRating(transaction);
  const styles = useStyles();
  // The flags lock different things. `saving` holds the stars, the comment and the button;
  // `checking` holds the button alone, so a score can be picked meanwhile; `alreadyRated` puts a
  // text in the button's place.
  const { score, comment, saving, checking, alreadyRated } = rating;
  // Names the party that the user is not: if userId equals buyerId the seller is rated, otherwise
  // the buyer. An empty name falls through to the fixed text just as a missing one does.
  const counterpart =
    (userId === transaction.buyerId ? transaction.seller : transaction.buyerName) || t('uiCopy.buyerK4186c9');

  // The ".0" is fixed text, so the line reads well for whole scores: 4 gives "4.0 / 5". A score of
  // 0 is falsy and shows the "no rating yet" text instead.
  return (
    <Screen
      header={{ title: t('uiCopy.rateTransactionK923bae') }}
      footer={
        alreadyRated ? (
          <Text style={styles.done}>{localizedCopy('rating.alreadyGiven')}</Text>
        ) : (
          <PrimaryButton
            title={saving ? t('uiCopy.inahifadhiK622cd7') : t('uiCopy.hifadhiRatingK8e0395')}
            disabled={saving || checking}
            onPress={rating.save}
          />
        )
      }
    >
      <Text style={styles.subtitle}>
        {t('uiCopy.mpeRatingKebdda2')} {counterpart} {t('uiCopy.kwaMuamalaHuuK880216')}
      </Text>
      <Card style={styles.card}>
        <Avatar name={counterpart} />
        <View style={styles.texts}>
          <Text style={styles.name}>{counterpart}</Text>
          <Text style={styles.product}>{transaction.product}</Text>
        </View>
      </Card>

      <View style={styles.stars}>
        <Text style={styles.title}>{t('uiCopy.chaguaNyotaK18e567')}</Text>
        <Stars score={score} disabled={saving} onChange={rating.setScore} />
        <Text style={styles.score}>{score ? `${score}.0 / 5` : t('uiCopy.hakunaRatingBadoK6cf9c8')}</Text>
      </View>

      <AppInput
        label={t('uiCopy.maoniK26d41b')}
        placeholder={t('uiCopy.andikaMaoniYakoKwaUfupiKe748f0')}
        value={comment}
        multiline
        editable={!saving}
        onChangeText={rating.setComment}
      />
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  subtitle: {
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  product: { fontSize: typography.fontSize.sm, color: colors.textMuted },
  stars: { alignItems: 'center', gap: spacing.xs, paddingVertical: spacing.xs },
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  score: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  done: {
    paddingVertical: spacing.sm,
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    fontWeight: '700',
    color: colors.success,
  },
}));
