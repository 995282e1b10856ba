import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { useJustShown } from '@/hooks/useJustShown';
import { themedStyles } from '@/theme/themedStyles';

import Card from './Card';

type ChosenRowProps = {
  /** An emoji, a picture or an avatar. */
  icon?: ReactNode;
  title: string;
  /** What a screen reader says, where it is more than the title. */
  label?: string;
  /** More about it, below the title. */
  children?: ReactNode;
  /** The words of the link below the row; left out with `onChange` where it cannot be changed. */
  changeLabel?: string;
  onChange?: () => void;
  /** Where more follows below: low, with the link beside the title. */
  slim?: boolean;
};

/** What was chosen, with the link below it that opens the choice again. */
export default function ChosenRow({
  icon,
  title,
  label = title,
  children,
  changeLabel,
  onChange,
  slim = false,
}: ChosenRowProps) {
  const styles = useStyles();
  // It takes the place of its list.
  const justShown = useJustShown();
  return (
    <View pointerEvents={justShown ? 'none' : 'auto'} style={slim && styles.line}>
      <Card selected label={label} onPress={onChange} style={[styles.row, slim && styles.slim]}>
        {typeof icon === 'string' ? <Text style={styles.icon}>{icon}</Text> : icon}
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          {children}
        </View>
        <Text aria-hidden style={styles.check}>
          ✓
        </Text>
      </Card>
      {onChange ? (
        <Pressable
          accessibilityRole="button"
          onPress={onChange}
          style={({ pressed }) => [styles.change, slim && styles.beside, pressed && styles.pressed]}
        >
          <Text style={styles.changeText}>{changeLabel}</Text>
        </Pressable>
      ) : null}
    </View>
  );
}

const useStyles = themedStyles(({ colors, sizing, spacing, typography }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 60,
    paddingVertical: spacing.xs,
  },
  // Beside a long link the title would break within its words: the link then goes below.
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.xs },
  slim: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 190,
    minHeight: 48,
    paddingVertical: spacing.xxs,
    paddingHorizontal: spacing.sm,
  },
  beside: { alignSelf: 'center', marginBottom: 0, marginLeft: 'auto', paddingHorizontal: 0 },
  // As wide as a badge, so that titles below each other begin alike.
  icon: { minWidth: 36, textAlign: 'center', fontSize: 24, lineHeight: 30 },
  texts: { flex: 1, minWidth: 0, gap: 1 },
  title: { fontSize: typography.fontSize.base, fontWeight: typography.fontWeight.bold, color: colors.text },
  check: { fontSize: 20, fontWeight: typography.fontWeight.black, color: colors.success },
  change: {
    alignSelf: 'flex-end',
    minHeight: sizing.touchTarget,
    justifyContent: 'center',
    marginBottom: -spacing.sm,
    paddingHorizontal: spacing.xs,
  },
  pressed: { opacity: 0.7 },
  changeText: {
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.success,
  },
}));
