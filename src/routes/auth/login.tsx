/*
 * Turns a typed phone number into the next step of signing in. The continue button and the
 * suggested countries both go through `lookUp`, which runs one task at a time, clears the old
 * problem and shows a line of progress. A number with an account leads to the PIN screen, and one
 * without leads to the choice of country, or first to a question if the service reports it as
 * moved. The tasks hand their navigation back as a function instead of navigating in the middle of
 * the request, and `link` travels along to the PIN and country screens.
 */
import { useEffect, useState } from 'react';
import { Text } from 'react-native';

import { checkPhone, type PhoneSuggestion } from '@/api/accounts';
import { normalizeLoginPhone, normalizePhoneForRegistrationCountry } from '@/api/core/phoneNumbers';
import { isPreloginLanguageCode } from '@/api/languages';
import LanguageRow from '@/components/accounts/LanguageRow';
import { useSignInRoad } from '@/components/accounts/signInRoad';
import SignInScreen from '@/components/accounts/SignInScreen';
import { useChooseLanguage } from '@/components/accounts/useChooseLanguage';
import { useMessage } from '@/components/accounts/useMessage';
import { usePhoneSuggestions } from '@/components/accounts/usePhoneSuggestions';
import AppInput from '@/components/AppInput';
import ContinueButton from '@/components/ContinueButton';
import ListRow from '@/components/ListRow';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { instantPush, runAfterNavigationTransition } from '@/hooks/navigation';
import { messageOf, useAction, type ActionTask } from '@/hooks/useAction';
import { useLatest } from '@/hooks/useLatest';
import { showAlert } from '@/platform/alerts';
import { cloudAuth } from '@/platform/cloudAuth';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { countryFlag, getRegistrationCountry } from '@/rules/countries';
import { couldBeForeignPhone, readLoginPhone } from '@/rules/phones';
import { themedStyles } from '@/theme/themedStyles';

