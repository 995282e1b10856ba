/*
 * Shows the given texts as muted caption lines of one row each, skipping missing and empty ones;
 * the key is the place in the list, so the others keep theirs when one drops out.
 */
import { Text } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/** Where a product comes from and belongs, below its name. */
export default function ProductLines({ lines }: { lines: readonly (string | undefined)[] }) {
  const styles = useStyles();
  return lines.map((line, position) =>
    line ? (
      <Text key={position} numberOfLines={1} style={styles.line}>
        {line}
      </Text>
    ) : null,
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  line: {
    fontSize: typography.fontSize.caption,
    lineHeight: typography.lineHeight.caption,
    color: colors.textMuted,
  },
}));
