/*
 * Fills a screen with one centred card that says why there is nothing to show. `StateInPlace`
 * builds the card and puts the button to the dashboard last; `MissingTransactionState` is that
 * card with the words for a transaction that was not found and a button to the list of
 * transactions.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import Screen from '@/components/Screen';
import { instantReplace } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** Stands in place of a screen whose transaction is not held any more, after a restart, and leads back. */
export default function MissingTransactionState() {
  const { t } = useContentConfig();
  return (
    <StateInPlace icon="📄" message={t('transaction.details.notFound')}>
      <AppButton
        title={t('dashboard.transactions.label')}
        onPress={() => instantReplace('/my-transactions')}
      />
    </StateInPlace>
  );
}

/**
 * The children come between the message and the dashboard button, so a caller passes its own way
 * on and need not add the way home.
 */
type StateInPlaceProps = { icon: string; message: string; children: ReactNode };

/** Says why a screen has nothing to show, with the way on above the way home. */
export function StateInPlace({ icon, message, children }: StateInPlaceProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <Screen>
      <View style={styles.center}>
        <Card style={styles.card}>
          <Text style={styles.icon}>{icon}</Text>
          <Text accessibilityRole="header" style={styles.message}>
            {message}
          </Text>
          {children}
          <AppButton
            title={t('shops.products.returnDashboard')}
            variant="secondary"
            onPress={() => instantReplace('/dashboard')}
          />
        </Card>
      </View>
    </Screen>
  );
}

/**
 * Growing without a fixed height fills the room that is left, so a short card sits in the middle,
 * while a card taller than that room still gets its full height.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  center: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  card: { width: '100%', maxWidth: 520, gap: spacing.sm, padding: spacing.lg },
  icon: { fontSize: 40, lineHeight: 50, textAlign: 'center' },
  message: {
    marginBottom: spacing.xs,
    textAlign: 'center',
    fontSize: typography.fontSize.base,
    lineHeight: typography.lineHeight.base,
    fontWeight: '700',
    color: colors.text,
  },
}));
