/*
 * Lays out the fields for a course's name, category, cover, description and prices over a form
 * that the parent owns. Edits leave through `change` as partial updates, and the new values come
 * back in `form`. Faults reach the fields in two ways: text inputs register a ref with
 * `fault.fields` and show their own error, while the category and the cover are wrapped in
 * `Section`. `Prices` gets all props unchanged, and `Categories` loads its own choices.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { courseCategories } from '@/api/courseCache';
import { formatCurrency } from '@/api/userCurrency';
import SmallButton from '@/components/admin/SmallButton';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import CourseCover from '@/components/courses/CourseCover';
import { ChoiceField, ToggleField } from '@/components/FormKit';
import Revealed from '@/components/Revealed';
import Spinner from '@/components/Spinner';
import { localizedCopy } from '@/content/localizedCopy';
import { messageOf } from '@/hooks/useAction';
import { usePriceField } from '@/hooks/usePriceField';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import type { CourseDetailsForm } from '@/rules/courseDrafts';
import { LONGEST } from '@/rules/longestTexts';
import { amountOf } from '@/rules/productForm';
import { themedStyles } from '@/theme/themedStyles';

import type { DetailsFault } from './useDetailsFault';

type DetailsFieldsProps = {
  form: CourseDetailsForm;
  /**
   * Gets only the fields that differ, so the receiver has to merge them into the form and not
   * replace it.
   */
  change: (changes: Partial<CourseDetailsForm>) => void;
  fault: DetailsFault;
  /**
   * Kept apart from `form`: `uri` is the picture to show, and its absence switches to the empty
   * frame and to another button title.
   */
  cover: { uri?: string; uploading?: boolean; onPick: () => void };
  /** Something is being saved: pictures and switches wait, texts do not. */
  disabled: boolean;
  /** The prices that the course has are not known yet in the tutor's money. */
  priceLocked?: boolean;
};

/** What a course is and what it costs, for one that is new as for one that is changed. */
export default function DetailsFields(props: DetailsFieldsProps) {
  const { t } = useContentConfig();
  const { form, change, fault, cover, disabled } = props;
  const styles = useStyles();
  // `CourseCover` takes a course, so it is handed a small object with the picture's own `uri` as
  // the id. The id therefore changes together with the picture, and no saved course is needed for
  // the preview.
  return (
    <>
      <AppInput
        ref={fault.fields.of('title')}
        label={t('courses.editor.name')}
        maxLength={LONGEST.course.title}
        value={form.title}
        errorText={fault.errorOf('title')}
        onChangeText={(title) => change({ title })}
      />
      <Section fault={fault} field="categoryId">
        <Categories value={form.categoryId} onChange={(categoryId) => change({ categoryId })} />
      </Section>
      <Section fault={fault} field="cover">
        <Text style={styles.label}>{t('courses.editor.cover')}</Text>
        {cover.uri ? (
          <CourseCover course={{ id: cover.uri, coverImageUrl: cover.uri }} style={styles.cover} />
        ) : (
          <View style={[styles.cover, styles.noCover]}>
            <Text style={styles.icon}>🖼️</Text>
            <Text style={styles.hint}>{`${t('courses.editor.cover')} · 16:9`}</Text>
          </View>
        )}
        <AppButton
          title={cover.uri ? t('uiCopy.badiliK9a51df') : t('courses.editor.cover')}
          accessibilityHint={t('courses.editor.cover')}
          variant="secondary"
          loading={cover.uploading}
          disabled={disabled}
          onPress={cover.onPick}
        />
        <Text style={styles.hint}>{t('courses.editor.landscape169')}</Text>
      </Section>
      <AppInput
        ref={fault.fields.of('description')}
        label={t('courses.editor.description')}
        multiline
        numberOfLines={4}
        maxLength={LONGEST.course.description}
        value={form.description}
        errorText={fault.errorOf('description')}
        onChangeText={(description) => change({ description })}
      />
      <Prices {...props} />
    </>
  );
}

/**
 * Limited to the two fields that have no text input, and so no ref from `fault.fields.of`, to be
 * reached by.
 */
type SectionProps = { fault: DetailsFault; field: 'categoryId' | 'cover'; children: ReactNode };

/** Fields that take no typing come into view when they are at fault. */
function Section({ fault, field, children }: SectionProps) {
  const styles = useStyles();
  // Two separate questions are asked of `fault`: `errorOf` gives the words for this field, while
  // `faulty` names the single field to bring into view. A section can thus show its error without
  // being the one that is revealed.
  const error = fault.errorOf(field);
  return (
    <Revealed when={fault.faulty === field} style={styles.section}>
      {children}
      {error ? (
        <Text accessibilityRole="alert" style={styles.error}>
          {error}
        </Text>
      ) : null}
    </Revealed>
  );
}

