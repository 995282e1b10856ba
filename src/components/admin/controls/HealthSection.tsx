/*
 * Lists the overall health, the time of the last measurement and a row for each service the answer
 * names. The rows come from the answer's own keys, so a new service appears without a change here.
 * The button asks the shared controls to reload.
 */
import AppButton from '@/components/AppButton';
import Pill from '@/components/Pill';
import SummaryCard from '@/components/SummaryCard';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';

import { SectionNote, SectionTitle } from './ControlCard';
import type { SystemControls } from './useSystemControls';

/** Whether what the platform stands on works. */
export default function HealthSection({ controls }: { controls: SystemControls }) {
  // Health may be absent. Then the first two rows fall back to their texts for unknown and not
  // measured, and there are no service rows.
  const { health, refreshing, reload } = controls;
  return (
    <>
      <SectionTitle>{localizedCopy('systemControls.health.title')}</SectionTitle>
      <SummaryCard
        rows={[
          {
            label: localizedCopy('systemControls.health.overall'),
            value: <State status={health?.status || localizedCopy('systemControls.health.unknown')} />,
          },
          {
            label: localizedCopy('systemControls.health.measured'),
            value: health
              ? `${health.responseTimeMs} ms • ${writtenMoment(health.checkedAt)}`
              : localizedCopy('systemControls.health.notMeasured'),
          },
          ...Object.entries(health?.services ?? {}).map(([name, { status }]) => ({
            label: readable(name),
            value: <State status={status} />,
          })),
        ]}
      />
      <AppButton
        title={localizedCopy('systemControls.health.refresh')}
        variant="secondary"
        loading={refreshing}
        onPress={() => void reload()}
      />
      <SectionNote>{localizedCopy('systemControls.health.note')}</SectionNote>
    </>
  );
}

const State = ({ status }: { status: string }) => (
  <Pill label={status.toUpperCase()} tone={WELL.includes(status) ? 'success' : 'muted'} />
);

/**
 * Matched exactly and in lower case; the capitals are just for the label. Any other status, the
 * fallback text included, gets the muted tone.
 */
const WELL = ['ok', 'healthy', 'configured'];

/** "paymentProvider" becomes "Payment Provider". */
function readable(name: string): string {
  // The trim is for names that begin with a capital: 'Storage' turns into ' Storage' first.
  // Capitals in a row are parted as well, so 'smsAPI' reads 'Sms A P I'.
  const words = name.replace(/[A-Z]/g, (letter) => ` ${letter}`).trim();
  return words.charAt(0).toUpperCase() + words.slice(1);
}
