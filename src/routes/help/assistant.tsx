/*
 * Runs a chat with the support assistant and passes the person on to human support when the reply
 * offers it or the assistant is unavailable. The conversation lives in this screen's state: send
 * appends the person's words, waits for the reply and appends that, or a failure notice in its
 * place. A reply may carry an escalation action, which its bubble turns into a button for
 * callPerson. That function opens an existing case or leaves a handoff for the next support
 * screen, with the same conversationId that went with the messages.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { Text, View } from 'react-native';

import {
  getAiSupportStatus,
  sendAiSupportMessage,
  type AiSupportAction,
  type AiSupportTurn,
} from '@/api/aiSupport';
import { uniqueKey } from '@/api/core/uniqueKey';
import AppButton from '@/components/AppButton';
import Card from '@/components/Card';
import MessageBubble from '@/components/conversation/MessageBubble';
import MessageList from '@/components/conversation/MessageList';
import UniversalChatInputComponent from '@/components/conversation/UniversalChatInputComponent';
import Pill from '@/components/Pill';
import Screen from '@/components/Screen';
import FilterChip from '@/components/shops/FilterChip';
import { setAiSupportHandoff } from '@/components/support/aiSupportHandoff';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenTime } from '@/content/written';
import { instantReplace } from '@/hooks/navigation';
import { messageOf, useAction } from '@/hooks/useAction';
import { useHomePath } from '@/hooks/useHomePath';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { firstParam } from '@/rules/routeParams';
import { themedStyles } from '@/theme/themedStyles';

/**
 * A turn as the server knows it, plus what the screen needs: a list id, the time in milliseconds,
 * the offered actions and a mark for failures.
 */
type Entry = AiSupportTurn & { id: string; at: number; actions?: AiSupportAction[]; failed?: boolean };

/**
 * Copy keys, not texts. The translated text is both the chip's label and the message sent when it
 * is pressed.
 */
const QUICK_PROMPTS = [
  'ai.support.quick.transaction',
  'ai.support.quick.forgotPin',
  'ai.support.quick.payment',
  'ai.support.quick.payout',
  'ai.support.quick.order',
  'ai.support.quick.courseDigital',
] as const;

/**
 * Applied twice: as the limit of the input box and again in send, since the chips and the human
 * agent button bypass that box.
 */
const LONGEST_MESSAGE = 1500;

