import { Text, View } from 'react-native';

import { getPublicBookDemoAccess } from '@/api/publicDemos';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import CreatorInvitation from '@/components/courses/CreatorInvitation';
import DemoBrand from '@/components/courses/DemoBrand';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import SummaryCard from '@/components/SummaryCard';
import TrustNotice from '@/components/TrustNotice';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { messageOf, useAction } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { openAddress } from '@/platform/openAddress';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** Shows somebody who thinks of selling books what their buyers get. */
export default function PublicBookDemoScreen() {
  // No value is taken from this hook. The localizedCopy calls below are plain function calls made
  // while rendering, so their texts can change only when the screen renders again.
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const styles = useStyles();
  // The busy value is null when nothing runs, and the footer button tests for exactly that. It
  // blocks a second press while the address is being opened.
  const { busy, read } = useAction();
  // The loading flag is taken out of the rest because the screen uses it for the button label and
  // the readiness card. LoadState is mounted only once loading is over, so it gets false outright,
  // and the remaining fields bring it the failure. The key is constant, since the request depends
  // on no route parameter or user.
  const { data, loading, ...reading } = useScreenQuery({
    queryKey: ['book-demo'],
    queryFn: getPublicBookDemoAccess,
    // The link holds for a short while only.
    keep: false,
    onReturn: 'stay',
    forEverybody: true,
  });

  // The url is passed in at the press, not captured earlier, so the address opened is the one from
  // the data on screen. On failure the handler returns a function that shows the alert instead of
  // showing it directly, and a general text steps in when the error carries no message.
  const open = (url: string) =>
    read(
      'open',
      () => openAddress(url),
      (error) => () =>
        showAlert(localizedCopy('lit.c13f04ff81'), messageOf(error) || localizedCopy('deep.226afb326d69')),
    );

  // The button label is chosen in order: opening, loading, ready, then failed. While an address is
  // being opened, the first case therefore wins even though data is present. The button is
  // disabled without data, and the check inside onPress also lets TypeScript accept data.url.
  // Title and description use || so that an empty string falls back to the standard text too. The
  // version uses ?? because 0 is a real number there, and before data arrives the row reads v0
  // beside UNAVAILABLE.
  return (
    <Screen
      footer={
        <AppButton
          title={localizedCopy(
            busy ? 'manual.opening' : loading ? 'lit.584632591c' : data ? 'lit.acdccb2599' : 'lit.09ed22966b',
          )}
          disabled={!data || busy !== null}
          onPress={() => data && open(data.url)}
        />
      }
    >
      <DemoBrand />
      <View style={styles.intro}>
        <Text style={styles.kicker}>{t('uiCopy.eBookExperienceK2eb04c')}</Text>
        <Text accessibilityRole="header" style={styles.title}>
          {t('uiCopy.jioneeMtejaWakoAnavyopokeaKitabuK030535')}
        </Text>
        <Text style={styles.text}>
          {t('uiCopy.hiiNiDemoYaExperienceYaBaadaYaMalipoKuthibitishwaHakK3c61eb')}
        </Text>
      </View>
      {data || loading ? (
        <Card selected={Boolean(data)} style={styles.ready}>
          <Text style={styles.mark}>{data ? '✓' : '…'}</Text>
          <View style={styles.words}>
            <Text style={styles.heading}>
              {data ? t('uiCopy.kitabuChakoKikoTayariK1ea98b') : localizedCopy('lit.c13f04ff81')}
            </Text>
            <Text style={styles.text}>
              {data
                ? t('uiCopy.demoMfumoUnaonyeshaHatuaAmbayoMnunuziAngefikiaBaadaYKe5546c')
                : localizedCopy('lit.63a503a2c5')}
            </Text>
          </View>
        </Card>
      ) : (
        <LoadState {...reading} loading={false} failedTitle={localizedCopy('deep.887f32763289')} />
      )}
      <View style={styles.intro}>
        <Text accessibilityRole="header" style={styles.heading}>
          {data?.title || localizedCopy('lit.7b157e7f8d')}
        </Text>
        <Text style={styles.text}>{data?.description || localizedCopy('lit.160fea29bb')}</Text>
      </View>
      <SummaryCard
        rows={[
          { label: t('digitalProducts.seller.productTypeLabel'), value: 'DIGITAL PRODUCT - DEMO' },
          { label: t('uiCopy.deliveryK9631af'), value: 'Secure PDF Access' },
          { label: t('uiCopy.malipoKb50a38'), value: 'VERIFIED - DEMO' },
          { label: t('uiCopy.deliveryStatusK045b87'), value: data ? 'READY - DEMO' : 'UNAVAILABLE' },
          { label: t('uiCopy.versionKdd1679'), value: `v${data?.version ?? 0}` },
        ]}
      />
      <TrustNotice
        title={t('uiCopy.kwaNiniHiiNiSalamaKbd594a')}
        message={t('demo.book.securityMessage')}
        tone="success"
      />
      <Card>
        <Text style={styles.heading}>{t('uiCopy.hiviNdivyoTunavyomwonyeshaCreatorK1962f6')}</Text>
        <Text style={styles.text}>{t('demo.book.marketingLinkMessage')}</Text>
      </Card>
      <CreatorInvitation
        title={t('uiCopy.umeonaExperienceK9993c1')}
        message={t('uiCopy.hiviNdivyoMtejaWakoAnawezaKupokeaBidhaaYaKidigitaliBK936bef')}
        onPress={() => instantPush('/auth/login')}
      />
      <Text style={styles.note}>{t('demo.book.footer')}</Text>
    </Screen>
  );
}

/**
 * The words column takes the width left beside the mark, so long sentences wrap there instead of
 * running off the card. The mark has a fixed size and line height, which keeps the row steady when
 * the dots turn into a tick.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  intro: { gap: spacing.xxs },
  kicker: {
    fontSize: typography.fontSize.xs,
    fontWeight: typography.fontWeight.bold,
    letterSpacing: 1,
    color: colors.textMuted,
  },
  title: {
    fontSize: typography.fontSize.xl,
    lineHeight: typography.lineHeight.xl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  heading: {
    fontSize: typography.fontSize.lg,
    lineHeight: typography.lineHeight.lg,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  text: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
  ready: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  mark: { fontSize: 28, lineHeight: 34, fontWeight: typography.fontWeight.black, color: colors.success },
  words: { flex: 1, gap: spacing.xxs },
  note: {
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textMuted,
  },
}));
