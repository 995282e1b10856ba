/*
 * Reads the typed number as one of the chosen country and asks the service whether it has an
 * account. If so, the PIN screen follows, otherwise the registration, with the normalized number
 * and the country passed along. Tanzania has a button of its own, and the other countries sit in a
 * list that opens on request. Each choice goes through `choose`, and while a lookup runs the
 * buttons and rows are disabled, so two countries can't be looked up at once.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { checkPhone } from '@/api/accounts';
import { normalizePhoneForRegistrationCountry } from '@/api/core/phoneNumbers';
import { useSignInRoad } from '@/components/accounts/signInRoad';
import SignInScreen from '@/components/accounts/SignInScreen';
import AppButton from '@/components/AppButton';
import ContinueButton from '@/components/ContinueButton';
import ListRow from '@/components/ListRow';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { messageOf, useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import {
  countryFlag,
  countryNameKey,
  INTERNATIONAL_REGISTRATION_COUNTRIES,
  type CountryCode,
} from '@/rules/countries';
import { themedStyles } from '@/theme/themedStyles';

/** Asks where a person lives whose number was not found, and looks it up again as a number of that country. */
export default function RegistrationCountryScreen() {
  const { t } = useContentConfig();
  const { phone, link } = useSignInRoad();
  const styles = useStyles();
  // Only opens and closes the list; no lookup starts until a country in it is pressed.
  const [abroad, setAbroad] = useState(false);
  const [problem, setProblem] = useState('');
  const { busy, read } = useAction();

  function choose(country: CountryCode) {
    // The problem of an earlier choice goes before the next lookup, so it can't be taken for the
    // answer to the new one.
    setProblem('');
    // The country doubles as the name of the action, so `busy` tells which choice is under way.
    // While it is 'TZ' the Tanzania button shows as loading, and a row shows '...' only for its
    // own code.
    void read(
      country,
      () => lookUp(country),
      (failure) => {
        // Falls back to a general text if the failure has none. It is kept on the screen as well,
        // for when the alert is closed.
        const message = messageOf(failure) || localizedCopy('res.f7848f5b35f9');
        setProblem(message);
        showAlert(localizedCopy('lit.fbe30d338c'), message);
      },
    );
  }

  async function lookUp(country: CountryCode) {
    // Starts from the phone as it was brought along, so after a wrong choice the same digits are
    // read afresh for the next country. An error here goes to the failure handler in `choose`,
    // before any request.
    const number = normalizePhoneForRegistrationCountry(phone, country);
    const { exists } = await checkPhone(number);
    // Anything but a plain `true` leads to registration, a missing answer included.
    const pathname = exists === true ? '/auth/pin' : '/auth/register';
    // Handed back as a function, so the navigation is not part of the lookup itself.
    return () => instantPush({ pathname, params: { phone: number, country, ...link } });
  }

  return (
    <SignInScreen
      canGoBack
      title={t('auth.registrationCountry.title')}
      subtitle={t('auth.registrationCountry.subtitle')}
    >
      <ContinueButton
        title={t('auth.registrationCountry.tanzaniaButton')}
        loading={busy === 'TZ'}
        disabled={Boolean(busy)}
        onPress={() => choose('TZ')}
      />
      <AppButton
        title={t('auth.registrationCountry.outsideButton')}
        variant="secondary"
        disabled={Boolean(busy)}
        onPress={() => setAbroad(!abroad)}
      />
      {problem ? (
        <Text accessibilityLiveRegion="polite" style={styles.problem}>
          {problem}
        </Text>
      ) : null}
      {abroad ? (
        <View style={styles.countries}>
          <Text style={styles.prompt}>{t('auth.registrationCountry.selectCountry')}</Text>
          {INTERNATIONAL_REGISTRATION_COUNTRIES.map(({ code, callingCode }) => {
            // Used for the title and again for the label, which joins it with the calling code and
            // stays the same when the value turns into '...'.
            const name = localizedCopy(countryNameKey(code));
            return (
              <ListRow
                key={code}
                icon={countryFlag(code)}
                title={name}
                value={busy === code ? '...' : callingCode}
                label={localizedCopy('tpl.8b384143e6', { v0: name, v1: callingCode })}
                disabled={Boolean(busy)}
                onPress={() => choose(code)}
              />
            );
          })}
        </View>
      ) : null}
    </SignInScreen>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  problem: {
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.danger,
  },
  countries: { gap: spacing.xs },
  prompt: {
    marginTop: spacing.xs,
    fontSize: typography.fontSize.sm,
    fontWeight: '700',
    color: colors.textSecondary,
  },
}));
