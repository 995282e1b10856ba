/*
 * Confirms a new ticket by its number and offers the step that fits its category. A forgotten PIN
 * leads to the PIN screen and lost numbers lead to account recovery; any other category gets only
 * the way home.
 */
import { Text } from 'react-native';

import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import Screen from '@/components/Screen';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { useHomePath } from '@/hooks/useHomePath';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { FORGOT_PIN, LOST_NUMBERS, type PreloginSupportCategory } from '@/rules/support';
import { themedStyles } from '@/theme/themedStyles';

import Explanation from './Explanation';

type PublicTicketSentProps = {
  ticketNumber: string;
  category: PreloginSupportCategory;
  /**
   * Goes to the PIN screen, which concerns the number the account already has.
   */
  phone: string;
  /**
   * Goes to account recovery in place of `phone`, since that category is for numbers that are
   * lost.
   */
  newPhone: string;
};

/** What somebody who raised a ticket does next. */
export default function PublicTicketSent({ ticketNumber, category, phone, newPhone }: PublicTicketSentProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const home = useHomePath();
  // Shared by the header's back button and the last button, so both ways out lead to the same
  // place.
  const leave = () => instantReplace(home);
  // The PIN step replaces this screen, but recovery is pushed on top of it, so going back from
  // there shows the ticket number again. The number is selectable so that it can be copied.
  return (
    <Screen header={{ title: t('uiCopy.vumaroSupportK4be2ff'), onBack: leave }}>
      <Card selected>
        <Text selectable accessibilityRole="alert" style={styles.success}>
          {t('helpCenter.ticketSuccess', { ticketNumber })}
        </Text>
      </Card>
      {category === FORGOT_PIN ? (
        <>
          <Explanation
            title={t('helpCenter.startPin.nextStepTitle')}
            text={t('helpCenter.startPin.instructions')}
          />
          <AppButton
            title={t('helpCenter.startPin.returnButton')}
            onPress={() => instantReplace({ pathname: '/auth/pin', params: { phone } })}
          />
        </>
      ) : null}
      {category === LOST_NUMBERS ? (
        <AppButton
          title={t('uiCopy.endeleaNaAccountRecoveryKf054c3')}
          onPress={() =>
            instantPush({ pathname: '/help/account-recovery', params: { ticketNumber, phone: newPhone } })
          }
        />
      ) : null}
      <AppButton title={t('helpCenter.returnLoginButton')} variant="ghost" onPress={leave} />
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  success: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    fontWeight: '700',
    color: colors.text,
  },
}));
