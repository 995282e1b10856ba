/*
 * Lays out a product's pictures by their number. None gives the category tile, one fills the
 * width, and two or more form a strip that scrolls sideways and snaps from picture to picture.
 */
import { ScrollView, View } from 'react-native';

import CachedImage from '@/components/CachedImage';
import { themedStyles } from '@/theme/themedStyles';

import PremiumCategoryIcon from './PremiumCategoryIcon';

/**
 * Height of every layout and also the width of a picture in the strip. Snapping adds the gap of 8,
 * so pictures start every 300: at 0, 300, 600. Change the gap in the styles and in snapToInterval
 * together.
 */
const EDGE = 292;

/** A product's pictures side by side; a single one takes the whole width. */
export default function ProductGallery({ name, pictures }: { name: string; pictures: readonly string[] }) {
  const styles = useStyles();
  if (pictures.length < 2) {
    const [only] = pictures;
    return only ? (
      <CachedImage source={{ uri: only }} accessibilityLabel={name} style={styles.only} />
    ) : (
      <View style={styles.only}>
        <PremiumCategoryIcon categoryName={name} size={120} />
      </View>
    );
  }
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      snapToInterval={EDGE + 8}
      decelerationRate="fast"
      style={styles.strip}
      contentContainerStyle={styles.pictures}
    >
      {pictures.map((picture) => (
        <CachedImage
          key={picture}
          source={{ uri: picture }}
          recyclingKey={picture}
          accessibilityLabel={name}
          style={styles.picture}
        />
      ))}
    </ScrollView>
  );
}

/**
 * The strip's negative margin lets pictures scroll past the parent's padding, while the equal
 * padding inside puts the first one back in line with the text.
 */
const useStyles = themedStyles(({ colors, radius, spacing }) => ({
  only: {
    width: '100%',
    height: EDGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.lg,
    backgroundColor: colors.surfaceAlt,
  },
  strip: { flexGrow: 0, marginHorizontal: -spacing.md },
  pictures: { gap: 8, paddingHorizontal: spacing.md },
  picture: { width: EDGE, height: EDGE, borderRadius: radius.lg, backgroundColor: colors.surfaceAlt },
}));
