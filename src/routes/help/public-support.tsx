/*
 * Takes a support request from somebody who is not signed in and shows the ticket number once it
 * is sent. The form may start filled in, from the assistant's handoff or from route parameters.
 * The typed texts are kept raw in one record, and the readable phone numbers are derived from them
 * on each render. submit checks these in order and gives the request to usePublicTicket, whose
 * state then decides what is locked and whether the confirmation replaces the form.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { Text } from 'react-native';

import AppButton from '@/components/AppButton';
import AppInput, { type AppInputProps } from '@/components/AppInput';
import Card from '@/components/Card';
import { ChoiceField } from '@/components/FormKit';
import Screen from '@/components/Screen';
import { consumeAiSupportHandoff, handoffText } from '@/components/support/aiSupportHandoff';
import Explanation from '@/components/support/Explanation';
import PublicTicketSent from '@/components/support/PublicTicketSent';
import ScreenshotField from '@/components/support/ScreenshotField';
import { usePublicTicket } from '@/components/support/usePublicTicket';
import { useScreenshot } from '@/components/support/useScreenshot';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useHomePath } from '@/hooks/useHomePath';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { readLoginPhone } from '@/rules/phones';
import { firstParam } from '@/rules/routeParams';
import {
  containsSecretCredential,
  FORGOT_PIN,
  LOST_NUMBERS,
  PRELOGIN_CATEGORIES,
  type PreloginSupportCategory,
} from '@/rules/support';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Typed as a full Record, so a category added to PreloginSupportCategory without a label fails to
 * compile. The keys are the values sent with the ticket; only the label is translated.
 */
const CATEGORY_LABELS: Record<PreloginSupportCategory, CopyKey> = {
  'Nimesahau PIN': 'manual.supportForgotPin',
  'PIN imefungwa': 'manual.supportPinLocked',
  'Nimeshindwa kuingia': 'manual.supportCannotLogin',
  'Namba imezuiwa': 'manual.supportNumberBlocked',
  'App haifunguki': 'manual.supportAppNotOpening',
  'Sina access na namba zangu': 'manual.supportNoNumbers',
  'Tatizo jingine': 'manual.supportOther',
};

/**
 * Names the entries of texts and the targets for focus alike, so a refused field and its stored
 * text share one name.
 */
type Field = 'phone' | 'oldSecond' | 'newPhone' | 'name' | 'description';

const LONGEST_DESCRIPTION = 2000;

