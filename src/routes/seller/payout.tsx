/*
 * Shows where the person's payouts go and lets them change it after a PIN check. One step value
 * drives the screen: 'look' shows the saved profile or the list of modes, 'pin' lays the PIN
 * question over it, and 'edit' puts the editor in place of the whole screen. A saved profile goes
 * straight into the query's data, so the way back to 'look' shows it without another read.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { Text } from 'react-native';

import { getMyPayoutProfile, type PayoutMode, type PayoutProfile } from '@/api/payoutProfiles';
import LoadState from '@/components/LoadState';
import PaymentItem from '@/components/payments/PaymentItem';
import PayoutEditor from '@/components/payouts/PayoutEditor';
import SavedPayoutProfile from '@/components/payouts/SavedPayoutProfile';
import Screen from '@/components/Screen';
import PinVerificationModal from '@/components/session/PinVerificationModal';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { PAYOUT_ICONS, PAYOUT_MODES } from '@/rules/payoutProviders';
import { firstParam } from '@/rules/routeParams';
import { themedStyles } from '@/theme/themedStyles';

/** Where a person's money goes: seen by anybody who holds the phone, changed only with the PIN. */
export default function SellerPayoutScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const from = firstParam(useLocalSearchParams().from);
  // Undefined means that no answer is there yet and shows the load state. Any other empty value
  // means that nothing is saved, and leads to the list of modes.
  const {
    data: profile,
    setData,
    ...reading
  } = useScreenQuery({
    queryKey: ['payout profile', currentUser?.id],
    queryFn: getMyPayoutProfile,
    onReturn: 'stay',
  });
  const [step, setStep] = useState<'look' | 'pin' | 'edit'>('look');
  /** Chosen before the PIN was asked, so that the form opens with it. */
  const [mode, setMode] = useState<PayoutMode | null>(null);
  const styles = useStyles();

  // Null stands for editing the saved profile without picking a mode first. The editor gets this
  // function too, as onPinNeeded: calling it takes the editor off the screen, and the mode it
  // passes is what the next editor opens with.
  function askPin(chosen: PayoutMode | null) {
    setMode(chosen);
    setStep('pin');
  }

  // Returns the next move instead of making it, which leaves the moment to the editor. That move
  // does something only if the route came with from set to 'shipment'; otherwise the person stays
  // with the saved profile.
  function showSaved(saved: PayoutProfile) {
    setData(saved);
    setStep('look');
    return () => {
      // The sale that led here goes on: with the sum, the fee and the date of the payout.
      if (from === 'shipment') instantReplace('/seller/waiting');
    };
  }

  // Must stay below all the hooks, since React needs them to run in the same order on every
  // render.
  if (step === 'edit') {
    return (
      <PayoutEditor
        firstMode={mode}
        onSaved={showSaved}
        onPinNeeded={askPin}
        onCancel={() => setStep('look')}
      />
    );
  }

  // The saved profile is drawn only in 'look'. During 'pin' the list of modes therefore stands
  // behind the question, even for a person who has a profile.
  return (
    <Screen header={{ title: t('uiCopy.njiaZaMalipoKbcf1d8') }}>
      {profile === undefined ? (
        <LoadState
          {...reading}
          failedTitle={t('payout.profile.loadError')}
          skeleton={<Skeleton shape="facts" count={4} />}
        />
      ) : profile && step === 'look' ? (
        <SavedPayoutProfile profile={profile} onEdit={() => askPin(null)} />
      ) : (
        <>
          <Text style={styles.subtitle}>{t('uiCopy.chaguaNjiaUnayotakaKupokeleaMalipoKcafb73')}</Text>
          {PAYOUT_MODES.map((entry) => (
            <PaymentItem
              key={entry}
              icon={PAYOUT_ICONS[entry]}
              title={localizedCopy(`payout.${entry}`)}
              onPress={() => askPin(entry)}
            />
          ))}
        </>
      )}
      <PinVerificationModal
        visible={step === 'pin'}
        purpose="payout_profile_edit"
        title={t('payout.profile.pinTitle')}
        message={t('uiCopy.ingizaPinYakoYaVumaroKuthibitishaTaarifaK2f7f7d')}
        confirmLabel={localizedCopy('manual.continue')}
        cancelLabel={t('common.actions.cancel')}
        onVerified={() => setStep('edit')}
        onCancel={() => setStep('look')}
      />
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  subtitle: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
