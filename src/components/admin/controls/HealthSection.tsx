import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import Pill from '@/components/Pill';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';

import { SectionNote, SectionTitle } from './ControlCard';
import StateRow from './StateRow';
import type { SystemControls } from './useSystemControls';

/** Whether what the platform stands on works. */
export default function HealthSection({ controls }: { controls: SystemControls }) {
  const { health, refreshing, reload } = controls;
  return (
    <>
      <SectionTitle>{localizedCopy('systemControls.health.title')}</SectionTitle>
      <Card>
        <StateRow label={localizedCopy('systemControls.health.overall')}>
          <Pill
            label={(health?.status || localizedCopy('systemControls.health.unknown')).toUpperCase()}
            tone={health?.status === 'healthy' ? 'success' : 'muted'}
          />
        </StateRow>
        <SectionNote>
          {health
            ? `${health.responseTimeMs} ms • ${writtenMoment(health.checkedAt)}`
            : localizedCopy('systemControls.health.notMeasured')}
        </SectionNote>
        {Object.entries(health?.services ?? {}).map(([name, { status }]) => (
          <StateRow key={name} label={readable(name)}>
            <Pill label={status.toUpperCase()} tone={WELL.includes(status) ? 'success' : 'muted'} />
          </StateRow>
        ))}
        <AppButton
          title={localizedCopy('systemControls.health.refresh')}
          variant="secondary"
          loading={refreshing}
          onPress={() => void reload()}
        />
      </Card>
      <SectionNote>{localizedCopy('systemControls.health.note')}</SectionNote>
    </>
  );
}

const WELL = ['ok', 'healthy', 'configured'];

/** "paymentProvider" becomes "Payment Provider". */
function readable(name: string): string {
  const words = name.replace(/[A-Z]/g, (letter) => ` ${letter}`).trim();
  return words.charAt(0).toUpperCase() + words.slice(1);
}
