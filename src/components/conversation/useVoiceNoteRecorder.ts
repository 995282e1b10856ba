import { useFocusEffect, useIsFocused } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';

import { localizedCopy } from '@/content/localizedCopy';
import { tell, tellFailure, tellPermissionNeeded } from '@/hooks/tell';
import { useLatest } from '@/hooks/useLatest';
import { showAlert } from '@/platform/alerts';
import { appLifecycle } from '@/platform/appLifecycle';
import { localFileSize, removeFile } from '@/platform/fileInfo';
import { allowRecording, requestMicrophonePermission, useVoiceRecorder } from '@/platform/sound';

/** A finished recording that waits to be sent. */
export type VoiceNoteDraft = { uri: string; durationMillis: number; fileName: string; fileSize?: number };

export type RecordingState = 'idle' | 'recording' | 'preview' | 'sending';

type RecorderOptions = {
  disabled?: boolean;
  uploading?: boolean;
  maxDurationSeconds?: number;
  maxBytes?: number;
  /** Fails when the note was not sent, and tells the person why: the note is kept for another try. */
  onSend?: (draft: VoiceNoteDraft) => Promise<void>;
  onStateChange?: (state: RecordingState) => void;
};

type Phase = 'resting' | 'starting' | 'recording' | 'stopping' | 'sending';

const LEAST_MS = 1_000;

/** Records one voice note, keeps it to be heard, and hands it over to be sent. */
export function useVoiceNoteRecorder({
  disabled = false,
  uploading = false,
  maxDurationSeconds = 90,
  maxBytes = 2_097_152,
  onSend,
  onStateChange,
}: RecorderOptions = {}) {
  const recorder = useVoiceRecorder();
  const inView = useIsFocused();
  const [phase, setPhase] = useState<Phase>('resting');
  const [draft, setDraft] = useState<VoiceNoteDraft | null>(null);
  const [previewActive, setPreviewActive] = useState(false);
  // The phase itself arrives with the next render, a second press may come before it.
  const now = useRef<Phase>('resting');
  const present = useRef(true);
  const latest = useLatest({ draft, inView, stopRecording });

  function enter(next: Phase) {
    now.current = next;
    setPhase(next);
  }

  function dropDraft() {
    void removeFile(draft?.uri);
    setDraft(null);
    setPreviewActive(false);
    onStateChange?.('idle');
  }

  async function startRecording() {
    if (disabled || uploading || now.current !== 'resting') return;
    enter('starting');
    try {
      const allowed = await requestMicrophonePermission();
      if (!present.current) return;
      if (!allowed) {
        tellPermissionNeeded('chat.microphone', 'chat.microphoneUse');
        return enter('resting');
      }
      await allowRecording(true);
      dropDraft();
      await recorder.start();
      // The person may have left while the microphone was being opened.
      if (!present.current || !latest.current.inView || !appLifecycle.isActive()) {
        await discardRecording();
        return enter('resting');
      }
      enter('recording');
      onStateChange?.('recording');
    } catch (error) {
      await discardRecording();
      enter('resting');
      if (present.current) tellFailure('chat.recordingError', 'chat.recordingNotStarted')(error);
    }
  }

  async function stopRecording() {
    if (now.current !== 'recording') return;
    enter('stopping');
    // The figures lag: a recording that ended at its limit reads a little more than was allowed.
    const durationMillis = Math.min(recorder.durationMillis, maxDurationSeconds * 1000);
    try {
      const uri = (await recorder.stop()) ?? recorder.uri;
      if (!uri) throw new Error(localizedCopy('chat.recordingMissing'));
      const finished = present.current && (await accept(uri, durationMillis));
      if (!finished || !present.current) return await removeFile(uri);
      setDraft(finished);
      onStateChange?.('preview');
    } catch (error) {
      if (present.current) tellFailure('chat.recordingError', 'chat.recordingNotStopped')(error);
    } finally {
      enter('resting');
      forbidRecording();
    }
  }

  async function accept(uri: string, durationMillis: number): Promise<VoiceNoteDraft | null> {
    if (durationMillis < LEAST_MS) {
      tell('chat.voiceTooShort', 'chat.voiceLeast');
      return null;
    }
    const fileSize = await localFileSize(uri);
    if (fileSize > maxBytes) {
      const limit = Math.round(maxBytes / 1_048_576);
      // eslint-disable-next-line vumaro/nothing-after-wait -- the device knows a file's size at once
      showAlert(localizedCopy('chat.voiceTooLarge'), localizedCopy('chat.voiceMost', { v0: limit }));
      return null;
    }
    return { uri, durationMillis, fileName: `voice_${Date.now()}.m4a`, ...(fileSize > 0 && { fileSize }) };
  }

  /** For a recording under way, and for a finished one. */
  async function cancelRecording() {
    if (now.current === 'recording') {
      enter('stopping');
      await discardRecording();
      enter('resting');
    }
    if (now.current === 'resting') dropDraft();
  }

  async function discardRecording() {
    const uri = await recorder.stop().catch(() => recorder.uri);
    await removeFile(uri);
    forbidRecording();
  }

  async function sendRecording() {
    if (!draft || !onSend || uploading || now.current !== 'resting') return;
    enter('sending');
    setPreviewActive(false);
    onStateChange?.('sending');
    try {
      await onSend(draft);
      dropDraft();
    } catch {
      // Whoever sends has told why.
      if (present.current) onStateChange?.('preview');
      else void removeFile(draft.uri);
    } finally {
      enter('resting');
    }
  }

  const full = phase === 'recording' && recorder.durationMillis >= maxDurationSeconds * 1000;
  useEffect(() => {
    if (full) void latest.current.stopRecording();
  }, [full, latest]);

  useEffect(() => {
    present.current = true;
    const leave = () => {
      present.current = false;
      // A note that is being sent needs its file until that has ended.
      if (now.current !== 'sending') void removeFile(latest.current.draft?.uri);
      forbidRecording();
    };
    return leave;
  }, [latest]);

  // Nobody is recorded behind another screen or app; what was said so far waits as a finished note.
  useFocusEffect(
    useCallback(() => {
      const rest = () => {
        if (!present.current) return;
        setPreviewActive(false);
        void latest.current.stopRecording();
      };
      const stopListening = appLifecycle.onChange((active) => !active && rest());
      return () => {
        stopListening();
        rest();
      };
    }, [latest]),
  );

  return {
    isRecording: phase === 'recording' || phase === 'stopping',
    recordingDurationMillis: recorder.durationMillis,
    draft,
    previewActive,
    setPreviewActive,
    stopping: phase === 'stopping',
    sendingDraft: phase === 'sending',
    startRecording,
    stopRecording,
    cancelRecording,
    sendRecording,
  };
}

function forbidRecording() {
  allowRecording(false).catch(() => {
    // Sounds are played all the same.
  });
}
