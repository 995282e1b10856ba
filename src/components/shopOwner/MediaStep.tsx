import { ScrollView, Text, View } from 'react-native';

import { ToggleField } from '@/components/AdminForm';
import SmallButton from '@/components/admin/SmallButton';
import AppButton from '@/components/AppButton';
import CachedImage from '@/components/CachedImage';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { MOST_PICTURES, type ProductPicture } from '@/rules/productForm';
import { themedStyles } from '@/theme/themedStyles';

import type { ProductEditor } from './useProductEditor';
import { useProductPickers } from './useProductPickers';

/** Who sees the product and how it looks; then it is saved. */
export default function MediaStep({ editor }: { editor: ProductEditor }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { form, change, saving, progress, subcategories, editing, canSave, save } = editor;
  const { picking, choosePictures } = useProductPickers(editor);
  const { pictures } = form;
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
      <Text style={styles.text}>
        {t('shops.owner.products.imageCount', { count: pictures.length, max: MOST_PICTURES })}
      </Text>
      {pictures.length ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.pictures}>
          {pictures.map((picture, index) => (
            <PictureCard key={picture.key} editor={editor} picture={picture} index={index} />
          ))}
        </ScrollView>
      ) : null}
      <AppButton
        title={t('shops.owner.products.addImagesButton')}
        variant="secondary"
        disabled={saving || picking || pictures.length >= MOST_PICTURES}
        onPress={choosePictures}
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
        disabled={!canSave}
        onPress={save}
      />
    </>
  );
}

type PictureCardProps = { editor: ProductEditor; picture: ProductPicture; index: number };

function PictureCard({ editor: { form, change, saving }, picture, index }: PictureCardProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const others = form.pictures.filter(({ key }) => key !== picture.key);
  const moveTo = (place: number) =>
    change({ pictures: [...others.slice(0, place), picture, ...others.slice(place)] });
  const about = String(index + 1);
  const action = (label: string, onPress: () => void) => (
    <SmallButton label={label} about={about} disabled={saving} onPress={onPress} />
  );
  return (
    <View style={styles.picture}>
      <CachedImage source={{ uri: picture.uri }} style={styles.preview} />
      {index === 0 ? <Text style={styles.badge}>{t('shops.owner.products.mainImageBadge')}</Text> : null}
      <View style={styles.actions}>
        {index > 0 ? action(t('shops.owner.products.makeMainAction'), () => moveTo(0)) : null}
        {index > 0 ? action('←', () => moveTo(index - 1)) : null}
        {index < others.length ? action('→', () => moveTo(index + 1)) : null}
        {action(t('uiCopy.ondoaK6b56f0'), () => change({ pictures: others }))}
      </View>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  title: { fontSize: typography.fontSize.md, fontWeight: typography.fontWeight.bold, color: colors.text },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  pictures: { gap: spacing.sm },
  picture: { width: 156, gap: spacing.xs },
  preview: { width: 156, height: 156, borderRadius: radius.md, backgroundColor: colors.surfaceAlt },
  badge: {
    position: 'absolute',
    top: spacing.xs,
    left: spacing.xs,
    overflow: 'hidden',
    paddingHorizontal: spacing.xs,
    paddingVertical: 3,
    borderRadius: radius.pill,
    backgroundColor: colors.primary,
    fontSize: typography.fontSize.caption,
    fontWeight: '800',
    color: colors.onPrimary,
  },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xxs },
}));
