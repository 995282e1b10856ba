/*
 * Asks the seller how the goods are sent, each answer deciding what is drawn next. Digital goods
 * lead to the ways of handing over; physical goods first ask whether the seller sends them alone,
 * and only then to the transport fields. The answers live in the form from `useShipment`, which
 * the components here read and change, while the report itself is made by whoever holds the form.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import ChoicePill from '@/components/ChoicePill';
import ChosenRow from '@/components/ChosenRow';
import { useHandOvers, type HandOver } from '@/components/deliveries/useHandOvers';
import InputField from '@/components/InputField';
import Revealed from '@/components/Revealed';
import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { nationalDigits } from '@/rules/phones';
import { themedStyles } from '@/theme/themedStyles';

import type { useShipment } from './useShipment';

/**
 * The days on offer, held in the shipment as plain numbers. 1 is shown as a translated word, the
 * others as text such as '3 Days'.
 */
const DAYS = [1, 2, 3, 5];

/**
 * Taken from what the hook returns, so a change there shows up here as a type error. The import is
 * for the type alone and adds nothing at run time.
 */
type FormProps = { form: ReturnType<typeof useShipment> };

/** One question at a time: what is sent, who carries it, and what the buyer needs to find it. */
export default function ShipmentForm({ form }: FormProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const { shipment, change, chooseType, askForAgent } = form;
  const { type, alone, choosing } = shipment;

  // Before the first answer `type` is empty, and the question shows whatever `choosing` says. When
  // the seller comes back to change an answer, `type` is still set and its pill is marked.
  if (choosing || !type) {
    return (
      <View style={styles.group}>
        <Text style={styles.question}>{t('uiCopy.deliveryTypeKa112fc')}</Text>
        <View style={styles.row}>
          <ChoicePill
            icon="💻"
            title={t('uiCopy.digitalServiceK2fa0b7')}
            selected={type === 'digital'}
            onPress={() => chooseType('digital')}
          />
          <ChoicePill
            icon="📦"
            title={t('uiCopy.physicalGoodsK7104b5')}
            selected={type === 'physical'}
            onPress={() => chooseType('physical')}
          />
        </View>
      </View>
    );
  }

  // The text joins the three answers that decide which fields appear, for example 'digital false
  // whatsapp'. Days, company and reference are left out, so `when` stays the same while the seller
  // types.
  return (
    <Revealed when={`${type} ${alone} ${shipment.handOver}`} style={styles.form}>
      <View style={styles.group}>
        <Text style={styles.question}>{t('uiCopy.deliveryTypeKa112fc')}</Text>
        <ChosenRow
          title={
            type === 'digital'
              ? localizedCopy('lang.seller.delivery.digitalService')
              : localizedCopy('lang.seller.delivery.physicalGoods')
          }
          changeLabel={t('uiCopy.badiliDeliveryTypeK8f65d9')}
          onChange={() => change({ choosing: true })}
        />
      </View>
      {type === 'digital' ? <HandOverFields form={form} /> : null}
      {type === 'physical' && alone ? <TransportFields form={form} /> : null}
      {type === 'physical' && !alone ? (
        <View style={styles.group}>
          <Text style={styles.question}>{t('uiCopy.unatakaKutumaVipiK3e0285')}</Text>
          <ChoicePill title={t('uiCopy.nitatumaMwenyeweKb10d86')} onPress={() => change({ alone: true })} />
          <ChoicePill
            title={t('uiCopy.vumaroInisaidieKutumaKc9b03b')}
            busy={form.askingForAgent}
            onPress={askForAgent}
          />
        </View>
      ) : null}
    </Revealed>
  );
}

/**
 * For physical goods that the seller sends alone. Its `reference` is the same entry that
 * `HandOverFields` fills for digital goods; the two are not drawn together, but a value still held
 * would show in either.
 */
function TransportFields({ form: { shipment, change, fields } }: FormProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  return (
    <>
      <View style={styles.group}>
        <Text style={styles.question}>{t('uiCopy.atapokeaLiniKa546af')}</Text>
        <View style={styles.row}>
          {DAYS.map((days) => (
            <ChoicePill
              key={days}
              title={days === 1 ? t('uiCopy.keshoK9ca0c7') : `${days} Days`}
              selected={days === shipment.days}
              onPress={() => change({ days })}
            />
          ))}
        </View>
      </View>
      <InputField
        ref={fields.of('company')}
        label={t('uiCopy.kampuniNjiaYaUsafirishajiK4eff1b')}
        placeholder={t('uiCopy.mfanoDhlBusBodabodaK700c2a')}
        value={shipment.company}
        autoCapitalize="words"
        onChangeText={(company) => change({ company })}
      />
      <InputField
        ref={fields.of('reference')}
        label={t('uiCopy.trackingNumberReferenceK7938ad')}
        placeholder={t('uiCopy.wekaNambaYaMzigoRisitiKc99a0b')}
        value={shipment.reference}
        onChangeText={(reference) => change({ reference })}
      />
    </>
  );
}

/**
 * Works in two steps: a list of the ways to hand over, then the chosen way as one row with a
 * single reference field whose label, hint, prefix and keyboard come from that way.
 */
function HandOverFields({ form: { shipment, change, fields } }: FormProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const handOvers = useHandOvers();
  // Kept here and not in the shipment, so it starts as true at each mount. Opening the type
  // question takes this component away; after it the list shows again, with a way still held in
  // the shipment marked as selected.
  const [choosing, setChoosing] = useState(true);
  const chosen = shipment.handOver;
  // Without a chosen way there are no texts, and the list shows even if `choosing` is false.
  const texts = chosen && handOvers[chosen];

  function choose(handOver: HandOver) {
    // What was typed belongs to the way it was typed for, so the reference is emptied in the same
    // change: digits for 'whatsapp' must not stay behind as the reference of another way. Choosing
    // the same way again empties it too.
    change({ handOver, reference: '' });
    setChoosing(false);
  }

  // For 'whatsapp' the typed text goes through `nationalDigits` with '+255' and 9 before it is
  // held, so the field shows the result and not the raw typing. For the other ways it is held as
  // typed.
  return (
    <View style={styles.group}>
      <Text style={styles.question}>{t('uiCopy.modeOfDeliveryKde8570')}</Text>
      {choosing || !texts ? (
        (Object.keys(handOvers) as HandOver[]).map((name) => (
          <ChoicePill
            key={name}
            title={handOvers[name].title}
            selected={name === chosen}
            onPress={() => choose(name)}
          />
        ))
      ) : (
        <>
          <ChosenRow
            title={texts.title}
            changeLabel={t('uiCopy.badiliModeOfDeliveryKf8cb71')}
            onChange={() => setChoosing(true)}
          />
          <View style={styles.reference}>
            <InputField
              ref={fields.of('reference')}
              label={texts.label}
              hint={texts.hint}
              prefix={texts.prefix}
              placeholder={texts.placeholder}
              keyboardType={texts.keyboardType}
              value={shipment.reference}
              onChangeText={(typed) =>
                change({ reference: chosen === 'whatsapp' ? nationalDigits(typed, '+255', 9) : typed })
              }
            />
          </View>
        </>
      )}
    </View>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  form: { gap: spacing.md },
  group: { gap: spacing.xs },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  question: { fontSize: typography.fontSize.base, fontWeight: '800', color: colors.text },
  reference: { marginTop: spacing.xs },
}));
