/*
 * Shows a registration agent their role, territory and three counts, and leads on to the
 * registration form. One summary query fills the middle of the page, while the header, the
 * register button and the switch to the user side work without its answer. Pulling to refresh and
 * the retry in LoadState share the same reload.
 */
import { Text, useWindowDimensions, View } from 'react-native';

import { getRegistrationAgentSummary, REGISTRATION_SUMMARY } from '@/api/agentRegistration';
import SwitchToUser from '@/components/agent/SwitchToUser';
import AppButton from '@/components/AppButton';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { useToldFailure } from '@/hooks/tell';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';
import { largeTypeGrowth } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

/** Of the counts below a territory of one line. */
const PROGRESS_HEIGHT = 130;

/** The registration agent's workspace: whom they have brought, and the way to the next one. */
export default function RegistrationAgentDashboard() {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const styles = useStyles();
  // The reserved height grows with the reader's type size: at a scale of 1.5 it is 130 * 1.5 =
  // 195. A fixed height would be outgrown by larger text, and the button below would move when the
  // counts arrive.
  const { fontScale } = useWindowDimensions();
  // The user's key is part of the query key, so the summaries of two agents are kept apart.
  const { data, loading, error, refreshing, reload } = useScreenQuery({
    queryKey: [REGISTRATION_SUMMARY, userKeyOf(currentUser)],
    queryFn: getRegistrationAgentSummary,
  });
  // A failure is told here only while an earlier summary is still on screen. Without data
  // LoadState receives the error itself, and passing it here too would report it twice.
  useToldFailure(data ? error : null, 'fieldRegistration.agent', 'fieldRegistration.loadFailed');
  const register = t('uiCopy.sajiliUserBiasharaK169b2e');
  // `||` makes an empty role label fall back to the register wording as well, so the header is not
  // left blank.
  const role = data?.roleLabel || register;
  // Built even before there is data; a count that is absent is undefined here and is both drawn
  // and read out as 0.
  const counts = [
    { label: t('health.copy.kkwaLeo1aa91f5d'), count: data?.todayCount },
    { label: t('shops.wholesale.totalLabel'), count: data?.totalCount },
    { label: t('hr.compensation.pending'), count: data?.pendingCount },
  ];

  // The label doubles as React's key for its box, so the three texts must differ from one another
  // in whatever language is shown. `accessible` joins label and number into one element, read out
  // as "label: number".
  return (
    <Screen
      header={{ title: role, hideBack: true }}
      refresh={{ refreshing, onRefresh: reload }}
      footer={<AppButton title={register} onPress={() => instantPush('/registration-agent/register-user')} />}
    >
      {/* What stands below is being pressed before the answer comes. */}
      <View style={[styles.progress, { minHeight: PROGRESS_HEIGHT * fontScale }]}>
        {data ? (
          <>
            {data.territory ? <Text style={styles.territory}>📍 {data.territory}</Text> : null}
            <View style={styles.counts}>
              {counts.map(({ label, count }) => (
                <View
                  key={label}
                  accessible
                  accessibilityLabel={`${label}: ${count ?? 0}`}
                  style={styles.count}
                >
                  <Text numberOfLines={1} maxFontSizeMultiplier={largeTypeGrowth} style={styles.label}>
                    {label}
                  </Text>
                  <Text maxFontSizeMultiplier={largeTypeGrowth} style={styles.number}>
                    {count ?? 0}
                  </Text>
                </View>
              ))}
            </View>
          </>
        ) : (
          <LoadState
            loading={loading}
            error={error}
            reload={reload}
            refreshing={refreshing}
            skeleton={<Skeleton count={1} />}
            failedTitle={localizedCopy('fieldRegistration.loadFailed')}
          />
        )}
      </View>
      <SwitchToUser onPress={() => instantReplace('/dashboard')} />
    </Screen>
  );
}

/**
 * `flex: 1` on `count` gives the three boxes equal widths, however long their one-line labels are.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  progress: { justifyContent: 'center', gap: spacing.md },
  territory: {
    textAlign: 'center',
    fontSize: typography.fontSize.base,
    fontWeight: '700',
    color: colors.textSecondary,
  },
  counts: { flexDirection: 'row', gap: spacing.sm },
  count: {
    flex: 1,
    alignItems: 'center',
    gap: spacing.xxs,
    paddingVertical: spacing.md,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  label: { fontSize: typography.fontSize.xs, fontWeight: '700', color: colors.textSecondary },
  number: { fontSize: typography.fontSize.title, fontWeight: '900', color: colors.text },
}));
