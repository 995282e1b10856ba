/*
 * Collects the details of a new account, opens it and signs the person in. What is typed is tidied
 * into `form`, and `fault` holds the problem found at the last submit. `submit` checks the form
 * and the number before `register` opens the account, logs in, brings the PIN up to date if need
 * be, adopts the account and opens the shared link, in that order. Before that, each change of the
 * repeated PIN may already send a valid form ahead to be checked. The country brought along from
 * the screen before governs the tidying, the checks and the kind of identity field.
 */
import { useState } from 'react';
import { Keyboard, Pressable, Text, View } from 'react-native';

import { PRIVACY_POLICY_URL } from '@/api/accountLinks';
import { normalizePhoneForRegistrationCountry } from '@/api/core/phoneNumbers';
import { changeAccountPin, loginWithPin } from '@/api/pinAuth';
import Checkbox from '@/components/accounts/Checkbox';
import LabelledPin from '@/components/accounts/LabelledPin';
import LanguageChoice from '@/components/accounts/LanguageChoice';
import {
  openSharedLink,
  useAdoptAccount,
  usePreparedDevice,
  useSignInRoad,
} from '@/components/accounts/signInRoad';
import SignInScreen from '@/components/accounts/SignInScreen';
import { useOpenAccount } from '@/components/accounts/useOpenAccount';
import { useReferral, type Referral } from '@/components/accounts/useReferral';
import AppInput, { type AppInputProps } from '@/components/AppInput';
import ContinueButton from '@/components/ContinueButton';
import Revealed from '@/components/Revealed';
import StillWorking from '@/components/StillWorking';
import { localizedCopy } from '@/content/localizedCopy';
import { tell } from '@/hooks/tell';
import { messageOf, useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { showAlert } from '@/platform/alerts';
import { openAddress } from '@/platform/openAddress';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isCompleteRegistrationUser } from '@/rules/accounts';
import { countryFlag, countryNameKey, getRegistrationCountry } from '@/rules/countries';
import {
  EMPTY_REGISTRATION,
  PIN_LENGTH,
  registrationProblem,
  tidyRegistrationField,
  type RegistrationField,
  type RegistrationForm,
} from '@/rules/registration';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Shown only as a placeholder and never put into the form. It has 20 digits, the number the
 * counter below the field runs up to.
 */
const SAMPLE_NIDA_NUMBER = '19900101123450000123';

