import { useEffect, useSyncExternalStore } from 'react';
import { ScrollView, Text, View } from 'react-native';

import {
  alertQueue,
  answerAlert,
  dismissalOf,
  dismissOpenChoices,
  type AlertButton,
} from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { elevation } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import AppButton from './AppButton';
import AppModal from './AppModal';

/** Draws the app's alerts one after the other, above every screen. */
export default function AlertHost() {
  const styles = useStyles();
  const { sessionLocked } = useAuth();
  const alert = useSyncExternalStore(alertQueue.subscribe, alertQueue.first, alertQueue.first);

  // What was asked before the lock is not answered by whoever comes after it.
  useEffect(() => {
    if (sessionLocked) dismissOpenChoices();
  }, [sessionLocked]);

  if (!alert) return null;

  const main = mainAnswer(alert.buttons);
  // The answer to press next stands on top, where the thumb finds it first; leaving stands last.
  const inOrder = [...alert.buttons].sort((a, b) => rank(a, main) - rank(b, main));

  return (
    <AppModal visible onRequestClose={() => answerAlert(alert, dismissalOf(alert))}>
      <View accessibilityRole="alert" style={[styles.card, elevation.dialog]}>
        <ScrollView style={styles.texts} contentContainerStyle={styles.textsContent}>
          {alert.title ? (
            <Text accessibilityRole="header" style={styles.title}>
              {alert.title}
            </Text>
          ) : null}
          {alert.message ? <Text style={styles.message}>{alert.message}</Text> : null}
        </ScrollView>
        <View style={styles.buttons}>
          {inOrder.map((button, position) => (
            <AppButton
              key={`${position}:${button.text}`}
              title={button.text}
              variant={variantOf(button, main)}
              onPress={() => answerAlert(alert, button)}
            />
          ))}
        </View>
      </View>
    </AppModal>
  );
}

/** None among several ways that can also all be left: those are equals, in the order in which they are given. */
function mainAnswer(buttons: readonly AlertButton[]): AlertButton | undefined {
  const answers = buttons.filter((button) => button.style !== 'cancel');
  if (answers.length > 1 && answers.length < buttons.length) return undefined;
  return answers.at(-1) ?? buttons[0];
}

function rank(button: AlertButton, main: AlertButton | undefined) {
  if (button === main) return 0;
  return button.style === 'cancel' ? 2 : 1;
}

function variantOf(button: AlertButton, main: AlertButton | undefined) {
  if (button.style === 'destructive') return 'danger';
  if (button === main) return 'primary';
  return button.style === 'cancel' ? 'ghost' : 'secondary';
}

const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  card: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 430,
    maxHeight: '94%',
    padding: spacing.lg,
    gap: spacing.lg,
    borderRadius: radius.xl,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  texts: { flexGrow: 0 },
  textsContent: { gap: spacing.xs },
  title: {
    fontSize: typography.fontSize.xl,
    lineHeight: typography.lineHeight.xl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  message: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
  buttons: { gap: spacing.xs },
}));
