/*
 * Asks whether a hand-typed transaction is for a product or a service and hands the answer to the
 * caller: pressing a card calls `onChoose` with 'product' or 'service', and nothing is stored
 * here. Below the two cards stands the text from `useBuyerPays`, followed by a hint on the way to
 * a shop for a person who is known to have none. Both cards are drawn by one shared row component.
 */
import { router } from 'expo-router';
import { Text, View } from 'react-native';

import type { TransactionType } from '@/api/transactions';
import Card from '@/components/Card';
import IconBox from '@/components/IconBox';
import { useOwnShop } from '@/components/profile/useOwnShop';
import Screen from '@/components/Screen';
import { localizedCopy } from '@/content/localizedCopy';
import { instantBack, instantReplace } from '@/hooks/navigation';
import { useFeatureAvailability } from '@/hooks/useFeatureAvailability';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isOwnShopShown } from '@/rules/featureSwitches';
import { themedStyles } from '@/theme/themedStyles';

import { useBuyerPays } from './useBuyerPays';

/** The first question of a transaction typed by hand. */
export default function TypeChooser({ onChoose }: { onChoose: (type: TransactionType) => void }) {
  const { t } = useContentConfig();
  const { availability } = useFeatureAvailability();
  const styles = useStyles();
  const buyerPays = useBuyerPays();
  // The result is compared with `false` further down, so an `exists` that is undefined or null
  // shows no shop hint; a plain falsy test would show it in those cases too.
  const ownShop = useOwnShop(isOwnShopShown(availability));
  // The order of the labels matters, since A, B and C are read as the path 'A › B › C'. The
  // sentence around them takes it as `way`.
  const wayToShop = [
    t('dashboard.nav.account'),
    t('uiCopy.taarifaZanguK8c8c0b'),
    t('uiCopy.funguaDukaLanguK27dc94'),
  ].join(' › ');
  return (
    <Screen
      header={{
        backLabel: localizedCopy('lit.4d893a00ed'),
        // With no screen behind this one there is nothing to go back to, so the dashboard takes
        // its place.
        onBack: () => (router.canGoBack() ? instantBack() : instantReplace('/dashboard')),
      }}
    >
      <View style={styles.texts}>
        <Text accessibilityRole="header" style={styles.title}>
          {t('transaction.typeSelection.title')}
        </Text>
        <Text style={styles.message}>{t('transaction.typeSelection.instructions')}</Text>
      </View>
      <Choice
        icon="📦"
        title={t('transaction.typeSelection.productTitle')}
        text={t('transaction.typeSelection.productDescription')}
        label={localizedCopy('lit.0eb24a5d18')}
        onPress={() => onChoose('product')}
      />
      <Choice
        icon="🛠️"
        title={t('transaction.typeSelection.serviceTitle')}
        text={t('transaction.typeSelection.serviceDescription')}
        label={localizedCopy('lit.498fef7a89')}
        onPress={() => onChoose('service')}
      />
      <Text style={styles.hint}>{buyerPays}</Text>
      {ownShop.exists === false ? (
        <Text style={styles.hint}>{localizedCopy('transactions.wayToShop', { way: wayToShop })}</Text>
      ) : null}
    </Screen>
  );
}

/**
 * `title` and `text` are drawn in the row, while `label` is handed only to the card.
 */
type ChoiceProps = { icon: string; title: string; text: string; label: string; onPress: () => void };

function Choice({ icon, title, text, label, onPress }: ChoiceProps) {
  const styles = useStyles();
  return (
    <Card onPress={onPress} label={label} style={styles.card}>
      <IconBox icon={icon} large />
      <View style={styles.cardTexts}>
        <Text style={styles.cardTitle}>{title}</Text>
        <Text style={styles.cardText}>{text}</Text>
      </View>
      <Text style={styles.chevron}>›</Text>
    </Card>
  );
}

/**
 * `cardTexts` takes the width left between icon and chevron, so long texts wrap instead of pushing
 * the chevron out; `minHeight` lets a card grow with them.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  texts: { gap: spacing.xs, marginBottom: spacing.xs },
  title: { fontSize: 26, lineHeight: 34, fontWeight: '900', color: colors.text },
  message: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textMuted,
  },
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 112 },
  cardTexts: { flex: 1, gap: spacing.xxs },
  cardTitle: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  cardText: { fontSize: typography.fontSize.sm, lineHeight: 20, color: colors.textMuted },
  chevron: { fontSize: 26, color: colors.textMuted },
  hint: { fontSize: typography.fontSize.sm, lineHeight: 20, color: colors.textMuted },
}));
