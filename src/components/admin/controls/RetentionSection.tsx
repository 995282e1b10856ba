import { Text, View } from 'react-native';

import { runDataRetentionCleanup, updateDataRetention } from '@/api/settings';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import Pill from '@/components/Pill';
import Row from '@/components/Row';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { tellFailure } from '@/hooks/tell';
import { showAlert } from '@/platform/alerts';
import { writtenBytes } from '@/rules/bytes';
import { themedStyles } from '@/theme/themedStyles';

import ControlCard, { SectionTitle } from './ControlCard';
import StateRow from './StateRow';
import type { SectionProps } from './useSystemControls';

/** How long the pictures of closed cases are kept, and the cleaning that follows from it. */
export default function RetentionSection({ controls, records: { retention } }: SectionProps) {
  const styles = useStyles();
  const { busy, ask } = controls;
  const title = localizedCopy('systemControls.data.automatic');

  async function setAutomatic(automaticCleanupEnabled: boolean) {
    const question = automaticCleanupEnabled ? 'systemControls.data.askOn' : 'systemControls.data.askOff';
    if (!(await ask(title, localizedCopy(question), !automaticCleanupEnabled))) return;
    await controls.save({
      part: 'retention',
      name: 'automaticCleanup',
      shown: { automaticCleanupEnabled },
      send: () => updateDataRetention(automaticCleanupEnabled),
      failed: tellFailure('systemControls.data.title', 'systemControls.data.saveFailed'),
    });
  }

  async function cleanUp() {
    const agreed = await ask(
      localizedCopy('systemControls.data.run'),
      localizedCopy('systemControls.data.runAsk'),
    );
    if (!agreed) return;
    await controls.run(
      'retentionRun',
      async () => {
        const { retention: after, result } = await runDataRetentionCleanup();
        controls.show('retention', after);
        void controls.measure();
        const summary = localizedCopy('systemControls.data.result', {
          cases: result.disputesProcessed + result.supportCasesProcessed,
          attachments: result.attachmentsArchived,
          storage: writtenBytes(result.storageReclaimedBytes),
          errors: result.errors.length,
        });
        const complete = result.status === 'completed';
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
          label={localizedCopy('systemControls.data.dispute')}
        />
        <Metric
          value={days(retention.supportMediaRetentionDays)}
          label={localizedCopy('systemControls.data.support')}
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
      <Card>
        <StateRow label={localizedCopy('systemControls.data.last')}>
          {writtenMoment(retention.lastCleanupAt, localizedCopy('systemControls.data.never'))}
        </StateRow>
        <StateRow label={localizedCopy('systemControls.data.reclaimed')}>
          {writtenBytes(retention.storageReclaimedBytes)}
        </StateRow>
        <StateRow label={localizedCopy('systemControls.data.status')}>
          <Pill
            label={retention.cleanupStatus.replace('_', ' ').toUpperCase()}
            tone={retention.cleanupStatus === 'ok' ? 'success' : 'muted'}
          />
        </StateRow>
        <StateRow label={localizedCopy('systemControls.data.version')}>
          {`v${retention.cleanupVersion}`}
        </StateRow>
        {retention.lastCleanupError ? <Text style={styles.error}>{retention.lastCleanupError}</Text> : null}
        <AppButton
          title={localizedCopy(
            busy === 'retentionRun' ? 'systemControls.data.running' : 'systemControls.data.run',
          )}
          variant="secondary"
          disabled={busy !== null}
          onPress={() => void cleanUp()}
        />
      </Card>
    </>
  );
}

function Metric({ value, label }: { value: string; label: string }) {
  const styles = useStyles();
  return (
    <Card>
      <View>
        <Text style={styles.value}>{value}</Text>
        <Text style={styles.label}>{label}</Text>
      </View>
    </Card>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  value: { fontSize: typography.fontSize.xl, fontWeight: '900', color: colors.success },
  label: { fontSize: typography.fontSize.xs, color: colors.textSecondary },
  error: { fontSize: typography.fontSize.sm, color: colors.danger },
}));
