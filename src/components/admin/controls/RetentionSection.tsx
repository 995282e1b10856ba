/*
 * Shows how many days dispute and support media are kept, a switch for automatic cleanup, the
 * outcome of the last cleanup, and a button that starts one now. All of it is drawn from the
 * retention record handed in as a prop; nothing is held here. The switch goes through
 * controls.save and the button through controls.run, and both put the record the service answers
 * with back among the shared ones. Each asks first and stops if the person declines. While a
 * control action is busy, the switch and the button are both disabled.
 */
import { Text } from 'react-native';

import { runDataRetentionCleanup, updateDataRetention } from '@/api/settings';
import AppButton from '@/components/AppButton';
import Metric from '@/components/reports/Metric';
import Row from '@/components/Row';
import SummaryCard from '@/components/SummaryCard';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { tellFailure } from '@/hooks/tell';
import { showAlert } from '@/platform/alerts';
import { writtenBytes } from '@/rules/bytes';
import { themedStyles } from '@/theme/themedStyles';

import ControlCard, { SectionTitle } from './ControlCard';
import type { SectionProps } from './useSystemControls';

/** How long the pictures of closed cases are kept, and the cleaning that follows from it. */
export default function RetentionSection({ controls, records: { retention } }: SectionProps) {
  const styles = useStyles();
  const { busy, ask } = controls;
  const title = localizedCopy('systemControls.data.automatic');

  // The question follows the direction of the change. Turning cleanup off is the one asked in the
  // danger tone, which is why the flag passed to ask is negated.
  async function setAutomatic(automaticCleanupEnabled: boolean) {
    const question = automaticCleanupEnabled ? 'systemControls.data.askOn' : 'systemControls.data.askOff';
    if (!(await ask(title, localizedCopy(question), !automaticCleanupEnabled))) return;
    // save shows the new value before anything is sent and puts the former record back if sending
    // fails, so the switch moves at once.
    await controls.save({
      part: 'retention',
      name: 'automaticCleanup',
      shown: { automaticCleanupEnabled },
      send: () => updateDataRetention(automaticCleanupEnabled),
      failed: tellFailure('systemControls.data.title', 'systemControls.data.saveFailed'),
    });
  }

  // Uses run and not save, since there is no value to show ahead of the answer. It also means the
  // request is sent once: save repeats a request whose answer got lost, and a cleanup should not
  // be started twice that way.
  async function cleanUp() {
    const agreed = await ask(
      localizedCopy('systemControls.data.run'),
      localizedCopy('systemControls.data.runAsk'),
    );
    if (!agreed) return;
    // The button compares busy with this same name to show its running title, so the two must stay
    // equal.
    await controls.run(
      'retentionRun',
      async () => {
        const { retention: after, result } = await runDataRetentionCleanup();
        // The reply carries the record as it stands after the cleanup, so the last run, the status
        // and the reclaimed storage below change without reading all controls again.
        controls.show('retention', after);
        // Not awaited: the health figures may arrive later without holding up the result.
        void controls.measure();
        // Disputes and support cases are told as one number: 3 and 2 read as 5 cases. This text is
        // used only where the service sends no message of its own.
        const summary = localizedCopy('systemControls.data.result', {
          cases: result.disputesProcessed + result.supportCasesProcessed,
          attachments: result.attachmentsArchived,
          storage: writtenBytes(result.storageReclaimedBytes),
          errors: result.errors.length,
        });
        // Another status than completed is still an answer, not a failure: it gets the plain
        // status title, and the error text of run is not used.
        const complete = result.status === 'completed';
        // Handed back and not called here, so that the alert is what the person reads once the
        // action is done.
        return () =>
          showAlert(
            localizedCopy(complete ? 'lang.admin.cleanup.complete' : 'systemControls.data.status'),
            result.message || summary,
          );
      },
      tellFailure('systemControls.data.title', 'systemControls.data.runFailed'),
    );
  }

  const days = (count: number) => localizedCopy('systemControls.data.days', { v0: count });
  return (
    <>
      <SectionTitle>{localizedCopy('systemControls.data.title')}</SectionTitle>
      <Row>
        <Metric
          value={days(retention.disputeMediaRetentionDays)}
          title={localizedCopy('systemControls.data.dispute')}
        />
        <Metric
          value={days(retention.supportMediaRetentionDays)}
          title={localizedCopy('systemControls.data.support')}
        />
      </Row>
      <ControlCard
        title={title}
        subtitle={localizedCopy('systemControls.data.automaticText')}
        value={retention.automaticCleanupEnabled}
        disabled={busy !== null}
        warning={!retention.automaticCleanupEnabled}
        onChange={(on) => void setAutomatic(on)}
      />
      <SummaryCard
        rows={[
          {
            label: localizedCopy('systemControls.data.last'),
            value: writtenMoment(retention.lastCleanupAt, localizedCopy('systemControls.data.never')),
          },
          {
            label: localizedCopy('systemControls.data.reclaimed'),
            value: writtenBytes(retention.storageReclaimedBytes),
          },
          {
            label: localizedCopy('systemControls.data.status'),
            value: retention.cleanupStatus.replace('_', ' ').toUpperCase(),
          },
          { label: localizedCopy('systemControls.data.version'), value: `v${retention.cleanupVersion}` },
        ]}
      />
      {retention.lastCleanupError ? <Text style={styles.error}>{retention.lastCleanupError}</Text> : null}
      <AppButton
        title={localizedCopy(
          busy === 'retentionRun' ? 'systemControls.data.running' : 'systemControls.data.run',
        )}
        variant="secondary"
        disabled={busy !== null}
        onPress={() => void cleanUp()}
      />
    </>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  error: { fontSize: typography.fontSize.sm, color: colors.danger },
}));
