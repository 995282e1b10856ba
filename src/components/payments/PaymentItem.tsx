/*
 * Draws one row of a choice list: an icon, a title and a ring that is filled when the row is
 * selected. It keeps no choice itself: the caller passes selected in and learns of a press through
 * onPress.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import Card from '@/components/Card';
import { useJustShown } from '@/hooks/useJustShown';
import { themedStyles } from '@/theme/themedStyles';

type PaymentItemProps = { icon?: ReactNode; title: string; selected?: boolean; onPress: () => void };

/** A country, or a way in which money moves, one of which is chosen. */
export default function PaymentItem({ icon, title, selected = false, onPress }: PaymentItemProps) {
  const styles = useStyles();
  // The chosen one and the list take each other's place.
  const justShown = useJustShown();
  // While justShown holds, the row takes no touches, so a second tap meant for what stood here
  // before cannot choose it. A string icon gets its own Text, since React Native does not allow
  // bare text inside a view.
  return (
    <Card
      selected={selected}
      onPress={onPress}
      label={title}
      style={[styles.row, justShown && styles.untouched]}
    >
      {typeof icon === 'string' ? <Text style={styles.icon}>{icon}</Text> : icon}
      <Text style={[styles.title, selected && styles.selectedTitle]}>{title}</Text>
      <View style={[styles.ring, selected && styles.selectedRing]}>
        {selected ? <View style={styles.dot} /> : null}
      </View>
    </Card>
  );
}

/**
 * The ring is 24 wide with a border of 2, which leaves 20 inside; the dot of 12 then has 4 free on
 * each side.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 60,
    paddingVertical: spacing.xs,
  },
  icon: { fontSize: 24, lineHeight: 30 },
  untouched: { pointerEvents: 'none' },
  title: { flex: 1, fontSize: typography.fontSize.base, fontWeight: '700', color: colors.text },
  selectedTitle: { color: colors.success },
  ring: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 12,
    borderColor: colors.borderStrong,
  },
  selectedRing: { borderColor: colors.primary },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: colors.primary },
}));
