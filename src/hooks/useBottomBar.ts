import { useSafeAreaInsets } from 'react-native-safe-area-context';

const HEIGHT = 72;

/** The measures of a bar at the lower edge: its content stands clear of the system's own bar. */
export function useBottomBar() {
  const inset = Math.max(useSafeAreaInsets().bottom, 12);
  return { height: HEIGHT + inset, paddingBottom: inset };
}
