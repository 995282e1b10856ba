/*
 * Gathers a text, an emoji, a voice note or an attachment and hands each to the owner's callbacks.
 * The text lives with the owner, the recording and its draft in `useVoiceNoteRecorder`, and only
 * the caret and the open emoji panel are kept here. One main button records, stops or sends:
 * `mode` picks its look, `primaryOff` locks it and `pressPrimary` does the work, so the three must
 * agree. A waiting picture, a running upload and a recording each lock the other ways of writing.
 */
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Keyboard, Pressable, Text, View, type TextInput } from 'react-native';

import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { useAction } from '@/hooks/useAction';
import { useRoomBesideKeyboard } from '@/hooks/useRoomBesideKeyboard';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { insertEmoji, type Selection } from '@/rules/emojiInsertion';
import { formatVoiceDuration } from '@/rules/voiceNotes';
import { themedStyles } from '@/theme/themedStyles';

import EmojiPanel from './EmojiPanel';
import GrowingField from './GrowingField';
import { useVoiceNoteRecorder, type RecordingState, type VoiceNoteDraft } from './useVoiceNoteRecorder';
import VoiceDraft from './VoiceDraft';

export type ChatInputProps = {
  /** The screen owns the text. */
  value: string;
  onChangeText: (text: string) => void;
  onSend: () => Promise<unknown>;
  /**
   * Called at each press that toggles the panel, on closing as well as on opening.
   */
  onOpenEmoji?: () => void;
  /**
   * Without it the button still stands there and merely closes the emoji panel; `allowAttachments`
   * takes the button away.
   */
  onOpenAttachments?: () => Promise<unknown>;
  onOpenCamera?: () => Promise<unknown>;
  /** Fails when the note was not sent: it then stays here. */
  onSendRecording?: (draft: VoiceNoteDraft) => Promise<void>;
  onRecordingStateChange?: (state: RecordingState) => void;
  onFocus?: () => void;
  disabled?: boolean;
  /**
   * Has the same effect as `disabled`: both end up in `resting`.
   */
  readOnly?: boolean;
  /** A text is on its way. */
  sending?: boolean;
  /** A file is on its way. */
  uploading?: boolean;
  /** Percent. */
  recordingUploadProgress?: number;
  placeholder?: string;
  maxLength?: number;
  allowEmoji?: boolean;
  allowAttachments?: boolean;
  allowCamera?: boolean;
  /**
   * When false the main button shows the send sign even without text, and stays off until there is
   * some.
   */
  allowVoiceNotes?: boolean;
  /** What waits to be sent in place of a text; everything else rests meanwhile. */
  attachmentPreview?: ReactNode;
  helperText?: string;
};

/** Long enough for a panel to be gone, so that the keyboard does not push it. */
const PANEL_GONE_MS = 60;

/** Each act of the composer tells of its own failure. */
const toldAlready = () => {};

