/*
 * Sets an ambulance sign beside a translated emergency text on a rose HealthCard, with no action
 * and no input.
 */
import { Text } from 'react-native';

import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import HealthCard from './HealthCard';

/** Where to go when there is no time to write and wait. */
export default function EmergencyNote() {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <HealthCard tone="rose" style={styles.card}>
      <Text style={styles.icon}>🚑</Text>
      <Text style={styles.text}>{t('health.doctor.emergencyNearby')}</Text>
    </HealthCard>
  );
}

/**
 * card sets layout and spacing but no colours, so those of the rose tone remain. flex 1 on text
 * gives it the width left by the icon, and long wording wraps there.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.sm },
  icon: { fontSize: 24, lineHeight: 32 },
  text: {
    flex: 1,
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
}));
