/*
 * Registers a person or a business on an agent's behalf and then shows the start PIN that came
 * back. useFieldRegistration holds the state: the chosen product, the field values, the sending
 * and the result. The FORMS table says which text fields belong to which product, and the screen
 * draws them from it. Once there is a result it takes the form's place, until startAnother is
 * pressed.
 */
import { Text, View, type TextInputProps } from 'react-native';

import type { AgentRegistrationResult } from '@/api/agentRegistration';
import {
  useFieldRegistration,
  type NewcomerField,
} from '@/components/agentRegistration/useFieldRegistration';
import AppInput from '@/components/AppInput';
import { ChoiceField } from '@/components/FormKit';
import OneLine from '@/components/OneLine';
import PrimaryButton from '@/components/PrimaryButton';
import Screen from '@/components/Screen';
import Segments from '@/components/Segments';
import { localizedCopy } from '@/content/localizedCopy';
import type { OperatorTextKey } from '@/content/operatorTexts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { BUSINESS_TYPES } from '@/rules/businessTypes';
import { themedStyles } from '@/theme/themedStyles';

/**
 * `name` does triple duty: it picks the value out of `fields`, tells `change` what to update and
 * finds the input's ref. NewcomerField limits it to names that the hook knows.
 */
type Field = { name: NewcomerField; label: OperatorTextKey; input?: TextInputProps };

/**
 * One object for both forms, so the phone field cannot come to differ between them.
 */
const PHONE: Field = {
  name: 'phone',
  label: 'auth.login.phoneLabel',
  input: { keyboardType: 'phone-pad', placeholder: '0712345678' },
};
/**
 * `as const` keeps 'email-address' and 'none' as literal types; widened to string they would not
 * fit TextInputProps.
 */
const EMAIL = { keyboardType: 'email-address', autoCapitalize: 'none' } as const;
const NAME = { autoCapitalize: 'words' } as const;

/**
 * The order of an array is the order on screen. The keys are the same values that Segments offers,
 * so the product can index the table directly, and the Record type demands an entry for both.
 */
const FORMS: Record<'VUMARO' | 'VUMARO_BUSINESS', Field[]> = {
  VUMARO: [
    { name: 'fullName', label: 'uiCopy.jinaKamiliK33adca', input: NAME },
    PHONE,
    { name: 'businessName', label: 'uiCopy.jinaLaBiasharaSiLazimaK708db6' },
    { name: 'email', label: 'uiCopy.emailSiLazimaKe43134', input: EMAIL },
  ],
  VUMARO_BUSINESS: [
    { name: 'businessName', label: 'auth.registration.businessNameLabel' },
    { name: 'ownerName', label: 'uiCopy.jinaLaMmilikiKbb299a', input: NAME },
    PHONE,
    { name: 'email', label: 'uiCopy.emailK969ccb', input: EMAIL },
    { name: 'address', label: 'uiCopy.anwaniK3a7f8e' },
  ],
};

/** An agent registers somebody who stands before them, and hands over the PIN of the first sign-in. */
export default function RegistrationAgentRegisterUserScreen() {
  const { t } = useContentConfig();
  const registration = useFieldRegistration();
  const { product, fields, change, submitting, result } = registration;
  // Made once because both returns below use it, so the title and the fallback stay the same when
  // the form gives way to the PIN.
  const header = {
    title: t('uiCopy.sajiliUserBiasharaK169b2e'),
    fallbackHref: '/registration-agent',
  } as const;

  // Stands after the hook calls, since React needs them in the same order at each render, with or
  // without a result.
  if (result) {
    return (
      <Screen
        header={header}
        footer={
          <PrimaryButton title={t('uiCopy.sajiliMwingineKc44ab2')} onPress={registration.startAnother} />
        }
      >
        <StartPin result={result} />
      </Screen>
    );
  }

  // Field names serve as keys, so a change of product keeps the shared inputs mounted: from VUMARO
  // to VUMARO_BUSINESS, phone, email and businessName stay, fullName goes, and ownerName and
  // address are added. `input` is spread first, so a table entry cannot replace the ref, label,
  // value or handler. The business type is drawn separately because it is a choice, not typed
  // text.
  return (
    <Screen
      header={header}
      footer={
        <PrimaryButton
          title={submitting ? 'INASAJILI...' : localizedCopy('fieldRegistration.submit')}
          disabled={submitting}
          onPress={registration.submit}
        />
      }
    >
      <Segments
        value={product}
        onChange={registration.setProduct}
        options={[
          { value: 'VUMARO', label: localizedCopy('fieldRegistration.user') },
          { value: 'VUMARO_BUSINESS', label: localizedCopy('fieldRegistration.business') },
        ]}
      />
      {FORMS[product].map(({ name, label, input }) => (
        <AppInput
          key={name}
          {...input}
          ref={registration.refOf(name)}
          label={t(label)}
          value={fields[name]}
          onChangeText={(text) => change(name, text)}
        />
      ))}
      {product === 'VUMARO_BUSINESS' ? (
        <ChoiceField
          label={t('uiCopy.ainaYaBiasharaK428553')}
          value={registration.businessType}
          onChange={registration.setBusinessType}
          options={BUSINESS_TYPES.map(({ code, name }) => ({ value: code, label: localizedCopy(name) }))}
        />
      ) : null}
    </Screen>
  );
}

/**
 * Takes the product from the result and not from the form's current choice, so the card names what
 * was actually registered. The PIN is selectable, so that it can be copied.
 */
function StartPin({ result: { product, startPin } }: { result: AgentRegistrationResult }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <Text style={styles.product}>{product === 'VUMARO' ? 'VUMARO' : 'VUMARO BUSINESS'}</Text>
      <Text style={styles.label}>{t('uiCopy.startPinK8365fe')}</Text>
      <OneLine selectable style={styles.pin}>
        {startPin}
      </OneLine>
      <Text style={styles.note}>
        {t('uiCopy.mpeUserPinHiiAkiingiaMaraYaKwanzaAtalazimikaKuwekaPiK4f97a7')}
      </Text>
    </View>
  );
}

/**
 * `flexGrow: 1` lets the card take up the free height, and the centring then puts the PIN in its
 * middle.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  card: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    padding: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.xl,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  product: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.success },
  label: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  pin: { fontSize: 56, lineHeight: 68, fontWeight: '900', letterSpacing: 12, color: colors.text },
  note: {
    maxWidth: 320,
    textAlign: 'center',
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
