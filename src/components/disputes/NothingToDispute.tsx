import EmptyList from '@/components/EmptyList';
import Screen from '@/components/Screen';
import { useContentConfig } from '@/providers/ContentConfigProvider';

type NothingToDisputeProps = {
  title: string;
  message: string;
  action: { title: string; onPress: () => void };
};

/** For whoever comes to one of the forms without a transaction that it could be about. */
export default function NothingToDispute({ title, message, action }: NothingToDisputeProps) {
  const { t } = useContentConfig();
  return (
    <Screen header={{ title }}>
      <EmptyList
        icon="📄"
        title={t('uiCopy.muamalaHaujapatikanaKe2d37f')}
        message={message}
        action={action}
      />
    </Screen>
  );
}
