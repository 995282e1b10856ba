/*
 * Shows a partner's referral code, balances, results for each product, withdrawals and
 * commissions, and lets them ask for a withdrawal. The screen component owns the query and draws
 * either the load state or the Dashboard. Dashboard splits the loaded answer into figures and
 * lists and feeds the balance, minimum and known withdrawals to useWithdrawal, whose result drives
 * the form. The reload function is passed down so that the withdrawal flow can refresh the same
 * query the screen reads.
 */
import { Text, View } from 'react-native';

import {
  getPartnerDashboard,
  requestPartnerWithdrawal,
  type PartnerCommission,
  type PartnerDashboard,
} from '@/api/partners';
import Card from '@/components/Card';
import { earned } from '@/components/earnings/earned';
import Figure from '@/components/earnings/Figure';
import { useWithdrawal, type WithdrawalWords } from '@/components/earnings/useWithdrawal';
import WithdrawalForm from '@/components/earnings/WithdrawalForm';
import ListRow from '@/components/ListRow';
import LoadState from '@/components/LoadState';
import MissingDestination from '@/components/payouts/MissingDestination';
import type { PillProps, PillTone } from '@/components/Pill';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Limit for each of the two history lists. With 14 withdrawals the first 10 are drawn, in the
 * order the service gave them, as nothing is sorted here. The withdrawal flow gets the full list,
 * not this cut.
 */
const SHOWN = 10;

/** What a person earns by bringing others, with the code to bring them by. */
export default function PartnerCenterScreen() {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  // The user's key is part of the query key, which keeps one account's dashboard apart from
  // another's. The remaining query state is kept together in reading so it can be spread into
  // LoadState.
  const { data, ...reading } = useScreenQuery({
    queryKey: ['partner', userKeyOf(currentUser)],
    queryFn: getPartnerDashboard,
  });
  const { refreshing, reload } = reading;
  // The header title is dropped once data is there, because Dashboard draws its own heading and
  // the two would stand above each other. The reload given after the spread replaces the one in
  // reading, so that LoadState gets a function that returns nothing.
  return (
    <Screen
      header={{ title: data ? undefined : t('uiCopy.partnerCenterK0136ca') }}
      refresh={{ refreshing, onRefresh: () => void reload() }}
    >
      {data ? (
        <Dashboard dashboard={data} reload={reload} />
      ) : (
        <LoadState
          {...reading}
          reload={() => void reload()}
          failedTitle={localizedCopy('partner.notLoaded')}
          skeleton={<Skeleton shape="facts" count={6} />}
        />
      )}
    </Screen>
  );
}

type DashboardProps = { dashboard: PartnerDashboard; reload: () => Promise<unknown> };

/**
 * Mounted once the dashboard has loaded, so the withdrawal hook starts from real balances and not
 * from placeholders.
 */
function Dashboard({ dashboard, reload }: DashboardProps) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const styles = useStyles();
  const { partner, stats, config, withdrawals, commissions } = dashboard;
  // Fields the service leaves out fall to a minimum of 0 and to not eligible, so a missing
  // eligible does not open the form.
  const { minimumWithdrawal = 0, eligible = false } = dashboard.withdrawal;
  // Without byProduct both names are undefined. The optional chaining further down then gives
  // counts of 0 instead of throwing.
  const { VUMARO_MVP: app, VUMARO_BUSINESS: business } = stats.byProduct ?? {};
  // The hook gets the withdrawals in two ways: listed is what the loaded dashboard holds, and list
  // asks again. Both pass through listedOf, so entries from either can be compared field by field.
  const withdrawal = useWithdrawal({
    prefix: 'partner_withdrawal_',
    minimum: minimumWithdrawal,
    balance: partner.availableBalance ?? 0,
    words: WORDS,
    listed: listedOf(dashboard),
    // Calls the service function directly instead of reading the screen's query, so the answer
    // does not depend on what is currently drawn.
    list: async () => listedOf(await getPartnerDashboard()),
    send: requestPartnerWithdrawal,
    reload,
  });
  // The notice about the programme disappears only when enabled is exactly true, so a missing flag
  // still shows it. The prompt for a payout destination stands before the form and stays until the
  // user has one configured. In the commission list, a source other than VUMARO_BUSINESS gets the
  // 'partner.metrics.mvp' title.
  return (
    <>
      <Text accessibilityRole="header" style={styles.heading}>
        {t('uiCopy.vumaroPartnerCenterK7abe02')}
      </Text>
      <Text style={styles.label}>{t('uiCopy.tumiaCodeHiyoHapoChiniKusajiliWatuKed313e')}</Text>
      {config.enabled === true ? null : (
        <Text style={styles.notice}>{t('uiCopy.partnerProgramBadoHaijawashwaKwaUmmaKf59d5d')}</Text>
      )}
      <Card>
        <Text style={styles.label}>{t('uiCopy.referralCodeYakoKb80936')}</Text>
        <Text selectable style={styles.code}>
          {partner.referralCode || '—'}
        </Text>
      </Card>
      <Figures
        of={[
          [t('uiCopy.availableK7c62a1'), earned(partner.availableBalance)],
          [t('uiCopy.pendingK96f608'), earned(partner.pendingBalance)],
          [t('uiCopy.lifetimeK8d33f3'), earned(partner.lifetimeEarnings)],
          [t('uiCopy.referralsK2b0e3a'), String(stats.referrals ?? 0)],
        ]}
      />
      <Title text={t('partner.metrics.mvp')} />
      <Figures
        of={[
          [t('partner.metrics.referrals'), String(app?.referrals ?? 0)],
          [t('partner.metrics.commission'), earned(app?.amount)],
        ]}
      />
      <Title text={t('partner.metrics.business')} />
      <Figures
        of={[
          [t('partner.metrics.businesses'), String(business?.referrals ?? 0)],
          [t('partner.metrics.paying'), String(business?.paying ?? 0)],
          [t('partner.metrics.commission'), earned(business?.amount)],
        ]}
      />
      {currentUser?.payoutConfigured ? null : <MissingDestination />}
      <WithdrawalForm
        withdrawal={withdrawal}
        title={t('uiCopy.toaPesaK307994')}
        minimum={`${t('uiCopy.kimaChaChiniKc0384c')} ${earned(minimumWithdrawal)}`}
        buttonTitle={t('uiCopy.ombaWithdrawalKb519ad')}
        eligible={eligible}
        alwaysEditable
      />
      <Title text={t('uiCopy.withdrawalZaHiviKaribuniK61cfbc')} />
      {withdrawals.length ? null : (
        <Text style={styles.label}>{t('uiCopy.badoHujaombaKutoaPesaKd160af')}</Text>
      )}
      {withdrawals.slice(0, SHOWN).map(({ id, amount, status }) => (
        <ListRow key={id} title={earned(amount)} state={stateOf(status)} />
      ))}
      <Title text={t('uiCopy.commissionZaHiviKaribuniKd93c6a')} />
      {commissions.length ? null : (
        <Text style={styles.label}>{t('uiCopy.badoHakunaCommissionIliyorekodiwaKa7e1bd')}</Text>
      )}
      {commissions.slice(0, SHOWN).map((commission) => (
        <ListRow
          key={commission.id}
          title={t(
            commission.sourceProduct === 'VUMARO_BUSINESS'
              ? 'partner.metrics.business'
              : 'partner.metrics.mvp',
          )}
          subtitle={businessOf(commission)}
          value={earned(commission.amount)}
          state={stateOf(commission.status)}
        />
      ))}
    </>
  );
}

