/*
 * Lists the shop categories and edits or adds one through a form above the list. All state lives
 * in useCategoriesDesk: the screen calls it once and passes the result down, so the rows, the form
 * and the two icon choices share the same draft and the same `busy` value. Editing a row fills
 * that one form, and whether something is being edited decides its title, its cancel button and
 * the label of its save button.
 */
import { Text, View } from 'react-native';

import Desk from '@/components/admin/Desk';
import { useCategoriesDesk, type Theme } from '@/components/admin/shops/useCategoriesDesk';
import SmallButton from '@/components/admin/SmallButton';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import CachedImage from '@/components/CachedImage';
import { FormHeading, RecordCard, SectionCard, ToggleField } from '@/components/FormKit';
import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Derived from the hook, so the form and the icon choices follow it when its result changes.
 */
type CategoriesDesk = ReturnType<typeof useCategoriesDesk>;

/** The categories by which products and courses are found. */
export default function AdminShopCategoriesScreen() {
  useLocalizedCopyRevision();
  const styles = useStyles();
  // Has to stay the only call on this screen. A second one in the form would not be the desk that
  // the rows talk to.
  const desk = useCategoriesDesk();
  return (
    <Desk
      opened={desk.editing?.id}
      title={localizedCopy('adminShops.categories.title')}
      rows={desk.categories}
      reading={desk.reading}
      empty={{ icon: '🗂️', title: localizedCopy('adminShops.categories.empty') }}
      renderRow={(category) => (
        <RecordCard
          title={category.name}
          lines={[
            `Sort order: ${category.sortOrder}`,
            `Usage: ${category.usageType ?? 'PRODUCTS'}`,
            category.iconEnabled === false ? 'Remote icon OFF — local fallback' : 'Remote icon ON',
            `Light: ${category.iconLightUrl || category.imageUrl ? 'imewekwa' : 'fallback'} · Dark: ${
              category.iconDarkUrl ? 'imewekwa' : 'light/fallback'
            }`,
            `Version: ${category.iconVersion ?? 1}`,
          ]}
          badges={[
            category.isActive === false
              ? { label: 'INACTIVE', positive: false }
              : { label: 'ACTIVE', positive: true },
          ]}
          disabled={desk.busy !== null}
          onEdit={() => desk.edit(category)}
        />
      )}
    >
      <CategoryForm desk={desk} />
      <Text accessibilityRole="header" style={styles.title}>
        {localizedCopy('adminShops.categories.existing')}
      </Text>
    </Desk>
  );
}

/**
 * One form for both adding and editing. The sort order stays text while it is typed and loses
 * everything but digits: "1a2" becomes "12" and "-5" becomes "5". It can also be empty, so turning
 * it into a number is left to the desk.
 */
function CategoryForm({ desk }: { desk: CategoriesDesk }) {
  const { t } = useContentConfig();
  // `change` takes just the fields that differ, which is why each input passes an object with a
  // single key.
  const { form, change, editing, reset, focus, busy, save } = desk;
  // True during any action of the desk, not just saving. It disables the toggles and the save
  // button and takes the cancel button away, so the form can't be reset under a running action.
  // The spinner is narrower: it shows only while `busy` is 'save'.
  const waits = busy !== null;
  return (
    <SectionCard>
      <FormHeading
        title={localizedCopy(editing ? 'adminShops.categories.edit' : 'adminShops.categories.add')}
        onCancel={editing && !waits ? reset : undefined}
      />
      <AppInput
        ref={focus.of('name')}
        label={localizedCopy('lit.60d31705c7')}
        placeholder={localizedCopy('adminShops.categories.namePlaceholder')}
        autoCapitalize="characters"
        value={form.name}
        onChangeText={(name) => change({ name })}
      />
      <AppInput
        label={localizedCopy('adminShops.categories.icon')}
        placeholder={localizedCopy('adminShops.categories.iconPlaceholder')}
        maxLength={20}
        value={form.icon}
        onChangeText={(icon) => change({ icon })}
      />
      <AppInput
        label={localizedCopy('adminShops.categories.sortOrder')}
        keyboardType="number-pad"
        value={form.sortOrder}
        onChangeText={(typed) => change({ sortOrder: typed.replace(/\D/g, '') })}
      />
      <ToggleField
        title={localizedCopy('adminShops.categories.active')}
        subtitle={localizedCopy('adminShops.categories.activeHelp')}
        value={form.isActive}
        disabled={waits}
        onChange={(isActive) => change({ isActive })}
      />
      <ToggleField
        title={localizedCopy('adminShops.categories.products')}
        subtitle={localizedCopy('adminShops.categories.productsHelp')}
        value={form.forProducts}
        disabled={waits}
        onChange={(forProducts) => change({ forProducts })}
      />
      <ToggleField
        title={localizedCopy('lit.b23d382adc')}
        subtitle={localizedCopy('adminShops.categories.coursesHelp')}
        value={form.forCourses}
        disabled={waits}
        onChange={(forCourses) => change({ forCourses })}
      />
      <ToggleField
        title={localizedCopy('adminShops.categories.remoteIcon')}
        subtitle={localizedCopy('adminShops.categories.remoteIconHelp')}
        value={form.iconEnabled}
        disabled={waits}
        onChange={(iconEnabled) => change({ iconEnabled })}
      />
      <IconChoice
        desk={desk}
        theme="light"
        removeLabel={localizedCopy('adminShops.categories.restoreDefault')}
      />
      <IconChoice desk={desk} theme="dark" removeLabel={localizedCopy('lit.6b56f0de33')} />
      <AppButton
        title={
          editing
            ? t('shops.owner.products.saveChangesButton')
            : localizedCopy('adminShops.categories.submit')
        }
        loading={busy === 'save'}
        disabled={waits}
        onPress={save}
      />
    </SectionCard>
  );
}