function Categories({ value, onChange }: { value: string; onChange: (id: string) => void }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // `data` falls back to an empty list, so the field can be drawn before the first answer and
  // after a failed one.
  const { data = [], loading, error, refreshing, reload } = useScreenQuery(courseCategories.options());
  // Compared with `false` on purpose: a category that carries no `isActive` at all still counts as
  // active, and only one that is expressly switched off is dropped.
  const options = data
    .filter(({ isActive }) => isActive !== false)
    .map(({ id, name }) => ({ value: id, label: name }));
  // The error and its retry button appear only when there is nothing to choose from. A refresh
  // that fails after a good load leaves the earlier choices usable and stays quiet. An error
  // without a message of its own gets the common text.
  return (
    <>
      <ChoiceField label={t('courses.editor.category')} options={options} value={value} onChange={onChange} />
      {loading ? <Spinner /> : null}
      {error && !options.length ? (
        <View style={styles.failed}>
          <Text accessibilityRole="alert" style={[styles.error, styles.words]}>
            {messageOf(error) || t('courses.common.error')}
          </Text>
          <SmallButton
            label={t('courses.common.tryAgain')}
            about={t('courses.editor.category')}
            loading={refreshing}
            onPress={() => void reload()}
          />
        </View>
      ) : null}
    </>
  );
}

function Prices({ form, change, fault, disabled, priceLocked = false }: DetailsFieldsProps) {
  const { t } = useContentConfig();
  const { currency, fractionDigits } = useUserCurrency();
  // Both price hooks run on each render, also while the sale is off and its input is not drawn,
  // because React needs the same hooks in the same order.
  const priceField = usePriceField(form.price, (price) => change({ price }));
  // The sale may have ended on another device.
  const saleField = usePriceField(form.salePrice, (salePrice) => change({ saleEnabled: true, salePrice }));
  // The form holds prices as typed text; the parsed amounts serve the preview alone and are not
  // written back.
  const [regular, sale] = [amountOf(form.price), amountOf(form.salePrice)];
  const money = (amount: number) => formatCurrency(amount, currency, fractionDigits);
  // A regular price of 20,000 and a sale price of 15,000 give 5,000 / 20,000, so 25 per cent. With
  // a regular price of 0 the division has no useful result, but the condition below then fails and
  // the figure is not shown.
  const discount = Math.round(((regular - sale) / regular) * 100);
  // Needs a sale price above zero and below the regular one, which also means that the regular
  // price is above zero. Equal, higher or empty amounts leave the helper text out; telling the
  // person about a wrong price is left to `fault`.
  const preview =
    sale > 0 && sale < regular
      ? `${t('shops.product.saleBadge', { discount })} • ${money(regular)} → ${money(sale)}`
      : undefined;
  // Switching the sale off clears `salePrice` in the same change, so no old amount stays behind in
  // a form without a sale. Switching it on sends `saleEnabled` alone, since spreading `false` adds
  // nothing. The label of the first input follows the switch too, from plain price to regular
  // price.
  return (
    <>
      <AppInput
        ref={fault.fields.of('price')}
        label={t(form.saleEnabled ? 'currency.regularPriceLabel' : 'currency.priceLabel', { currency })}
        keyboardType="number-pad"
        {...priceField}
        editable={!priceLocked}
        helperText={priceLocked ? localizedCopy('deep.cac884992162') : undefined}
        errorText={fault.errorOf('price')}
      />
      <ToggleField
        title={t('shops.owner.products.saleToggleTitle')}
        subtitle={t('shops.owner.products.saleToggleSubtitle')}
        value={form.saleEnabled}
        disabled={disabled || priceLocked}
        onChange={(saleEnabled) => change({ saleEnabled, ...(!saleEnabled && { salePrice: '' }) })}
      />
      {form.saleEnabled ? (
        <AppInput
          ref={fault.fields.of('salePrice')}
          label={t('currency.salePriceLabel', { currency })}
          keyboardType="number-pad"
          {...saleField}
          editable={!priceLocked}
          helperText={preview}
          errorText={fault.errorOf('salePrice')}
        />
      ) : null}
    </>
  );
}

/**
 * `noCover` gives the empty frame the 16:9 shape that its caption names; change the two together.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  section: { gap: spacing.xs },
  label: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  hint: { fontSize: typography.fontSize.caption, color: colors.textMuted },
  cover: { borderRadius: radius.md },
  noCover: {
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xxs,
    backgroundColor: colors.surfaceAlt,
  },
  icon: { fontSize: 32, lineHeight: 40 },
  error: { fontSize: typography.fontSize.caption, color: colors.danger },
  failed: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  words: { flex: 1 },
}));
