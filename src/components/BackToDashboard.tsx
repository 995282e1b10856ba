/*
 * A secondary button that goes back with dismissTo instead of push, so no second dashboard lands
 * on the stack. Its title comes from the content provider.
 */
import { router } from 'expo-router';

import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';

import AppButton from './AppButton';

/** Closes every screen above the dashboard. */
export default function BackToDashboard() {
  const { t } = useContentConfig();
  return (
    <AppButton
      title={t('uiCopy.rudiDashboardKd73e1b')}
      accessibilityHint={localizedCopy('lit.befd3afff4')}
      variant="secondary"
      onPress={() => router.dismissTo('/dashboard')}
    />
  );
}