/** Where somebody who cannot sign in writes to support. */
export default function PublicSupportScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  const home = useHomePath();
  const params = useLocalSearchParams();
  // The function itself is passed, so it runs in the first render and not on later ones. The
  // handoff is then held here, because submit still needs its token.
  const [handoff] = useState(consumeAiSupportHandoff);
  // A handoff outranks the route's category. Its summary is searched for "pin" as a whole word in
  // either case: "Forgot PIN" picks the forgotten PIN, "shipping" does not and gives the general
  // category. A route value must equal a known category exactly, otherwise the forgotten PIN is
  // chosen.
  const [category, setCategory] = useState<PreloginSupportCategory>(() => {
    if (handoff) return /\bpin\b/i.test(handoff.summary) ? FORGOT_PIN : 'Tatizo jingine';
    return PRELOGIN_CATEGORIES.find((one) => one === firstParam(params.category)) ?? FORGOT_PIN;
  });
  const [texts, setTexts] = useState<Record<Field, string>>(() => ({
    phone: firstParam(params.phone),
    oldSecond: '',
    newPhone: '',
    name: '',
    description: handoff ? handoffText(handoff) : '',
  }));
  const fields = useFieldFocus<Field>();
  const picture = useScreenshot('public-support');
  const ticket = usePublicTicket();

  const lostNumbers = category === LOST_NUMBERS;
  // An empty string stands for a number that could not be read, which is why the checks below
  // simply test for truth.
  const phone = phoneIn(texts.phone);
  const newPhone = phoneIn(texts.newPhone);
  const oldSecond = phoneIn(texts.oldSecond);
  const name = texts.name.trim();
  const message = texts.description.trim();

  // All hooks are called above this return. One placed below it would be skipped once the ticket
  // is sent, and React requires the same hooks in the same order on each render.
  if (ticket.sentTicket) {
    return (
      <PublicTicketSent
        ticketNumber={ticket.sentTicket}
        category={category}
        phone={texts.phone}
        newPhone={newPhone}
      />
    );
  }

  // Stops at the first field refused, so the person mends one thing at a time. The same function
  // serves the retry of a screenshot; the locked fields still hold values that passed these
  // checks.
  function submit() {
    if (!phone) return fields.refuse('phone', 'lit.fbe30d338c', 'support.phoneNeeded');
    if (message.length < 5) return fields.refuse('description', 'lit.c7135fc713', 'lit.c840c6b601');
    if (lostNumbers && name.length < 3) return fields.refuse('name', 'lit.b49e4e74c9', 'lit.e3b3d5fd6e');
    // A new number is needed only when the old ones are lost, and it must differ from the old one.
    // They are compared as read by phoneIn, not as typed. If newPhone has a value at this point it
    // must equal phone, so the second copy key can be chosen from that alone.
    if (lostNumbers && (!newPhone || newPhone === phone)) {
      const mend = newPhone ? 'support.numberKept' : 'lit.d08d358833';
      return fields.refuse('newPhone', 'lit.2fb969dc8f', mend);
    }
    // The second old number is optional: left blank it passes, but something typed that cannot be
    // read is refused instead of being dropped unnoticed.
    if (lostNumbers && texts.oldSecond.trim() && !oldSecond) {
      return fields.refuse('oldSecond', 'lit.9b197e46ea', 'lit.444db7be06');
    }
    // Checks the trimmed description before submission, so a message in which a secret is
    // recognised is turned back to its field and not sent.
    if (containsSecretCredential(message)) {
      return fields.refuse('description', 'lit.f02158a0e5', 'lit.f9cc18db53');
    }
    // Spreading a false or empty value adds no keys, so the extra numbers go along for lost
    // numbers alone and the token only when the handoff had one. Numbers typed before the category
    // was changed stay in texts but are not sent.
    ticket.submit(
      {
        category,
        phone,
        name,
        message,
        ...(lostNumbers && { previousSecondaryPhone: oldSecond, newPhone }),
        ...(handoff?.publicIntentToken && { aiEscalationToken: handoff.publicIntentToken }),
      },
      picture.screenshot,
    );
  }

  // What support holds already can no longer be changed here.
  const locked = ticket.sending || ticket.pendingTicket !== undefined;
  // Gives each input its shared props. The fields differ in label and limits, while focus, value
  // and locking are wired the same way.
  const field = (of: Field): AppInputProps => ({
    ref: fields.of(of),
    value: texts[of],
    editable: !locked,
    // Merges into the latest record, so a change to one field keeps the others.
    onChangeText: (typed) => setTexts((held) => ({ ...held, [of]: typed })),
  });
  const phoneField = (of: Field): AppInputProps => ({
    ...field(of),
    keyboardType: 'phone-pad',
    maxLength: 20,
  });

  // While a ticket waits for its screenshot, the button's title turns to trying again and a card
  // names the ticket. The picture field is disabled during sending but not by the waiting ticket,
  // so another picture can be picked before the retry.
  return (
    <Screen
      header={{ title: t('helpCenter.contactSupportButton'), fallbackHref: home }}
      footer={
        <AppButton
          title={t(
            ticket.pendingTicket ? 'uiCopy.jaribuKutumaScreenshotTenaK9e58bd' : 'uiCopy.tumaUjumbeK96d9cf',
          )}
          loading={ticket.sending}
          onPress={submit}
        />
      }
    >
      <Explanation
        title={t('helpCenter.prelogin.title')}
        text={t('uiCopy.tumaTatizoLaPinAuLoginBilaK4ac839')}
      />
      <AppButton
        title={t('uiCopy.tayariNinaTicketYaAccountRecoveryK1bf64f')}
        variant="secondary"
        size="sm"
        disabled={ticket.sending}
        onPress={() => instantPush('/help/account-recovery')}
      />
      <ChoiceField
        label={t('uiCopy.ainaYaTatizoK12b4b5')}
        options={PRELOGIN_CATEGORIES.map((value) => ({
          value,
          label: localizedCopy(CATEGORY_LABELS[value]),
        }))}
        value={category}
        disabled={locked}
        onChange={setCategory}
      />
      <AppInput
        {...phoneField('phone')}
        label={t(
          lostNumbers
            ? 'uiCopy.nambaKuuYaZamaniYaVumaroK36361d'
            : 'uiCopy.nambaYaSimuInayotumikaVumaroK90c269',
        )}
        placeholder={t('uiCopy.mfano0712345678Ka089b4')}
        helperText={localizedCopy('signIn.abroad')}
      />
      {lostNumbers ? (
        <>
          <AppInput
            {...phoneField('oldSecond')}
            label={t('uiCopy.nambaYaPiliYaZamaniKamaUnaikumbukaK59b56c')}
            placeholder={t('uiCopy.mfano0754321098Ka095ae')}
          />
          <AppInput
            {...phoneField('newPhone')}
            label={t('uiCopy.nambaMpyaUtakayotumiaKuingiaKc08430')}
            placeholder={t('uiCopy.mfano0765432109K48eb48')}
          />
        </>
      ) : null}
      <AppInput
        {...field('name')}
        label={lostNumbers ? `${localizedCopy('lit.60d31705c7')} *` : t('uiCopy.jinaSiLazimaK44cd34')}
        placeholder={t('uiCopy.jinaLakoK5c9ab4')}
        maxLength={100}
      />
      <AppInput
        {...field('description')}
        label={t('uiCopy.maelezoYaTatizoK462313')}
        placeholder={t('uiCopy.elezaKilichotokeaNaUjumbeWaErrorUlioonaK494ef0')}
        helperText={`${texts.description.length}/${LONGEST_DESCRIPTION}`}
        multiline
        maxLength={LONGEST_DESCRIPTION}
      />
      {ticket.pendingTicket && picture.screenshot ? (
        <Card selected>
          <Text style={styles.text}>
            {t('uiCopy.ticketKa7677e')} {ticket.pendingTicket}{' '}
            {t('uiCopy.tayariImepokelewaScreenshotBadoHaijatumwaBonyezaKitufeK877d0a')}
          </Text>
        </Card>
      ) : null}
      <ScreenshotField field={picture} disabled={ticket.sending} />
      <Text style={styles.notice}>🔒 {t('security.accountRecovery.notice')}</Text>
    </Screen>
  );
}

/**
 * Turns a missing reading into an empty string, so callers deal with one kind of "no number".
 * Being a const, it is not usable until the module has loaded, which is early enough because it is
 * called during rendering.
 */
const phoneIn = (typed: string) => readLoginPhone(typed).phone ?? '';

const useStyles = themedStyles(({ colors, typography }) => ({
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  notice: {
    fontSize: typography.fontSize.xs,
    lineHeight: typography.lineHeight.xs,
    color: colors.textMuted,
  },
}));
