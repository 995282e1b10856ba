/*
 * Takes a seller from two places to an agent and on to an order for the delivery. One booking
 * hook, called at the top, holds the answers, the agents found and the agent chosen, and which of
 * the three views is drawn follows from it alone. There is no navigation between search and form:
 * choosing an agent opens the form, and unsetting the agent leads back. Both views write into the
 * same entries, so the places typed in the search are already in the form.
 */
import { ActivityIndicator, Text, View } from 'react-native';

import type { Transaction } from '@/api/transactions';
import { instantBack } from '@/hooks/navigation';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import Checkbox from '../accounts/Checkbox';
import ContinueButton from '../ContinueButton';
import EmptyList from '../EmptyList';
import InputField from '../InputField';
import Screen from '../Screen';

import AgentList from './AgentList';
import { useAgentBooking } from './useAgentBooking';

/**
 * The views get the whole booking as it comes from the hook and keep no copy of what is typed.
 */
type BookingProps = { booking: ReturnType<typeof useAgentBooking> };

/** Two questions find the agents who go there; one form gives the parcel to one of them. */
export default function BookAgent({ transaction }: { transaction: Transaction }) {
  // The hook is called here and not in the views, because those unmount when one makes way for
  // another and would take the answers with them.
  const booking = useAgentBooking(transaction);
  // Has to come before the check on the agent: until the booking is available, neither view is
  // drawn.
  if (!booking.available) return <Asking />;
  return booking.agent ? <OrderForm booking={booking} /> : <AgentSearch booking={booking} />;
}

/**
 * Keeps the header with the same title as the views that follow, so that only the content changes
 * when the wait is over.
 */
function Asking() {
  const { t } = useContentConfig();
  const { colors } = useTheme().theme;
  const styles = useStyles();
  return (
    <Screen header={{ title: t('uiCopy.vumaroDeliveryKbe72a8') }}>
      <View style={styles.center}>
        <ActivityIndicator size="large" color={colors.primary} />
      </View>
    </Screen>
  );
}

function AgentSearch({ booking }: BookingProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // `agents` has three states: missing as long as there is no result, empty when nobody was found,
  // and filled. The view below depends on telling the first two apart.
  const { agents, entries, searching } = booking;
  // Trimmed copies for the agent list only. The fields keep the raw text, as a trimmed value would
  // swallow the space between two words while it is being typed.
  const pickupLocation = entries.pickupLocation.trim();
  const destination = entries.destination.trim();

  // With agents on the screen the search button is gone; with none found it stays, so that other
  // places can be tried. `agents?.length === 0` is false while `agents` is missing, which keeps
  // the empty notice away before a search. The action of that notice leaves the booking
  // altogether. Places are changed through `changePlace` and not `change`, here as in the form.
  return (
    <Screen
      header={{ title: t('uiCopy.vumaroDeliveryKbe72a8') }}
      footer={
        // Once there are agents, choosing one is what comes next.
        agents?.length ? null : (
          <ContinueButton
            title={t('uiCopy.tafutaAgentKc0c2c7')}
            loading={searching}
            onPress={booking.search}
          />
        )
      }
    >
      <View style={styles.texts}>
        <Text accessibilityRole="header" style={styles.title}>
          {t('uiCopy.tutafutieAgentK60be09')}
        </Text>
        <Text style={styles.message}>{t('uiCopy.jibuMaswaliMawiliTuK33a1a9')}</Text>
      </View>
      <View>
        <InputField
          label={t('uiCopy.upoWapiK4a0a7f')}
          placeholder={t('uiCopy.mfanoKariakooDarEsSalaamK5c80a7')}
          value={entries.pickupLocation}
          maxLength={180}
          autoCapitalize="words"
          onChangeText={(typed) => booking.changePlace({ pickupLocation: typed })}
        />
        <Text style={styles.hint}>{t('uiCopy.jazaJinaMaarufuLaEneoK7d48b1')}</Text>
        <InputField
          label={t('uiCopy.mzigoUnaendaWapiK5199e4')}
          placeholder={t('uiCopy.mfanoDodomaMjiniKe47630')}
          value={entries.destination}
          maxLength={180}
          autoCapitalize="words"
          onChangeText={(typed) => booking.changePlace({ destination: typed })}
        />
      </View>
      {agents && agents.length > 0 ? (
        <AgentList
          title={t('uiCopy.chaguaAgentKa22d9c')}
          agents={agents}
          pickupLocation={pickupLocation}
          destination={destination}
          onChoose={booking.chooseAgent}
        />
      ) : null}
      {agents?.length === 0 ? (
        <EmptyList
          icon="🛵"
          title={t('delivery.seller.noMatchingAgentTitle')}
          message={t('delivery.seller.noMatchingAgentMessage')}
          action={{ title: t('uiCopy.tumaMwenyeweK4a6e42'), onPress: () => instantBack() }}
        />
      ) : null}
    </Screen>
  );
}

