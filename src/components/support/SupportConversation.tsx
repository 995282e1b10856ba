/*
 * Shows one support case as a conversation, for the person who asked as well as for the agent who
 * answers. The case is read by a query that repeats while the screen is in use, and a single
 * `data` object feeds the head, the message list and the composer. Sending, and ending the
 * session, change the case on the server first and then call `reload`, so the screen shows what
 * the server returns and not a local guess. The viewer's role decides the reading language, which
 * side a bubble takes and whether the agent's controls appear.
 */
import { useRef } from 'react';
import { Text, View, type FlatList } from 'react-native';

import { uploadSupportAttachment } from '@/api/core/attachments';
import {
  closeSupportCase,
  readSupportCase,
  sendSupportMessage,
  type SupportCase,
  type SupportCaseMessage,
} from '@/api/support';
import SmallButton from '@/components/admin/SmallButton';
import ConversationComposer from '@/components/conversation/ConversationComposer';
import MessageList from '@/components/conversation/MessageList';
import { useActiveAudio } from '@/components/conversation/useActiveAudio';
import type { OutgoingMessage } from '@/components/conversation/usePosts';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import Pill from '@/components/Pill';
import Screen from '@/components/Screen';
import Segments from '@/components/Segments';
import Spinner from '@/components/Spinner';
import { localizedCopy } from '@/content/localizedCopy';
import { instantBackOr } from '@/hooks/navigation';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useHomePath } from '@/hooks/useHomePath';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useViewer } from '@/hooks/useViewer';
import { useConfirmation } from '@/providers/ConfirmationProvider';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isSupportAgent } from '@/rules/routeGroups';
import { themedStyles } from '@/theme/themedStyles';

import AiHandoffCard from './AiHandoffCard';
import SupportBubble from './SupportBubble';
import { supportState } from './supportState';
import { AGENT_LANGUAGES, useAgentLanguage } from './useAgentLanguage';

/**
 * In milliseconds: 10,000 is a fresh read every ten seconds, which is how answers from the other
 * side turn up without a pull to refresh.
 */
const ANSWERS_EVERY_MS = 10_000;

/**
 * One failure handler for each kind of message, each with its own title and text. The composer
 * gets `document` replaced by `tellDocumentFailure`, which calls the handler here after starting a
 * new read.
 */
const FAILURES = {
  text: tellFailure('lit.e370a3470f', 'deep.9521bc08a607'),
  image: tellFailure('lit.19699254ac', 'deep.edbd92f16c69'),
  audio: tellFailure('lit.0a41d7a69f', 'deep.776e5c8de987'),
  document: tellFailure('lit.19699254ac', 'res.8fe0c07de3b5'),
};

const DOCUMENT_MENU = {
  title: 'lit.76f8d37b94',
  message: 'lit.6609a08d2f',
  picture: 'lit.0d20c740f7',
  document: 'lit.799de71313',
  cancel: 'lit.77dfd2135f',
} as const;

/** What stands beside a file that came without words. */
const FILE_WORDS = {
  image: 'deep.7b73ad544df0',
  document: 'lit.9b00b2bb44',
  audio: 'lit.49e957ee49',
} as const;