/** Where a message is written, recorded or chosen. It sends nothing by itself. */
export default function UniversalChatInputComponent({
  value,
  onChangeText,
  onSend,
  onOpenEmoji,
  onOpenAttachments,
  onOpenCamera,
  onSendRecording,
  onRecordingStateChange,
  onFocus,
  disabled = false,
  readOnly = false,
  sending = false,
  uploading = false,
  recordingUploadProgress = 0,
  placeholder,
  maxLength = 1500,
  allowEmoji = true,
  allowAttachments = true,
  allowCamera = true,
  allowVoiceNotes = true,
  attachmentPreview,
  helperText,
}: ChatInputProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  const roomy = useRoomBesideKeyboard();
  const field = useRef<TextInput>(null);
  // The last selection the field reported, needed when an emoji is inserted. It is a ref because
  // it changes with typing and nothing drawn depends on it. With "Hi" as the first value it starts
  // at 2 to 2, behind the text.
  const selection = useRef<Selection>({ start: value.length, end: value.length });
  // Set only to move the caret; a field whose selection is always set stumbles over fast typing.
  const [caret, setCaret] = useState<Selection>();
  const [emojiOpen, setEmojiOpen] = useState(false);
  const action = useAction();
  // Runs the acts of the main button and the tools under one name. The result of a task is dropped
  // here, so a callback may resolve to anything.
  const act = (task: () => Promise<unknown>) =>
    action.run(
      'act',
      async () => {
        await task();
      },
      toldAlready,
    );

  // Trimmed for the test only: three spaces count as no text, but the owner's value is not
  // changed.
  const hasText = value.trim() !== '';
  const picturePending = Boolean(attachmentPreview);
  // There are two grades of locking. `resting` dims the area and closes the field; `locked` adds
  // `sending` and stops the buttons, while the field stays open.
  const resting = disabled || readOnly || uploading;
  const locked = resting || sending;

  // Text or a waiting picture disables the recorder, so a voice note is not begun beside them.
  const voice = useVoiceNoteRecorder({
    disabled: locked || hasText || picturePending,
    uploading,
    onSend: onSendRecording,
    onStateChange: onRecordingStateChange,
  });
  const recorderBusy = voice.isRecording || voice.sendingDraft;
  // The emoji button is disabled by `locked` alone, so `toggleEmoji` has to check this wider lock
  // itself.
  const toolsOff = locked || recorderBusy || picturePending;

  // Recording comes first, since it must be possible to stop it. Then a draft or text means send;
  // with neither, the microphone shows if voice notes are allowed.
  const mode = voice.isRecording ? 'stop' : voice.draft || hasText || !allowVoiceNotes ? 'send' : 'mic';
  // The last term depends on the draft. A draft needs `onSendRecording`; without a draft the
  // button is off only if there is neither text nor leave to record. For an empty value with voice
  // notes allowed the term is false, so the microphone can be pressed.
  const primaryOff =
    locked ||
    picturePending ||
    action.busy !== null ||
    voice.stopping ||
    voice.sendingDraft ||
    (voice.draft ? !onSendRecording : !hasText && !allowVoiceNotes);

  const refocus = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Drops a waiting refocus when the input leaves the screen.
  useEffect(() => () => clearTimeout(refocus.current), []);

  function toggleEmoji() {
    if (toolsOff || voice.draft) return;
    onOpenEmoji?.();
    setEmojiOpen(!emojiOpen);
    // `emojiOpen` still holds the value from before the press, because the new state shows only in
    // the next render. True therefore means that the panel is closing and the field gets the focus
    // back; false means that it opens and the keyboard goes.
    if (emojiOpen) refocus.current = setTimeout(() => field.current?.focus(), PANEL_GONE_MS);
    else Keyboard.dismiss();
  }

  // The field's limit applies to typing, so `maxLength` is handed on for the insertion too. A
  // returned caret of 4 is stored as 4 to 4, a caret with nothing selected. It goes into the ref
  // at once, so the next emoji need not wait for the field to report, and into `caret` to move the
  // visible one.
  function chooseEmoji(emoji: string) {
    const inserted = insertEmoji(value, selection.current, emoji, maxLength);
    selection.current = { start: inserted.caret, end: inserted.caret };
    setCaret(selection.current);
    onChangeText(inserted.text);
  }

  // Closes the emoji panel first, even when there is nothing to open.
  function openTool(open?: () => Promise<unknown>) {
    setEmojiOpen(false);
    if (open) void act(open);
  }

  // Follows the same order as `mode`, so that the act fits the sign on the button. The last lines
  // are reached only with no recording, draft or text. If voice notes are not allowed,
  // `primaryOff` has disabled the button in that case, so no recording starts.
  function pressPrimary() {
    if (voice.isRecording) return act(voice.stopRecording);
    if (voice.draft) return act(voice.sendRecording);
    if (hasText) return act(onSend);
    setEmojiOpen(false);
    Keyboard.dismiss();
    return act(voice.startRecording);
  }

  // Beside a small phone's keyboard the picture's own card has the room.
  const showsRow = roomy || !picturePending;

  // The area shows one of three things: the running recording, the finished draft or the field
  // with its tools. The field is unmounted during the first two, and its text survives because the
  // owner holds it.
  return (
    <View style={styles.composer}>
      {attachmentPreview}
      {voice.draft ? (
        <VoiceDraft
          draft={voice.draft}
          playing={voice.previewActive}
          onChangePlaying={voice.setPreviewActive}
          onDelete={voice.cancelRecording}
          sending={uploading || voice.sendingDraft}
          progress={uploading ? recordingUploadProgress : null}
        />
      ) : null}
      {emojiOpen && allowEmoji && !voice.isRecording && !voice.draft ? (
        <EmojiPanel onChoose={chooseEmoji} />
      ) : null}
      {helperText && roomy ? <Text style={styles.helper}>{helperText}</Text> : null}
      {showsRow ? (
        <View style={styles.row}>
          <View style={[styles.area, resting && styles.dimmed]}>
            {voice.isRecording ? (
              <>
                <Tool
                  sign="×"
                  label="chat.cancelRecording"
                  disabled={voice.stopping}
                  onPress={voice.cancelRecording}
                />
                <View style={styles.recording}>
                  <View style={styles.dot} />
                  {/* The clock stands outside: its seconds would be read out, into the recording. */}
                  <Text accessibilityLiveRegion="polite" style={styles.recordingLabel}>
                    {t('uiCopy.inarekodiK9a3c94')}
                  </Text>
                  <Text style={styles.recordingTime}>
                    {formatVoiceDuration(voice.recordingDurationMillis)} / 1:30
                  </Text>
                </View>
              </>
            ) : voice.draft ? (
              <Text style={styles.ready}>🎤 {t('uiCopy.voiceNoteIkoTayariK60042e')}</Text>
            ) : (
              <>
                {allowEmoji ? (
                  <Tool sign="☺" label="chat.openEmoji" disabled={locked} onPress={toggleEmoji} />
                ) : null}
                <GrowingField
                  ref={field}
                  accessibilityLabel={localizedCopy('chat.message')}
                  value={value}
                  onChangeText={onChangeText}
                  // What is written while a message is on its way must not run together.
                  onSend={sending && hasText ? undefined : () => void (hasText && !primaryOff && act(onSend))}
                  maxLength={maxLength}
                  placeholder={placeholder ?? t('chat.input.placeholder')}
                  // A phone takes the keyboard away from a field that is locked: the next message can be begun.
                  editable={!resting && !picturePending}
                  selection={caret}
                  onSelectionChange={({ nativeEvent }) => {
                    selection.current = nativeEvent.selection;
                    // Gives the selection back to the field once it has reported one, so `caret`
                    // acts for a single move.
                    setCaret(undefined);
                  }}
                  onFocus={() => {
                    // Keeps the panel from standing open together with the keyboard.
                    setEmojiOpen(false);
                    onFocus?.();
                  }}
                  style={[styles.field, !allowEmoji && styles.firstField]}
                />
                {allowAttachments ? (
                  <Tool
                    sign="📎"
                    label="chat.attach"
                    disabled={toolsOff}
                    onPress={() => openTool(onOpenAttachments)}
                  />
                ) : null}
                {allowCamera ? (
                  <Tool
                    sign="📷"
                    label="chat.openCamera"
                    disabled={toolsOff}
                    onPress={() => openTool(onOpenCamera)}
                  />
                ) : null}
              </>
            )}
          </View>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={localizedCopy(PRIMARY[mode].label)}
            aria-disabled={primaryOff}
            disabled={primaryOff}
            onPress={pressPrimary}
            style={({ pressed }) => [
              styles.primary,
              mode === 'stop' && styles.stop,
              primaryOff && styles.primaryOff,
              pressed && styles.pressed,
            ]}
          >
            <Text allowFontScaling={false} style={[styles.primarySign, primaryOff && styles.primarySignOff]}>
              {sending || voice.sendingDraft ? '…' : PRIMARY[mode].sign}
            </Text>
          </Pressable>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The keys are the values of `mode`. `as const` keeps the labels as exact strings, which
 * `localizedCopy` needs to accept them as copy keys. While something is being sent the sign
 * changes to '…', but the label stays.
 */
const PRIMARY = {
  mic: { sign: '🎤', label: 'chat.startRecording' },
  stop: { sign: '■', label: 'chat.stopRecording' },
  send: { sign: '➤', label: 'chat.send' },
} as const;

/**
 * `onPress` may return a promise or nothing; the result is ignored.
 */
type ToolProps = { sign: string; label: CopyKey; disabled: boolean; onPress: () => unknown };

/**
 * The sign is for the eye; a screen reader gets the label.
 */
function Tool({ sign, label, disabled, onPress }: ToolProps) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={localizedCopy(label)}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.tool, pressed && styles.pressed]}
    >
      <Text allowFontScaling={false} style={styles.toolSign}>
        {sign}
      </Text>
    </Pressable>
  );
}

