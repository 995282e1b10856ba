/*
 * Lets the signed-in user replace the account PIN by typing the new one twice and the current one
 * once. The three values sit in one state object, and field builds the props that tie each input
 * to its entry. submit checks them locally and only then runs change, which calls the service,
 * clears the inputs and returns the closing alert.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { changeAccountPin, PinChangeUnknownError } from '@/api/pinAuth';
import LabelledPin from '@/components/accounts/LabelledPin';
import AppButton from '@/components/AppButton';
import Screen from '@/components/Screen';
import { PIN_LENGTH } from '@/components/session/PinField';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { tellFailure, tellFailureAs } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Serves as first value and as reset value; its keys also give the field names their type.
 */
const EMPTY = { newPin: '', confirmPin: '', currentPin: '' };

export default function ChangePinScreen() {
  const { t } = useContentConfig();
  const { currentUser } = useAuth();
  const styles = useStyles();
  const [pins, setPins] = useState(EMPTY);
  const focus = useFieldFocus<keyof typeof EMPTY>();
  const { busy, run } = useAction();
  const title = t('uiCopy.badilishaPinKd44202');

  // The checks follow the fields from top to bottom, and the first failure stops the rest. The
  // comparison with the current PIN comes last, when both are known to have full length.
  function submit() {
    const { newPin, confirmPin, currentPin } = pins;
    if (newPin.length !== PIN_LENGTH) return focus.refuse('newPin', 'lit.e1b88dea5f', 'lit.f9c2727372');
    if (confirmPin !== newPin) return focus.refuse('confirmPin', 'lit.95d2abb626', 'lit.7ebb08f19b');
    if (currentPin.length !== PIN_LENGTH)
      return focus.refuse('currentPin', 'lit.7370579982', 'lit.3f424ac7dc');
    if (newPin === currentPin) return focus.refuse('newPin', 'lit.4308852198', 'lit.bfb7498232');
    // PinChangeUnknownError gets its own telling, under the screen's title, apart from ordinary
    // failures.
    void run('change', change, (error) =>
      error instanceof PinChangeUnknownError
        ? tellFailureAs(title, '')(error)
        : tellFailure('lit.074645a9b5', 'deep.f4f89a1679be')(error),
    );
  }

  async function change() {
    if (!currentUser) return;
    const message = await changeAccountPin(pins, currentUser);
    // Reached only on success: after a failure the typed PINs stay in place for another try.
    setPins(EMPTY);
    return () =>
      showAlert(localizedCopy('lit.23a8d2289c'), message, [
        { text: localizedCopy('lit.d73e1b52a9'), onPress: () => instantReplace('/dashboard') },
      ]);
  }

  const field = (name: keyof typeof EMPTY) => ({
    ref: focus.of(name),
    value: pins[name],
    // Builds on the latest state, so that two quick changes to different fields do not overwrite
    // each other.
    onChange: (pin: string) => setPins((held) => ({ ...held, [name]: pin })),
    disabled: Boolean(busy),
  });

  return (
    <Screen
      header={{ title, fallbackHref: '/profile/my-information' }}
      footer={<AppButton title={title} loading={Boolean(busy)} onPress={submit} />}
    >
      <Text style={styles.intro}>{t('uiCopy.andikaPinMpyaMaraMbiliKishaIngizaK5b4938')}</Text>
      <LabelledPin
        {...field('newPin')}
        label={t('uiCopy.pinMpyaKe1b88d')}
        onSubmit={() => focus.to('confirmPin')}
      />
      <LabelledPin
        {...field('confirmPin')}
        label={t('uiCopy.thibitishaPinMpyaKc33129')}
        onSubmit={() => focus.to('currentPin')}
      />
      <LabelledPin
        {...field('currentPin')}
        label={t('uiCopy.pinYaSasaK737057')}
        hint={t('uiCopy.pinYaSasaNdiyoInathibitishaKuwaNiK5157bb')}
        onSubmit={submit}
      />
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  intro: {
    fontSize: typography.fontSize.md,
    lineHeight: typography.lineHeight.md,
    color: colors.textSecondary,
  },
}));
