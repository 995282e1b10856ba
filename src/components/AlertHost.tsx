import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  alertQueue,
  answerAlert,
  dismissalOf,
  dismissOpenChoices,
  type AlertButton,
  type AlertRequest,
} from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { spacing, useTheme } from '@/theme';

import ButtonRow from './ButtonRow';
import Dialog, { DialogButton } from './Dialog';

/** Shows the app's alerts one after the other, above every screen. */
export default function AlertHost() {
  const { sessionLocked } = useAuth();
  const alert = useSyncExternalStore(alertQueue.subscribe, alertQueue.first, alertQueue.first);

  // What was asked before the lock is not answered by whoever comes after it.
  useEffect(() => {
    if (sessionLocked) dismissOpenChoices();
  }, [sessionLocked]);

  if (!alert) return null;
  return (
    <Dialog
      alert
      title={alert.title}
      message={alert.message}
      onRequestClose={() => answerAlert(alert, dismissalOf(alert))}
      answers={<Answers key={alert.id} alert={alert} />}
    />
  );
}

function Answers({ alert }: { alert: AlertRequest }) {
  const { colors } = useTheme().theme;
  const { buttons } = alert;
  const main = mainAnswer(buttons);
  const few = buttons.length < 3;

  function colorOf(button: AlertButton) {
    if (button.style === 'destructive') return colors.danger;
    return button === main ? colors.primary : undefined;
  }

  // Beside each other the answer to press next stands last; one below the other it stands on top, and leaving last.
  const answers = [...buttons]
    .sort((a, b) => (few ? rank(b, main) - rank(a, main) : rank(a, main) - rank(b, main)))
    .map((button, position) => (
      <DialogButton
        key={`${position}:${button.text}`}
        title={button.text}
        color={colorOf(button)}
        quiet={!few && button.style === 'cancel'}
        onPress={() => answerAlert(alert, button)}
      />
    ));
  return few ? <ButtonRow>{answers}</ButtonRow> : <View style={styles.column}>{answers}</View>;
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

const styles = StyleSheet.create({ column: { gap: spacing.xs } });
