/*
 * Shows the product form as a chain of steps: type, category, subcategory, details, digital
 * delivery for some products, then media. The editor passed in holds the form, the open step and
 * the loaded lists; the components here read from it, write answers with change and move on with
 * open. The first three steps are built in this module, while the later ones are imported. A
 * finished step is drawn as a pressable row with a summary of its answer.
 */
import { Pressable, Text, View } from 'react-native';

import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import { ChoiceField, FormHeading, SectionCard } from '@/components/FormKit';
import Spinner from '@/components/Spinner';
import { localizedCopy } from '@/content/localizedCopy';
import { wholesaleSaleUnitLabel } from '@/content/saleUnits';
import { messageOf } from '@/hooks/useAction';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { accessCodesOf, detailsFault, type ProductStep } from '@/rules/productForm';
import { themedStyles } from '@/theme/themedStyles';

import DetailsStep from './DetailsStep';
import DigitalStep, { METHODS } from './DigitalStep';
import MediaStep from './MediaStep';
import { salePreview } from './salePreview';
import { useAmountText } from './useAmountText';
import type { ProductEditor } from './useProductEditor';

/** One step is open at a time; each that is done folds into a row, which opens it again. */
export default function ProductEditorCard({ editor }: { editor: ProductEditor }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The category and subcategory are looked-up records, not ids, so their folded rows appear just
  // when the editor has found them. The error card stands above the steps and thus shows whichever
  // one is open.
  const { step, error, editing, saving, form, category, subcategory } = editor;
  // Compares against the single step held by the editor, which is why two steps can't be open
  // together.
  const isOpen = (one: ProductStep) => step === one;
  return (
    <SectionCard>
      <FormHeading
        title={localizedCopy(editing ? 'lit.84e3bd7209' : 'lit.75ec38496c')}
        onCancel={editing && !saving ? editor.reset : undefined}
      />
      {error ? (
        <Card style={styles.fault}>
          <Text accessibilityRole="alert" style={styles.faultTitle}>
            {t('shops.owner.products.reviewErrorTitle')}
          </Text>
          <Text accessibilityLiveRegion="polite" style={styles.text}>
            {error}
          </Text>
        </Card>
      ) : null}

      {isOpen('type') ? (
        <TypeStep editor={editor} />
      ) : (
        <DoneStep
          editor={editor}
          step="type"
          label={t('digitalProducts.seller.productTypeLabel')}
          value={t(TYPES[form.productType])}
        />
      )}
      {isOpen('category') ? <CategoryStep editor={editor} /> : null}
      {category && !isOpen('category') ? (
        <DoneStep
          editor={editor}
          step="category"
          label={t('shops.owner.products.categoryLabel')}
          value={category.name}
        />
      ) : null}
      {isOpen('subcategory') ? <SubcategoryStep editor={editor} /> : null}
      {subcategory && !isOpen('subcategory') ? (
        <DoneStep
          editor={editor}
          step="subcategory"
          label={t('shops.owner.products.subcategoryLabel')}
          value={subcategory.name}
        />
      ) : null}
      {isOpen('details') ? <DetailsStep editor={editor} /> : <DetailsDone editor={editor} />}
      {isOpen('digital') ? <DigitalStep editor={editor} /> : null}
      {isOpen('media') && form.productType === 'DIGITAL' ? <DigitalDone editor={editor} /> : null}
      {isOpen('media') ? <MediaStep editor={editor} /> : null}
    </SectionCard>
  );
}

/**
 * Copy keys for the two product types, used by the options, the locked view and the folded row, so
 * that the three use the same words. A new product type needs an entry here.
 */
const TYPES = {
  PHYSICAL: 'digitalProducts.seller.physicalOption',
  DIGITAL: 'digitalProducts.seller.digitalOption',
} as const;

/**
 * Props shared by the steps and the folded rows: they get the whole editor and take from it what
 * they need.
 */
type Step = { editor: ProductEditor };

/**
 * The folded row of a finished step. Pressing it asks the editor to open that step and leaves the
 * form as it is. It is disabled during a save, so the seller can't go back and alter answers that
 * are being sent. The optional second line, more, is left out when empty.
 */
function DoneStep({
  editor,
  step,
  label,
  value,
  more,
}: Step & { step: ProductStep; label: string; value: string; more?: string }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={localizedCopy('tpl.40314631f7', { v0: label })}
      disabled={editor.saving}
      onPress={() => editor.open(step)}
      style={({ pressed }) => [styles.done, pressed && styles.pressed]}
    >
      <View style={styles.doneTexts}>
        <Text style={styles.label}>{label.toUpperCase()}</Text>
        <Text numberOfLines={1} style={styles.value}>
          {value}
        </Text>
        {more ? (
          <Text numberOfLines={1} style={styles.text}>
            {more}
          </Text>
        ) : null}
      </View>
      <Text style={styles.change}>{t('uiCopy.badiliK9a51df')}</Text>
    </Pressable>
  );
}

