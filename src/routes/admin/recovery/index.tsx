/*
 * Reads the transactions that need recovery in one request and lists them on a desk, with their
 * state and their age in minutes. A press passes the row's id on as `transactionId`, the parameter
 * by which the detail screen reads its timeline.
 */
import { Text, View } from 'react-native';

import { getRecoveryAttention } from '@/api/recovery';
import Desk from '@/components/admin/Desk';
import ListRow from '@/components/ListRow';
import { statusWords } from '@/components/transactions/StatePill';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** Transactions whose money stands still. */
export default function RecoveryCenterScreen() {
  useLocalizedCopyRevision();
  const styles = useStyles();
  // `data` is undefined until the first answer, so the desk gets an empty list then. The rest of
  // the reading goes along whole, because the rows alone can't tell "still loading" from "none
  // found".
  const { data, ...reading } = useScreenQuery({
    queryKey: ['recoveryAttention'],
    queryFn: getRecoveryAttention,
  });
  // A row without a product name takes a general title from the copy, while its id stays in the
  // subtitle, so two such rows can still be told apart.
  return (
    <Desk
      title={localizedCopy('recovery.center')}
      rows={data?.items ?? []}
      reading={reading}
      empty={{
        icon: '✅',
        title: localizedCopy('recovery.none'),
        message: localizedCopy('recovery.noneHint'),
      }}
      renderRow={({ id, product, status, ageMinutes }) => (
        <ListRow
          icon="⏳"
          title={product || localizedCopy('lit.ba73f19d0b')}
          subtitle={id}
          state={{ label: statusWords(status), tone: 'warning' }}
          note={`${ageMinutes ?? ''} ${localizedCopy('recovery.minutes')}`}
          onPress={() => instantPush({ pathname: '/admin/recovery/detail', params: { transactionId: id } })}
        />
      )}
    >
      <View>
        <Text accessibilityRole="header" style={styles.title}>
          {localizedCopy('recovery.attention')}
        </Text>
        <Text style={styles.hint}>{localizedCopy('recovery.attentionHint')}</Text>
      </View>
    </Desk>
  );
}

/**
 * Built from the theme's colours and type sizes, and read through a hook, so it has to be called
 * inside the component.
 */
const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  hint: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
