/*
 * Draws the agent's start screen from two sources: the deliveries and their reading state come in
 * as props, while the agent's own profile is queried here. Each source loads and fails by itself,
 * so the job rows can stand while the profile is still awaited, and the other way round. The
 * availability switch and both place editors write the profile they get back into the same query
 * data, which keeps them in step. Pulling to refresh reads both sources again.
 */
import { Text, View } from 'react-native';

import { getAgentProfile, updateAgentAvailability, type AssistedDelivery } from '@/api/deliveries';
import Card from '@/components/Card';
import { ToggleField } from '@/components/FormKit';
import ListRow from '@/components/ListRow';
import LoadState from '@/components/LoadState';
import type { ListReading } from '@/components/RefreshList';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';
import { jobsOf, type JobSection } from '@/rules/agentJobs';
import { themedStyles } from '@/theme/themedStyles';

import { SECTIONS } from './JobList';
import { jobState } from './jobTimes';
import PlacesEditor from './PlacesEditor';
import SwitchToUser from './SwitchToUser';
import type { usePlaceDrafts } from './usePlaces';

type AgentMenuProps = {
  /**
   * The full list; each row below takes its own section out of it.
   */
  deliveries: readonly AssistedDelivery[];
  /**
   * False while the deliveries cannot be counted yet; the job rows then give way to the loading
   * state instead of showing zeros.
   */
  known: boolean;
  now: number;
  /**
   * Serves twice: it feeds the loading state in place of the rows, and its reload and refreshing
   * flag drive the pull to refresh.
   */
  reading: ListReading & { reload: () => Promise<unknown>; refreshing: boolean };
  /**
   * Handed in from outside and given to both editors, so the drafts are not owned by this menu.
   */
  placeDrafts: ReturnType<typeof usePlaceDrafts>;
  onOpen: (section: JobSection) => void;
  onLeave: () => void;
};

/** The agent's start: new jobs first, then what is under way, and whether sellers can find the agent. */
export default function AgentMenu({
  deliveries,
  known,
  now,
  reading,
  placeDrafts,
  onOpen,
  onLeave,
}: AgentMenuProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { currentUser } = useAuth();
  const { busy, run } = useAction();
  // The key carries the user, so a change of account leads to a profile of its own and not to the
  // one read for the account before.
  const {
    data: agent,
    setData: setAgent,
    error: agentFailed,
    reload: reloadAgent,
  } = useScreenQuery({ queryKey: ['deliveryAgent', userKeyOf(currentUser)], queryFn: getAgentProfile });
  // An inactive agent sees the switch off and locked, even where the profile still has isAvailable
  // true. The subtitle then tells of the inactive status rather than of the switch.
  const turnedOff = agent?.status === 'inactive';
  const refresh = {
    refreshing: reading.refreshing,
    // Both readings start at once and neither waits for the other. The spinner follows the
    // deliveries alone, so it can stop before the profile has come.
    onRefresh: () => void Promise.all([reading.reload(), reloadAgent()]),
  };

  // The switch is not moved ahead of the answer: its value comes from the profile, so it changes
  // only once the service has answered, and after a failure it still shows the old state. While
  // this runs, busy keeps it disabled.
  const changeAvailability = (isAvailable: boolean) =>
    run(
      'availability',
      async () => {
        const changed = await updateAgentAvailability(isAvailable);
        // Without a word of its own, the failure is told in ours.
        if (!changed) throw new Error();
        // Puts the returned profile into the query data, which moves the switch and gives both
        // place editors the same new agent without another reading.
        setAgent(changed);
      },
      tellFailure('agentPlaces.availability', 'agentPlaces.availabilityFailed'),
    );

  // A profile that is there wins over an error, so a failed refresh leaves the switch and the
  // editors in place. With no profile, a failure shows one row that tries again, and the editors
  // leave their place empty, since that row already speaks for both. With neither, skeletons hold
  // the room. The way back to the user side stands outside these cases and is shown in all of
  // them.
  return (
    <Screen header={{ title: t('delivery.agent.dashboardTitle'), hideBack: true }} refresh={refresh}>
      {/* What stands below is being pressed before the answer comes. */}
      <View style={styles.availability}>
        {agent ? (
          <Card style={styles.fill}>
            <ToggleField
              title={t('uiCopy.napatikanaKwaKaziMpyaKb219e0')}
              subtitle={
                turnedOff
                  ? localizedCopy('agentPlaces.turnedOff')
                  : t(
                      agent.isAvailable
                        ? 'uiCopy.onSellerAnawezaKukuchaguaKd0bcee'
                        : 'uiCopy.offHutaonekanaKwenyeListYaSellerKf32c5f',
                    )
              }
              value={agent.isAvailable === true && !turnedOff}
              disabled={busy !== null || turnedOff}
              onChange={changeAvailability}
            />
          </Card>
        ) : agentFailed ? (
          <ListRow
            icon="🔄"
            title={t('uiCopy.napatikanaKwaKaziMpyaKb219e0')}
            subtitle={t('common.actions.retry')}
            onPress={reloadAgent}
          />
        ) : (
          <Skeleton count={1} />
        )}
      </View>
      {known ? (
        <>
          <NewJobs jobs={jobsOf('new', deliveries, now)} now={now} onPress={() => onOpen('new')} />
          {(['in_transit', 'history'] as const).map((section) => (
            <ListRow
              key={section}
              icon={SECTIONS[section].icon}
              title={t(SECTIONS[section].title)}
              value={String(jobsOf(section, deliveries, now).length)}
              onPress={() => onOpen(section)}
            />
          ))}
        </>
      ) : (
        <LoadState {...reading} skeleton={<Skeleton count={3} />} reload={refresh.onRefresh} />
      )}
      {agent ? (
        <>
          <PlacesEditor kind="areas" agent={agent} drafts={placeDrafts} onSaved={setAgent} />
          <PlacesEditor kind="destinations" agent={agent} drafts={placeDrafts} onSaved={setAgent} />
        </>
      ) : agentFailed ? null : (
        <Skeleton count={2} />
      )}
      <SwitchToUser onPress={onLeave} />
    </Screen>
  );
}

