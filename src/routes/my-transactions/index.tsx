/*
 * Offers three large cards that lead to what the person sold, what they bought and their courses.
 * The first two push the same activity route with a different filter, while the third has a route
 * of its own. Nothing is fetched here, and the footer leads back to the dashboard.
 */
import { Text } from 'react-native';

import BackToDashboard from '@/components/BackToDashboard';
import Card from '@/components/Card';
import IconBox from '@/components/IconBox';
import Screen from '@/components/Screen';
import { instantPush } from '@/hooks/navigation';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

export default function MyTransactionsScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  // The filter travels as a route parameter: 'selling' opens /activity with filter=selling, so
  // these words have to match what that route understands.
  const openList = (filter: string) => instantPush({ pathname: '/activity', params: { filter } });
  return (
    <Screen header={{ title: t('dashboard.transactions.label') }} footer={<BackToDashboard />}>
      <LargeCard icon="📤" title={t('uiCopy.ulivyouzaK855098')} onPress={() => openList('selling')} />
      <LargeCard icon="🛍️" title={t('uiCopy.ulivyonunuaK14ccba')} onPress={() => openList('buying')} />
      <LargeCard icon="🎓" title={t('courses.my.title')} onPress={() => instantPush('/courses/my-courses')} />
    </Screen>
  );
}

type LargeCardProps = { icon: string; title: string; onPress: () => void };

/**
 * The title serves both as the card's label and as its visible text. The chevron is decoration, so
 * it is hidden from screen readers.
 */
function LargeCard({ icon, title, onPress }: LargeCardProps) {
  const styles = useStyles();
  return (
    <Card label={title} onPress={onPress} style={styles.card}>
      <IconBox large icon={icon} />
      <Text style={styles.title}>{title}</Text>
      <Text aria-hidden style={styles.chevron}>
        ›
      </Text>
    </Card>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 124, padding: spacing.lg },
  title: {
    flex: 1,
    fontSize: typography.fontSize.lg,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  chevron: { fontSize: 28, lineHeight: 32, color: colors.textMuted },
}));
