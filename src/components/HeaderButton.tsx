/*
 * Draws a pressable icon in a fixed square, or a spinner in its place while work is under way.
 */
import { Pressable, Text } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

import Spinner from './Spinner';

type HeaderButtonProps = {
  /**
   * Drawn as text, so a character or an emoji, not a picture.
   */
  icon: string;
  /** What a screen reader says. */
  label: string;
  /**
   * Also reported as busy to screen readers. It does not stop presses: `onPress` still runs.
   */
  loading?: boolean;
  onPress: () => void;
};

/** A small control in the `action` of a header. */
export default function HeaderButton({ icon, label, loading = false, onPress }: HeaderButtonProps) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ busy: loading }}
      onPress={onPress}
      style={styles.button}
    >
      {loading ? (
        <Spinner />
      ) : (
        <Text allowFontScaling={false} style={styles.icon}>
          {icon}
        </Text>
      )}
    </Pressable>
  );
}

/**
 * The square does not grow, which is why the icon ignores the system's font scale.
 */
const useStyles = themedStyles(() => ({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  icon: { fontSize: 24, lineHeight: 32 },
}));
