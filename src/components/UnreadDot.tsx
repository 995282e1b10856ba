import { View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/** Marks something new that has not been looked at. */
export default function UnreadDot() {
  return <View style={useStyles().dot} />;
}

const useStyles = themedStyles(({ colors, radius }) => ({
  dot: { width: 10, height: 10, borderRadius: radius.pill, backgroundColor: colors.primary },
}));
