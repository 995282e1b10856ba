/*
 * Draws one toggle for each entry of SWITCHES, with its value from useFeatureAvailability, and
 * hands a change to updateLocalFeaturePreview. featureControlLocalPreviewEnabled decides over the
 * whole screen: where it is false, the effect replaces the route with /dashboard and the render
 * gives nothing.
 */
import { useEffect } from 'react';
import { View } from 'react-native';

import { featureControlLocalPreviewEnabled, updateLocalFeaturePreview } from '@/api/featureAvailability';
import { SectionCard, ToggleField } from '@/components/FormKit';
import Screen from '@/components/Screen';
import TrustNotice from '@/components/TrustNotice';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { useFeatureAvailability } from '@/hooks/useFeatureAvailability';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import type { FeatureAvailability } from '@/rules/featureSwitches';

/**
 * The order here is the order on screen. Typing key as keyof FeatureAvailability lets one value
 * both index availability and name the switch to update, so a misspelt key does not compile. The
 * texts are kept as copy keys and looked up at render.
 */
const SWITCHES: { key: keyof FeatureAvailability; title: CopyKey; description: CopyKey }[] = [
  { key: 'zuzoRuzavEnabled', title: 'lit.00e1cb1cf2', description: 'lit.1c55113b5c' },
  { key: 'digitalProductsEnabled', title: 'lit.b203de1a28', description: 'lit.709876cb43' },
  { key: 'vumaroShopsEnabled', title: 'lit.e2ce178b1b', description: 'lit.ecfac5a66f' },
];

/** Switches of this device alone, in builds that allow them; any other build goes home. */
export default function FeaturePreviewScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const { availability } = useFeatureAvailability(featureControlLocalPreviewEnabled);

  useEffect(() => {
    // Navigation is a side effect, so it waits for the effect instead of running during render.
    if (!featureControlLocalPreviewEnabled) instantReplace('/dashboard');
  }, []);

  // This return has to stay below the hooks, because React needs the same ones called on every
  // render. It also covers the time before availability is there, when availability[key] would
  // throw.
  if (!featureControlLocalPreviewEnabled || !availability) return null;
  return (
    <Screen
      header={{ title: t('featurePreview.copy.klOCALFEATUREPREVIEW2a815611'), fallbackHref: '/dashboard' }}
    >
      <TrustNotice
        tone="warning"
        title={t('featurePreview.copy.klOCALPREVIEWONLYc003ceeb')}
        message={t('featurePreview.copy.kswitchHiziZinabadilishaKifaaBrowserHiiTuHazibadilish5807fa6f')}
      />
      <View>
        {SWITCHES.map(({ key, title, description }) => (
          <SectionCard key={key}>
            <ToggleField
              title={localizedCopy(title)}
              subtitle={localizedCopy(description)}
              value={availability[key]}
              // A change that fails leaves the switch where it was, which says enough.
              onChange={(value) => void updateLocalFeaturePreview(key, value).catch(() => {})}
            />
          </SectionCard>
        ))}
      </View>
    </Screen>
  );
}
