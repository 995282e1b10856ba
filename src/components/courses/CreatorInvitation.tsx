/*
 * Draws a highlighted card with a title, a message and one button, and keeps no state of its own.
 * The title and message come from the caller, while the button's label is looked up here; pressing
 * it does nothing but call `onPress`.
 */
import { Text } from 'react-native';

import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/**
 * `title` and `message` are drawn as they come, without a lookup, so the caller passes finished
 * text and not copy keys.
 */
type CreatorInvitationProps = { title: string; message: string; onPress: () => void };

/** At the end of a demo: whoever wants to sell like this opens an account. */
export default function CreatorInvitation({ title, message, onPress }: CreatorInvitationProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <Card selected style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.message}>{message}</Text>
      <AppButton title={t('uiCopy.tengenezaAkauntiKa33bf3')} variant="secondary" onPress={onPress} />
    </Card>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  card: { gap: spacing.sm },
  title: {
    fontSize: typography.fontSize.lg,
    lineHeight: typography.lineHeight.lg,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  message: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