/** Asks for the phone number and decides from it where the person goes next. */
export default function LoginScreen() {
  const { t } = useContentConfig();
  const { link, language } = useSignInRoad();
  const styles = useStyles();
  const [phone, setPhone] = useState('');
  const [problem, setProblem] = useMessage();
  const [progress, setProgress] = useState<CopyKey | null>(null);
  const { suggestions, forgetSuggestions } = usePhoneSuggestions(phone);
  const { busy, read } = useAction({ about: phone });
  useLanguageOfLink(language);

  // The sign-out is awaited before the navigation is handed back, so the PIN screen does not open
  // while the former session is still being closed. If it fails, the person goes on all the same.
  async function openPin(number: string) {
    // Somebody who never finished signing in may still be known to the cloud.
    if (cloudAuth.currentUser()) await cloudAuth.signOut().catch(() => {});
    return () => {
      setProgress('lit.5640c40be9');
      instantPush({ pathname: '/auth/pin', params: { phone: number, ...link } });
    };
  }
  // Gives back a function, so it can serve both as the outcome of a task and as the handler of an
  // alert button. The phone goes along as typed, because it can only be read properly once the
  // country is known.
  const openCountries = (reason: CopyKey) => () => {
    setProgress(reason);
    instantPush({ pathname: '/auth/registration-country', params: { phone, ...link } });
  };

  /** Somebody robbed of their account would open a new one, and the old one could not come back to this number. */
  const askWhoseItWas = (number: string) => () =>
    showAlert(localizedCopy('signIn.movedTitle'), localizedCopy('signIn.moved'), [
      { text: localizedCopy('signIn.register'), onPress: openCountries('lit.61efbe78a0') },
      {
        text: t('helpCenter.contactSupportButton'),
        onPress: () => instantPush({ pathname: '/help/public-support', params: { phone: number } }),
      },
    ]);

  async function lookUp(begun: CopyKey, task: ActionTask) {
    // The input and the suggestion rows stay usable during a lookup, so a second submit has to be
    // stopped here.
    if (busy) return;
    setProblem('');
    setProgress(begun);
    await read('look up', task, (failure) => {
      // The same text goes under the input and into the alert, so it can still be read once the
      // alert is closed.
      const message = messageOf(failure) || t('auth.login.lookupError');
      setProblem(message);
      showAlert(localizedCopy('lit.f959f64ccf'), message);
    });
    // Clears the line only if it is still the one this lookup began with. If `proceed` began with
    // 'lit.34ae48983c' and `openCountries` has since set 'lit.61efbe78a0', the newer line stays.
    setProgress((latest) => (latest === begun ? null : latest));
  }

  const proceed = () =>
    lookUp('lit.34ae48983c', async () => {
      // Goes to the countries without a request only if the number has a problem and could be
      // foreign. With a problem alone it carries on to `normalizeLoginPhone`.
      if (readLoginPhone(phone).problem && couldBeForeignPhone(phone)) return openCountries('lit.70dbd61688');
      const number = normalizeLoginPhone(phone);
      const { exists, moved } = await checkPhone(number);
      // Only a plain `true` counts as an account, and it outweighs `moved`. Any other answer, even
      // a missing one, is treated as no account.
      if (exists === true) return openPin(number);
      return moved ? askWhoseItWas(number) : openCountries('lit.61efbe78a0');
    });

  function choose({ country }: PhoneSuggestion) {
    // A suggestion for a country without registration is ignored, with no message.
    if (!getRegistrationCountry(country)) return;
    void lookUp('lit.5640c40be9', async () => {
      const number = normalizePhoneForRegistrationCountry(phone, country);
      const { exists } = await checkPhone(number);
      if (exists === true) return openPin(number);
      // Unlike `proceed`, a wrong guess does not lead on to registration. The suggestions are
      // dropped, and the error thrown next is shown by `lookUp`, with the typed number left in
      // place.
      forgetSuggestions();
      throw new Error(localizedCopy('deep.a31567472af7'));
    });
  }

  // The sample '712345678' is shown as '0712345678'; any other placeholder is shown as it stands.
  const placeholder = t('auth.login.phonePlaceholder');
  return (
    <SignInScreen
      header={<LanguageRow />}
      title={t('auth.login.title')}
      subtitle={t('uiCopy.wekaNambaYakoYaSimuKishaIngiaKbf1850')}
      help={{ source: 'phone-login' }}
    >
      <AppInput
        accessibilityLabel={t('auth.login.phoneLabel')}
        placeholder={placeholder === '712345678' ? `0${placeholder}` : placeholder}
        value={phone}
        onChangeText={(text) => {
          // The old problem was about the former text, so it goes with the first change.
          setPhone(text);
          setProblem('');
        }}
        onSubmitEditing={proceed}
        keyboardType="phone-pad"
        autoComplete="tel"
        returnKeyType="go"
        helperText={localizedCopy('signIn.abroad')}
        errorText={problem}
        style={styles.phone}
      />
      {suggestions.map((suggestion) => (
        <ListRow
          key={suggestion.country + suggestion.maskedPhone}
          icon={countryFlag(suggestion.country)}
          title={suggestion.countryName}
          value={suggestion.maskedPhone}
          onPress={() => choose(suggestion)}
        />
      ))}
      <ContinueButton title={t('auth.login.continueButton')} loading={Boolean(busy)} onPress={proceed} />
      {progress ? (
        <Text accessibilityLiveRegion="polite" style={styles.note}>
          {localizedCopy(progress)}
        </Text>
      ) : null}
      <Text style={styles.note}>{t('uiCopy.nambaIliyosajiliwaItakupelekaKwenyePinNambaMpyaKf1823c')}</Text>
    </SignInScreen>
  );
}

/** A link from outside may bring its language along; the person can still choose another one. */
function useLanguageOfLink(language: string) {
  // Only the language of the link should set this off. If the effect hung on the function itself,
  // a new one could apply the link's language again over what the person has chosen since.
  const chooseLanguage = useLatest(useChooseLanguage().chooseLanguage);
  useEffect(() => {
    // Lower case comes before the test, so 'SW' is looked up as 'sw'. A language that does not
    // pass leaves the current one alone.
    const wanted = language.toLowerCase();
    if (isPreloginLanguageCode(wanted)) {
      // What comes back is returned as the cleanup of the effect, so a change still waiting for
      // the transition is withdrawn when the screen goes.
      return runAfterNavigationTransition(() => chooseLanguage.current(wanted));
    }
  }, [chooseLanguage, language]);
}

const useStyles = themedStyles(({ colors, typography }) => ({
  phone: { textAlign: 'center', fontSize: typography.fontSize.xl, fontWeight: '700', letterSpacing: 1 },
  note: {
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textMuted,
  },
}));
