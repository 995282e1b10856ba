/*
 * Draws a bar with an icon and a label that opens the help page when pressed. The caller's
 * `params` go along with the route unchanged, and may be left out.
 */
import { Pressable, Text } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useBottomBar } from '@/hooks/useBottomBar';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

type HelpBarProps = {
  /** What the help centre learns of where it was opened. */
  params?: Record<string, string>;
};

/** The way to the help centre, along the lower edge of screens where people may be stuck. */
export default function HelpBar({ params }: HelpBarProps) {
  const { t } = useContentConfig();
  // Applied after `styles.bar`, so whatever it sets wins over the bar's own values; only the
  // pressed style comes later.
  const frame = useBottomBar();
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={localizedCopy('lit.110158257e')}
      onPress={() => instantPush({ pathname: '/help', params })}
      style={({ pressed }) => [styles.bar, frame, pressed && styles.pressed]}
    >
      <Text style={styles.icon}>🎧</Text>
      <Text style={styles.label}>{t('uiCopy.helpCenterK110158')}</Text>
    </Pressable>
  );
}

/**
 * Colours come from the bottom navigation's part of the theme, so the bar looks like the
 * navigation that other screens have there.
 */
const useStyles = themedStyles(({ colors, typography }) => ({
  bar: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderTopWidth: 1,
    borderTopColor: colors.bottomNavBorder,
    backgroundColor: colors.bottomNav,
  },
  pressed: { opacity: 0.7 },
  icon: { fontSize: 22, lineHeight: 28 },
  label: { fontSize: typography.fontSize.caption, fontWeight: '700', color: colors.textSecondary },
}));