/**
 * The jobs must come already sorted, as the card takes its next job by position.
 */
type NewJobsProps = { jobs: AssistedDelivery[]; now: number; onPress: () => void };

/** The strongest thing on the menu, with the job that is due first; one in dispute can wait. */
function NewJobs({ jobs, now, onPress }: NewJobsProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Takes the first job without a dispute: of a disputed A followed by B and C, it picks B. When
  // all are disputed the first of them is shown, and with an empty list this is undefined, which
  // switches the card to its quiet look.
  const next = jobs.find(({ disputed }) => !disputed) ?? jobs[0];
  const title = t('delivery.agent.availableJobs');
  // The number counts disputed jobs too, so it can be 3 while the job described is the second. The
  // card can be pressed even with no jobs, and its label reads the title and the number as one
  // phrase. A parcel is named by its cargo type, then its product, then a general word.
  return (
    <Card
      label={`${title}, ${jobs.length}`}
      onPress={onPress}
      style={[styles.newJobs, !next && styles.noJobs]}
    >
      <View style={styles.line}>
        <Text style={[styles.title, !next && styles.quietTitle]}>{title}</Text>
        <Text style={[styles.count, !next && styles.quietTitle]}>{jobs.length}</Text>
        <Text style={[styles.title, !next && styles.quietTitle]}>›</Text>
      </View>
      {next ? (
        <>
          <Text numberOfLines={2} style={styles.next}>
            {next.cargoType || next.product || t('uiCopy.mzigoK8bc2cc')} • {next.pickupLocation || '-'} →{' '}
            {next.destination || '-'}
          </Text>
          <Text style={styles.time}>{jobState(next, now).label}</Text>
        </>
      ) : (
        <Text style={styles.none}>{t('uiCopy.hakunaKaziMpyaKdf01b9')}</Text>
      )}
    </Card>
  );
}

/**
 * The card is filled with the primary colour and its text takes the colour meant for that ground.
 * noJobs and quietTitle come later in their style arrays and so override both together; changing
 * only one of them would put the text on a ground it was not chosen for.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  // Room for the longer of its two states.
  availability: { minHeight: 96, justifyContent: 'center' },
  fill: { flexGrow: 1, justifyContent: 'center' },
  newJobs: {
    gap: spacing.xs,
    padding: spacing.lg,
    borderColor: colors.primary,
    backgroundColor: colors.primary,
  },
  noJobs: { backgroundColor: colors.card },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flexShrink: 1, fontSize: typography.fontSize.xxl, fontWeight: '900', color: colors.onPrimary },
  quietTitle: { color: colors.text },
  count: {
    flexGrow: 1,
    textAlign: 'right',
    fontSize: typography.fontSize.title,
    fontWeight: '900',
    color: colors.onPrimary,
  },
  next: {
    fontSize: typography.fontSize.base,
    lineHeight: typography.lineHeight.base,
    fontWeight: '600',
    color: colors.onPrimary,
  },
  time: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.onPrimary },
  none: { fontSize: typography.fontSize.md, color: colors.textSecondary },
}));
