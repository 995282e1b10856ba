/*
 * Checks the voice note recorder against a fake microphone and a fake file store: which recordings
 * are kept, when their file is removed, and what happens when a send fails or the person leaves.
 * `record` takes the hook through a whole recording, and the tests go on from the draft it leaves.
 * The fakes are plain shared objects, so a test sets length, size or permission there and
 * afterwards reads whether the microphone was opened and the file still exists.
 */
import { act, renderHook } from '@testing-library/react-native';

import { alertQueue, answerAlert } from '@/platform/alerts';

import { useVoiceNoteRecorder, type VoiceNoteDraft } from './useVoiceNoteRecorder';

/**
 * `opened` counts the starts, which shows a double start that `open` alone would hide.
 */
const mockMicrophone = {
  permission: async () => true,
  opened: 0,
  open: false,
  durationMillis: 0,
};
/**
 * Sizes in bytes by file address. Removing a file deletes its entry, so `has` tells whether it
 * still exists.
 */
const mockFiles = new Map<string, number>();

// Focus effects do nothing here, so the tests leave the screen by unmounting the hook.
jest.mock('expo-router', () => ({ useFocusEffect: () => {}, useIsFocused: () => true }));
jest.mock('@/platform/appLifecycle', () => ({ appLifecycle: { isActive: () => true } }));
jest.mock('@/platform/sound', () => ({
  requestMicrophonePermission: () => mockMicrophone.permission(),
  allowRecording: async () => {},
  useVoiceRecorder: () => ({
    durationMillis: mockMicrophone.durationMillis,
    uri: null,
    async start() {
      mockMicrophone.opened += 1;
      mockMicrophone.open = true;
    },
    async stop() {
      mockMicrophone.open = false;
      return 'file:///note';
    },
  }),
}));
jest.mock('@/platform/fileInfo', () => ({
  localFileSize: async (uri: string) => mockFiles.get(uri) ?? 0,
  removeFile: async (uri?: string) => mockFiles.delete(uri ?? ''),
}));

/**
 * Two times 1,048,576 bytes. The table tries exactly this size, which is kept, and one byte more,
 * which is not.
 */
const LIMIT = 2_097_152;

beforeEach(() => {
  // Changed in place because the mocks read this one object. The permission must be put back as
  // well, since the last test replaces it.
  Object.assign(mockMicrophone, { permission: async () => true, opened: 0, open: false, durationMillis: 0 });
  mockFiles.clear();
});

/** Records for so long, and ends it unless it ends by itself. */
async function record(
  durationMillis: number,
  { size = 500_000, onSend = async (_: VoiceNoteDraft) => {} } = {},
) {
  const { result, rerender, unmount } = renderHook(() => useVoiceNoteRecorder({ onSend }));
  // Pressed twice before the screen can show what the first press did.
  await act(() => Promise.all([result.current.startRecording(), result.current.startRecording()]));
  mockMicrophone.durationMillis = durationMillis;
  mockFiles.set('file:///note', size);
  // The fake length is a plain field that React doesn't watch; only a new render lets the hook
  // read it.
  await act(async () => rerender(undefined));
  // Also called after a recording that ended by itself, so a second stop must do no harm.
  await act(() => result.current.stopRecording());
  return { recorder: result, leave: unmount };
}

/**
 * Answers the alert with its first button to take it off the queue, so it can't be read again by
 * the next row. Without an alert it gives undefined, which matches the rows that have no `told`.
 */
function takeAlert() {
  const alert = alertQueue.first();
  if (alert) answerAlert(alert, alert.buttons[0]);
  return alert?.title;
}

// Both edges of the length are tried: 999 ms is refused and 1,000 ms kept, while 90,180 ms is cut
// to 90,000 and not refused.
test.each([
  { ms: 999, size: 8_000, kept: 0, told: 'Voice note ni fupi sana' },
  { ms: 1_000, size: 8_000, kept: 1_000 },
  { ms: 5_000, size: LIMIT, kept: 5_000 },
  { ms: 5_000, size: LIMIT + 1, kept: 0, told: 'Voice note ni kubwa sana' },
  // It ends by itself, and reads a little over the limit by then.
  { ms: 90_180, size: 720_000, kept: 90_000 },
])('of a recording of $ms ms and $size bytes $kept ms are kept', async ({ ms, size, kept, told }) => {
  const { recorder } = await record(ms, { size });
  expect(mockMicrophone).toMatchObject({ opened: 1, open: false });
  expect(recorder.current.draft?.durationMillis ?? 0).toBe(kept);
  // A refused recording must leave no file behind.
  expect(mockFiles.has('file:///note')).toBe(kept > 0);
  expect(takeAlert()).toBe(told);
});

test('a note that was not sent stays, and goes out again as it is', async () => {
  const sent: VoiceNoteDraft[] = [];
  const onSend = async (draft: VoiceNoteDraft) => {
    sent.push(draft);
    // Only the first send fails, so the second one shows what is left to send.
    if (sent.length === 1) throw new Error('No answer');
  };
  const { recorder } = await record(3_000, { onSend });
  await act(() => recorder.current.sendRecording());
  expect(mockFiles.has('file:///note')).toBe(true);
  await act(() => recorder.current.sendRecording());
  // The very same object, and so the same uri, by which `usePosts` finds the key and upload of the
  // failed attempt.
  expect(sent[1]).toBe(sent[0]);
  expect(recorder.current.draft).toBeNull();
  expect(mockFiles.has('file:///note')).toBe(false);
});

test('whoever leaves during a send leaves the file until it has arrived', async () => {
  let arrive = () => {};
  // The promise stays open until the test calls `arrive`, which gives it time to leave in the
  // middle of the send.
  const onSend = () => new Promise<void>((resolve) => (arrive = resolve));
  const { recorder, leave } = await record(3_000, { onSend });
  let sending = Promise.resolve();
  act(() => {
    sending = recorder.current.sendRecording();
  });
  leave();
  // Removing the file on leaving would take it from an upload that may still be reading it.
  expect(mockFiles.has('file:///note')).toBe(true);
  arrive();
  await sending;
  expect(mockFiles.has('file:///note')).toBe(false);
});

test('the microphone stays off for somebody who has left before allowing it', async () => {
  let allow = (_: boolean) => {};
  // Holds the answer back, so that the person can leave between the question and the permission.
  mockMicrophone.permission = () => new Promise((resolve) => (allow = resolve));
  const { result, unmount } = renderHook(() => useVoiceNoteRecorder());
  let start = Promise.resolve();
  act(() => {
    start = result.current.startRecording();
  });
  unmount();
  allow(true);
  await start;
  // Permission alone must not open the microphone, as nobody would be there to stop it.
  expect(mockMicrophone.opened).toBe(0);
});
