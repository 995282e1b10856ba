/*
 * Draws the payout form step by step: first the mode, then its provider, then number and name with
 * the save button in the footer. All form state and the saving itself live in `usePayoutForm`;
 * this component only decides which steps are visible and hands typed text and presses to the
 * hook. A later step appears once the earlier ones are chosen and folded, so reopening an earlier
 * one hides what follows it. Giving up bypasses the hook and goes straight to `onCancel`.
 */
import { Pressable, Text } from 'react-native';

import type { PayoutMode, PayoutProfile } from '@/api/payoutProfiles';
import InputField from '@/components/InputField';
import ChannelBadge from '@/components/payments/ChannelBadge';
import PrimaryButton from '@/components/PrimaryButton';
import Screen from '@/components/Screen';
import { localizedCopy } from '@/content/localizedCopy';
import { channelName } from '@/content/moneyChannels';
import { useStayWhileEditing } from '@/hooks/useStayWhileEditing';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { countryCode } from '@/rules/currencies';
import { PAYOUT_ICONS, PAYOUT_MODES, PAYOUT_PROVIDERS } from '@/rules/payoutProviders';
import { themedStyles } from '@/theme/themedStyles';

import FoldedChoice from './FoldedChoice';
import { PAYOUT_CALLING_CODE, usePayoutForm } from './usePayoutForm';

/**
 * Also the argument of `usePayoutForm`, which takes everything except `onCancel`. The form itself
 * calls `onSaved` and `onPinNeeded`.
 */
export type PayoutEditorProps = {
  /** The mode that was chosen before the PIN. */
  firstMode: PayoutMode | null;
  /** What it returns happens only while the person is still here. */
  onSaved: (profile: PayoutProfile) => () => void;
  /** The PIN that opened the form no longer counts. */
  onPinNeeded: (mode: PayoutMode) => void;
  /**
   * Called directly by the cancel press, which is disabled while a save is running, so a person
   * can't give up halfway through a request.
   */
  onCancel: () => void;
};

/** The form behind the PIN. Only saving or giving up leads out of it. */
export default function PayoutEditor(props: PayoutEditorProps) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  // Needed only for the hint at the mobile number. The calling code stays +255 wherever the person
  // lives, so someone with another country code is told about that limit.
  const livesAbroad = countryCode(currentUser?.country) !== 'TZ';
  const styles = useStyles();
  const form = usePayoutForm(props);
  useStayWhileEditing();
  const { mode, modeOpen, provider, providerOpen, saving } = form;
  // Chooses between the phone and the account wording, and whether the number field has a calling
  // code in front. Each mode other than 'mobile' gets the account variant.
  const mobile = mode === 'mobile';
  // Guards both the fields and the save button, so nothing can be saved while a list is open. With
  // a provider chosen and its list reopened this turns false and the fields disappear, but the
  // typed number and name stay in the hook and are back once a provider is pressed.
  const complete = mode && !modeOpen && provider && !providerOpen;

  return (
    <Screen
      header={{ title: t('uiCopy.njiaZaMalipoKbcf1d8'), hideBack: true }}
      footer={
        complete ? (
          <PrimaryButton
            title={saving ? t('uiCopy.inahifadhiK622cd7') : t('uiCopy.hifadhiEndeleaKce21d3')}
            disabled={saving}
            onPress={form.save}
          />
        ) : null
      }
    >
      <Text style={styles.subtitle}>{t('uiCopy.chaguaNjiaUnayotakaKupokeleaMalipoKcafb73')}</Text>
      <Pressable
        accessibilityRole="button"
        aria-disabled={saving}
        disabled={saving}
        onPress={props.onCancel}
        style={styles.cancel}
      >
        <Text style={styles.cancelText}>{t('payout.profile.cancelEdit')}</Text>
      </Pressable>

      <FoldedChoice
        options={PAYOUT_MODES}
        titleOf={(option) => localizedCopy(`payout.${option}`)}
        iconOf={(option) => PAYOUT_ICONS[option]}
        chosen={mode}
        open={modeOpen}
        onChoose={form.chooseMode}
        onReopen={form.reopenModes}
        changeLabel={t('uiCopy.badiliMtandaoKf3a18e')}
      />
      {mode && !modeOpen ? (
        <>
          {mobile ? null : <Text style={styles.section}>{t('uiCopy.chaguaBankK4d1aac')}</Text>}
          <FoldedChoice<string>
            options={PAYOUT_PROVIDERS[mode]}
            titleOf={channelName}
            iconOf={(option) => <ChannelBadge channel={option} />}
            chosen={provider}
            open={providerOpen}
            onChoose={form.chooseProvider}
            onReopen={form.reopenProviders}
            changeLabel={mobile ? t('uiCopy.badiliProviderK40de62') : t('uiCopy.badiliBenkiK00c399')}
          />
        </>
      ) : null}
      {complete ? (
        <>
          <InputField
            ref={form.fields.of('number')}
            label={mobile ? t('uiCopy.nambaYaSimuK9511a0') : localizedCopy('payout.accountNumber')}
            hint={mobile && livesAbroad ? localizedCopy('payout.onlyTanzanian') : undefined}
            prefix={mobile ? PAYOUT_CALLING_CODE : undefined}
            placeholder={mobile ? '754123456' : '00123456789'}
            keyboardType="number-pad"
            value={form.number}
            onChangeText={form.typeNumber}
          />
          <InputField
            ref={form.fields.of('name')}
            // Only here can the bank be named.
            label={
              provider === 'other'
                ? localizedCopy('payout.holderAndBank')
                : t('uiCopy.accountHolderNameK403e35')
            }
            placeholder={t('uiCopy.jinaLaAkauntiK22d6e0')}
            autoCapitalize="words"
            value={form.name}
            onChangeText={form.typeName}
          />
        </>
      ) : null}
    </Screen>
  );
}

/**
 * The cancel text keeps a press area at least 44 high; the negative vertical margin takes back
 * part of the room this adds between its neighbours.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  subtitle: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
  cancel: { alignSelf: 'flex-end', minHeight: 44, justifyContent: 'center', marginVertical: -spacing.xs },
  cancelText: {
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.bold,
    color: colors.textSecondary,
  },
  section: {
    fontSize: typography.fontSize.md,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
}));
