/*
 * Checks uploadCourseVideo with the course service, the file size and the transfer itself replaced
 * by mocks. A test sets how the transfer ends through the start mock and, where it fails, what the
 * service then says through reconcile. It then compares the resulting text and the number of
 * resets, since a failed transfer may still count as sent. The last test drives the stall timer
 * with fake time.
 */
import { localFileSize } from '@/platform/fileInfo';
import { startFileUpload } from '@/platform/uploadFile';

import {
  createCourseVideoUploadAuthorization,
  reconcileCourseVideoUpload,
  resetCourseVideoUpload,
} from './courseCreator';
import { uploadCourseVideo } from './courseVideoUpload';

jest.mock('./courseCreator');
jest.mock('@/platform/fileInfo');
jest.mock('@/platform/uploadFile');

const authorise = jest.mocked(createCourseVideoUploadAuthorization);
const reconcile = jest.mocked(reconcileCourseVideoUpload);
const reset = jest.mocked(resetCourseVideoUpload);
const start = jest.mocked(startFileUpload);

const VIDEO = {
  courseId: ' c1 ',
  lessonId: 'l1',
  uri: 'file://clip',
  fileName: 'Somo [1].MOV',
  fileSize: 100,
};
const ends = (result: Promise<{ status: number; body: string }>) =>
  start.mockReturnValue({ result, cancel: () => {} });
const withStatus = (status: number) => Promise.resolve({ status, body: '' });
/**
 * Turns both outcomes into a text, so that one table column can hold "sent" as well as error
 * messages.
 */
const messageOf = (upload: Promise<unknown>) =>
  upload.then(
    () => 'sent',
    (error: Error) => error.message,
  );

beforeEach(() => {
  // This also drops the return values, so the two defaults below have to be set again before every
  // test. The start and reconcile mocks get none: a test that reaches them sets its own.
  jest.resetAllMocks();
  authorise.mockResolvedValue({ uploadUrl: 'https://host/put' });
  reset.mockResolvedValue({ reset: true, retryAllowed: true });
});

test('the whole file goes to the video host, with nothing about the person', async () => {
  ends(withStatus(200));
  jest.mocked(localFileSize).mockResolvedValue(250);
  const reports: number[] = [];
  const onProgress = ({ progress }: { progress: number }) => reports.push(progress);
  // A size of 0 does not count as known, so the 250 from localFileSize is used.
  await uploadCourseVideo({ ...VIDEO, fileSize: 0, onProgress });
  const file = { fileName: 'Somo__1_.MOV', contentType: 'video/quicktime', fileSize: 250 };
  expect(authorise).toHaveBeenCalledWith('c1', 'l1', file);
  const headers = { 'Content-Type': 'video/quicktime' };
  expect(start).toHaveBeenCalledWith('https://host/put', VIDEO.uri, headers, expect.anything(), 'PUT');
  // The mocked transfer never calls its progress callback; the single 1 is the closing report, 250
  // of 250 bytes.
  expect(reports).toEqual([1]);
});

test.each([
  [{ lessonId: 'a/b' }, 'Lesson ID si sahihi.'],
  [{ fileName: 'clip.avi' }, 'Tumia video ya MP4, WEBM, MOV au M4V.'],
  [{ uri: ' ' }, 'Video haijapatikana.'],
])('%j is refused before anything is sent', async (wrong, message) => {
  expect(await messageOf(uploadCourseVideo({ ...VIDEO, ...wrong }))).toBe(message);
  expect(authorise).not.toHaveBeenCalled();
});

/**
 * A function, because a promise rejected while the table is being built would go unhandled until
 * its test runs.
 */
const broken = () => Promise.reject(new Error('Line broke'));
const arrived = { status: 'asset_created' };
/**
 * Without retryAllowed this answer leaves the upload alone after a broken line, yet not after an
 * HTTP error.
 */
const failed = { status: 'ERRORED', errorType: 'bad', errorMessage: 'No video' };

test.each([
  ['a broken line, the video is there', broken, arrived, 'sent', 0],
  ['a broken line, nothing came', broken, { status: 'WAITING' }, 'Line broke', 1],
  ['a broken line, nobody knows', broken, null, 'Line broke', 1],
  ['a broken line, the host works on it', broken, failed, 'Line broke · Mux: bad · No video', 0],
  ['an error of the host, the video is there', () => withStatus(500), arrived, 'sent', 0],
  ['an error of the host', () => withStatus(500), failed, 'Mux Direct Upload HTTP 500.', 1],
])('%s', async (_, end, answer, outcome, resets) => {
  ends(end());
  if (answer) reconcile.mockResolvedValue(answer);
  else reconcile.mockRejectedValue(new Error('offline'));
  expect(await messageOf(uploadCourseVideo(VIDEO))).toBe(outcome);
  expect(reset).toHaveBeenCalledTimes(resets);
});

test('a transfer that rests for two minutes is stopped, one that moves is not', async () => {
  jest.useFakeTimers();
  let cancel = () => {};
  start.mockReturnValue({
    result: new Promise((_, reject) => (cancel = () => reject(new Error('Cancelled')))),
    cancel: () => cancel(),
  });
  reconcile.mockResolvedValue({ status: 'WAITING' });
  const outcome = messageOf(uploadCourseVideo(VIDEO));
  await jest.advanceTimersByTimeAsync(119_000);
  start.mock.calls[0]![3]!({ bytesTransferred: 10, totalBytes: 100, progress: 0.1 });
  // 238 seconds have passed in all, but only 119 since the last progress; one more second reaches
  // the limit of 120.
  await jest.advanceTimersByTimeAsync(119_000);
  expect(reset).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(await outcome).toMatch(/^Upload ya video imesimama/);
  jest.useRealTimers();
});
