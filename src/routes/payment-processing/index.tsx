import { ActivityIndicator, Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import AppButton from '@/components/AppButton';
import { usePaymentResult } from '@/components/payments/usePaymentResult';
import Screen from '@/components/Screen';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

export default function PaymentProcessingScreen() {
  useLocalizedCopyRevision();
  const { content, t } = useContentConfig();
  const { colors } = useTheme().theme;
  const { pending, checking, checkAgain } = usePaymentResult();
  const styles = useStyles();

  return (
    <Screen bareFooter footer={<HelpBar />}>
      <View style={styles.center}>
        <View style={styles.card}>
          {pending ? (
            <>
              <Text style={styles.icon}>⏳</Text>
              <Text accessibilityRole="header" style={styles.title}>
                {t('payment.processing.pendingTitle')}
              </Text>
              <Text style={styles.message}>{t('payment.processing.pendingMessage')}</Text>
              <AppButton title={t('payment.processing.checkAgain')} loading={checking} onPress={checkAgain} />
              <AppButton
                title={t('payment.processing.backToTransactions')}
                variant="secondary"
                onPress={() => instantReplace('/my-transactions')}
              />
            </>
          ) : (
            <>
              <ActivityIndicator size="large" color={colors.primary} />
              <Text accessibilityRole="header" style={styles.title}>
                {content.payment.processingTitle}
              </Text>
              <Text style={styles.message}>{content.payment.processingMessage}</Text>
              <Text style={styles.note}>{t('uiCopy.usifungeScreenHiiMpakaClickpesaNaMtandaoKf3dcf4')}</Text>
            </>
          )}
        </View>
      </View>
    </Screen>
  );
}

function HelpBar() {
  const { t } = useContentConfig();
  const edge = Math.max(useSafeAreaInsets().bottom, 12);
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={localizedCopy('lit.110158257e')}
      onPress={() => instantPush('/help')}
      style={[styles.help, { height: 72 + edge, paddingBottom: edge }]}
    >
      <Text style={styles.helpIcon}>🎧</Text>
      <Text style={styles.helpText}>{t('uiCopy.helpCenterK110158')}</Text>
    </Pressable>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  center: { flexGrow: 1, justifyContent: 'center' },
  card: {
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.xl,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  icon: { fontSize: 44, lineHeight: 56, textAlign: 'center' },
  title: { fontSize: 24, lineHeight: 32, fontWeight: '900', textAlign: 'center', color: colors.text },
  message: {
    textAlign: 'center',
    fontSize: typography.fontSize.base,
    lineHeight: typography.lineHeight.base,
    color: colors.textSecondary,
  },
  note: {
    padding: spacing.sm,
    borderRadius: radius.sm,
    overflow: 'hidden',
    textAlign: 'center',
    fontSize: typography.fontSize.xs,
    lineHeight: 18,
    backgroundColor: colors.warningSoft,
    color: colors.warning,
  },
  help: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderTopWidth: 1,
    borderTopColor: colors.bottomNavBorder,
    backgroundColor: colors.bottomNav,
  },
  helpIcon: { fontSize: 22, lineHeight: 28 },
  helpText: { fontSize: typography.fontSize.caption, fontWeight: '700', color: colors.textSecondary },
}));
