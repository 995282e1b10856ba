import {
  RecordingPresets,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
  useAudioPlayer,
  useAudioPlayerStatus,
  useAudioRecorder,
  useAudioRecorderState,
  type AudioRecorder,
} from 'expo-audio';
import { useEffect, useRef } from 'react';

const STATUS_EVERY_MS = 250;

const VOICE_NOTE = {
  ...RecordingPresets.HIGH_QUALITY,
  extension: '.m4a',
  sampleRate: 32_000,
  numberOfChannels: 1,
  bitRate: 64_000,
  web: { mimeType: 'audio/mp4', bitsPerSecond: 64_000 },
};

export async function requestMicrophonePermission(): Promise<boolean> {
  return (await requestRecordingPermissionsAsync()).granted;
}

/** Sounds play in silent mode too. Recording is allowed only while a note is recorded. */
export function allowRecording(allowsRecording: boolean): Promise<void> {
  microphoneOpen = allowsRecording;
  return setAudioModeAsync({ allowsRecording, playsInSilentMode: true });
}

let microphoneOpen = false;

/** What the phone says aloud now would be heard in the note. */
export const isMicrophoneOpen = () => microphoneOpen;

export type VoiceRecorder = {
  isRecording: boolean;
  durationMillis: number;
  /** The file being written. A browser has none before the end. */
  uri: string | null;
  start(): Promise<void>;
  /** Ends the recording and gives the address of its file. */
  stop(): Promise<string | null>;
};

/** Records voice notes for as long as its component is shown; its figures lag by up to a quarter second. */
export function useVoiceRecorder(): VoiceRecorder {
  const running = useRef<AudioRecorder | null>(null);
  // Stands before the recorder, and so runs before the recorder is taken away with the component.
  useEffect(
    () => () => {
      running.current?.stop().catch(() => {
        // The recorder is going away in any case.
      });
    },
    [],
  );
  const recorder = useAudioRecorder(VOICE_NOTE);
  const { isRecording, durationMillis, url } = useAudioRecorderState(recorder, STATUS_EVERY_MS);
  return {
    isRecording,
    durationMillis,
    uri: url,
    async start() {
      await recorder.prepareToRecordAsync();
      recorder.record();
      running.current = recorder;
    },
    async stop() {
      running.current = null;
      await recorder.stop();
      return recorder.uri;
    },
  };
}

export type SoundPlayer = {
  playing: boolean;
  currentSeconds: number;
  /** 0 until it is known. */
  durationSeconds: number;
  justFinished: boolean;
  /** The sound cannot be had or played. */
  failed: boolean;
  play(): void;
  pause(): void;
  seekTo(seconds: number): Promise<void>;
};

/** Plays one sound, on the device or remote, for as long as its component is shown. */
export function useSoundPlayer(uri: string): SoundPlayer {
  const player = useAudioPlayer(uri, { updateInterval: STATUS_EVERY_MS });
  const status = useAudioPlayerStatus(player);
  return {
    playing: status.playing,
    currentSeconds: status.currentTime,
    durationSeconds: status.duration,
    justFinished: status.didJustFinish,
    failed: Boolean(status.error),
    play: () => player.play(),
    pause: () => player.pause(),
    seekTo: (seconds) => player.seekTo(seconds),
  };
}
