import { View } from 'react-native';

import BackToDashboard from '@/components/BackToDashboard';
import ListRow from '@/components/ListRow';
import Screen from '@/components/Screen';
import { instantPush } from '@/hooks/navigation';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { spacing } from '@/theme';

export default function MyTransactionsScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const openList = (filter: string) => instantPush({ pathname: '/activity', params: { filter } });
  return (
    <Screen header={{ title: t('dashboard.transactions.label') }}>
      <View style={{ flexGrow: 1, justifyContent: 'center', gap: spacing.md }}>
        <ListRow icon="📤" title={t('uiCopy.ulivyouzaK855098')} onPress={() => openList('selling')} />
        <ListRow icon="🛍️" title={t('uiCopy.ulivyonunuaK14ccba')} onPress={() => openList('buying')} />
        <ListRow icon="🎓" title={t('courses.my.title')} onPress={() => instantPush('/courses/my-courses')} />
        <BackToDashboard />
      </View>
    </Screen>
  );
}