export default function SupportConversation({ caseId, forDoctor }: { caseId: string; forDoctor: boolean }) {
  const { t, locale } = useContentConfig();
  const styles = useStyles();
  const viewer = useViewer();
  const home = useHomePath();
  const agentLanguage = useAgentLanguage();
  const audio = useActiveAudio();
  // Held so that `post` can move the list after sending.
  const list = useRef<FlatList<SupportCaseMessage>>(null);
  // Decides more than looks: it is part of the query key, and it selects the language, the own
  // side, the hand-over card and the button that ends the session.
  const isAgent = isSupportAgent(viewer);

  // The key names viewer and role besides the case, so a case read as a person is not served from
  // the cache to an agent, or to another account on the same phone.
  const { data, loading, error, refreshing, reload, setData } = useScreenQuery({
    queryKey: ['supportCase', viewer.user?.id, caseId, isAgent ? 'agent' : 'person'],
    queryFn: () => readSupportCase(caseId),
    pollMs: ANSWERS_EVERY_MS,
  });
  const titleKey = forDoctor ? 'lit.37f67c6f43' : 'lang.help.center';
  const title = localizedCopy(titleKey);
  const header = {
    title: forDoctor ? title : t(isAgent ? 'uiCopy.adminSupportCaseKfa51ad' : 'uiCopy.supportCaseKefc43b'),
    fallbackHref: home,
  };

  // Both the id and the channel must fit. A case of type `health_doctor` opened without the doctor
  // channel gives `true === false`, so it is not shown as a general talk, and the reverse holds
  // too. While `data` is missing the id comparison already fails.
  const isHere = data?.case.id === caseId && (data.case.caseType === 'health_doctor') === forDoctor;
  // Covers loading, failure and a case that does not belong here with one `LoadState`. All hooks
  // of this component stand above this return, and new ones must too, or their order would change
  // once the case arrives.
  if (!data || !isHere) {
    return (
      <Screen header={header} scroll={false}>
        <LoadState
          loading={loading}
          error={error}
          reload={reload}
          refreshing={refreshing}
          skeleton={<Spinner large style={styles.waiting} />}
          failedTitle={localizedCopy('deep.f5e6dae14723')}
        >
          <EmptyList
            icon="💬"
            title={title}
            message={localizedCopy('lit.94377b9978')}
            action={{ title: localizedCopy('lit.ba9cdf0ea6'), onPress: () => instantBackOr(home) }}
          />
        </LoadState>
      </Screen>
    );
  }

  async function refresh() {
    // `reload` hands a failure back as its result instead of throwing, so it has to be looked at
    // here for the person who pulled to refresh.
    const failure = await reload();
    if (failure) tellFailure(titleKey, 'deep.f5e6dae14723')(failure);
  }

  async function post(message: OutgoingMessage) {
    // The idempotency key comes with the message and is passed on as it is, so that a repeat of
    // the same message can be recognised as one. A failure here is thrown to the composer, and the
    // steps below are skipped.
    await sendSupportMessage(caseId, bodyOf(message), message.idempotencyKey);
    // The message has arrived, whether or not it can be read back now.
    await reload();
    // The list gets the messages reversed, so offset 0 is where the last entry of `data.messages`
    // stands: the one just sent, once the reload has brought it.
    list.current?.scrollToOffset({ offset: 0, animated: true });
  }

  /** Each document that is picked is a new message: one whose answer got lost must show, or it is sent twice. */
  function tellDocumentFailure(failure: unknown) {
    // Without a line there is nothing new to show, and the person is told so already.
    readSupportCase(caseId)
      .then(setData)
      .catch(() => {});
    // Returned at once, without waiting for the read above, so the person hears of the failure
    // however slow the network is.
    return FAILURES.document(failure);
  }

  const { aiAssistedEscalation, aiHandoff, status } = data.case;
  // An agent reads in the language picked in the segments, anybody else in the language of the
  // app. In a doctor's talk the segments are hidden, yet an agent's stored choice still applies.
  const language = isAgent ? agentLanguage.language : locale;
  // Compared with each message's `senderRole`. For an agent all messages of role `admin` count as
  // own, also those a colleague wrote.
  const ownRole = isAgent ? 'admin' : 'user';

  return (
    <Screen
      header={header}
      scroll={false}
      refresh={{ refreshing, onRefresh: refresh }}
      footer={
        <ConversationComposer
          keyPrefix="support"
          conversationId={caseId}
          post={post}
          upload={({ kind, ...file }) => uploadSupportAttachment({ ...file, caseId, type: kind })}
          failures={{ ...FAILURES, document: tellDocumentFailure }}
          maxLength={3000}
          captionLength={1000}
          imageQuality={0.55}
          documentMenu={DOCUMENT_MENU}
          helperText={
            forDoctor
              ? localizedCopy('lit.40b2b04d97')
              : t('uiCopy.userNaAdminWataonaUjumbeNaAttachmentKb5b97d')
          }
          onRecordingStateChange={(state) => state === 'recording' && audio.onChangeActiveAudio(null)}
          closed={
            status === 'closed'
              ? {
                  title: t('uiCopy.sessionImefungwaK8c5e8d'),
                  message: t('uiCopy.mazungumzoHayaYamekamilikaFunguaTicketMpyaKamaK1ed934'),
                }
              : null
          }
        />
      }
    >
      <View style={styles.head}>
        <CaseHead subject={data.case} forDoctor={forDoctor} />
        {isAgent ? <EndSession subject={data.case} reload={reload} /> : null}
      </View>
      {isAgent && !forDoctor ? (
        <View style={styles.languages}>
          <Segments
            value={agentLanguage.language}
            onChange={agentLanguage.choose}
            options={AGENT_LANGUAGES}
          />
        </View>
      ) : null}
      <MessageList
        ref={list}
        messages={[...data.messages].reverse()}
        renderItem={({ item }) => (
          <SupportBubble message={item} own={item.senderRole === ownRole} language={language} audio={audio} />
        )}
        top={isAgent && aiAssistedEscalation ? <AiHandoffCard handoff={aiHandoff} /> : undefined}
      />
    </Screen>
  );
}

