/*
 * Shows a round button that calls `onRefresh`, with a spinner in place of its glyph while
 * `refreshing` is true. It keeps no state, so it stays disabled until the caller sets `refreshing`
 * back to false.
 */
import { Pressable, Text } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { themedStyles } from '@/theme/themedStyles';

import Spinner from './Spinner';

/**
 * `Screen` passes the same props whichever platform's button is bundled, so keep this type equal
 * to the one in `RefreshButton.tsx`.
 */
type RefreshButtonProps = { refreshing: boolean; onRefresh: () => void };

/** A browser page cannot be pulled down, so the same wish gets a control that can be seen. */
export default function RefreshButton({ refreshing, onRefresh }: RefreshButtonProps) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={localizedCopy('kit.refresh')}
      aria-busy={refreshing}
      aria-disabled={refreshing}
      disabled={refreshing}
      onPress={onRefresh}
      style={styles.button}
    >
      {refreshing ? <Spinner /> : <Text style={styles.glyph}>↻</Text>}
    </Pressable>
  );
}

const useStyles = themedStyles(({ colors, radius }) => ({
  button: {
    width: 44,
    height: 44,
    borderRadius: radius.pill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  glyph: { fontSize: 22, lineHeight: 26, color: colors.textMuted },
}));
