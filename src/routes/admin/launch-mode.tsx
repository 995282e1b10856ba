/*
 * Shows a menu of system control sections and, once one is chosen, that section in the same route.
 * The screen holds the choice and a single set of controls, which it passes down to the open
 * section. Going back from a section returns to the menu, while the menu itself falls back to the
 * admin home.
 */
import { useState } from 'react';

import HealthSection from '@/components/admin/controls/HealthSection';
import MarketplaceSection from '@/components/admin/controls/MarketplaceSection';
import PayoutSection from '@/components/admin/controls/PayoutSection';
import ProviderSection from '@/components/admin/controls/ProviderSection';
import RetentionSection from '@/components/admin/controls/RetentionSection';
import { ServiceSection, VisibilitySection } from '@/components/admin/controls/SwitchSections';
import { useSystemControls } from '@/components/admin/controls/useSystemControls';
import SecurityEnvironmentSection from '@/components/admin/SecurityEnvironmentSection';
import ListRow from '@/components/ListRow';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import { localizedCopy } from '@/content/localizedCopy';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';

/**
 * Each name also builds copy keys: 'payouts' needs systemControls.payouts.title and
 * systemControls.payouts.text. A new name needs those two texts and a place in OpenSection.
 */
const SECTIONS = [
  { name: 'service', icon: '🎚️' },
  { name: 'visibility', icon: '👁️' },
  { name: 'payments', icon: '💳' },
  { name: 'payouts', icon: '💸' },
  { name: 'marketplace', icon: '🛵' },
  { name: 'data', icon: '🗂️' },
  { name: 'health', icon: '🩺' },
  { name: 'security', icon: '🛡️' },
] as const;

type Section = (typeof SECTIONS)[number]['name'];

/** What is switched here reaches every phone. */
export default function SystemControlsScreen() {
  useLocalizedCopyRevision();
  // Null stands for the menu.
  const [section, setSection] = useState<Section | null>(null);
  // Held above the keyed Screen, so the controls outlive a change of section, while state kept
  // inside a section is dropped when it closes.
  const controls = useSystemControls();
  const toMenu = () => setSection(null);
  const title = section ? (`systemControls.${section}.title` as const) : 'lang.admin.system.control';

  return (
    <Screen
      // Each section begins at its top.
      key={section}
      header={{
        title: localizedCopy(title),
        fallbackHref: '/admin',
        onBack: section ? toMenu : undefined,
      }}
      refresh={{ refreshing: controls.refreshing, onRefresh: () => void controls.reload() }}
    >
      {section ? (
        <OpenSection section={section} controls={controls} />
      ) : (
        SECTIONS.map(({ name, icon }) => (
          <ListRow
            key={name}
            icon={icon}
            title={localizedCopy(`systemControls.${name}.title`)}
            subtitle={localizedCopy(`systemControls.${name}.text`)}
            wholeSubtitle
            onPress={() => setSection(name)}
          />
        ))
      )}
    </Screen>
  );
}

type OpenSectionProps = { section: Section; controls: ReturnType<typeof useSystemControls> };

/**
 * Picks the component for a section, and the order of the checks matters. Security and health come
 * before the check on records, so they can open even when the records have not loaded or have
 * failed to.
 */
function OpenSection({ section, controls }: OpenSectionProps) {
  const { records } = controls;
  // These two have answers of their own.
  if (section === 'security') return <SecurityEnvironmentSection />;
  if (section === 'health') return <HealthSection controls={controls} />;
  if (!records) return <LoadState {...controls} reload={() => void controls.reload()} />;
  // With security and health returned above, six names are left and the table must hold each of
  // them. Two lead to components named otherwise: payments to ProviderSection and data to
  // RetentionSection.
  const Content = {
    service: ServiceSection,
    visibility: VisibilitySection,
    payments: ProviderSection,
    payouts: PayoutSection,
    marketplace: MarketplaceSection,
    data: RetentionSection,
  }[section];
  // Past the check above, records is surely present, so the sections can take it without a test of
  // their own.
  return <Content controls={controls} records={records} />;
}