/**
 * The title and status row at the top. The category may shrink and is cut to one line, so a long
 * one cannot push the agent's button off the row.
 */
function CaseHead({ subject, forDoctor }: { subject: SupportCase; forDoctor: boolean }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const kind = forDoctor ? localizedCopy('lit.455825cd07') : t('uiCopy.generalSupportKf71250');
  return (
    <View style={styles.subject}>
      <Text numberOfLines={1} style={styles.category}>
        {subject.category}
      </Text>
      <View style={styles.state}>
        <Text style={styles.kind}>{kind}</Text>
        <Pill {...supportState(subject.status)} />
      </View>
    </View>
  );
}

/** Lets an agent end the talk for good. */
function EndSession({ subject, reload }: { subject: SupportCase; reload: () => Promise<unknown> }) {
  const { t } = useContentConfig();
  const { confirm } = useConfirmation();
  const { busy, run } = useAction();
  // A closed case has nothing left to end, so the button goes away as soon as the reload after
  // closing brings the new status.
  if (subject.status === 'closed') return null;

  async function end() {
    const agreed = await confirm({
      title: localizedCopy('lit.04761bb6c0'),
      message: localizedCopy('lit.64f0631d3f'),
      confirmLabel: localizedCopy('lit.fb2e788b67'),
      cancelLabel: localizedCopy('lit.fb5baf591a'),
      tone: 'danger',
    });
    // Nothing has been sent up to this point, so declining leaves the case as it was.
    if (!agreed) return;
    await run(
      'end',
      async () => {
        // Closing comes before the reload, since the reload is what brings the closed status that
        // locks the composer and removes this button. If closing throws, neither the reload nor
        // the success message is reached.
        await closeSupportCase(subject.id);
        await reload();
        return () => tell('lit.8c5e8ddcb1', 'lit.4013d7c2fa');
      },
      tellFailure('lit.fe655aa514', 'res.5618077e056c'),
    );
  }

  return (
    <SmallButton
      label={t('uiCopy.endSessionKfb2e78')}
      tone="danger"
      loading={busy !== null}
      onPress={() => void end()}
    />
  );
}

/**
 * Builds what `sendSupportMessage` expects: a plain string for text, an object for a file. A
 * document goes out as type `text` and is marked as a file only by `attachmentType`; a picture or
 * recording uses its kind for both. A document without a caption thus becomes `type: 'text'`,
 * `attachmentType: 'document'` and the words from `FILE_WORDS.document`.
 */
function bodyOf(message: OutgoingMessage): Parameters<typeof sendSupportMessage>[1] {
  // Returning early also narrows the type: below this line `file` is known to exist.
  if (message.kind === 'text') return message.body;
  const { kind, body, file } = message;
  return {
    message: body || localizedCopy(FILE_WORDS[kind]),
    type: kind === 'document' ? 'text' : kind,
    attachmentType: kind,
    attachmentStoragePath: file.storagePath,
    attachmentName: file.fileName,
    attachmentSize: file.size,
    ...(kind === 'audio' && { audioDuration: message.durationMillis }),
  };
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  waiting: { flexGrow: 1, minHeight: 120 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingBottom: spacing.sm,
  },
  subject: { flex: 1, minWidth: 0, gap: 2 },
  category: { fontSize: typography.fontSize.md, fontWeight: '800', color: colors.text },
  state: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: spacing.xs },
  kind: { fontSize: typography.fontSize.xs, color: colors.textMuted },
  languages: { paddingHorizontal: spacing.md, paddingBottom: spacing.sm },
}));
