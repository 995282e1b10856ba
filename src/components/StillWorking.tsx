import { useEffect, useState } from 'react';
import { Text } from 'react-native';

import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { themedStyles } from '@/theme/themedStyles';

/** What to say after so many milliseconds. */
const WORDS: readonly (readonly [ms: number, words: CopyKey])[] = [
  [1_500, 'kit.stillWorking'],
  [6_000, 'kit.slowNetwork'],
];

/** Below the button of something that takes several answers: on a slow line a turning ring alone looks stuck. */
export default function StillWorking({ busy }: { busy: boolean }) {
  return busy ? <Progress /> : null;
}

function Progress() {
  const [words, setWords] = useState<CopyKey | null>(null);
  const styles = useStyles();
  useEffect(() => {
    const timers = WORDS.map(([ms, next]) => setTimeout(() => setWords(next), ms));
    return () => timers.forEach(clearTimeout);
  }, []);
  return (
    <Text accessibilityLiveRegion="polite" style={styles.words}>
      {words ? localizedCopy(words) : ' '}
    </Text>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  words: {
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