/** Opens an account for a number that has none. */
export default function RegisterScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  const road = useSignInRoad();
  // A country that is missing or not open for registration falls back to 'TZ', and with it to the
  // Tanzanian identity field.
  const country = getRegistrationCountry(road.country)?.code ?? 'TZ';
  const inTanzania = country === 'TZ';

  const [form, setForm] = useState(EMPTY_REGISTRATION);
  const [accepted, setAccepted] = useState(false);
  // One fault at a time: `submit` sets it, `field` shows it at the input it names, and `change`
  // removes it.
  const [fault, setFault] = useState<ReturnType<typeof registrationProblem>>(null);
  const focus = useFieldFocus<RegistrationField>();
  const referral = useReferral(form.referralCode);
  const openAccount = useOpenAccount(country);
  const adoptAccount = useAdoptAccount();
  const { busy, run } = useAction();
  usePreparedDevice();

  // The part that all inputs share. The PIN fields use it alone, because they take `onChange` and
  // move the focus in their own way.
  const held = (name: RegistrationField) => ({ ref: focus.of(name), value: form[name] });
  function change(name: RegistrationField, text: string) {
    // Autofill changes several fields before the next render.
    setForm((latest) => ({ ...latest, [name]: tidyRegistrationField(name, text, country) }));
    // Only the fault of the edited field goes. With a fault at 'email', typing a first name leaves
    // it standing.
    if (fault?.field === name) setFault(null);
  }
  // Builds the props of a plain text input. `next` names the field that the return key leads to,
  // so the calls in the form below have to follow the order on the screen.
  const field = (name: RegistrationField, next?: RegistrationField): AppInputProps => ({
    ...held(name),
    onChangeText: (text) => change(name, text),
    errorText: fault?.field === name ? localizedCopy(fault.message) : undefined,
    returnKeyType: 'next',
    submitBehavior: 'submit',
    // With 'submit' as its behaviour the input does not blur by itself, so the keyboard can stay
    // up while the focus moves on.
    onSubmitEditing: () => next && focus.to(next),
  });

  function submit() {
    const problem = registrationProblem(form, country);
    if (problem) {
      // Marks the field and hands the same problem to `focus.refuse`; nothing has been sent at
      // this point.
      setFault(problem);
      return focus.refuse(problem.field, problem.title, problem.message);
    }
    // The number comes from the screen before and can't be edited here, so there is no field to
    // mark. If it can't be read, an alert says so and no request is made.
    let phone: string;
    try {
      phone = normalizePhoneForRegistrationCountry(road.phone, country);
    } catch (unreadable) {
      return showAlert(localizedCopy('lit.0de50c0f2a'), messageOf(unreadable));
    }
    void run(
      'register',
      (stillHere) => register(phone, stillHere),
      (failure) =>
        showAlert(
          localizedCopy('lit.0f4fb9e887'),
          messageOf(failure) || t('auth.registration.failureMessage'),
        ),
    );
  }

  /** While the person reads the terms, the service can look at what was typed. */
  async function checkAhead(filled: RegistrationForm) {
    // A form that would fail on submit is not sent ahead. In practice the check begins when the
    // repeated PIN completes a valid form; consent to the terms plays no part in it.
    if (registrationProblem(filled, country)) return;
    await openAccount.check(normalizePhoneForRegistrationCountry(road.phone, country), filled);
  }

  // Works with the `form` of the render in which it was sent, so edits made while it runs are not
  // mixed in.
  async function register(phone: string, stillHere: () => boolean) {
    // Gives back the PIN the account was really opened with, which need not be `form.pin`. The
    // login below has to use this one.
    const pin = await openAccount.open(phone, form);
    // Whoever has left finds the account at the next sign-in.
    const result = stillHere() && (await loginWithPin({ phone, pin }, stillHere));
    // Covers both cases: the person had left before the login, or the login itself gave no result.
    // Nothing is adopted then.
    if (!result) return;
    // An account that still needs a PIN change or lacks details is not adopted. The error is shown
    // by the failure handler in `submit`.
    if (result.requiresPinChange || !isCompleteRegistrationUser(result.account)) {
      throw new Error(localizedCopy('deep.1cb35d8f40be'));
    }
    // Say an earlier try opened the account with 1234 and the form now holds 5678: the login has
    // used 1234, and the PIN is now changed from 1234 to 5678.
    if (pin !== form.pin) {
      // An earlier try, whose answer got lost, has opened it with the PIN of then.
      const pins = { currentPin: pin, newPin: form.pin, confirmPin: form.pin };
      // A failure here does not undo the sign-in. The person is told that the outcome of the PIN
      // change is unknown, and the account is adopted all the same.
      await changeAccountPin(pins, result.account).catch(() =>
        showAlert(t('uiCopy.badilishaPinKd44202'), localizedCopy('session.pinChangeUnknown')),
      );
    }
    await adoptAccount(result);
    openSharedLink(road.link);
  }

  // A referral code is optional, so having none is as good as a valid one. Any other status, such
  // as 'checking' or 'invalid', holds the form back.
  const referralSettled = referral.status === 'none' || referral.status === 'valid';
  // One hint at a time, the terms first: with both open, the referral hint appears only after the
  // terms are accepted. Null enables the button, which is the only way to `submit`, and `submit`
  // does not test these two itself.
  const stillMissing = !accepted ? 'signIn.acceptTermsToFinish' : !referralSettled ? 'lit.bdf86d10c5' : null;
  // Waits until the repeated PIN has its full length, so nobody is warned halfway. With 1234
  // above, 12 stays silent and 1243 shows the error.
  const pinsDiffer = form.confirmPin.length === PIN_LENGTH && form.confirmPin !== form.pin;
  return (
    <SignInScreen
      canGoBack
      title={t('auth.registration.title')}
      subtitle={`${countryFlag(country)} ${localizedCopy(countryNameKey(country))}`}
      action={
        <>
          {stillMissing ? <Text style={styles.hint}>{localizedCopy(stillMissing)}</Text> : null}
          <ContinueButton
            title={t('auth.registration.submitButton')}
            loading={Boolean(busy)}
            disabled={Boolean(stillMissing)}
            onPress={submit}
          />
          <StillWorking busy={Boolean(busy)} />
        </>
      }
    >
      <LanguageChoice country={country} />
      <View style={styles.names}>
        <View style={styles.name}>
          <AppInput
            {...field('firstName', 'lastName')}
            label={t('auth.registration.firstNameLabel')}
            autoCapitalize="words"
            autoComplete="given-name"
          />
        </View>
        <View style={styles.name}>
          <AppInput
            {...field('lastName', 'businessName')}
            label={t('auth.registration.lastNameLabel')}
            autoCapitalize="words"
            autoComplete="family-name"
          />
        </View>
      </View>
      <AppInput
        {...field('businessName', 'identityNumber')}
        label={t('auth.registration.businessNameLabel')}
        placeholder={t('uiCopy.hiariKdfe2e7')}
        autoCapitalize="words"
      />
      {inTanzania ? (
        <AppInput
          {...field('identityNumber', 'email')}
          label={t('auth.registration.nidaLabel')}
          placeholder={SAMPLE_NIDA_NUMBER}
          helperText={form.identityNumber ? `${form.identityNumber.length} / 20` : undefined}
          keyboardType="number-pad"
        />
      ) : (
        <AppInput
          {...field('identityNumber', 'email')}
          label={t('auth.registration.identityNumberLabel')}
          placeholder={t('auth.registration.identityNumberPlaceholder')}
          autoCapitalize="characters"
        />
      )}
      <AppInput label={t('auth.login.phoneLabel')} value={road.phone} editable={false} />
      <AppInput
        {...field('email', 'referralCode')}
        label={t('auth.registration.emailLabel')}
        placeholder={t('auth.registration.emailPlaceholder')}
        maxLength={254}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
      />
      <Revealed when={referral.status !== 'none' && referral.status}>
        <AppInput
          {...field('referralCode', 'pin')}
          label={t('auth.registration.referralLabel')}
          placeholder={t('uiCopy.mfanoBest1K5b838b')}
          autoCapitalize="characters"
          autoCorrect={false}
          errorText={referral.status === 'invalid' ? localizedCopy('deep.e7ac92a3a2e7') : undefined}
          helperText={
            referral.status === 'checking' ? t('uiCopy.inahakikiCodeK928882') : referralHint(referral)
          }
        />
      </Revealed>
      <View style={styles.pins}>
        <Text style={styles.pinsTitle}>{t('uiCopy.pinYaKuingiaVumaroK70bdb9')}</Text>
        <Text style={styles.advice}>{t('uiCopy.tengenezaPinYaTarakimu4UtakayokumbukaKwaK20c369')}</Text>
        <LabelledPin
          {...held('pin')}
          label={t('uiCopy.wekaPinKd8fc1b')}
          onChange={(pin) => {
            // The focus moves on by itself once the PIN is complete. The length is taken from the
            // `pin` handed in, because `form` still holds the former value here.
            change('pin', pin);
            if (pin.length === PIN_LENGTH) focus.to('confirmPin');
          }}
          onSubmit={() => focus.to('confirmPin')}
          error={fault?.field === 'pin' ? localizedCopy(fault.message) : undefined}
        />
        <LabelledPin
          {...held('confirmPin')}
          label={t('uiCopy.thibitishaPinK7e047e')}
          onChange={(pin) => {
            // `form` is that of the last render and lacks the digit just typed, so the new value
            // is merged in by hand for the check. After 123 and then 4, `form.confirmPin` is still
            // 123 while `pin` is 1234.
            change('confirmPin', pin);
            // What fails is asked again, and told, when the form is sent.
            checkAhead({ ...form, confirmPin: pin }).catch(() => {});
          }}
          onSubmit={Keyboard.dismiss}
          error={pinsDiffer ? localizedCopy('lit.95d2abb626') : undefined}
        />
      </View>
      <View>
        <Checkbox checked={accepted} onChange={setAccepted} label={t('auth.registration.termsConsent')} />
        <PrivacyLink />
      </View>
    </SignInScreen>
  );
}

