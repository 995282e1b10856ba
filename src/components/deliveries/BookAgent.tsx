/*
 * Walks a seller through booking an agent for a parcel. BookAgent holds the useAgentBooking result
 * and hands it to one of three screens: a spinner until booking is available, the search while no
 * agent is chosen, and the order form once one is. Choosing in AgentList moves forward,
 * chooseAgent(null) moves back. Search and form edit the same entries, so the places typed for the
 * search reappear in the form.
 */
import { Keyboard, Text, View } from 'react-native';

import type { Transaction } from '@/api/transactions';
import Checkbox from '@/components/accounts/Checkbox';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import ContinueButton from '@/components/ContinueButton';
import EmptyList from '@/components/EmptyList';
import Revealed from '@/components/Revealed';
import Screen from '@/components/Screen';
import Spinner from '@/components/Spinner';
import Intro from '@/components/transactions/Intro';
import { instantBack } from '@/hooks/navigation';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { phoneInput } from '@/rules/phones';
import { themedStyles } from '@/theme/themedStyles';

import AgentList from './AgentList';
import { useAgentBooking } from './useAgentBooking';

type BookingProps = { booking: ReturnType<typeof useAgentBooking> };

/** Two questions find the agents who go there; one form gives the parcel to one of them. */
export default function BookAgent({ transaction }: { transaction: Transaction }) {
  // Called here, above the screens, because state kept inside a screen would be lost when another
  // takes its place.
  const booking = useAgentBooking(transaction);
  // Comes before the agent is looked at, so neither search nor form appears until the booking is
  // available.
  if (!booking.available) return <Asking />;
  return booking.agent ? <OrderForm booking={booking} /> : <AgentSearch booking={booking} />;
}

/**
 * Has no footer, so there is no button to start a search while the answer is awaited.
 */
function Asking() {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <Screen header={{ title: t('uiCopy.vumaroDeliveryKbe72a8') }}>
      <View style={styles.center}>
        <Spinner large />
      </View>
    </Screen>
  );
}

function AgentSearch({ booking }: BookingProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { agents, entries, searching } = booking;
  // Trimmed for the result cards only; the inputs keep the raw text, otherwise a space typed
  // between two words would vanish at once.
  const pickupLocation = entries.pickupLocation.trim();
  const destination = entries.destination.trim();
  // Title, loading and action are shared, so the primary button before a search and the secondary
  // one after it behave alike.
  const search = {
    title: t('uiCopy.tafutaAgentKc0c2c7'),
    loading: searching,
    onPress: () => {
      // It would hide who is found.
      Keyboard.dismiss();
      // Takes no arguments: the places come from the booking's own entries.
      booking.search();
    },
  };

  // agents has three cases. No value means no result yet, and neither list nor message appears. An
  // empty array is still truthy, so it brings the secondary button and the EmptyList, whose action
  // goes back. A filled one brings AgentList, where choosing an agent opens the form.
  return (
    <Screen
      header={{ title: t('uiCopy.vumaroDeliveryKbe72a8') }}
      footer={
        // After a search, its result holds what comes next.
        agents ? <AppButton variant="secondary" {...search} /> : <ContinueButton {...search} />
      }
    >
      <Intro title={t('uiCopy.tutafutieAgentK60be09')} message={t('uiCopy.jibuMaswaliMawiliTuK33a1a9')} />
      <View style={styles.fields}>
        <AppInput
          label={t('uiCopy.upoWapiK4a0a7f')}
          helperText={t('uiCopy.jazaJinaMaarufuLaEneoK7d48b1')}
          placeholder={t('uiCopy.mfanoKariakooDarEsSalaamK5c80a7')}
          value={entries.pickupLocation}
          maxLength={180}
          autoCapitalize="words"
          onChangeText={(typed) => booking.changePlace({ pickupLocation: typed })}
        />
        <AppInput
          label={t('uiCopy.mzigoUnaendaWapiK5199e4')}
          placeholder={t('uiCopy.mfanoDodomaMjiniKe47630')}
          value={entries.destination}
          maxLength={180}
          autoCapitalize="words"
          onChangeText={(typed) => booking.changePlace({ destination: typed })}
        />
      </View>
      {agents ? (
        <Revealed when={!searching} style={styles.found}>
          {agents.length > 0 ? (
            <AgentList
              title={t('uiCopy.chaguaAgentKa22d9c')}
              agents={agents}
              pickupLocation={pickupLocation}
              destination={destination}
              onChoose={booking.chooseAgent}
            />
          ) : (
            <EmptyList
              icon="🛵"
              title={t('delivery.seller.noMatchingAgentTitle')}
              message={t('delivery.seller.noMatchingAgentMessage')}
              action={{ title: t('uiCopy.tumaMwenyeweK4a6e42'), onPress: () => instantBack() }}
            />
          )}
        </Revealed>
      ) : null}
    </Screen>
  );
}

