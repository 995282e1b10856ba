/*
 * Shows a highlighted card with a shield, a title and the payment message. The message comes from
 * the content config; for digital goods one more sentence is added to the same paragraph, after a
 * space, so both wrap as one text.
 */
import { Text, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** The promise behind every purchase: nobody is paid before the buyer has confirmed, or, of what is digital, was silent. */
export default function ImportantNotice({ digital = false }) {
  // The extra sentence comes from `localizedCopy`, a plain call, so the notice follows the
  // revision of the copy through this hook.
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <View style={styles.badge}>
        <Text style={styles.icon}>🛡️</Text>
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{t('uiCopy.muhimuK0cba37')}</Text>
        <Text style={styles.message}>
          {t('uiCopy.muuzajiHatapokeaMalipoYakeMpakaUthibitisheKuwaK2e3b2f')}
          {digital ? ` ${localizedCopy('transaction.paidAfterSevenDays')}` : null}
        </Text>
      </View>
    </View>
  );
}

/**
 * The badge keeps its 40 by 40 while `texts` takes the rest of the row, so a long message wraps
 * beside the shield and not under it.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  card: {
    flexDirection: 'row',
    gap: spacing.sm,
    padding: spacing.md,
    borderRadius: radius.lg,
    backgroundColor: colors.primarySoft,
  },
  badge: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.card,
  },
  icon: { fontSize: 20, lineHeight: 26 },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: typography.fontSize.md, fontWeight: '800', color: colors.text },
  message: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
