/*
 * Renders the media step of the product form: switches for how the product is offered, its
 * pictures and the button that saves it. The inputs take their values from the form held by the
 * editor and write back through change, each passing just the field it owns, so no form data lives
 * in this component. The picture list runs the choosing action, and the save button waits for that
 * action and for the subcategories.
 */
import { Text } from 'react-native';

import AppButton from '@/components/AppButton';
import { ToggleField } from '@/components/FormKit';
import { useAction } from '@/hooks/useAction';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import ProductPictures from './ProductPictures';
import type { ProductEditor } from './useProductEditor';

/** Who sees the product and how it looks; then it is saved. */
export default function MediaStep({ editor }: { editor: ProductEditor }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // Held here because two children share it: ProductPictures starts the action, and the save
  // button stays disabled until busy is null again.
  const choosing = useAction();
  // While saving is true the switches and the pictures are locked, and the progress line appears
  // once progress is above 0. When nothing is being saved, loading subcategories disable the
  // button too, and the notice above it tells the seller why.
  const { form, change, setError, saving, progress, subcategories, editing, save } = editor;
  return (
    <>
      <Text style={styles.title}>{t('shops.owner.products.mediaSectionTitle')}</Text>
      <ToggleField
        title={t('shops.owner.products.availableTitle')}
        subtitle={t('shops.owner.products.availableSubtitle')}
        value={form.isAvailable}
        disabled={saving}
        onChange={(isAvailable) => change({ isAvailable })}
      />
      {form.productType === 'PHYSICAL' ? (
        <ToggleField
          title={t('shops.owner.products.freeShippingTitle')}
          subtitle={t('shops.owner.products.freeShippingSubtitle')}
          value={form.freeShipping}
          disabled={saving}
          onChange={(freeShipping) => change({ freeShipping })}
        />
      ) : null}
      <ToggleField
        title={t('shops.owner.products.activeTitle')}
        subtitle={t('shops.owner.products.activeSubtitle')}
        value={form.isActive}
        disabled={saving}
        onChange={(isActive) => change({ isActive })}
      />
      <ProductPictures
        pictures={form.pictures}
        disabled={saving}
        choosing={choosing}
        onChange={(pictures) => change({ pictures })}
        onFault={setError}
      />
      {saving && progress > 0 ? (
        <Text style={styles.text}>{t('shops.owner.products.uploadProgress', { progress })}</Text>
      ) : null}
      {!saving && subcategories.loading ? (
        <Text style={styles.text}>{t('shops.owner.products.subcategoriesLoadingNotice')}</Text>
      ) : null}
      <AppButton
        title={t(editing ? 'shops.owner.products.saveChangesButton' : 'shops.owner.products.publishButton')}
        loading={saving}
        disabled={subcategories.loading || choosing.busy !== null}
        onPress={save}
      />
    </>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.md, fontWeight: typography.fontWeight.bold, color: colors.text },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