/**
 * Filled in for the chosen agent. The pickup place is read-only, and going back to the search is
 * how to change it; the destination stays editable and still goes through changePlace, as it does
 * there. The other entries go through change, with just the altered field.
 */
function OrderForm({ booking }: BookingProps) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const styles = useStyles();
  // agent may be null by its type, hence agent?.name below, although BookAgent renders this form
  // only with one.
  const { agent, entries, change, changePlace, ordering } = booking;

  // Back is overridden to drop the agent and return to the search instead of leaving the booking.
  // The order button stays disabled until the acknowledgement is ticked; no other entry is checked
  // here. Phone numbers pass through phoneInput before they are stored, so the field shows its
  // result, not the raw typing. A blank account name is displayed as 'Seller', which does not
  // enter the entries.
  return (
    <Screen
      header={{ title: t('uiCopy.vumaroDeliveryKbe72a8'), onBack: () => booking.chooseAgent(null) }}
      footer={
        <ContinueButton
          title={t('uiCopy.tumaOdaK871280')}
          loading={ordering}
          disabled={!entries.acknowledged}
          onPress={booking.order}
        />
      }
    >
      <Intro title={t('uiCopy.fomuYaOdaK86276f')} message={`${t('uiCopy.agentKe57732')} ${agent?.name}`} />

      <View style={styles.fields}>
        <Text style={styles.section}>{t('uiCopy.taarifaZaAnayemtumaMzigoK4d3dfc')}</Text>
        <AppInput
          label={t('uiCopy.jinaLaSellerKa15cbd')}
          value={currentUser?.fullName.trim() || 'Seller'}
          editable={false}
        />
        <AppInput
          label={t('uiCopy.nambaYaMawasilianoKba0ca0')}
          placeholder={t('uiCopy.mfano0712345678Ka089b4')}
          value={entries.sellerContactPhone}
          keyboardType="phone-pad"
          onChangeText={(typed) => change({ sellerContactPhone: phoneInput(typed) })}
        />
        <AppInput
          label={t('uiCopy.eneoLaKuchukuaMzigoK7e6d85')}
          value={entries.pickupLocation.trim()}
          editable={false}
        />
      </View>

      <View style={styles.fields}>
        <Text style={styles.section}>{t('uiCopy.taarifaZaMpokeajiK77df32')}</Text>
        <AppInput
          label={t('uiCopy.jinaKamiliLaMpokeajiK5ac0d9')}
          placeholder={t('uiCopy.andikaJinaLaMpokeajiKf7448b')}
          value={entries.receiverName}
          maxLength={120}
          autoCapitalize="words"
          onChangeText={(receiverName) => change({ receiverName })}
        />
        <AppInput
          label={t('uiCopy.nambaYaSimuYaMpokeajiK5f44bf')}
          placeholder={t('uiCopy.mfano0712345678Ka089b4')}
          value={entries.receiverPhone}
          keyboardType="phone-pad"
          onChangeText={(typed) => change({ receiverPhone: phoneInput(typed) })}
        />
        <AppInput
          label={t('uiCopy.ainaYaMzigoK49f9c0')}
          placeholder={t('uiCopy.mfanoNguoKc67186')}
          value={entries.cargoType}
          maxLength={120}
          autoCapitalize="sentences"
          onChangeText={(cargoType) => change({ cargoType })}
        />
        <AppInput
          label={t('uiCopy.eneoDestinationKb0ee09')}
          placeholder={t('uiCopy.mfanoDodomaMjiniKe47630')}
          value={entries.destination}
          maxLength={180}
          autoCapitalize="words"
          onChangeText={(destination) => changePlace({ destination })}
        />
        <AppInput
          label={t('uiCopy.maelekezoMafupiYaKufikishaIdadiKc870fb')}
          placeholder={t('uiCopy.mfanoBox2PigaSimuUkifikaKf556ac')}
          value={entries.deliveryInstructions}
          maxLength={300}
          multiline
          onChangeText={(deliveryInstructions) => change({ deliveryInstructions })}
        />
      </View>

      <View style={styles.warning}>
        <Text style={styles.warningText}>{t('uiCopy.muhimuUsimpeAgentFedhaYoyoteYaUsafiriKbfa18a')}</Text>
        <Checkbox
          label={t('uiCopy.nimeelewaNaSitamlipaAgentMojaKwaMojaK4b7c3b')}
          checked={entries.acknowledged}
          onChange={(acknowledged) => change({ acknowledged })}
        />
      </View>
    </Screen>
  );
}

/**
 * center and found grow to fill the free height, which lets the spinner stand in the middle and
 * gives the result area room.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  center: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  fields: { gap: spacing.md },
  found: { flexGrow: 1 },
  section: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  warning: {
    gap: spacing.sm,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.warning,
    backgroundColor: colors.warningSoft,
  },
  warningText: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    fontWeight: '600',
    color: colors.warning,
  },
}));
