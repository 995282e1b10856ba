import ListRow from '@/components/ListRow';
import { useContentConfig } from '@/providers/ContentConfigProvider';

/** The way from a workspace back to the ordinary app. */
export default function SwitchToUser({ onPress }: { onPress: () => void }) {
  const { t } = useContentConfig();
  return (
    <ListRow
      icon="👤"
      title={t('delivery.agent.switchToUser')}
      subtitle={t('uiCopy.rudiKutumiaVumaroKamaMtumiajiWaKawaidaK3d6d79')}
      wholeSubtitle
      onPress={onPress}
    />
  );
}
