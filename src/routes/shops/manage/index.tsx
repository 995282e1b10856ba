/*
 * Brings together what an owner does with a shop: see its state and product counts, reach products
 * and courses, edit its details and pause it. One call of useMyShop supplies the data and the
 * actions, and the screen hands its result on to the form, so the head and the form work on the
 * same pictures and the same texts. Without data it shows loading, with data but no shop the way
 * to get one, and otherwise the full page. The smaller components hold no state and draw only what
 * they are given.
 */
import { Text, View } from 'react-native';

import type { MyShopSummary } from '@/api/shops';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import EmptyList from '@/components/EmptyList';
import HelpBar from '@/components/HelpBar';
import ListRow from '@/components/ListRow';
import LoadState from '@/components/LoadState';
import Row from '@/components/Row';
import Screen from '@/components/Screen';
import ShopHead from '@/components/shopOwner/ShopHead';
import { useMyShop } from '@/components/shopOwner/useMyShop';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { LONGEST } from '@/rules/longestTexts';
import { isRemoved, isTakenDown } from '@/rules/shopPolicy';
import { themedStyles } from '@/theme/themedStyles';

/** The owner's home: the shop, the ways to its products and courses, and what buyers read about it. */
export default function MyShopManagementScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const styles = useStyles();
  // Called once and passed down whole. The pictures in the head and the buttons in the form that
  // pick them thus belong to one and the same result.
  const my = useMyShop();
  const { data, shop, reload, refreshing } = my;
  const header = { title: t('shops.owner.title') };

  // Covers two cases that must not be mixed up: no answer yet, and an answer that says there is no
  // shop. Only the second may invite the owner to open one. Below this point both data and shop
  // are known to exist.
  if (!data || !shop) {
    return (
      <Screen header={header}>
        {data ? (
          <WithoutShop summary={data} />
        ) : (
          <LoadState {...my} skeleton={<Skeleton shape="cover" count={2} />} />
        )}
      </Screen>
    );
  }
  // Two separate checks shape the page. A shop that is taken down gets the help bar and loses the
  // pause button; a removed one also gets the way to a new request, where a removed shop counts as
  // none. The policy reason depends on neither and shows whenever there is one. The pause button
  // has one action for both directions, its label follows ownerPaused, and it is locked while a
  // change is under way.
  return (
    <Screen
      header={header}
      refresh={{ refreshing, onRefresh: reload }}
      bareFooter
      footer={isTakenDown(shop) ? <HelpBar /> : undefined}
    >
      <ShopHead shop={shop} logo={my.logo} cover={my.cover} />
      {shop.policyReason ? (
        <Card style={styles.warned}>
          <Text style={styles.warnedTitle}>{t('shops.owner.adminReasonTitle')}</Text>
          <Text style={styles.text}>{shop.policyReason}</Text>
        </Card>
      ) : null}

      <Metrics counts={data.counts} />
      <Text accessibilityRole="header" style={styles.section}>
        {t('shops.owner.productsSectionTitle')}
      </Text>
      <ListRow
        icon="➕"
        title={t('shops.owner.addProductTitle')}
        subtitle={t('shops.owner.addProductDescription')}
        wholeSubtitle
        onPress={() => instantPush({ pathname: '/shops/manage/products', params: { mode: 'new' } })}
      />
      <ListRow
        icon="🛍️"
        title={t('shops.owner.myProductsTitle')}
        subtitle={t('shops.owner.myProductsDescription')}
        wholeSubtitle
        onPress={() => instantPush('/shops/manage/products')}
      />
      <ListRow
        icon="🎬"
        title={t('courses.manage.create')}
        onPress={() => instantPush('/courses/manage/new')}
      />
      <ListRow icon="🎓" title={t('courses.manage.title')} onPress={() => instantPush('/courses/manage')} />
      <Filters counts={data.counts} />

      <Text accessibilityRole="header" style={styles.section}>
        {t('shops.owner.shopInfoTitle')}
      </Text>
      <ShopForm my={my} />
      {isRemoved(shop) ? (
        <AppButton
          title={t('shops.owner.openShopButton')}
          variant="secondary"
          onPress={() => instantPush('/shops/apply')}
        />
      ) : null}
      {isTakenDown(shop) ? null : (
        <AppButton
          title={t(shop.ownerPaused ? 'shops.owner.resumeShopButton' : 'shops.owner.pauseShopButton')}
          variant="secondary"
          disabled={my.pausing}
          onPress={my.togglePause}
        />
      )}
    </Screen>
  );
}

function WithoutShop({ summary }: { summary: MyShopSummary }) {
  const { t } = useContentConfig();
  // Only a pending request hides the button to apply. With no request at all, or with one that has
  // been decided, the owner can go and ask.
  return summary.application?.status === 'pending' ? (
    <EmptyList icon="⏳" title={t('shops.owner.pendingTitle')} message={t('shops.owner.pendingMessage')} />
  ) : (
    <EmptyList
      icon="🏪"
      title={t('shops.owner.noShopTitle')}
      message={t('shops.owner.noShopMessage')}
      action={{ title: t('shops.owner.openShopButton'), onPress: () => instantPush('/shops/apply') }}
    />
  );
}

