/*
 * Leads a signed-in person through three stages: the landing with two doors, the form, and the
 * success card. All three are drawn as the header of one list, with the person's earlier requests
 * folded away beneath them. The text, category and picture live here, while useSupportRequest does
 * the sending, keeps what was begun and calls back with the ticket. A handoff from the assistant,
 * found when the screen gains focus, skips the landing and fills the form.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { Text, View } from 'react-native';

import { listSupportCases, type SupportCase } from '@/api/support';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import Card from '@/components/Card';
import EmptyList from '@/components/EmptyList';
import { ChoiceField } from '@/components/FormKit';
import ListRow from '@/components/ListRow';
import Pill from '@/components/Pill';
import RefreshList from '@/components/RefreshList';
import Screen from '@/components/Screen';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { instantBackOr, instantPush, instantReplace } from '@/hooks/navigation';
import { useToldFailure } from '@/hooks/tell';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useHomePath } from '@/hooks/useHomePath';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { SUPPORT_CATEGORIES, type SupportCategory } from '@/rules/support';
import { themedStyles } from '@/theme/themedStyles';

import { consumeAiSupportHandoff, handoffText } from './aiSupportHandoff';
import HelpDoors from './HelpDoors';
import ScreenshotField from './ScreenshotField';
import { supportState } from './supportState';
import { useScreenshot } from './useScreenshot';
import { useSupportRequest } from './useSupportRequest';

/**
 * The Record type demands a label for each category, so adding one to SupportCategory without a
 * line here fails the type check. The keys are the values handed to the request; only the labels
 * are localized.
 */
const CATEGORY_LABELS: Record<SupportCategory, CopyKey> = {
  Payment: 'lit.73d5480ed6',
  'Account Access': 'lit.8794b54272',
  'Transaction / Dispute': 'lit.d15ae68ca7',
  'Seller / Shop': 'lit.43697195a5',
  Delivery: 'lit.9631af52c6',
  'Digital Product': 'lit.3d1511ae9a',
  'Fraud / Abuse': 'lit.728885220e',
  'General Support': 'lit.4dece50b69',
};

