import { useIsFocused } from 'expo-router';
import type { ReactNode } from 'react';
import { Modal, View, type StyleProp, type ViewStyle } from 'react-native';

import { useAuth } from '@/providers/AuthProvider';
import { themedStyles } from '@/theme/themedStyles';

import { useLockedAway } from './session/useLockedAway';

type AppModalProps = {
  visible: boolean;
  /** What a screen reader says of it when it opens. */
  label: string;
  /** What it says after that, from `describedBy`. */
  about?: object;
  /** The system's back action. */
  onRequestClose: () => void;
  /** Where the content stands: in the middle, or docked to the lower edge. */
  place?: 'center' | 'bottom';
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * The base of everything that lies over a screen. The system draws such a layer above all else, so it goes
 * while the session is locked: nothing on it may be read or answered without the PIN. It also goes while
 * another screen is in front of its own, as after a tapped notice.
 */
export default function AppModal({
  visible,
  label,
  about,
  onRequestClose,
  place = 'center',
  style,
  children,
}: AppModalProps) {
  const lockedAway = useLockedAway(useAuth().sessionLocked);
  const inView = useIsFocused();
  const styles = useStyles();
  // Gone at once: what fades would still be read over the lock, and in browsers would catch its presses.
  if (lockedAway) return null;
  return (
    <Modal
      visible={visible && inView}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      accessibilityLabel={label}
      {...about}
      onRequestClose={onRequestClose}
    >
      <View style={[styles.backdrop, place === 'bottom' ? styles.bottom : styles.center, style]}>
        {children}
      </View>
    </Modal>
  );
}

const useStyles = themedStyles(({ colors, spacing }) => ({
  backdrop: { flex: 1, backgroundColor: colors.overlay },
  center: { alignItems: 'center', justifyContent: 'center', padding: spacing.md },
  bottom: { justifyContent: 'flex-end' },
}));