/** How many products there are, and how they stand. */
function Metrics({ counts }: Pick<MyShopSummary, 'counts'>) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Counts may be missing altogether. Each number is then undefined and Count turns it into 0, so
  // the card keeps its four columns.
  return (
    <Card style={styles.metrics}>
      <Count title={t('shops.owner.metricAll')} count={counts?.total} />
      <Count title={t('uiCopy.activeKc72633')} count={counts?.active} />
      <Count title={t('shops.owner.metricOutOfStock')} count={counts?.outOfStock} />
      <Count title={t('shops.owner.metricInactive')} count={counts?.inactive} />
    </Card>
  );
}

/** The ways to the products that stand in one way. */
function Filters({ counts }: Pick<MyShopSummary, 'counts'>) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The word in filter is both the React key and the parameter that the products route receives,
  // so it must match what that route understands: 'out' goes there, not outOfStock. There is no
  // entry for all products, because the row for the owner's products above opens the same route
  // without a filter.
  const filters = [
    { filter: 'active', title: t('uiCopy.activeKc72633'), count: counts?.active },
    { filter: 'out', title: t('shops.owner.metricOutOfStock'), count: counts?.outOfStock },
    { filter: 'inactive', title: t('shops.owner.metricInactive'), count: counts?.inactive },
  ];
  // The default of 0 is set while unpacking, since the count is used twice. Without it the card's
  // value would read "undefined" when the counts are missing, while the number inside it would
  // still show 0.
  return (
    <Row>
      {filters.map(({ filter, title, count = 0 }) => (
        <Card
          key={filter}
          label={title}
          value={String(count)}
          onPress={() => instantPush({ pathname: '/shops/manage/products', params: { filter } })}
          style={styles.filter}
        >
          <Count title={title} count={count} />
        </Card>
      ))}
    </Row>
  );
}

/**
 * Serves the row of four and the row of three filters. The default replaces undefined only.
 */
function Count({ title, count = 0 }: { title: string; count?: number }) {
  const styles = useStyles();
  // The title is held at its base size whatever text size the device asks for, and may take two
  // lines. The number above it has no such limit and grows with the setting.
  return (
    <View style={styles.count}>
      <Text style={styles.number}>{count}</Text>
      {/* Four stand side by side, and their longest word just fits. */}
      <Text numberOfLines={2} maxFontSizeMultiplier={1} style={styles.countTitle}>
        {title}
      </Text>
    </View>
  );
}

/**
 * Draws the form but keeps nothing itself: my.textOf gives the text to show, my.type makes the
 * change handler for a field, and my.save sends the whole. The field name has to be the same in
 * the ref, the value and the handler of an input, or a message or a typed letter would land in
 * another one.
 */
function ShopForm({ my }: { my: ReturnType<typeof useMyShop> }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { fields, saving, progress } = my;
  // The two picture buttons are disabled during saving, so no other picture can be picked
  // meanwhile. Their labels turn from choosing to changing once a picture exists. The progress
  // line waits for the first step above 0: at 0 only the save button shows that work is going on,
  // at 40 the line appears with that number.
  return (
    <Card style={styles.form}>
      <AppInput
        ref={fields.of('name')}
        label={t('uiCopy.jinaLaDukaK85a420')}
        autoCapitalize="words"
        maxLength={LONGEST.shop.name}
        value={my.textOf('name')}
        onChangeText={my.type('name')}
      />
      <AppInput
        ref={fields.of('description')}
        label={t('uiCopy.maelezoK918148')}
        multiline
        numberOfLines={4}
        maxLength={LONGEST.shop.description}
        value={my.textOf('description')}
        onChangeText={my.type('description')}
      />
      <AppInput
        ref={fields.of('phone')}
        label={t('uiCopy.nambaYaSimuK9511a0')}
        keyboardType="phone-pad"
        value={my.textOf('phone')}
        onChangeText={my.type('phone')}
      />
      <AppInput
        ref={fields.of('location')}
        label={t('uiCopy.eneoKb20842')}
        autoCapitalize="words"
        value={my.textOf('location')}
        onChangeText={my.type('location')}
      />
      <AppButton
        title={t(my.logo ? 'shops.owner.changeLogoButton' : 'shops.owner.chooseLogoButton')}
        variant="secondary"
        disabled={saving}
        onPress={() => my.pick('logo')}
      />
      <AppButton
        title={localizedCopy(my.cover ? 'lit.40351d20a0' : 'lit.a1022ab8e3')}
        variant="secondary"
        disabled={saving}
        onPress={() => my.pick('cover')}
      />
      {saving && progress > 0 ? (
        <Text style={styles.text}>{t('shops.owner.uploadProgress', { progress })}</Text>
      ) : null}
      <AppButton title={t('shops.owner.saveShopButton')} loading={saving} onPress={my.save} />
    </Card>
  );
}

/**
 * The counts share their row by growing and shrinking, so the metrics card sets its gap to 0 and
 * its side padding to the smallest step used here, which leaves the titles the most room. A wider
 * gap would take that room from all four columns.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  section: {
    marginTop: spacing.xs,
    fontSize: typography.fontSize.lg,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  warned: { borderColor: colors.danger, backgroundColor: colors.dangerSoft },
  warnedTitle: { fontSize: typography.fontSize.md, fontWeight: '800', color: colors.danger },
  metrics: { flexDirection: 'row', gap: 0, paddingHorizontal: spacing.xxs },
  filter: { flexGrow: 1, paddingHorizontal: spacing.xxs },
  count: { flexGrow: 1, flexShrink: 1, alignItems: 'center' },
  countTitle: { textAlign: 'center', fontSize: typography.fontSize.caption, color: colors.textSecondary },
  number: {
    fontSize: typography.fontSize.xl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  form: { gap: spacing.sm },
}));