/**
 * The folded row of the details step. It is asked for whenever that step is closed, even before
 * the seller has reached it, so it must decide by itself whether there is something to show.
 */
function DetailsDone({ editor }: Step) {
  // Called before the early return below, because hooks must run in the same order on each render.
  const amount = useAmountText();
  const { form, storeType } = editor;
  // Any fault in the details hides the row, so a summary is not built from a half-filled form. The
  // shop's store type is passed along as well as the form.
  if (detailsFault(form, storeType)) return null;
  const unit = wholesaleSaleUnitLabel(form.saleUnit, form.saleUnitOther);
  const wholesale = storeType === 'WHOLESALE';
  // Wholesale shows the unit price of the first tier, with an empty text if there are no tiers,
  // then the minimum order and stock, such as "… • MOQ 10 • Stock 200". Retail shows the sale
  // preview when a sale is switched on, otherwise the plain price, followed by the trimmed
  // description.
  const more = wholesale
    ? `${amount(form.priceTiers[0]?.unitPrice ?? '')} / ${unit} • MOQ ${form.moq} • Stock ${form.stock}`
    : `${form.saleEnabled ? salePreview(form, amount) : amount(form.price)} • ${form.description.trim()}`;
  return (
    <DoneStep
      editor={editor}
      step="details"
      label={localizedCopy(wholesale ? 'deep.a602ef57c562' : 'deep.2daa3c249960')}
      value={form.name.trim()}
      more={more}
    />
  );
}

/**
 * The folded row of the digital step. The card shows it just while the media step is open and the
 * product is digital; at earlier steps there is no such row.
 */
function DigitalDone({ editor }: Step) {
  const { t } = useContentConfig();
  const { form, fileName } = editor;
  // A lookup by delivery method: the object is built in full, then one entry is taken. The code
  // count comes from parsing the typed text with accessCodesOf, so three codes found there read "3
  // codes". An empty private link falls back to a general label.
  const more = {
    FILE: fileName,
    PRIVATE_LINK: form.privateLink || localizedCopy('lang.digital.privateLink'),
    ACCESS_CODE: `${accessCodesOf(form.accessCodesText).length} codes`,
  }[form.deliveryMethod];
  return (
    <DoneStep
      editor={editor}
      step="digital"
      label={t('digitalProducts.seller.title')}
      value={t(METHODS[form.deliveryMethod])}
      more={more}
    />
  );
}

/**
 * Chooses between physical and digital. When the editor says the type is locked, the current type
 * is shown as plain text with a button to go on, and the settings are not looked at.
 */
function TypeStep({ editor }: Step) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { form, locked, storeType, settings, change, open } = editor;
  const label = t('digitalProducts.seller.productTypeLabel');
  if (locked) {
    return (
      <>
        <Text style={styles.label}>{label.toUpperCase()}</Text>
        <Text style={styles.value}>{t(TYPES[form.productType])}</Text>
        <AppButton title={t('common.actions.continue')} onPress={() => open('category')} />
      </>
    );
  }
  // Digital is offered to retail shops alone, and just when the loaded settings say exactly true.
  // While settings are loading or have failed without data, this is false, so the seller can still
  // go on with a physical product.
  const digital = storeType === 'RETAIL' && settings.data?.featureEnabled === true;
  // Physical passes the filter in any case; digital passes when the flag above is true. A
  // wholesale shop therefore gets a list of one option.
  const options = (['PHYSICAL', 'DIGITAL'] as const)
    .filter((type) => type === 'PHYSICAL' || digital)
    .map((value) => ({ value, label: t(TYPES[value]) }));
  return (
    <>
      <Text style={styles.title}>{label}</Text>
      <ChoiceField
        hint={t('shops.owner.products.typeSelectionHint')}
        options={options}
        value={form.productType}
        onChange={(productType) => {
          // Choosing is also the way forward: the answer is stored and the next step opens, with
          // no separate button to continue.
          change({ productType });
          open('category');
        }}
      />
      {settings.loading ? <Waiting text={t('digitalProducts.seller.settingsLoading')} /> : null}
      {settings.error && !settings.data ? (
        <Retry
          text={t('digitalProducts.seller.settingsLoadError', {
            error: messageOf(settings.error) || localizedCopy('deep.ea7f67a01ada'),
          })}
          title={localizedCopy('lit.f31ab5ec0f')}
          busy={settings.refreshing}
          onPress={settings.reload}
        />
      ) : null}
    </>
  );
}

/**
 * Offers the categories as a choice, or a notice when none remain after the filter. The notice has
 * no button, so the way on from here is by opening another step.
 */
