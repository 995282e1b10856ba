import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { reauthenticateWithPin, type PinPurpose } from '@/api/pinAuth';
import ButtonRow from '@/components/ButtonRow';
import Dialog, { DialogButton } from '@/components/Dialog';
import { localizedCopy } from '@/content/localizedCopy';
import { messageOf, useAction } from '@/hooks/useAction';
import { useAuth } from '@/providers/AuthProvider';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { toAppUser } from '@/rules/accounts';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import PinField, { PIN_LENGTH } from './PinField';
import { useFocusOnceRendered } from './useFocusOnceRendered';

type PinDialogProps = {
  title?: string;
  message?: string;
  /** The money that the PIN is given for. */
  sum?: string;
  confirmLabel?: string;
  cancelLabel?: string;
  /** Tells the service what the PIN is given for, where it makes a difference. */
  purpose?: PinPurpose;
  /** Runs once the service has accepted the PIN; the dialog shows what it fails with. */
  onVerified: () => Promise<void> | void;
  onCancel: () => void;
};

/** Asks for the PIN again before something that only the owner of the account may do. */
export default function PinVerificationModal({ visible, ...dialog }: PinDialogProps & { visible: boolean }) {
  // A new dialog each time: no PIN, no error and nothing revealed is left from the last one.
  return visible ? <PinDialog {...dialog} /> : null;
}

function PinDialog({
  title = localizedCopy('res.24c4209d39d5'),
  message = localizedCopy('manual.pinVerifyPrompt'),
  sum,
  confirmLabel = localizedCopy('manual.confirm'),
  cancelLabel = localizedCopy('manual.cancel'),
  purpose,
  onVerified,
  onCancel,
}: PinDialogProps) {
  useLocalizedCopyRevision();
  const { currentUser, setCurrentUser } = useAuth();
  const { colors } = useTheme().theme;
  const styles = useStyles();
  const [pin, setPin] = useState('');
  const [error, setError] = useState('');
  const [revealed, setRevealed] = useState(false);
  const { busy, run } = useAction();
  const verifying = Boolean(busy);
  const field = useFocusOnceRendered();

  function verify() {
    if (verifying) return;
    if (!currentUser?.id) return setError(localizedCopy('lit.df5398a889'));
    if (pin.length !== PIN_LENGTH) return setError(localizedCopy('lit.87ef144fa6'));
    setError('');
    void run('verify', check, (failure) => {
      setError(messageOf(failure) || localizedCopy('deep.e63687d741be'));
      setTimeout(() => field.current?.focus(), 0);
    });
  }

  async function check(stillHere: () => boolean) {
    // Whoever has gone back meanwhile has called it off. Back again, they may find no dialog: its field is gone, too.
    const calledOff = () => !field.current || !stillHere();
    const { account } = await reauthenticateWithPin(pin, purpose).finally(() => {
      if (calledOff()) setPin('');
    });
    await setCurrentUser(toAppUser(account));
    if (!calledOff()) await onVerified();
  }

  return (
    <Dialog
      title={title}
      message={message}
      sum={sum}
      onRequestClose={() => {
        // What the PIN was given for may be under way, and without the dialog nobody reads how it ended.
        if (!verifying) onCancel();
      }}
      answers={
        <ButtonRow>
          <DialogButton title={cancelLabel} disabled={verifying} onPress={onCancel} />
          <DialogButton title={confirmLabel} color={colors.primary} loading={verifying} onPress={verify} />
        </ButtonRow>
      }
    >
      {(about) => (
        <>
          <View style={styles.row}>
            <View style={styles.field}>
              <PinField
                ref={field}
                label={localizedCopy('lit.3adadd31e7')}
                about={about}
                value={pin}
                onChange={(digits) => {
                  setPin(digits);
                  setError('');
                }}
                wrong={Boolean(error)}
                onSubmit={verify}
                disabled={verifying}
                revealed={revealed}
              />
            </View>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={localizedCopy(revealed ? 'lit.7ea8fdd21a' : 'lit.147c4c5247')}
              disabled={verifying}
              onPress={() => setRevealed(!revealed)}
              style={styles.reveal}
            >
              <Text style={styles.revealText}>
                {localizedCopy(revealed ? 'lit.26010fb503' : 'lit.91c43bc24f')}
              </Text>
            </Pressable>
          </View>
          {error ? (
            <Text accessibilityRole="alert" accessibilityLiveRegion="assertive" style={styles.error}>
              {error}
            </Text>
          ) : null}
        </>
      )}
    </Dialog>
  );
}

const useStyles = themedStyles(({ colors, sizing, spacing, typography }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
  // Narrower cells could hardly be seen.
  field: { flexGrow: 1, flexBasis: 200 },
  reveal: {
    marginLeft: 'auto',
    minHeight: sizing.touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.xs,
  },
  revealText: {
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.success,
  },
  error: {
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    fontWeight: typography.fontWeight.semibold,
    color: colors.danger,
  },
}));
