/*
 * Lists a person's earnings as one card for each stream: seller, agent or partner. A single
 * request brings all the streams, and STREAMS adds the icon, the copy keys and the route that
 * belong to each. A stream can fail by itself, in which case its card offers a retry while the
 * others keep their sums. Every retry and every pull runs the same reload of the whole overview.
 */
import { View, Text } from 'react-native';

import { EARNINGS_OVERVIEW, getMyEarningsOverview, type EarningStream } from '@/api/earnings';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import { earned } from '@/components/earnings/earned';
import { useEarnings } from '@/components/earnings/useEarnings';
import EmptyList from '@/components/EmptyList';
import OneLine from '@/components/OneLine';
import RefreshList from '@/components/RefreshList';
import Row from '@/components/Row';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import { instantPush } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Keyed by the stream name that the server sends. The titles are copy keys and not texts, since t
 * is only at hand inside a component, and "as const" keeps keys and routes as exact literals
 * instead of plain strings.
 */
const STREAMS = {
  seller: {
    icon: '🛍️',
    title: 'uiCopy.mapatoYaSellerK0348d8',
    pending: 'uiCopy.mapatoYanayosubiriK7a04d8',
    route: '/seller/earnings',
  },
  agent: {
    icon: '🛵',
    title: 'uiCopy.mapatoYaAgentK3b7bde',
    pending: 'uiCopy.mapatoYanayosubiriK7a04d8',
    route: '/agent/earnings',
  },
  partner: {
    icon: '🤝',
    title: 'uiCopy.partnerCenterK0136ca',
    pending: 'uiCopy.pendingK96f608',
    route: '/partner',
  },
} as const;

/** Everything that a person earns, whichever way, on one page. */
export default function UserEarningsScreen() {
  const { t } = useContentConfig();
  const { data, ...reading } = useEarnings(EARNINGS_OVERVIEW, getMyEarningsOverview);
  // With one reload for everything, a retry on one card reads all the streams again, and
  // refreshing shows on each failed card at once.
  const { refreshing, reload } = reading;
  // The screen's own scrolling is off because the list scrolls. Stream names serve as keys, so a
  // name may occur only once in the answer. The void in the handlers drops reload's result, which
  // none of them waits for.
  return (
    <Screen
      header={{ title: t('uiCopy.mapatoYanguK6d5d53') }}
      refresh={{ refreshing, onRefresh: () => void reload() }}
      scroll={false}
    >
      <RefreshList
        data={data ?? []}
        keyExtractor={({ stream }) => stream}
        reading={{ ...reading, reload: () => void reload() }}
        skeleton={<Skeleton shape="facts" count={3} />}
        empty={<EmptyList icon="💰" title={t('uiCopy.badoHakunaRekodiYaMapatoK3a2b31')} />}
        renderItem={({ item }) => (
          <StreamCard stream={item} refreshing={refreshing} onRetry={() => void reload()} />
        )}
      />
    </Screen>
  );
}

type StreamCardProps = { stream: EarningStream; refreshing: boolean; onRetry: () => void };

function StreamCard({ stream, refreshing, onRetry }: StreamCardProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // A stream name missing from the table would give undefined, and taking that apart would throw;
  // the partner entry stands in for it, so the card still shows, under the partner title and with
  // the partner route.
  const { icon, title, pending, route } = STREAMS[stream.stream] ?? STREAMS.partner;
  // No withdrawal rules count as a minimum of 0, and the line about the minimum appears only above
  // 0: 5000 is shown, while 0 and a missing value leave it out.
  const minimum = stream.withdrawal?.minimumWithdrawal ?? 0;
  // This is the state of one stream, apart from a failure of the whole request, which the list
  // handles. A failed stream shows no sums, so missing figures can't be taken for earnings of
  // nothing.
  const failed = stream.state === 'error';
  return (
    <Card style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {`${icon}  ${t(title)}`}
      </Text>
      {failed ? (
        <>
          <Text style={styles.failed}>{t('uiCopy.imeshindikanaKupakiaTaarifaK278b59')}</Text>
          <AppButton
            title={t('uiCopy.jaribuTenaK13dab3')}
            variant="secondary"
            loading={refreshing}
            onPress={onRetry}
          />
        </>
      ) : (
        <>
          <Row>
            <Amount label={t(pending)} amount={stream.summary?.pendingEarnings} />
            <Amount
              label={t('uiCopy.mapatoYanayopatikanaK536a8d')}
              amount={stream.summary?.availableEarnings}
            />
          </Row>
          {minimum > 0 ? (
            <Text style={styles.label}>{`${t('uiCopy.kimaChaChiniKc0384c')} ${earned(minimum)}`}</Text>
          ) : null}
          {stream.detailAvailable ? (
            <AppButton
              title={t('uiCopy.angaliaKdc0fbe')}
              variant="secondary"
              accessibilityHint={t(title)}
              onPress={() => instantPush(route)}
            />
          ) : null}
        </>
      )}
    </Card>
  );
}

/**
 * The amount may be undefined, since a stream can come without a summary; what is then shown is
 * left to earned.
 */
function Amount({ label, amount }: { label: string; amount: number | string | undefined }) {
  const styles = useStyles();
  // Being accessible as a group makes a screen reader read the sum and its label as one item,
  // instead of a bare number followed by loose words.
  return (
    <View accessible style={styles.column}>
      <OneLine style={styles.amount}>{earned(amount)}</OneLine>
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

/**
 * The label style is shared by the captions under the sums and the line about the minimum, so a
 * change to it shows in both places.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  card: { gap: spacing.sm },
  title: {
    fontSize: typography.fontSize.lg,
    lineHeight: typography.lineHeight.lg,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  // Two sums in large type must not read as one.
  column: { paddingRight: spacing.sm },
  amount: {
    fontSize: typography.fontSize.lg,
    lineHeight: typography.lineHeight.lg,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  label: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  failed: { fontSize: typography.fontSize.sm, color: colors.danger },
}));
