/*
 * Lets the seller pick one of two store types, each shown as a card that acts as a radio button.
 * The choice is controlled: the parent holds the value, and a press just reports the card's type
 * through onChange.
 */
import { Text, View } from 'react-native';

import type { StoreType } from '@/api/shops';
import Card from '@/components/Card';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/**
 * The order here is the order on screen. The titles and descriptions are copy keys, translated at
 * render, and as const keeps the values as literals that fit StoreType.
 */
const TYPES = [
  {
    value: 'RETAIL',
    icon: '🛍️',
    title: 'shops.wholesale.retailTitle',
    description: 'shops.wholesale.retailDescription',
  },
  {
    value: 'WHOLESALE',
    icon: '📦',
    title: 'shops.wholesale.wholesaleTitle',
    description: 'shops.wholesale.wholesaleDescription',
  },
] as const;

/**
 * Null means that nothing is chosen yet: it equals neither type, so no card is selected.
 */
type StoreTypeChoiceProps = { value: StoreType | null; onChange: (value: StoreType) => void };

/** Retail or wholesale: what a shop may sell depends on it. */
export default function StoreTypeChoice({ value, onChange }: StoreTypeChoiceProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The radiogroup role ties the cards together for screen readers; each card's label and hint
  // repeat its visible title and description.
  return (
    <View accessibilityRole="radiogroup" style={styles.group}>
      {TYPES.map((type) => (
        <Card
          key={type.value}
          radio
          label={t(type.title)}
          hint={t(type.description)}
          selected={type.value === value}
          onPress={() => onChange(type.value)}
          style={styles.card}
        >
          <Text style={styles.icon}>{type.icon}</Text>
          <View style={styles.texts}>
            <Text style={styles.title}>{t(type.title)}</Text>
            <Text style={styles.description}>{t(type.description)}</Text>
          </View>
        </Card>
      ))}
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  group: { gap: spacing.sm },
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  icon: { fontSize: 24, lineHeight: 30 },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: typography.fontSize.md, fontWeight: typography.fontWeight.bold, color: colors.text },
  description: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
