/*
 * Fills an empty place with an icon in a circle, a heading, an optional message and an optional
 * button. It holds no state: the caller decides the words, whether they are announced and what the
 * button does.
 */
import { Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

import AppButton from './AppButton';

export type EmptyListProps = {
  /**
   * Rendered as text, so it has to be an emoji or another character, not the address of a picture.
   */
  icon: string;
  title: string;
  message?: string;
  /** It tells of a failure, which screen readers say by themselves. */
  alert?: boolean;
  /** What to do next. */
  action?: { title: string; onPress: () => void; loading?: boolean };
};

/** A picture, words and a button where a list or a page has nothing to show. */
export default function EmptyList({ icon, title, message, alert = false, action }: EmptyListProps) {
  const styles = useStyles();
  // The alert role and the live region sit on the words alone, which keeps the icon and the button
  // out of the announcement. `action` is spread first, so the fixed width setting and style after
  // it win, while its `loading` reaches the button.
  return (
    <View style={styles.box}>
      <View style={styles.circle}>
        <Text style={styles.icon}>{icon}</Text>
      </View>
      <View
        accessibilityRole={alert ? 'alert' : undefined}
        accessibilityLiveRegion={alert ? 'polite' : undefined}
        style={styles.words}
      >
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {message ? <Text style={styles.message}>{message}</Text> : null}
      </View>
      {action ? <AppButton {...action} fullWidth={false} style={styles.action} /> : null}
    </View>
  );
}

/**
 * `flexGrow` lets the box take the free height of a column and centre its content there.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  box: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.xs, padding: spacing.lg },
  circle: {
    width: 88,
    height: 88,
    marginBottom: spacing.xs,
    borderRadius: radius.pill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surfaceAlt,
  },
  icon: { fontSize: 40, lineHeight: 50 },
  words: { alignItems: 'center', gap: spacing.xs },
  title: {
    textAlign: 'center',
    fontSize: typography.fontSize.lg,
    lineHeight: typography.lineHeight.lg,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  message: {
    maxWidth: 320,
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textMuted,
  },
  action: { alignSelf: 'center', minWidth: 160, marginTop: spacing.sm, paddingHorizontal: spacing.lg },
}));