/** Where somebody who is signed in asks for help, and follows what became of it. */
export default function HelpCenter({ userId }: { userId: string }) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const home = useHomePath();
  // 'success' is reached only through onSent. From there the back button leaves the screen,
  // whereas in 'form' it returns to the landing.
  const [stage, setStage] = useState<'landing' | 'form' | 'success'>('landing');
  const [category, setCategory] = useState<SupportCategory>('Payment');
  const [description, setDescription] = useState('');
  // Stays null until the first request has been sent.
  const [ticket, setTicket] = useState<SupportCase | null>(null);
  // Only folds the list. The requests are queried either way, because their number stands on the
  // card while it is closed.
  const [showsRequests, setShowsRequests] = useState(false);
  const picture = useScreenshot('support-request');
  const field = useFieldFocus<'description'>();
  // The user id is part of the key, which keeps the requests of different accounts apart.
  // Everything but the data stays together in `reading`, which is passed on to the list.
  const { data: requests, ...reading } = useScreenQuery({
    queryKey: ['supportCases', userId],
    queryFn: listSupportCases,
  });
  // The error is passed here only when there is already a list to show. Until then null is passed,
  // and the failure is left to the list, which receives `reading` once the requests are unfolded.
  useToldFailure(requests ? reading.error : null, 'lit.110158257e', 'deep.80410961eba2');

  const request = useSupportRequest({
    userId,
    onTicket: reading.reload,
    // The form is cleared so that opening it again does not offer text that was already sent. The
    // requests are unfolded beneath the success card at the same time.
    onSent(sent) {
      emptyForm();
      setTicket(sent);
      setShowsRequests(true);
      setStage('success');
    },
  });

  // The assistant is opened from this screen, which may stay mounted beneath it, so the return is
  // noticed by focus and not by mounting. The callback needs no dependencies, since it uses only
  // state setters and imported functions.
  useFocusEffect(
    useCallback(() => {
      const handoff = consumeAiSupportHandoff();
      if (!handoff) return;
      setCategory('General Support');
      // Words already typed win over the handoff; blank text, such as two spaces, is replaced by
      // it. The function form is needed because this callback is made once and would otherwise see
      // the description of the first render.
      setDescription((typed) => (typed.trim() ? typed : handoffText(handoff)));
      setStage('form');
    }, []),
  );

  function submit() {
    // A message of nothing but spaces trims to an empty string and is refused at its field, so
    // request.submit is not called.
    const message = description.trim();
    if (!message) return field.refuse('description', 'lit.c7135fc713', 'lit.97f50eed06');
    request.submit(category, message, picture.screenshot);
  }

  function openForm() {
    // An unsent request is fetched only when the description is empty and nothing has begun, so
    // restoring it cannot overwrite what the person is writing. Otherwise the form opens just as
    // it was left.
    const unsent = description || request.begun ? undefined : request.resume();
    if (unsent) {
      setCategory(unsent.category);
      setDescription(unsent.message);
      picture.put(unsent.picture);
    }
    setStage('form');
  }

  // The chosen category is kept; only the text and the picture go.
  function emptyForm() {
    setDescription('');
    picture.remove();
  }

  function closeForm() {
    // The header's back button also leads here and is not disabled while sending, so this test is
    // what keeps the form open until the sending ends.
    if (request.sending) return;
    // Whoever opens it again has something else to ask.
    if (request.end(description.trim())) emptyForm();
    // Reached whether the form was emptied or not. When request.end returns a falsy value, the
    // text and picture are still there at the next opening.
    setStage('landing');
  }

  const toDashboard = (
    <AppButton
      title={t('uiCopy.rudiDashboardKd73e1b')}
      variant="ghost"
      disabled={request.sending}
      onPress={() => instantReplace(home)}
    />
  );

  // The category locks as soon as a request has begun and stays locked between attempts, while the
  // description and the picture are locked only during the sending itself.
  const form = (
    <>
      <View>
        <Text accessibilityRole="header" style={styles.title}>
          {t('uiCopy.wasilianaNaSupportK9dff86')}
        </Text>
        <Text style={styles.text}>{t('uiCopy.jazaMaelezoMafupiYaChangamotoYakoKb495f5')}</Text>
      </View>
      <ChoiceField
        label={t('uiCopy.ainaYaTatizoK5afe51')}
        options={SUPPORT_CATEGORIES.map((value) => ({ value, label: localizedCopy(CATEGORY_LABELS[value]) }))}
        value={category}
        disabled={request.sending || request.begun}
        onChange={setCategory}
      />
      <AppInput
        ref={field.of('description')}
        label={t('uiCopy.maelezoK918148')}
        placeholder={t('uiCopy.andikaChangamotoYakoHapaKcff010')}
        value={description}
        multiline
        maxLength={3000}
        editable={!request.sending}
        onChangeText={setDescription}
      />
      <ScreenshotField field={picture} disabled={request.sending} progress={request.progress} />
      <AppButton
        title={t('uiCopy.fungaFomuK3e97ec')}
        variant="ghost"
        disabled={request.sending}
        onPress={closeForm}
      />
      {toDashboard}
    </>
  );

  // The pill shows the ticket number, or the id when the ticket has no number.
  const success = (
    <Card selected style={styles.success}>
      <Text style={styles.eyebrow}>{t('uiCopy.asanteK67d083')}</Text>
      <Text accessibilityRole="header" style={styles.title}>
        {t('uiCopy.ombiLakoLimepokelewaKcc7d39')}
      </Text>
      {ticket ? <Pill label={ticket.ticketNumber ?? ticket.id} tone="success" badge /> : null}
      <Text style={styles.text}>{t('uiCopy.tutakujibuKupitiaMaombiYanguHapaChiniK61dd62')}</Text>
      {toDashboard}
    </Card>
  );

  const landing = (
    <>
      <HelpDoors
        assistantText={t('ai.support.entry.authenticatedSubtitle')}
        personTitle={t('uiCopy.wasilianaNaSupportKa3760e')}
        onAssistant={() => instantPush('/help/assistant')}
        onPerson={openForm}
      />
      {toDashboard}
    </>
  );

  // The screen's own scrolling is off because RefreshList scrolls both the stage and the requests.
  // The send button sits in the footer and exists only in the form stage.
  return (
    <Screen
      header={{
        title: t('helpCenter.title'),
        onBack: stage === 'form' ? closeForm : () => instantBackOr(home),
      }}
      scroll={false}
      footer={
        stage === 'form' ? (
          <AppButton
            title={t(request.sending ? 'uiCopy.inatumaKa73a72' : 'uiCopy.tumaOmbiK9e71d3')}
            loading={request.sending}
            onPress={submit}
          />
        ) : undefined
      }
    >
      <RefreshList
        // Each stage begins at its top.
        key={stage}
        data={showsRequests ? (requests ?? []) : []}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <RequestRow request={item} />}
        reading={showsRequests ? reading : undefined}
        empty={
          <EmptyList
            icon="📨"
            title={t('uiCopy.hunaMaombiKwaSasaKac0ea7')}
            message={t('uiCopy.maombiUtakayotumaYataonekanaHapaK0090ba')}
          />
        }
        ListHeaderComponent={
          <View style={styles.header}>
            {{ landing, form, success }[stage]}
            <Card
              label={t('uiCopy.maombiYanguKc4c9f7')}
              value={requests?.length ? String(requests.length) : undefined}
              onPress={() => setShowsRequests(!showsRequests)}
              style={styles.requests}
            >
              <Text style={[styles.title, styles.grow]}>{t('uiCopy.maombiYanguKc4c9f7')}</Text>
              {requests?.length ? <Pill label={String(requests.length)} tone="success" /> : null}
              <Text style={styles.chevron}>{showsRequests ? '⌄' : '›'}</Text>
            </Card>
          </View>
        }
      />
    </Screen>
  );
}

function RequestRow({ request }: { request: SupportCase }) {
  const { t } = useContentConfig();
  const { id, category, ticketNumber, lastMessage, status } = request;
  // Empty parts are dropped before joining, so no stray bullet appears: 'T-12' and 'Hello' give
  // 'T-12 • Hello', and without a number just 'Hello'. A missing last message is replaced by a set
  // text.
  const subtitle = [ticketNumber, lastMessage || localizedCopy('lit.4985e3d009')].filter(Boolean).join(' • ');
  return (
    <ListRow
      icon="🎧"
      title={category}
      subtitle={subtitle}
      state={supportState(status)}
      label={`${t('uiCopy.funguaOmbiK846501')}: ${category}, ${subtitle}`}
      onPress={() => instantPush({ pathname: '/help/case', params: { caseId: id } })}
    />
  );
}

const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  header: { gap: spacing.md, paddingTop: spacing.xs },
  eyebrow: { fontSize: typography.fontSize.caption, fontWeight: '800', color: colors.success },
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
  text: {
    fontSize: typography.fontSize.sm,
    lineHeight: typography.lineHeight.sm,
    color: colors.textSecondary,
  },
  success: { alignItems: 'flex-start', gap: spacing.sm },
  requests: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
  chevron: { fontSize: 22, lineHeight: 24, color: colors.textMuted },
}));
