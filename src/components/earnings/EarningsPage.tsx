/*
 * Draws the earnings screen that sellers and agents share: totals on top, and below them one list
 * that holds either earnings or withdrawals. The caller brings the loaded data, the calls to the
 * server and the drawing of its own earnings; withdrawals are drawn the same for both. The page
 * itself holds the withdrawal state and passes it down through `Top` to the form, whose checked
 * request comes back up through `send`. A request that goes through turns the list to the
 * withdrawals, after which the hook reloads the totals. Rows of either kind put their receipt into
 * one shared state, which opens the modal.
 */
import { useState, type ReactElement } from 'react';
import { Text, View } from 'react-native';

import type { AgentEarningsOverview, SellerEarningsOverview, Withdrawal } from '@/api/earnings';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import FailedPayout from '@/components/payouts/FailedPayout';
import MissingDestination from '@/components/payouts/MissingDestination';
import MvpReceiptModal from '@/components/receipts/MvpReceiptModal';
import type { ReceiptData } from '@/components/receipts/receipt';
import RefreshList from '@/components/RefreshList';
import Screen from '@/components/Screen';
import Segments from '@/components/Segments';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { messageOf } from '@/hooks/useAction';
import type { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { normalizeHeadingCase } from '@/rules/headingCase';
import { spacing } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import { WithdrawalCard } from './cards';
import { earned } from './earned';
import Figure from './Figure';
import { useWithdrawal, type WithdrawalWords } from './useWithdrawal';
import WithdrawalForm from './WithdrawalForm';

/**
 * Both sides fit one page because it reads only fields that the two overviews have in common.
 */
type Overview = SellerEarningsOverview | AgentEarningsOverview;
/**
 * What the query hook returns besides the data, which comes apart as `overview`. It is spread into
 * LoadState as a whole, so its fields must keep the names the hook gives them.
 */
type Reading = Omit<ReturnType<typeof useScreenQuery<Overview>>, 'data' | 'setData'>;

/**
 * An earning needs no more than an `id` here, for the key of its row; everything else about it is
 * left to `renderEarning`.
 */
type EarningsPageProps<E extends { id: string }> = {
  reading: Reading;
  /** Nothing when there is none to show. */
  overview: Overview | undefined;
  earnings: readonly E[];
  /**
   * The second argument is the page's own state setter: a card calls it with a finished receipt to
   * open the modal.
   */
  renderEarning: (earning: E, onReceipt: (receipt: ReceiptData) => void) => ReactElement;
  /** Whether the person asks for their money, or gets it without asking. */
  manual: boolean;
  /**
   * Shown above the totals only when `manual` is false; otherwise a fixed text stands there.
   */
  automaticText: string;
  withdrawalPrefix: 'seller_withdrawal_' | 'agent_withdrawal_';
  /**
   * The key is handed over by sendWithdrawal and has to go out with the request. A reply without
   * `requiredApprovals` counts as 0, and the person is then told that the request is approved
   * rather than waiting.
   */
  requestWithdrawal: (amount: number, key: string) => Promise<{ requiredApprovals?: number }>;
  /** Reads the withdrawals alone. */
  readWithdrawals: () => Promise<Withdrawal[]>;
};

type History = 'earnings' | 'withdrawals';
/**
 * The tag lets one list carry both kinds: it decides the key of a row and the card that draws it.
 */
type Entry<E> = { kind: 'earning'; earning: E } | { kind: 'withdrawal'; withdrawal: Withdrawal };

/** What somebody has earned, sale by sale or parcel by parcel, with the totals and the way to the money. */
export default function EarningsPage<E extends { id: string }>({
  reading,
  overview,
  earnings,
  renderEarning,
  manual,
  automaticText,
  withdrawalPrefix,
  requestWithdrawal,
  readWithdrawals,
}: EarningsPageProps<E>) {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const styles = useStyles();
  // Null means that the modal is closed; closing it drops the receipt.
  const [receipt, setReceipt] = useState<ReceiptData | null>(null);
  // What the person picked, or what a sent request picked for them. What is drawn is `history`,
  // which can differ from it.
  const [chosen, setChosen] = useState<History>('earnings');
  const { error, refreshing, reload } = reading;
  const refresh = { refreshing, onRefresh: () => void reload() };
  // Before there is an overview, this is empty and the minimum and balance below count as 0, so
  // every amount would be refused: whatever is above 0 is also above the balance.
  const withdrawals = overview?.withdrawals ?? [];
  // Without withdrawals the switch is not drawn, so the list must fall back to the earnings or
  // nobody could leave an empty history. After a first request `chosen` is already 'withdrawals',
  // but the earnings stay until the reload brings that request in.
  const history = withdrawals.length ? chosen : 'earnings';
  // Here, so that a typed amount outlasts a failed look at the totals.
  const withdrawal = useWithdrawal({
    prefix: withdrawalPrefix,
    minimum: overview?.withdrawal.minimumWithdrawal ?? 0,
    balance: overview?.summary.availableEarnings ?? 0,
    words: WORDS,
    listed: listedOf(withdrawals),
    // Goes through the same `listedOf` as `listed` above, so that the fresh list and the shown one
    // have the same shape.
    list: async () => listedOf(await readWithdrawals()),
    // If requestWithdrawal throws, the list stays where it was and the error goes on to
    // useWithdrawal, which tells of it.
    async send(amount, key) {
      const reply = await requestWithdrawal(amount, key);
      // There the person follows what becomes of it.
      setChosen('withdrawals');
      return reply;
    },
    reload,
  });
  // Only the history in view becomes rows. Earnings get a prefix in their key, which keeps them
  // apart from a withdrawal with the same id.
  const entries: Entry<E>[] =
    history === 'earnings'
      ? earnings.map((earning) => ({ kind: 'earning', earning }))
      : withdrawals.map((one) => ({ kind: 'withdrawal', withdrawal: one }));

  // Without an overview the list has no rows and no header, and LoadState takes the whole place.
  // With one, a failed reload only adds a note above the totals that are already there. An empty
  // history is told in the header, since ListEmptyComponent is then null.
  return (
    <Screen header={{ title: t('uiCopy.mapatoYanguK6d5d53') }} refresh={refresh} scroll={false}>
      <RefreshList
        data={overview ? entries : []}
        keyExtractor={(entry) =>
          entry.kind === 'earning' ? `earning-${entry.earning.id}` : entry.withdrawal.id
        }
        refresh={refresh}
        initialNumToRender={4}
        ListHeaderComponent={
          overview ? (
            <View style={styles.top}>
              {error ? (
                <Text accessibilityRole="alert" style={[styles.note, styles.danger]}>
                  {messageOf(error) || localizedCopy('earnings.notLoaded')}
                </Text>
              ) : null}
              <Top
                overview={overview}
                manual={manual}
                automaticText={automaticText}
                withdrawal={withdrawal}
              />
              {withdrawals.length ? (
                <Segments
                  value={history}
                  onChange={setChosen}
                  options={[
                    { value: 'earnings', label: t('uiCopy.historiaYaMalipoK5627e4') },
                    {
                      value: 'withdrawals',
                      label: normalizeHeadingCase(localizedCopy('lang.withdrawal.historyTitle')),
                    },
                  ]}
                />
              ) : (
                <Text accessibilityRole="header" style={styles.section}>
                  {t('uiCopy.historiaYaMalipoK5627e4')}
                </Text>
              )}
              {entries.length ? null : (
                <EmptyList icon="💰" title={t('uiCopy.badoHakunaRekodiYaMapatoK3a2b31')} />
              )}
            </View>
          ) : null
        }
        ListEmptyComponent={
          overview ? null : (
            <LoadState
              {...reading}
              reload={() => void reload()}
              failedTitle={localizedCopy('earnings.notLoaded')}
              skeleton={<Skeleton shape="facts" count={6} />}
            />
          )
        }
        renderItem={({ item }) =>
          item.kind === 'earning' ? (
            renderEarning(item.earning, setReceipt)
          ) : (
            <WithdrawalCard withdrawal={item.withdrawal} onReceipt={setReceipt} />
          )
        }
      />
      <MvpReceiptModal visible={receipt !== null} data={receipt} onClose={() => setReceipt(null)} />
    </Screen>
  );
}

type TopProps = {
  overview: Overview;
  manual: boolean;
  automaticText: string;
  withdrawal: ReturnType<typeof useWithdrawal>;
};

/**
 * Statuses of an earning whose payout did not reach the person; one such earning is enough to
 * bring up the FailedPayout notice.
 */
const NOT_ARRIVED = ['failed', 'reversed'];

/** How the person is paid, the totals, and the form to withdraw with. */
function Top({ overview, manual, automaticText, withdrawal }: TopProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { currentUser } = useAuth();
  // Renamed, because the prop `withdrawal` is the state of the form, while this is what the server
  // says about withdrawing.
  const { summary, withdrawal: standing } = overview;
  // A withdrawal that failed or was refused: it lies here until the payout details are saved anew.
  const cameBack = !manual && summary.availableEarnings > 0;
  // Built once because both sets of figures below can hold it.
  const available: [string, number] = [t('uiCopy.mapatoYanayopatikanaK536a8d'), summary.availableEarnings];
  // Those who withdraw see payouts on their way and withdrawals already made as such. For the
  // others the two ways of paying are added up: 2,000 in payouts and 1,000 in withdrawals under
  // way show as 3,000. The labels also serve as React keys, so no two in a set may be the same.
  const figures: [label: string, amount: number][] = manual
    ? [
        [t('uiCopy.mapatoYanayosubiriK7a04d8'), summary.pendingEarnings],
        available,
        [t('uiCopy.kiasiKinachoshughulikiwaK64be64'), summary.processingWithdrawals],
        [t('uiCopy.jumlaIliyotolewaK418e76'), summary.totalWithdrawn],
      ]
    : [
        [t('uiCopy.mapatoYanayosubiriK7a04d8'), summary.pendingEarnings],
        ...(cameBack ? [available] : []),
        // What was left from a time of withdrawals is sent as one of those.
        [
          t('uiCopy.malipoYanayoshughulikiwaK83c1b4'),
          summary.payoutProcessing + summary.processingWithdrawals,
        ],
        [t('uiCopy.jumlaIliyolipwaK802eb2'), summary.totalPaid + summary.totalWithdrawn],
      ];
  // An earning without a status counts as '' and so never as one that did not arrive.
  const notArrived = overview.earnings.some(({ status = '' }) => NOT_ARRIVED.includes(status));
  // A balance below the minimum needs no notice, as the form states the minimum anyway. Any other
  // reason for not being eligible does.
  const closed = !standing.eligible && standing.blockedReason !== 'BELOW_MINIMUM';

  // Missing payout details come first, since without them there is nowhere to send money again.
  // Money that came back brings up FailedPayout only while payouts are enabled, but an earning
  // that did not arrive does so regardless. The last note, on paused payouts, appears with or
  // without the form.
  return (
    <>
      <Text style={styles.note}>
        {manual ? t('uiCopy.mapatoYaliyokamilikaYataonekanaHapaNaYanawezaKutolewaK447fdc') : automaticText}
      </Text>
      <View style={styles.figures}>
        {figures.map(([label, amount]) => (
          <Figure key={label} label={label} value={earned(amount)} />
        ))}
      </View>
      {!currentUser?.payoutConfigured ? (
        <MissingDestination />
      ) : notArrived || (cameBack && standing.payoutsEnabled) ? (
        <FailedPayout />
      ) : null}
      {manual ? (
        <WithdrawalForm
          withdrawal={withdrawal}
          title={t('uiCopy.toaPesaK76b104')}
          minimum={`${t('uiCopy.kiasiChaChiniKf3a78f')} ${earned(standing.minimumWithdrawal)}`}
          buttonTitle={t('uiCopy.toaPesaK76b104')}
          eligible={standing.eligible}
          notice={closed ? t('uiCopy.hudumaYaWithdrawalBadoHaijawashwaNaAdminK1c262b') : undefined}
        />
      ) : null}
      {standing.payoutsEnabled ? null : (
        <Text style={[styles.note, styles.danger]}>
          {t('uiCopy.malipoYakoYamesitishwaKwaMudaMfupiWakatiK661b37')}
        </Text>
      )}
    </>
  );
}

/**
 * Keys and not texts: useWithdrawal looks them up at the moment it speaks, so this can stand
 * outside the component and still follow the language.
 */
const WORDS: WithdrawalWords = {
  belowTitle: 'earnings.withdraw',
  below: 'earnings.belowMinimum',
  aboveTitle: 'earnings.withdraw',
  above: 'earnings.aboveBalance',
  waits: 'earnings.requestWaits',
  approved: 'earnings.requestApproved',
  failedTitle: 'earnings.withdraw',
  failed: 'earnings.requestFailed',
};

/**
 * Keeps just what useWithdrawal passes on to sendWithdrawal about each withdrawal. A missing
 * amount becomes 0, so `amount` is a number in every entry.
 */
const listedOf = (withdrawals: readonly Withdrawal[]) =>
  withdrawals.map(({ id, requestedAmount = 0, requiredApprovals }) => ({
    id,
    amount: requestedAmount,
    requiredApprovals,
  }));

/**
 * `danger` holds colours alone and has to come after `note` in a style array, where the later
 * entry wins.
 */
const useStyles = themedStyles(({ colors, radius, typography }) => ({
  top: { gap: spacing.md },
  figures: { gap: spacing.xs },
  note: {
    padding: spacing.md,
    borderRadius: radius.lg,
    overflow: 'hidden',
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.text,
    backgroundColor: colors.primarySoft,
  },
  danger: { color: colors.danger, backgroundColor: colors.dangerSoft },
  section: {
    marginTop: spacing.xs,
    fontSize: typography.fontSize.lg,
    lineHeight: typography.lineHeight.lg,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
}));
