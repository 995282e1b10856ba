/*
 * Draws the card in which an amount is typed and asked for, and keeps no state of its own. All of
 * that comes from useWithdrawal: typing goes through `type`, which cleans the text, and the button
 * calls `ask`, which checks the amount and makes the PIN modal visible. Only the modal's
 * `onVerified` sends the request.
 */
import { Text } from 'react-native';

import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import PrimaryButton from '@/components/PrimaryButton';
import PinVerificationModal from '@/components/session/PinVerificationModal';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

import type { useWithdrawal } from './useWithdrawal';

type WithdrawalFormProps = {
  withdrawal: ReturnType<typeof useWithdrawal>;
  title: string;
  /** The smallest amount, in words. */
  minimum: string;
  buttonTitle: string;
  /**
   * When false, the button is off, and so is the field unless `alwaysEditable` is set.
   */
  eligible: boolean;
  /** The amount can be typed while nothing can be withdrawn yet. */
  alwaysEditable?: boolean;
  /** Why nothing can be withdrawn. */
  notice?: string;
};

export default function WithdrawalForm({
  withdrawal,
  title,
  minimum,
  buttonTitle,
  eligible,
  alwaysEditable = false,
  notice,
}: WithdrawalFormProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // `pin` is spread into the modal below, so its field names are the modal's prop names and must
  // change together with them.
  const { field, typed, type, sending, ask, pin } = withdrawal;
  // `sending` turns the button off whatever `alwaysEditable` says, so a second press cannot start
  // another request meanwhile.
  return (
    <Card>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.hint}>{minimum}</Text>
      <AppInput
        ref={field}
        accessibilityLabel={t('uiCopy.wekaKiasiK47ffe3')}
        placeholder={t('uiCopy.wekaKiasiK47ffe3')}
        prefix="TZS"
        keyboardType="number-pad"
        value={typed}
        onChangeText={type}
        editable={alwaysEditable || (eligible && !sending)}
      />
      <PrimaryButton
        title={sending ? t('uiCopy.inahifadhiK622cd7') : buttonTitle}
        disabled={!eligible || sending}
        onPress={ask}
      />
      {notice ? <Text style={styles.hint}>{notice}</Text> : null}
      <PinVerificationModal
        {...pin}
        title={t('webApp.shell.pinTitle')}
        message={t('webApp.shell.pinMessage')}
      />
    </Card>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: {
    fontSize: typography.fontSize.base,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  hint: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textMuted,
  },
}));