/**
 * Reads the name only once the status is 'valid'. Every other status that gets here, an empty or a
 * refused code among them, shows the general hint; 'checking' has a text of its own at the call.
 */
function referralHint(referral: Referral): string {
  return referral.status === 'valid'
    ? localizedCopy('tpl.76863f937f', { v0: referral.name })
    : localizedCopy('lit.344a0813a6');
}

/**
 * A link apart from the checkbox, so opening the policy does not change the consent.
 */
function PrivacyLink() {
  const { t } = useContentConfig();
  const styles = useStyles();
  // If the address can't be opened, the person gets a message instead of a press that does
  // nothing.
  const open = () =>
    openAddress(PRIVACY_POLICY_URL).catch(() => tell('final.fd8a8a047163', 'deep.6ee2c65a9b33'));
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={t('uiCopy.somaSeraYaFaraghaK507642')}
      accessibilityHint={t('legal.privacy.summary')}
      onPress={open}
      style={styles.link}
    >
      <Text style={styles.linkText}>{t('uiCopy.somaSeraYaFaraghaK507642')}</Text>
    </Pressable>
  );
}

/**
 * The negative margin of `advice` takes back part of the gap in `pins`, so `spacing.md` minus
 * `spacing.sm` is left between the title and its advice, while the fields below keep the full gap.
 */
const useStyles = themedStyles(({ colors, radius, sizing, spacing, typography }) => ({
  names: { flexDirection: 'row', gap: spacing.sm },
  name: { flex: 1 },
  pins: {
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
    backgroundColor: colors.surfaceAlt,
  },
  pinsTitle: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  advice: {
    marginTop: -spacing.sm,
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textMuted,
  },
  link: { minHeight: sizing.touchTarget, justifyContent: 'center', paddingLeft: 24 + spacing.sm },
  linkText: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.success },
  hint: { textAlign: 'center', fontSize: typography.fontSize.xs, color: colors.textMuted },
}));
