/*
 * Holds the state of the payout form and carries it through to saving. Choosing a mode resets
 * everything below it, while choosing a provider keeps number and name. Saving checks the fields,
 * asks for confirmation, sends the profile and marks the current user as having a payout
 * destination. Failures are sorted by code: back to the PIN, to the number field, or to a general
 * message.
 */
import { useState } from 'react';

import { ApiError } from '@/api/core/client';
import { savePayout, type PayoutMode } from '@/api/payoutProfiles';
import { localizedCopy } from '@/content/localizedCopy';
import { TRUST_LANGUAGE } from '@/content/trustLanguage';
import { writtenPhone } from '@/content/written';
import { tell, tellFailure } from '@/hooks/tell';
import { messageOf, useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useConfirmation, type ConfirmationRequest } from '@/providers/ConfirmationProvider';
import { nationalDigits } from '@/rules/phones';

import type { PayoutEditorProps } from './PayoutEditor';

/**
 * Shown in front of the mobile field and in the confirmation. The number in state, and the one
 * that is sent, doesn't contain it.
 */
export const PAYOUT_CALLING_CODE = '+255';
/**
 * Counts the digits after the calling code: 754123456 has nine and passes, 75412345 has eight and
 * is refused.
 */
const MOBILE_DIGITS = 9;
/**
 * With these codes another try from the same form won't help, so the person is led back to the
 * PIN.
 */
const PIN_CODES = ['RECENT_AUTH_REQUIRED', 'PAYOUT_PROFILE_PIN_REQUIRED'];

/** Mode, then provider, then number and name; and the one way in which they are saved. */
export function usePayoutForm({ firstMode, onSaved, onPinNeeded }: Omit<PayoutEditorProps, 'onCancel'>) {
  const { updateCurrentUser } = useAuth();
  const { confirm } = useConfirmation();
  const { busy, run } = useAction();
  const fields = useFieldFocus<'number' | 'name'>();
  const [mode, setMode] = useState(firstMode);
  // A mode chosen before the PIN starts folded, so the form opens at the provider list; without
  // one the mode list is open.
  const [modeOpen, setModeOpen] = useState(!firstMode);
  const [provider, setProvider] = useState<string | null>(null);
  const [providerOpen, setProviderOpen] = useState(true);
  const [number, setNumber] = useState('');
  const [name, setName] = useState('');

  // Clears the rest even when the same mode is pressed again, because a provider and number of one
  // mode have no meaning in another.
  function chooseMode(chosen: PayoutMode) {
    setMode(chosen);
    setModeOpen(false);
    setProvider(null);
    setProviderOpen(true);
    setNumber('');
    setName('');
  }

  function chooseProvider(chosen: string) {
    setProvider(chosen);
    setProviderOpen(false);
  }

  // Keeps digits only. As the number is text, leading zeros of an account survive: '0012-345'
  // becomes '0012345'.
  function typeNumber(typed: string) {
    setNumber(
      mode === 'mobile'
        ? nationalDigits(typed, PAYOUT_CALLING_CODE, MOBILE_DIGITS)
        : typed.replace(/\D/g, ''),
    );
  }

  // Checks run in the order of the fields, and the first that fails stops the save before the
  // question is asked.
  async function save() {
    if (!mode || !provider) return;
    if (!number) return fields.refuse('number', 'payout.accountNumber', 'payout.numberMissing');
    if (mode === 'mobile' && number.length !== MOBILE_DIGITS)
      return fields.refuse('number', 'lit.c9d3340926', 'lit.38e781fd02');
    if (!name.trim()) return fields.refuse('name', 'payout.accountName', 'payout.nameMissing');

    const { title, message } = TRUST_LANGUAGE.payoutDetails;
    const question: ConfirmationRequest = {
      title,
      message: `${name.trim()}\n\n${message}`,
      // In large type it may need two lines, which then part between its groups.
      sum:
        mode === 'mobile'
          ? writtenPhone(`${PAYOUT_CALLING_CODE}${number}`).replaceAll('\u00A0', ' ')
          : number,
      confirmLabel: localizedCopy('payout.confirm'),
      tone: 'warning',
    };
    // `send` belongs to the same render as this call, so exactly the number and name shown in the
    // question are sent.
    if (!(await confirm(question))) return;
    await run(
      'save',
      () => send(mode, provider),
      (error) => tellRefusal(error, mode),
    );
  }

  // The user is marked only after the service has accepted the profile. The returned function
  // holds what should follow on screen, with the way onward going before the success message.
  async function send(chosenMode: PayoutMode, chosenProvider: string) {
    const saved = await savePayout({
      mode: chosenMode,
      provider: chosenProvider,
      accountNumber: number,
      accountName: name.trim(),
    });
    await updateCurrentUser({ payoutConfigured: true });
    const goOn = onSaved(saved);
    return () => {
      goOn();
      tell('payout.saved', 'payout.savedMessage');
    };
  }

  function tellRefusal(error: unknown, chosen: PayoutMode) {
    const code = (error instanceof ApiError && error.code) || '';
    if (PIN_CODES.includes(code)) {
      showAlert(localizedCopy('payout.pinAgain'), messageOf(error) || localizedCopy('payout.pinExpired'), [
        { text: localizedCopy('manual.confirm'), onPress: () => onPinNeeded(chosen) },
      ]);
    } else if (code === 'INVALID_ACCOUNT_NUMBER') {
      // The service can refuse a number that passed the checks here; its message then goes to the
      // number field.
      fields.refuseAs('number', localizedCopy('payout.failed'), messageOf(error));
    } else {
      tellFailure('payout.failed', 'payout.notSaved')(error);
    }
  }

  return {
    fields,
    mode,
    modeOpen,
    provider,
    providerOpen,
    number,
    name,
    saving: Boolean(busy),
    chooseMode,
    // Opens the list without clearing anything; only a new choice of mode does that.
    reopenModes: () => setModeOpen(true),
    chooseProvider,
    reopenProviders: () => setProviderOpen(true),
    typeNumber,
    typeName: setName,
    save,
  };
}
