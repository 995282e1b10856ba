import { themedStyles } from '@/theme/themedStyles';

import CachedImage from './CachedImage';
import IconBox from './IconBox';

type ThumbnailProps = {
  uri?: string | null;
  /** An emoji, where there is no picture. */
  icon: string;
};

/** The picture of a product or a shop, small, beside its name. */
export default function Thumbnail({ uri, icon }: ThumbnailProps) {
  const styles = useStyles();
  if (!uri) return <IconBox icon={icon} />;
  return <CachedImage source={{ uri }} recyclingKey={uri} style={styles.picture} />;
}

const useStyles = themedStyles(({ colors, radius }) => ({
  picture: { width: 56, height: 56, borderRadius: radius.sm, backgroundColor: colors.surfaceAlt },
}));
