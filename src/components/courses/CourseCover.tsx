/*
 * Shows a course's picture, or a play sign on a plain ground when there is none; both share one
 * frame, so a list keeps its layout either way.
 */
import { Text, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';

import type { CourseSummary } from '@/api/courses';
import CachedImage from '@/components/CachedImage';
import { themedStyles } from '@/theme/themedStyles';

type CourseCoverProps = {
  course: Pick<CourseSummary, 'id' | 'coverImageUrl'>;
  style?: StyleProp<ViewStyle & ImageStyle>;
};

/** The picture of a course, in the shape of a video. */
export default function CourseCover({ course, style }: CourseCoverProps) {
  const styles = useStyles();
  // An empty address counts as none, just like a missing one.
  if (course.coverImageUrl) {
    return (
      <CachedImage
        source={{ uri: course.coverImageUrl }}
        recyclingKey={course.id}
        style={[styles.cover, style]}
      />
    );
  }
  return (
    <View aria-hidden style={[styles.cover, styles.empty, style]}>
      <Text style={styles.glyph}>▶</Text>
    </View>
  );
}

/**
 * The height follows from the width: 320 wide gives 180 high. A style passed in comes last and can
 * override this.
 */
const useStyles = themedStyles(({ colors }) => ({
  cover: { width: '100%', aspectRatio: 16 / 9, backgroundColor: colors.surfaceAlt },
  empty: { alignItems: 'center', justifyContent: 'center' },
  glyph: { fontSize: 32, color: colors.textMuted },
}));
