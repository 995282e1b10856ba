/*
 * Turns a `HealthCard` into a pressable row with an icon in a circle, a title and a chevron. Tone,
 * label and press handler are handed on to that card; nothing here knows where the press leads, so
 * the caller does the navigating.
 */
import { Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

import HealthCard, { type HealthTone } from './HealthCard';

type HealthRouteCardProps = { icon: string; title: string; tone: HealthTone; onPress: () => void };

/** The way into another part of the area. */
export default function HealthRouteCard({ icon, title, tone, onPress }: HealthRouteCardProps) {
  const styles = useStyles();
  // The label is the title alone, which keeps the emoji and the chevron out of the name given to
  // the card.
  return (
    <HealthCard tone={tone} label={title} onPress={onPress} style={styles.row}>
      <View style={styles.circle}>
        <Text style={styles.icon}>{icon}</Text>
      </View>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.chevron}>›</Text>
    </HealthCard>
  );
}

/**
 * `flex: 1` on the title takes up the spare width and so holds the chevron at the far edge,
 * however short the title is.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 84 },
  circle: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.card,
  },
  icon: { fontSize: 24, lineHeight: 32, color: colors.text },
  title: {
    flex: 1,
    fontSize: typography.fontSize.lg,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  chevron: { fontSize: 24, lineHeight: 28, color: colors.textSecondary },
}));
