/*
 * Shows the partner network, the commission policies and the commission history as one long list,
 * and lets an administrator act on them. The cards and the policy editor send nothing themselves:
 * they describe an act, the screen holds it, and a dialog opens to carry it through. Typed codes
 * and the policy draft live in the screen's state, apart from the data read, so a new reading does
 * not wipe them.
 */
import { useState, type ReactElement } from 'react';
import { Text } from 'react-native';

import {
  getPartnerAdminOverview,
  publishPartnerPolicy,
  reversePartnerBusinessCommission,
  type CommissionPolicy,
} from '@/api/adminPartners';
import type { PartnerCommission } from '@/api/partners';
import DeskRecord from '@/components/admin/DeskRecord';
import PartnerActDialog, { type PartnerAct } from '@/components/admin/partners/PartnerActDialog';
import PartnerCard from '@/components/admin/partners/PartnerCard';
import { FIRST_MONTHS } from '@/components/admin/partners/policyDraft';
import PolicyEditor, { type PolicyDraft } from '@/components/admin/partners/PolicyEditor';
import { EmptyState } from '@/components/FormKit';
import RefreshList from '@/components/RefreshList';
import Screen from '@/components/Screen';
import TrustNotice from '@/components/TrustNotice';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { wholeTzs } from '@/content/written';
import { useToldFailure } from '@/hooks/tell';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

const HOUR_MS = 3600_000;

/**
 * A function, so the start is reckoned when the screen mounts and not when the module loads.
 * Opened at 10:00 UTC, the draft starts at 11:00 UTC. The months are the shared constant itself,
 * so an edit must put a new value in their place and never alter it.
 */
const firstDraft = (): PolicyDraft => ({
  activeFrom: new Date(Date.now() + HOUR_MS).toISOString(),
  months: FIRST_MONTHS,
});

/** Who brings others, what they get for it, and what they got. */
export default function AdminPartners() {
  useLocalizedCopyRevision();
  const { data, ...reading } = useScreenQuery({
    queryKey: ['adminPartners'],
    queryFn: getPartnerAdminOverview,
  });
  const { error, refreshing, reload } = reading;
  // While nothing has loaded, the error is left to the list's reading state instead.
  useToldFailure(data ? error : null, 'adminPartners.alert', 'adminPartners.notLoaded');
  // Holds only codes that were typed, by partner id. A partner without an entry shows the stored
  // code, but an emptied field stays empty, since ?? passes over null and undefined and not ''.
  const [codes, setCodes] = useState<Record<string, string>>({});
  const [draft, setDraft] = useState(firstDraft);
  // One act at a time: setting it opens the dialog, and null closes it.
  const [act, setAct] = useState<PartnerAct | null>(null);
  const refresh = { refreshing, onRefresh: () => void reload() };

  // Unlike rows are flattened into one array of ready elements, and each element's own key doubles
  // as its list key. The prefixes keep the kinds apart: a partner and a policy that both have id 7
  // become 'partner 7' and 'policy 7'. Before data arrives the array is empty, which leaves the
  // list to show the reading state.
  const rows: ReactElement[] = data
    ? [
        <TrustNotice
          key="proof"
          title={localizedCopy('adminPartners.proof')}
          message={localizedCopy('adminPartners.proofHint')}
        />,
        <Heading key="network" text="adminPartners.network" />,
        ...data.partners.map((partner) => (
          <PartnerCard
            key={`partner ${partner.id}`}
            partner={partner}
            code={codes[partner.id] ?? partner.referralCode}
            onType={(code) => setCodes((held) => ({ ...held, [partner.id]: code }))}
            onAct={setAct}
          />
        )),
        <Heading key="policy" text="adminPartners.policy" />,
        <PolicyEditor key="draft" draft={draft} onChange={setDraft} onAct={setAct} />,
        ...data.policies.map((policy) => (
          <PolicyCard key={`policy ${policy.id}`} policy={policy} onAct={setAct} />
        )),
        <Heading key="history" text="adminPartners.history" />,
        ...(data.businessCommissionHistory.length
          ? data.businessCommissionHistory.map((commission) => (
              <CommissionCard key={`commission ${commission.id}`} commission={commission} onAct={setAct} />
            ))
          : [<EmptyState key="none" text={localizedCopy('adminPartners.noHistory')} />]),
      ]
    : [];

  // The list gets a reload that returns nothing, the dialog the original one. Done and cancel both
  // just clear the act; neither reads the data again here.
  return (
    <Screen
      header={{ title: localizedCopy('adminPartners.title'), fallbackHref: '/admin' }}
      refresh={refresh}
      scroll={false}
    >
      <RefreshList
        data={rows}
        keyExtractor={({ key }) => String(key)}
        renderItem={({ item }) => item}
        reading={{ ...reading, reload: refresh.onRefresh }}
      />
      {act ? (
        <PartnerActDialog
          act={act}
          reload={reload}
          onDone={() => setAct(null)}
          onCancel={() => setAct(null)}
        />
      ) : null}
    </Screen>
  );
}

