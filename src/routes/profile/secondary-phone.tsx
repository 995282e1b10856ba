/*
 * Shows the account's two phone numbers and lets the user set, replace or remove the second one.
 * The query's data is the shared state: the summary, the form title and the remove button all
 * follow from it, and both saving and removing patch it once the service has answered, not before.
 * Both run through one useAction, whose busy value names the running action and locks the fields
 * and buttons meanwhile. Saving needs a PIN of full length and a number that can be normalized;
 * removing passes through a confirmation first.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { getSecondaryPhoneStatus, removeSecondaryPhone } from '@/api/accounts';
import { normalizeOwnPhone } from '@/api/core/phoneNumbers';
import { setSecondaryPhoneWithPin } from '@/api/pinAuth';
import LabelledPin from '@/components/accounts/LabelledPin';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import InputField from '@/components/InputField';
import LoadState from '@/components/LoadState';
import Pill from '@/components/Pill';
import Screen from '@/components/Screen';
import { PIN_LENGTH } from '@/components/session/PinField';
import Skeleton from '@/components/Skeleton';
import SummaryCard from '@/components/SummaryCard';
import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure } from '@/hooks/tell';
import { messageOf, useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { phoneInput } from '@/rules/phones';
import { themedStyles } from '@/theme/themedStyles';

/** A second number for signing in, beside the one that the account was opened with. */
export default function SecondaryPhoneScreen() {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const styles = useStyles();
  // What is left after taking out the numbers and setData stays together as `reading`: it is
  // spread into LoadState while there are no numbers, and it gives save its reload. The user's id
  // in the key keeps the readings of two accounts apart.
  const {
    data: numbers,
    setData,
    ...reading
  } = useScreenQuery({
    queryKey: ['sign-in numbers', currentUser?.id],
    queryFn: getSecondaryPhoneStatus,
  });
  const [phone, setPhone] = useState('');
  const [pin, setPin] = useState('');
  const focus = useFieldFocus<'phone' | 'pin'>();
  const { busy, run } = useAction();
  // Numbers not yet loaded and a status other than 'active' both count as not set. The form then
  // offers to add instead of change, and the remove button is left out.
  const isSet = numbers?.secondaryPhoneStatus === 'active';
  const formTitle = isSet ? t('uiCopy.badilishaNambaYaPiliK906bf8') : t('uiCopy.ongezaNambaYaPiliK02efac');

  // Both checks return before run is called, so a refused form sends nothing. The PIN is looked at
  // first: if both fields are wrong, the PIN is the one refused.
  function save() {
    if (pin.length !== PIN_LENGTH) return focus.refuse('pin', 'lit.3adadd31e7', 'lit.c0b5717724');
    let wanted: string;
    try {
      // Normalizing reports a bad number by throwing, and the catch turns that error's message
      // into the refusal of the phone field. 'TZ' stands in when the user has no country.
      wanted = normalizeOwnPhone(phone, currentUser?.country ?? 'TZ');
    } catch (error) {
      return focus.refuseAs('phone', localizedCopy('lit.9b197e46ea'), messageOf(error));
    }
    void run(
      'save',
      async () => {
        // If this rejects, the lines below are skipped, so the typed number and PIN stay in their
        // fields for another try.
        const { message } = await setSecondaryPhoneWithPin({ phone: wanted, pin });
        setPhone('');
        setPin('');
        // As it was typed, until the service has said how it is masked.
        setData((held) => held && { ...held, secondaryPhoneMasked: wanted, secondaryPhoneStatus: 'active' });
        // Not awaited, so the confirmation does not have to wait for the second reading.
        void reading.reload();
        return () => showAlert(localizedCopy('lit.d605d6ff36'), message);
      },
      tellFailure('lit.9b197e46ea', 'deep.5578f38b0bcc'),
    );
  }

  const remove = () =>
    run(
      'remove',
      async () => {
        await removeSecondaryPhone();
        // Rebuilt from the primary number alone. Spreading `held`, as save does, would keep the
        // status 'active' and leave the removed number on screen. If nothing is held, it stays
        // that way.
        setData((held) => held && { primaryPhoneMasked: held.primaryPhoneMasked });
        return () => tell('lit.bd13dd127c', 'lit.2aef4b7adc');
      },
      tellFailure('lit.109c691255', 'deep.7b9d52092277'),
    );

  // Pressing the remove button only opens this question. The destructive choice is the one that
  // calls remove; the cancel choice carries no handler.
  const askToRemove = () =>
    showAlert(localizedCopy('lit.f47108c2d3'), localizedCopy('lit.2a0a04b45a'), [
      { text: localizedCopy('lit.7f4981c5b5'), style: 'cancel' },
      { text: localizedCopy('lit.6b56f0de33'), style: 'destructive', onPress: remove },
    ]);

  // An active second number whose masked form is empty falls through to the "not set" pill, while
  // an empty primary number shows a dash.
  return (
    <Screen header={{ title: t('profile.secondaryPhone.title') }}>
      {numbers ? (
        <>
          <SummaryCard
            rows={[
              { label: t('uiCopy.nambaKuuK077563'), value: numbers.primaryPhoneMasked || '—' },
              {
                label: t('profile.secondaryPhone.title'),
                value: (isSet && numbers.secondaryPhoneMasked) || (
                  <Pill label={t('uiCopy.haijawekwaKf6a721')} tone="muted" />
                ),
              },
            ]}
          />
          <Card style={styles.form}>
            <Text accessibilityRole="header" style={styles.title}>
              {formTitle}
            </Text>
            <Text style={styles.help}>{t('uiCopy.nambaNiYaMawasilianoNaLoginIdentifierKf05534')}</Text>
            <InputField
              ref={focus.of('phone')}
              placeholder={t('uiCopy.mfano0712345678Ka089b4')}
              keyboardType="phone-pad"
              value={phone}
              onChangeText={(typed) => setPhone(phoneInput(typed))}
              editable={!busy}
            />
            <LabelledPin
              ref={focus.of('pin')}
              label={t('uiCopy.pinYaVumaroK34e925')}
              value={pin}
              onChange={setPin}
              onSubmit={save}
              disabled={Boolean(busy)}
            />
            <AppButton title={formTitle} loading={busy === 'save'} disabled={Boolean(busy)} onPress={save} />
          </Card>
          {isSet ? (
            <AppButton
              title={t('uiCopy.ondoaNambaYaPiliK79ac40')}
              variant="quietDanger"
              loading={busy === 'remove'}
              disabled={Boolean(busy)}
              onPress={askToRemove}
            />
          ) : null}
        </>
      ) : (
        <LoadState
          {...reading}
          skeleton={<Skeleton shape="facts" count={2} />}
          failedTitle={localizedCopy('deep.ef4c9dd232ea')}
        />
      )}
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  form: { gap: spacing.sm },
  title: {
    fontSize: typography.fontSize.base,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  help: { fontSize: typography.fontSize.sm, lineHeight: typography.lineHeight.sm, color: colors.textMuted },
}));