/** In the service's own word. */
const stateOf = (status = ''): PillProps => ({ label: status, tone: TONES[status] ?? 'info' });

/**
 * Colours for the statuses known here. Another status, such as 'approved', falls back to 'info' in
 * stateOf and still shows its own word as the label. The table may stand below stateOf because it
 * is read when a row renders, after the module has finished loading.
 */
const TONES: Record<string, PillTone> = {
  pending: 'warning',
  requested: 'warning',
  paid: 'success',
  failed: 'danger',
  rejected: 'danger',
  reversed: 'danger',
};

/** Two to a row. */
function Figures({ of }: { of: [label: string, value: string][] }) {
  // The label is also the React key, so labels within one group must differ.
  const styles = useStyles();
  return (
    <View style={styles.figures}>
      {of.map(([label, value]) => (
        <View key={label} style={styles.figure}>
          <Figure label={label} value={value} />
        </View>
      ))}
    </View>
  );
}

function Title({ text }: { text: string }) {
  const styles = useStyles();
  return (
    <Text accessibilityRole="header" style={styles.section}>
      {text}
    </Text>
  );
}

/** The business, the month that the commission is for, and the rate. */
function businessOf({ sourceProduct, businessName, commissionMonth, rateBps }: PartnerCommission) {
  // Commissions from the other product, or without a business name, return undefined and so give
  // the row no subtitle.
  if (sourceProduct !== 'VUMARO_BUSINESS' || !businessName) return undefined;
  // Parts that are missing become falsy and are filtered out before joining, so no stray
  // separators remain. The rate is in hundredths of a percent: a name 'Duka', month 3 and rateBps
  // 1250 give 'Duka · Month 3 · 12.5%'. A rate of 0 is kept, because the test is against undefined
  // and '0%' is a non-empty string.
  return [
    businessName,
    commissionMonth && `Month ${commissionMonth}`,
    rateBps !== undefined && `${rateBps / 100}%`,
  ]
    .filter(Boolean)
    .join(' · ');
}

/**
 * Reduces the dashboard's withdrawals to the shape the withdrawal hook works with. A 'requested'
 * entry counts as needing one approval and every other status as needing none, so { status: 'paid'
 * } gives requiredApprovals 0. A missing amount becomes 0.
 */
const listedOf = ({ withdrawals }: PartnerDashboard) =>
  withdrawals.map(({ id, amount = 0, status }) => ({
    id,
    amount,
    requiredApprovals: status === 'requested' ? 1 : 0,
  }));

/**
 * These are copy keys, not finished text, so they can stay a module constant whatever the
 * language. Being one object, it also keeps the same identity across renders.
 */
const WORDS: WithdrawalWords = {
  belowTitle: 'lit.2799d0e84f',
  below: 'partner.belowMinimum',
  aboveTitle: 'partner.balanceShort',
  above: 'partner.aboveBalance',
  waits: 'res.19c2fddabc30',
  approved: 'partner.requestApproved',
  failedTitle: 'partner.withdrawalError',
  failed: 'partner.requestFailed',
};

/**
 * The 45% basis sets two figures on a row: two take 90% plus the gap, and a third would need 135%,
 * so it wraps. Because figures also grow, the last of an odd number, as in the business group with
 * three, fills its whole row.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  notice: {
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.warning,
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.text,
  },
  label: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  heading: { fontSize: 26, lineHeight: 32, fontWeight: '900', color: colors.text },
  code: { fontSize: 34, lineHeight: 42, fontWeight: '900', letterSpacing: 3, color: colors.primary },
  section: {
    marginTop: spacing.xs,
    fontSize: typography.fontSize.lg,
    lineHeight: typography.lineHeight.lg,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  figures: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  figure: { flexGrow: 1, flexBasis: '45%' },
}));
