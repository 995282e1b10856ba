import { localizedCopy } from '@/content/localizedCopy';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';

import EmptyList from './EmptyList';
import Screen from './Screen';

/** Stands where a screen is still to come, so that every road through the app can already be walked, and back. */
export default function RoutePlaceholder() {
  useLocalizedCopyRevision();
  return (
    <Screen header={{}}>
      <EmptyList icon="🚧" title={localizedCopy('kit.toCome')} />
    </Screen>
  );
}
