/*
 * Draws a track with a filled part whose width is a percentage of it, hidden from screen readers.
 */
import { View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/** How much is done; the words beside it say so, too. */
export default function ProgressBar({ percent }: { percent: number }) {
  const styles = useStyles();
  // Values outside 0 to 100 are held at the ends: 130 fills the track and -5 leaves it empty.
  const width = Math.min(100, Math.max(0, percent));
  return (
    <View aria-hidden style={styles.track}>
      <View style={[styles.done, { width: `${width}%` }]} />
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius }) => ({
  track: { height: 8, overflow: 'hidden', borderRadius: radius.pill, backgroundColor: colors.divider },
  done: { height: '100%', borderRadius: radius.pill, backgroundColor: colors.primary },
}));