function CategoryStep({ editor }: Step) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { category, change, open } = editor;
  // Course categories are left out of the product form; a category with any other usageType, or
  // none, stays. If the list holds just course categories, the notice for no active category
  // appears.
  const categories = editor.categories.filter(({ usageType }) => usageType !== 'COURSES');
  return (
    <>
      <Text style={styles.title}>{t('shops.owner.products.categoryLabel')}</Text>
      {categories.length ? (
        <ChoiceField
          hint={t('shops.owner.products.categorySelectionHint')}
          options={categories.map(({ id, name }) => ({ value: id, label: name }))}
          value={category?.id}
          onChange={(categoryId) => {
            // The subcategory is emptied in the same change, because the one chosen before was
            // picked under the earlier category. Without this the form could pair a new category
            // with an old subcategory id.
            change({ categoryId, subcategoryId: '' });
            open('subcategory');
          }}
        />
      ) : (
        <Text style={styles.text}>{t('shops.owner.products.noActiveCategory')}</Text>
      )}
    </>
  );
}

/**
 * Offers the subcategories held by the editor. An edited product whose subcategory can't be found
 * gets extra help at the end: a notice if it was saved without one, and a way to go on without
 * choosing.
 */
function SubcategoryStep({ editor }: Step) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { subcategories, subcategory, category, editing, change, open } = editor;
  // Loading and offered are checked separately, so options already at hand stay usable beside the
  // spinner. The retry card waits until loading is over and the list is empty; it shows the error
  // if there is one, otherwise the words for no active subcategory. The button to continue needs
  // the edited product's original category: after a switch to another category, a subcategory has
  // to be picked to move on from here.
  const { offered, loading, error, refreshing, reload } = subcategories;
  return (
    <>
      <Text style={styles.title}>{t('shops.owner.products.subcategoryLabel')}</Text>
      {loading ? <Waiting text={t('shops.owner.products.loadingSubcategories')} /> : null}
      {offered.length ? (
        <ChoiceField
          hint={t('shops.owner.products.subcategorySelectionHint')}
          options={offered.map(({ id, name }) => ({ value: id, label: name }))}
          value={subcategory?.id}
          onChange={(subcategoryId) => {
            change({ subcategoryId });
            open('details');
          }}
        />
      ) : null}
      {!loading && !offered.length ? (
        <Retry
          text={
            error
              ? messageOf(error) || localizedCopy('deep.c00bbfe4afae')
              : t('shops.owner.products.noActiveSubcategory')
          }
          title={t('common.actions.retry')}
          busy={refreshing}
          onPress={category ? reload : undefined}
        />
      ) : null}
      {editing && !subcategory && !loading ? (
        <>
          {editing.subcategoryId ? null : (
            <Text style={styles.text}>{t('shops.owner.products.legacyNotice')}</Text>
          )}
          {editing.categoryId === category?.id ? (
            <AppButton
              title={t('common.actions.continue')}
              variant="secondary"
              onPress={() => open('details')}
            />
          ) : null}
        </>
      ) : null}
    </>
  );
}

function Waiting({ text }: { text: string }) {
  const styles = useStyles();
  return (
    <View style={styles.waiting}>
      <Spinner />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

/**
 * A card for a failed or empty load. The button spins while busy, so a reload in progress shows in
 * the same place where it was started.
 */
function Retry({
  text,
  title,
  busy,
  onPress,
}: {
  text: string;
  title: string;
  busy: boolean;
  /**
   * Left out when there is nothing to load again, as when no category is chosen; the card then
   * shows its text alone.
   */
  onPress?: () => void;
}) {
  const styles = useStyles();
  return (
    <Card>
      <Text style={styles.text}>{text}</Text>
      {onPress ? (
        <AppButton title={title} variant="secondary" size="sm" loading={busy} onPress={onPress} />
      ) : null}
    </Card>
  );
}

/**
 * In a folded row, doneTexts takes the width left over by the change label, so a long name is cut
 * to one line and the label stays in view.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  title: { fontSize: typography.fontSize.md, fontWeight: typography.fontWeight.bold, color: colors.text },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  fault: { borderColor: colors.danger, backgroundColor: colors.dangerSoft },
  faultTitle: { fontSize: typography.fontSize.md, fontWeight: '800', color: colors.danger },
  done: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 56,
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderRadius: radius.md,
    backgroundColor: colors.surfaceAlt,
  },
  pressed: { opacity: 0.75 },
  doneTexts: { flex: 1, minWidth: 0, gap: 1 },
  label: { fontSize: typography.fontSize.caption, fontWeight: '700', color: colors.textMuted },
  value: { fontSize: typography.fontSize.base, fontWeight: typography.fontWeight.bold, color: colors.text },
  change: { fontSize: typography.fontSize.sm, fontWeight: '800', color: colors.success },
  waiting: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
}));
