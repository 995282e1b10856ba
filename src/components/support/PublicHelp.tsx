/*
 * Offers the two help doors to people outside an account and sends each to its own route, with a
 * way back home below. The phone number from the route travels on to the support form, and the
 * mode to the assistant.
 */
import { useFocusEffect, useLocalSearchParams } from 'expo-router';

import AppButton from '@/components/AppButton';
import Screen from '@/components/Screen';
import { instantPush, instantReplace } from '@/hooks/navigation';
import { useHomePath } from '@/hooks/useHomePath';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { firstParam } from '@/rules/routeParams';

import { consumeAiSupportHandoff } from './aiSupportHandoff';
import HelpDoors from './HelpDoors';

/** The help centre of people who cannot sign in. */
export default function PublicHelp({ mode }: { mode?: 'prelogin' }) {
  const { t } = useContentConfig();
  const home = useHomePath();
  // Passed on only when there is one, so the next route never gets an empty phone.
  const phone = firstParam(useLocalSearchParams().phone);
  // What the assistant passed on was for another road.
  useFocusEffect(dropHandoff);
  return (
    <Screen header={{ title: t('helpCenter.title'), fallbackHref: home }}>
      <HelpDoors
        assistantText={t('ai.support.entry.publicSubtitle')}
        personTitle={t('helpCenter.contactSupportButton')}
        onAssistant={() => instantPush({ pathname: '/help/assistant', params: mode && { mode } })}
        onPerson={() => instantPush({ pathname: '/help/public-support', params: phone ? { phone } : {} })}
      />
      <AppButton
        title={t('helpCenter.returnLoginButton')}
        variant="ghost"
        onPress={() => instantReplace(home)}
      />
    </Screen>
  );
}

/**
 * Stands outside the component so that it is the same function on each render; useFocusEffect runs
 * again whenever its callback changes.
 */
function dropHandoff() {
  consumeAiSupportHandoff();
}
