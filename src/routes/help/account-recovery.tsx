/*
 * Exchanges a support ticket for access under a new phone number and a new PIN. The fields are
 * checked from the top down, and the first one refused ends the attempt before anything is sent.
 * The request runs under useAction, which locks the inputs meanwhile. After success an alert shows
 * the server's message, and its button leads to the home path.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { normalizeLoginPhone } from '@/api/core/phoneNumbers';
import { completePinAccountRecovery } from '@/api/pinAuth';
import LabelledPin from '@/components/accounts/LabelledPin';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import Screen from '@/components/Screen';
import { PIN_LENGTH } from '@/components/session/PinField';
import Explanation from '@/components/support/Explanation';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useHomePath } from '@/hooks/useHomePath';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { firstParam } from '@/rules/routeParams';
import { readTicketNumber } from '@/rules/support';

/** Gives an account back to its owner: with an approved ticket, a new number and a new PIN. */
export default function AccountRecoveryScreen() {
  const { t } = useContentConfig();
  const home = useHomePath();
  const params = useLocalSearchParams();
  // Ticket and phone can arrive filled in through the route. The parameters serve as starting
  // values only, so later typing is not overwritten by them.
  const [ticket, setTicket] = useState(firstParam(params.ticketNumber));
  const [phone, setPhone] = useState(firstParam(params.phone));
  const [pin, setPin] = useState('');
  const [confirmPin, setConfirmPin] = useState('');
  // The phone has no place here because complete never refuses it and no other field hands focus
  // to it.
  const fields = useFieldFocus<'ticket' | 'pin' | 'confirmPin'>();
  const { busy, run } = useAction();

  // Called by the footer button and by submitting the second PIN, so both ways pass the same
  // checks.
  function complete() {
    const ticketNumber = readTicketNumber(ticket);
    // What is sent later is the number as readTicketNumber returns it, not the text as typed.
    if (!ticketNumber) return fields.refuse('ticket', 'lit.a7677e84b6', 'lit.598be4f2ae');
    // Length comes before comparison, because two empty PINs would match each other. Once both
    // checks pass, the confirmation is known to have the right length too.
    if (pin.length !== PIN_LENGTH) return fields.refuse('pin', 'lit.3adadd31e7', 'lit.92c84fdaed');
    if (confirmPin !== pin) return fields.refuse('confirmPin', 'lit.3adadd31e7', 'lit.944befca9f');
    void run(
      'complete',
      async () => {
        // The phone is normalised inside the async action, so an error thrown there rejects the
        // action just as a failed request would.
        const { message } = await completePinAccountRecovery({
          ticketNumber,
          phone: normalizeLoginPhone(phone),
          pin,
          confirmPin,
        });
        // The alert is returned as a function, so nothing is shown while the request's own code is
        // running. Its button replaces this screen instead of pushing on top of it, which keeps
        // the used form out of the way back.
        return () =>
          showAlert(localizedCopy('lit.3c1db47380'), message, [
            { text: localizedCopy('lit.3ea9ab19cd'), onPress: () => instantReplace(home) },
          ]);
      },
      tellFailure('lit.bd9f902448', 'deep.0a5c728c96c8'),
    );
  }

  // One flag drives the text inputs, both PIN fields and the button's loading state, so the values
  // cannot be edited while they are being sent.
  const editable = busy === null;

  return (
    <Screen
      header={{ title: t('uiCopy.accountRecoveryK038829'), fallbackHref: home }}
      footer={
        <AppButton title={t('uiCopy.kamilishaRecoveryKb76abe')} loading={!editable} onPress={complete} />
      }
    >
      <Explanation
        title={t('uiCopy.rudishaAccessYaVumaroKabe863')}
        text={t('uiCopy.baadaYaAdminKuidhinishaTicketYakoSajiliK027597')}
      />
      <AppButton
        title={localizedCopy('lit.110158257e')}
        variant="secondary"
        size="sm"
        onPress={() => instantPush('/help')}
      />
      <AppInput
        ref={fields.of('ticket')}
        label={t('uiCopy.ticketNumberK507c4c')}
        placeholder={t('uiCopy.vmr123456K09a8e1')}
        value={ticket}
        autoCapitalize="characters"
        autoCorrect={false}
        editable={editable}
        onChangeText={setTicket}
      />
      <AppInput
        label={t('uiCopy.nambaUtakayotumiaKuingiaK146481')}
        placeholder="0712345678"
        value={phone}
        keyboardType="phone-pad"
        helperText={localizedCopy('signIn.abroad')}
        editable={editable}
        onChangeText={setPhone}
      />
      <LabelledPin
        ref={fields.of('pin')}
        label={t('uiCopy.pinMpyaYaTarakimu4K1aa5e0')}
        value={pin}
        disabled={!editable}
        onChange={setPin}
        onSubmit={() => fields.to('confirmPin')}
      />
      <LabelledPin
        ref={fields.of('confirmPin')}
        label={t('uiCopy.thibitishaPinMpyaKc33129')}
        hint={t('uiCopy.tengenezaPinMpyaYaTarakimu4UtakayokumbukaK29b9d7')}
        value={confirmPin}
        disabled={!editable}
        onChange={setConfirmPin}
        onSubmit={complete}
      />
    </Screen>
  );
}
