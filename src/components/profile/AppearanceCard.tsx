import { Pressable, Text, View } from 'react-native';

import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import Card from '../Card';

const MODES = ['light', 'dark', 'system'] as const;

export default function AppearanceCard() {
  const { t } = useContentConfig();
  const { themeMode, setThemeMode } = useTheme();
  const styles = useStyles();
  return (
    <Card>
      <Text style={styles.title}>{t('profile.appearance.title')}</Text>
      <Text style={styles.message}>{t('profile.appearance.message')}</Text>
      <View style={styles.modes}>
        {MODES.map((mode) => {
          const selected = mode === themeMode;
          return (
            <Pressable
              key={mode}
              accessibilityRole="button"
              accessibilityLabel={t(`profile.appearance.${mode}`)}
              aria-selected={selected}
              onPress={() => setThemeMode(mode)}
              style={[styles.mode, selected && styles.selected]}
            >
              <Text style={[styles.label, selected && styles.selectedLabel]}>
                {t(`profile.appearance.${mode}`)}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </Card>
  );
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  title: { fontSize: typography.fontSize.sm, fontWeight: '800', color: colors.text },
  message: { fontSize: typography.fontSize.xs, lineHeight: 18, color: colors.textMuted },
  modes: { flexDirection: 'row', gap: spacing.xs, marginTop: spacing.xxs },
  mode: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.sm,
    borderColor: colors.border,
  },
  selected: { borderColor: colors.primary, backgroundColor: colors.primarySoft },
  label: {
    fontSize: typography.fontSize.xs,
    fontWeight: '600',
    textAlign: 'center',
    color: colors.textSecondary,
  },
  selectedLabel: { fontWeight: '800', color: colors.text },
}));
