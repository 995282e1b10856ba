/*
 * Fills a screen with an empty state for a service transaction that was not found, and offers one
 * button that leads to the activity screen. The caller's title stays in the header.
 */
import EmptyList from '@/components/EmptyList';
import Screen from '@/components/Screen';
import { instantReplace } from '@/hooks/navigation';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/** For whoever comes to a service's screen without a service of theirs. */
export default function ServiceMissing({ title }: { title: string }) {
  const { t } = useContentConfig();
  return (
    <Screen header={{ title }}>
      <EmptyList
        icon="🛠️"
        title={t('uiCopy.muamalaWaHudumaHaujapatikanaKb9c573')}
        action={{ title: t('uiCopy.nendaActivityK89152c'), onPress: () => instantReplace('/activity') }}
      />
    </Screen>
  );
}