function Heading({ text }: { text: CopyKey }) {
  return (
    <Text accessibilityRole="header" style={useStyles().heading}>
      {localizedCopy(text)}
    </Text>
  );
}

type OnAct = (act: PartnerAct) => void;

/**
 * Only a draft can be published, so any other status gets no action and the success tone. The
 * comparison is exact, capitals included.
 */
function PolicyCard({ policy, onAct }: { policy: CommissionPolicy; onAct: OnAct }) {
  const { id, version, status, activeFrom, commissionMonths } = policy;
  const styles = useStyles();
  const isDraft = status === 'draft';
  return (
    <DeskRecord
      title={`v${version}`}
      subtitle={`${localizedCopy('adminPartners.starts')} ${activeFrom}`}
      state={{ label: status, tone: isDraft ? 'warning' : 'success' }}
      actions={
        isDraft
          ? [
              {
                label: localizedCopy('adminPartners.publish'),
                tone: 'accent',
                // Pressing publishes nothing yet; it hands up the question together with the call
                // to make.
                onPress: () =>
                  onAct({
                    name: 'Policy publish',
                    question: localizedCopy('adminPartners.askPublish', { v0: version }),
                    // The first argument, which the reversal below takes as its reason, is
                    // ignored, as publishing has no use for one.
                    send: (_, token) => publishPartnerPolicy(id, token),
                  }),
              },
            ]
          : []
      }
    >
      {commissionMonths.map(({ monthNumber, fromDay, toDay, rateBps }) => (
        <Text key={monthNumber} style={styles.line}>
          {`${localizedCopy('adminPartners.month', { month: monthNumber, from: fromDay, to: toDay })}: ${percent(rateBps)}`}
        </Text>
      ))}
    </DeskRecord>
  );
}

/**
 * Kept in lower case because the status is lowered before the look-up; 'Reversed' matches too.
 */
const TAKEN_BACK = ['cancelled', 'reversed', 'recovery_required'];

/**
 * A commission already taken back turns red and loses its action, so it cannot be reversed again
 * from here. An absent status becomes '' and counts as not taken back. The spoken summary leaves
 * out an empty name or month, while the visible subtitle puts a dash for an absent month.
 */
function CommissionCard({ commission, onAct }: { commission: PartnerCommission; onAct: OnAct }) {
  const { id, businessName = '', commissionMonth, rateBps, amount, status = '' } = commission;
  const takenBack = TAKEN_BACK.includes(status.toLowerCase());
  const money = wholeTzs(amount);
  return (
    <DeskRecord
      title={businessName}
      subtitle={`${localizedCopy('lit.6fc3a07b5d')} ${commissionMonth ?? '-'} · ${percent(rateBps)} · ${money}`}
      state={{ label: status, tone: takenBack ? 'danger' : 'info' }}
      about={[businessName, money, commissionMonth].filter(Boolean).join(', ')}
      actions={
        takenBack
          ? []
          : [
              {
                label: localizedCopy('manual.restore'),
                onPress: () =>
                  onAct({
                    name: 'Commission reversal',
                    question: localizedCopy('adminPartners.askReverse', { v0: money, v1: businessName }),
                    danger: true,
                    // Here the reason does go along with the token to the service.
                    send: (reason, token) => reversePartnerBusinessCommission(id, reason, token),
                  }),
              },
            ]
      }
    />
  );
}

/**
 * Rates are in basis points, a hundredth of a percent: 250 gives '2.50%', and an undefined rate
 * gives '0.00%'.
 */
const percent = (rateBps = 0) => `${(rateBps / 100).toFixed(2)}%`;

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  heading: { marginTop: spacing.sm, fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  line: { fontSize: typography.fontSize.sm, color: colors.textSecondary },
}));
