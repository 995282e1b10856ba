/*
 * Shows a product's pictures in a row and lets the seller add, reorder and remove them. The list
 * belongs to the parent: each action builds a new array and hands it to onChange, and the result
 * comes back through the pictures prop. Adding runs through the shared choosing action, which asks
 * the platform for pictures, offers to cut those that are not square and then appends them. While
 * that action is busy, the cards and the add button are held back.
 */
import { ScrollView, Text, View } from 'react-native';

import SmallButton from '@/components/admin/SmallButton';
import AppButton from '@/components/AppButton';
import CachedImage from '@/components/CachedImage';
import { offerCut } from '@/hooks/offerCut';
import { tellFailure } from '@/hooks/tell';
import type { useAction } from '@/hooks/useAction';
import { pickPictures, type PickedPicture } from '@/platform/pictures';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import type { ProductPicture } from '@/rules/productForm';
import { MOST_PICTURES } from '@/rules/productTerms';
import { themedStyles } from '@/theme/themedStyles';

type ProductPicturesProps = {
  /** The first one stands for the product. */
  pictures: readonly ProductPicture[];
  disabled: boolean;
  /** Busy while pictures are chosen and cut: what is saved meanwhile would lack them. */
  choosing: ReturnType<typeof useAction>;
  /**
   * Receives the complete new list in its new order, not just the picture that changed.
   */
  onChange: (pictures: ProductPicture[]) => void;
  /** Why pictures were not taken; empty as soon as others are chosen. */
  onFault?: (words: string) => void;
};

/** The pictures of a product: added from the phone, put in order, taken away. */
export default function ProductPictures({
  pictures,
  disabled,
  choosing: { busy, read },
  onChange,
  onFault,
}: ProductPicturesProps) {
  const { t } = useContentConfig();
  const styles = useStyles();

  // Runs the whole selection as one action named "pictures", so busy covers both the picker and
  // the cutting. An error thrown in either goes to tellFailure, and the list stays as it was.
  const choose = () =>
    read(
      'pictures',
      async () => {
        // The limit is the number of free places: with two left, two pictures may be chosen. The
        // add button is disabled at the maximum, so the limit is at least 1 here.
        const chosen = await pickPictures({ quality: 0.9, limit: MOST_PICTURES - pictures.length });
        // Choosing nothing ends here, before the fault is cleared, so an earlier message stays in
        // view.
        if (!chosen.length) return;
        onFault?.('');
        const title = t('shops.owner.products.imageAlertTitle');
        const message = t('shops.owner.products.squareImageMessage');
        // If one picture is not square, the whole selection goes to offerCut, square ones
        // included. If all are square, that step is skipped.
        const picked = chosen.every(isSquare) ? chosen : await offerCut(chosen, [1, 1], { title, message });
        // An empty result from the cut adds nothing and reports the square-picture message as the
        // fault.
        if (!picked.length) return onFault?.(message);
        // The key joins time, position and uri, so the same picture taken twice in one selection
        // still gets two keys. React and PictureCard both tell pictures apart by it.
        const added = picked.map((picture, index) => ({
          ...picture,
          key: `local_${Date.now()}_${index}_${picture.uri}`,
          remote: false,
        }));
        // The pictures here are those from when the button was pressed; the cards are locked
        // meanwhile, so no reordering is overwritten. The slice keeps the maximum even if more
        // come back than were asked for.
        onChange([...pictures, ...added].slice(0, MOST_PICTURES));
      },
      tellFailure('lit.86bfbd2c66', 'deep.3fa15ca4e6e7'),
    );

  return (
    <>
      <Text style={styles.text}>
        {t('shops.owner.products.imageCount', { count: pictures.length, max: MOST_PICTURES })}
      </Text>
      {pictures.length ? (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.pictures}
        >
          {pictures.map((picture, index) => (
            <PictureCard
              key={picture.key}
              pictures={pictures}
              index={index}
              disabled={disabled || busy !== null}
              onChange={onChange}
            />
          ))}
        </ScrollView>
      ) : null}
      <AppButton
        title={t('shops.owner.products.addImagesButton')}
        variant="secondary"
        loading={busy !== null}
        disabled={disabled || pictures.length >= MOST_PICTURES}
        onPress={choose}
      />
    </>
  );
}

/** Whether buyers see the whole picture in the square that lists give it. */
const isSquare = ({ width, height }: PickedPicture) =>
  width > 0 && height > 0 && Math.abs(width - height) <= 1;

type PictureCardProps = Omit<ProductPicturesProps, 'choosing' | 'onFault'> & { index: number };

/**
 * One picture with its buttons. The first has no way to move left or become main, and the last has
 * no way to move right; with three pictures, others holds two, so index 2 gets no right arrow.
 */
function PictureCard({ pictures, index, disabled, onChange }: PictureCardProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The index comes from mapping over this same array, so there is a picture at that place.
  const picture = pictures[index]!;
  const others = pictures.filter(({ key }) => key !== picture.key);
  // The place is counted in the list without this picture. For A, B, C with B at index 1, others
  // is A, C: moveTo(0) gives B, A, C and moveTo(2) gives A, C, B. Removing B simply hands over
  // others.
  const moveTo = (place: number) => onChange([...others.slice(0, place), picture, ...others.slice(place)]);
  const about = String(index + 1);
  const action = (label: string, onPress: () => void) => (
    <SmallButton label={label} about={about} disabled={disabled} onPress={onPress} />
  );
  return (
    <View style={styles.picture}>
      <CachedImage source={{ uri: picture.uri }} style={styles.preview} />
      {index === 0 ? <Text style={styles.badge}>{t('shops.owner.products.mainImageBadge')}</Text> : null}
      <View style={styles.actions}>
        {index > 0 ? action(t('shops.owner.products.makeMainAction'), () => moveTo(0)) : null}
        {index > 0 ? action('←', () => moveTo(index - 1)) : null}
        {index < others.length ? action('→', () => moveTo(index + 1)) : null}
        {action(t('uiCopy.ondoaK6b56f0'), () => onChange(others))}
      </View>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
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