/**
 * The heights fit together: a field or tool of 44, the area's paddings of 2 and its borders of 1
 * make 50, the size of the main button, and the radius of 25 is half of that. `recording` and
 * `ready` keep the 44 too, so the row does not jump when the mode changes. Aligning to `flex-end`
 * holds the buttons at the lowest line while the field grows.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  composer: { gap: spacing.xs },
  helper: {
    textAlign: 'center',
    fontSize: typography.fontSize.caption,
    lineHeight: typography.lineHeight.caption,
    color: colors.textMuted,
  },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.xs },
  area: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    minHeight: 50,
    paddingHorizontal: spacing.xxs,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 25,
    borderColor: colors.inputBorder,
    backgroundColor: colors.inputBackground,
  },
  dimmed: { opacity: 0.48 },
  field: { flex: 1 },
  firstField: { paddingLeft: spacing.sm },
  tool: { width: 38, height: 44, alignItems: 'center', justifyContent: 'center' },
  toolSign: { fontSize: 20, lineHeight: 26, color: colors.textSecondary },
  recording: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.danger },
  recordingLabel: { flexShrink: 1, fontSize: typography.fontSize.sm, color: colors.text },
  recordingTime: {
    flexGrow: 1,
    paddingRight: spacing.sm,
    textAlign: 'right',
    fontSize: typography.fontSize.sm,
    fontVariant: ['tabular-nums'],
    color: colors.textSecondary,
  },
  ready: {
    flex: 1,
    paddingHorizontal: spacing.sm,
    lineHeight: 44,
    fontSize: typography.fontSize.sm,
    color: colors.text,
  },
  primary: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.primary,
  },
  stop: { backgroundColor: colors.danger },
  primaryOff: { backgroundColor: colors.disabled },
  pressed: { opacity: 0.75 },
  primarySign: { fontSize: 20, lineHeight: 26, color: colors.onPrimary },
  primarySignOff: { color: colors.disabledText },
}));
