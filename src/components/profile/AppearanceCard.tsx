/*
 * Lets the person choose between a light, a dark and a system appearance. The mode in use comes
 * from the theme provider and a press hands the new one back to it, so the card keeps no state and
 * the marked pill follows the provider.
 */
import { Text, View } from 'react-native';

import Card from '@/components/Card';
import ChoicePill from '@/components/ChoicePill';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Each value is also the end of a text key: 'dark' reads `profile.appearance.dark`. A new mode
 * therefore needs a text too.
 */
const MODES = ['light', 'dark', 'system'] as const;

export default function AppearanceCard() {
  const { t } = useContentConfig();
  const { themeMode, setThemeMode } = useTheme();
  const styles = useStyles();
  return (
    <Card>
      <Text accessibilityRole="header" style={styles.title}>
        {t('profile.appearance.title')}
      </Text>
      <Text style={styles.message}>{t('profile.appearance.message')}</Text>
      <View style={styles.modes}>
        {MODES.map((mode) => (
          <ChoicePill
            key={mode}
            title={t(`profile.appearance.${mode}`)}
            selected={mode === themeMode}
            onPress={() => setThemeMode(mode)}
          />
        ))}
      </View>
    </Card>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  title: { fontSize: typography.fontSize.sm, fontWeight: '800', color: colors.text },
  message: { fontSize: typography.fontSize.xs, lineHeight: 18, color: colors.textMuted },
  modes: { flexDirection: 'row', gap: spacing.xs, marginTop: spacing.xxs },
}));