/**
 * Shows one icon on a sample tile with buttons to pick or remove it. Both themes use this
 * component, and it changes nothing but the shared draft, through the desk. The remove button is
 * there only when there is an icon to remove, and the pick button changes its label in the same
 * case.
 */
function IconChoice({
  desk,
  theme,
  removeLabel,
}: {
  desk: CategoriesDesk;
  /**
   * More than a choice of colours. It is the draft field that removal clears, so 'dark' calls
   * change({ dark: null }), and it is part of the copy keys `lightIcon`, `darkIcon` and their help
   * texts. Renaming a theme would break all of these.
   */
  theme: Theme;
  /**
   * Handed in because removal means something different for each theme: the light icon and the
   * dark one have their own wording.
   */
  removeLabel: string;
}) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { iconOf, pickIcon, change, busy } = desk;
  // Asked of the desk and not read from the form, so the tile shows whatever the desk holds to be
  // the current icon for this theme.
  const icon = iconOf(theme);
  // Says what learners of the empty tile should expect: without a light icon the local one is
  // used, and without a dark icon the light one.
  const fallback = theme === 'light' ? 'localFallback' : 'lightFallback';
  return (
    <View style={styles.icon}>
      <View style={[styles.tile, theme === 'light' ? styles.onLight : styles.onDark]}>
        {icon ? (
          <CachedImage source={{ uri: icon }} resizeMode="contain" style={styles.picture} />
        ) : (
          <Text style={[styles.fallback, theme === 'dark' && styles.fallbackOnDark]}>
            {localizedCopy(`adminShops.categories.${fallback}`)}
          </Text>
        )}
      </View>
      <View style={styles.iconTexts}>
        <Text style={styles.iconTitle}>{localizedCopy(`adminShops.categories.${theme}Icon`)}</Text>
        <Text style={styles.help}>{localizedCopy(`adminShops.categories.${theme}IconHelp`)}</Text>
        <View style={styles.iconActions}>
          <SmallButton
            label={icon ? t('uiCopy.badiliK9a51df') : localizedCopy('adminShops.categories.upload')}
            about={localizedCopy(`adminShops.categories.${theme}Icon`)}
            tone="accent"
            disabled={busy !== null}
            onPress={() => pickIcon(theme)}
          />
          {icon ? (
            <SmallButton
              label={removeLabel}
              about={localizedCopy(`adminShops.categories.${theme}Icon`)}
              disabled={busy !== null}
              onPress={() => change({ [theme]: null })}
            />
          ) : null}
        </View>
      </View>
    </View>
  );
}

/**
 * The two grounds are fixed colours, so the fallback texts on them are fixed too: dark text on the
 * light tile and light text on the dark. A theme colour there could change with the panel and lose
 * its contrast. The picture fills the padded square, and `contain` at its use keeps its
 * proportions.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  icon: { flexDirection: 'row', gap: spacing.sm },
  tile: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.xs,
    borderRadius: radius.md,
  },
  // Each icon is seen on the ground that it is made for, whatever the theme of the panel.
  onLight: { backgroundColor: '#F3F4F6' },
  onDark: { backgroundColor: '#101E31' },
  picture: { width: '100%', height: '100%' },
  fallback: {
    textAlign: 'center',
    fontSize: typography.fontSize.caption,
    fontWeight: '700',
    color: '#475569',
  },
  fallbackOnDark: { color: '#CBD5E1' },
  iconTexts: { flex: 1, minWidth: 0, gap: spacing.xxs },
  iconTitle: { fontSize: typography.fontSize.sm, fontWeight: '800', color: colors.text },
  help: {
    fontSize: typography.fontSize.xs,
    lineHeight: typography.lineHeight.xs,
    color: colors.textSecondary,
  },
  iconActions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs, marginTop: spacing.xxs },
}));