/**
 * Drawn only while an agent is chosen; `agent?.name` merely satisfies the type, which allows for
 * none.
 */
function OrderForm({ booking }: BookingProps) {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const styles = useStyles();
  // `changePlace` is for the destination and `change` for all other entries. A new field for a
  // place belongs with the first.
  const { agent, entries, change, changePlace, ordering } = booking;

  // Going back does not leave the screen but unsets the agent, which makes BookAgent draw the
  // search again. The seller's name comes from the account, with a general word if it is blank,
  // and cannot be edited. Nor can the pickup place, which is changed in the search. The
  // destination stays open to correction. The order button is off until the box at the bottom is
  // ticked.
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
      <View style={styles.texts}>
        <Text accessibilityRole="header" style={styles.title}>
          {t('uiCopy.fomuYaOdaK86276f')}
        </Text>
        <Text style={styles.message}>
          {t('uiCopy.agentKe57732')} {agent?.name}
        </Text>
      </View>

      <View>
        <Text style={styles.section}>{t('uiCopy.taarifaZaAnayemtumaMzigoK4d3dfc')}</Text>
        <InputField
          label={t('uiCopy.jinaLaSellerKa15cbd')}
          value={currentUser?.fullName.trim() || t('uiCopy.sellerKec3ef0')}
          editable={false}
        />
        <InputField
          label={t('uiCopy.nambaYaMawasilianoKba0ca0')}
          placeholder={t('uiCopy.mfano0712345678Ka089b4')}
          value={entries.sellerContactPhone}
          maxLength={16}
          keyboardType="phone-pad"
          onChangeText={(sellerContactPhone) => change({ sellerContactPhone })}
        />
        <InputField
          label={t('uiCopy.eneoLaKuchukuaMzigoK7e6d85')}
          value={entries.pickupLocation.trim()}
          editable={false}
        />
      </View>

      <View>
        <Text style={styles.section}>{t('uiCopy.taarifaZaMpokeajiK77df32')}</Text>
        <InputField
          label={t('uiCopy.jinaKamiliLaMpokeajiK5ac0d9')}
          placeholder={t('uiCopy.andikaJinaLaMpokeajiKf7448b')}
          value={entries.receiverName}
          maxLength={120}
          autoCapitalize="words"
          onChangeText={(receiverName) => change({ receiverName })}
        />
        <InputField
          label={t('uiCopy.nambaYaSimuYaMpokeajiK5f44bf')}
          placeholder={t('uiCopy.mfano0712345678Ka089b4')}
          value={entries.receiverPhone}
          maxLength={16}
          keyboardType="phone-pad"
          onChangeText={(receiverPhone) => change({ receiverPhone })}
        />
        <InputField
          label={t('uiCopy.ainaYaMzigoK49f9c0')}
          placeholder={t('uiCopy.mfanoNguoKc67186')}
          value={entries.cargoType}
          maxLength={120}
          autoCapitalize="sentences"
          onChangeText={(cargoType) => change({ cargoType })}
        />
        <InputField
          label={t('uiCopy.eneoDestinationKb0ee09')}
          placeholder={t('uiCopy.mfanoDodomaMjiniKe47630')}
          value={entries.destination}
          maxLength={180}
          autoCapitalize="words"
          onChangeText={(destination) => changePlace({ destination })}
        />
        <InputField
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
 * `center` grows to the full height so that the spinner stands in the middle. The negative margin
 * of `hint` pulls it up towards the field it explains, and its bottom margin restores the distance
 * to the next one.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  center: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  texts: { gap: spacing.xxs, paddingBottom: spacing.xs },
  title: { fontSize: 26, lineHeight: 34, fontWeight: '900', color: colors.text },
  message: { fontSize: typography.fontSize.md, color: colors.textSecondary },
  hint: { marginTop: -12, marginBottom: 18, fontSize: typography.fontSize.xs, color: colors.textMuted },
  section: {
    marginBottom: spacing.sm,
    fontSize: typography.fontSize.lg,
    fontWeight: '800',
    color: colors.text,
  },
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