/** A talk with the assistant, who calls a person when asked to. */
export default function HelpAssistantScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  const home = useHomePath();
  const userId = useAuth().currentUser?.id;
  // Opened with mode=prelogin, the talk counts as unauthenticated even when a user is still signed
  // in. This decides the flag sent to the server, the wording of the escalation button and where
  // callPerson leads.
  const beforeSignIn = firstParam(useLocalSearchParams().mode).toLowerCase() === 'prelogin';
  const authenticated = Boolean(userId) && !beforeSignIn;
  // Made once through the initialiser. A fresh key on each render would split one talk into many.
  const [conversationId] = useState(() => uniqueKey('ai', 12));
  // Fixed at the first render, so the greeting keeps its original time while the list redraws.
  const [welcome] = useState(() => ({ text: t('ai.support.welcome'), at: Date.now() }));
  const [entries, setEntries] = useState<Entry[]>([]);
  const [text, setText] = useState('');
  const { busy, read } = useAction();
  const { data: status, loading } = useScreenQuery({
    queryKey: ['aiSupportStatus'],
    queryFn: getAiSupportStatus,
    onReturn: 'stay',
    keep: false,
  });
  const online = status?.available === true;
  // Writing is allowed while the status is still loading. Once loading ends, a missing status
  // counts as offline, because online demands available to be exactly true.
  const open = loading || online;

  // Appends through the updater because send calls it again after an await, when the entries it
  // captured are out of date. Ids follow the length, "1", "2" and so on, and stay unique because
  // entries are never removed.
  const add = (entry: Omit<Entry, 'id' | 'at'>) =>
    setEntries((held) => [...held, { ...entry, id: String(held.length + 1), at: Date.now() }]);

  const send = (words: string) =>
    read(
      'send',
      async () => {
        // Trimmed before it is cut, so leading blanks do not use up the limit. Words that are
        // nothing but blanks end here, before the box is cleared or a bubble appears.
        const message = words.trim().slice(0, LONGEST_MESSAGE);
        if (!message || !open) return;
        // Holds the turns before this message, which travels separately, and strips each to role
        // and text. The entries come from the render that made this function, so the add below
        // does not slip the new message in twice.
        const history = entries.map(({ role, text: said }) => ({ role, text: said }));
        setText('');
        add({ role: 'user', text: message });
        const { reply, actions } = await sendAiSupportMessage({
          message,
          history,
          authenticated,
          conversationId,
        });
        add({ role: 'assistant', text: reply, actions });
      },
      (error) => {
        // The failure appears as a reply in the talk, with the error's own message if it has one.
        // The failed mark makes its bubble a system one.
        add({
          role: 'assistant',
          text: messageOf(error) || t('ai.support.unavailableDetailed'),
          failed: true,
        });
        // Ready to be sent again, unless the person is already writing something else.
        setText((typed) => typed || words);
      },
    );

  // Without an action, as from the offline button, there is no case to open, so the fallback
  // summary is handed over.
  function callPerson(action?: AiSupportAction) {
    if (authenticated && action?.caseId) {
      return instantReplace({ pathname: '/help/case', params: { caseId: action.caseId } });
    }
    const { summary, reason, publicIntentToken } = action ?? {};
    // Must be set before navigating: the public support screen picks up the handoff once, in its
    // first render. A blank summary falls back to the standard text, so the next form does not
    // start from an empty one.
    setAiSupportHandoff({
      summary: summary?.trim() || localizedCopy('deep.d89b67a020f6'),
      reason,
      publicIntentToken,
      conversationId,
    });
    instantReplace(authenticated ? '/help' : '/help/public-support');
  }

  // The human agent button does not leave the screen. It sends a set request as an ordinary
  // message, and the way to a person then comes as an action on the reply. When the assistant is
  // offline, the composer gives way to a button that calls callPerson directly.
  const composer = open ? (
    <>
      <AppButton
        title={t('ai.support.humanAgent')}
        variant="ghost"
        size="sm"
        disabled={busy !== null}
        onPress={() => void send(localizedCopy('deep.25c1678c6a7d'))}
      />
      <UniversalChatInputComponent
        value={text}
        onChangeText={setText}
        onSend={() => send(text)}
        sending={busy !== null}
        placeholder={t('ai.support.messagePlaceholder')}
        maxLength={LONGEST_MESSAGE}
        allowEmoji={false}
        allowAttachments={false}
        allowCamera={false}
        allowVoiceNotes={false}
      />
    </>
  ) : (
    <>
      <Text accessibilityRole="alert" style={styles.offline}>
        {t('ai.support.unavailable')}
      </Text>
      <AppButton title={t('ai.support.continueSupport')} onPress={() => callPerson()} />
    </>
  );

  // Entries are held oldest first and given to the list newest first. They are copied before
  // reversing, since reverse works in place and would alter the state array.
  return (
    <Screen header={{ title: t('ai.support.title'), fallbackHref: home }} scroll={false} footer={composer}>
      <View style={styles.status}>
        <Text style={styles.disclosure}>{t('ai.support.disclosure')}</Text>
        <Pill
          badge
          label={t(loading ? 'ai.support.connecting' : online ? 'ai.support.online' : 'ai.support.offline')}
          tone={online ? 'success' : 'muted'}
        />
      </View>
      <MessageList
        messages={[...entries].reverse()}
        renderItem={({ item }) => (
          <AssistantBubble entry={item} authenticated={authenticated} onCallPerson={callPerson} />
        )}
        top={
          <>
            <Card>
              <Text style={styles.safetyTitle}>🔒 {t('ai.support.securityTitle')}</Text>
              <Text style={styles.safety}>{t('ai.support.securityMessage')}</Text>
            </Card>
            <MessageBubble
              side="other"
              sender={t('ai.support.title')}
              text={welcome.text}
              time={writtenTime(welcome.at)}
            />
            {entries.length === 0 ? (
              <View style={styles.prompts}>
                {QUICK_PROMPTS.map((key) => (
                  <FilterChip
                    key={key}
                    label={t(key)}
                    active={false}
                    disabled={!open}
                    onPress={() => void send(t(key))}
                  />
                ))}
              </View>
            ) : null}
          </>
        }
        bottom={
          busy ? (
            <Text accessibilityLiveRegion="polite" style={styles.typing}>
              {t('ai.support.typing')}
            </Text>
          ) : null
        }
      />
    </Screen>
  );
}

type AssistantBubbleProps = {
  entry: Entry;
  authenticated: boolean;
  onCallPerson: (action: AiSupportAction) => void;
};

/**
 * Draws one entry and, when its actions include a human escalation, a button beneath the text. If
 * there are several, the first is used. The label tests the same two conditions as callPerson, so
 * "open ticket" is offered exactly when a case will be opened.
 */
function AssistantBubble({ entry, authenticated, onCallPerson }: AssistantBubbleProps) {
  const { t } = useContentConfig();
  const { role, text, at, actions, failed } = entry;
  const escalation = actions?.find(({ type }) => type === 'human_escalation');
  const own = role === 'user';
  return (
    <MessageBubble
      side={own ? 'own' : failed ? 'system' : 'other'}
      sender={t(own ? 'uiCopy.weweK3151a0' : 'ai.support.title')}
      text={text}
      time={writtenTime(at)}
    >
      {escalation ? (
        <AppButton
          title={t(
            authenticated && escalation.caseId ? 'ai.support.openTicket' : 'ai.support.continueSupport',
          )}
          size="sm"
          onPress={() => onCallPerson(escalation)}
        />
      ) : null}
    </MessageBubble>
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  status: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.md,
    paddingBottom: spacing.sm,
  },
  disclosure: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textSecondary },
  safetyTitle: { fontSize: typography.fontSize.sm, fontWeight: '800', color: colors.text },
  safety: {
    fontSize: typography.fontSize.xs,
    lineHeight: typography.lineHeight.xs,
    color: colors.textSecondary,
  },
  prompts: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  typing: { paddingTop: spacing.xs, fontSize: typography.fontSize.xs, color: colors.textMuted },
  offline: {
    textAlign: 'center',
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
}));
