import { Text, View } from 'react-native';

import Pill from '@/components/Pill';
import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** The top of a page that visitors without an account see: whose it is, and that nothing here is real. */
export default function DemoBrand() {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text style={styles.name}>{localizedCopy('lit.86ea566630')}</Text>
      <View>
        <Pill label={t('uiCopy.publicDemoK569476')} tone="info" />
      </View>
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  row: {
    paddingTop: spacing.sm,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.sm,
  },
  name: {
    fontSize: typography.fontSize.lg,
    fontWeight: typography.fontWeight.black,
    letterSpacing: 2,
    color: colors.success,
  },
}));
