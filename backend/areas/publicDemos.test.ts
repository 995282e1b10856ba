/*
 * Tries the public course demo over HTTP, as visitors without an account would. A visitor is
 * nothing but the session token that begin returns; watch and state pass it on through call, which
 * puts it in the header. The backend is shared by the tests and reset before each one, so a test
 * begins its own visits and may change the course.
 */
import type { PublicCourseDemo } from '@/api/publicDemos';
import type { Backend } from '../server';
import { startForTest, type TestClient } from '../testClient';

const DEMO = '/courses/public-demo/uza-kwa-simu';

let backend: Backend;
let client: TestClient;

beforeAll(async () => {
  // The client gets a variable of its own and the remaining members, close among them, become the
  // backend that is shut down at the end.
  ({ client, ...backend } = await startForTest());
});
afterAll(() => backend.close());
beforeEach(() => client.call('POST', '/controls/reset'));

/**
 * An empty token leaves the header out altogether, which is how a visitor without a session is
 * played.
 */
const call = async (token: string, method: string, path: string, body?: object) =>
  client.call(method, `/api${path}`, body, token ? { 'X-Vumaro-Demo-Session': token } : {});
const begin = async () => (await call('', 'POST', `${DEMO}/session`, {})).body.sessionToken as string;
const watch = (token: string, lessonId: string, positionSeconds: number) =>
  call(token, 'POST', `${DEMO}/progress`, { lessonId, positionSeconds });
const state = async (token: string) => (await call(token, 'GET', `${DEMO}/session`)).body as PublicCourseDemo;

test('each visitor has a progress of their own, and a lesson counts once its quiz is passed, too', async () => {
  const [asha, musa] = [await begin(), await begin()];
  // A lesson counts from one second before its end. As 4.9 is too early and 5.2 is enough, this
  // one must last more than 5.9 and at most 6.2 seconds.
  await watch(asha, 'utangulizi', 4.9);
  expect((await state(asha)).progress.completedLessonIds).toEqual([]);
  await watch(asha, 'utangulizi', 5.2);
  // This lesson has a quiz, so watching it to the end is not enough to have it listed.
  await watch(asha, 'wateja', 24);
  expect((await state(asha)).progress.completedLessonIds).toEqual(['utangulizi']);
  const quiz = { answers: [1, 1] };
  const { body } = await call(asha, 'POST', `${DEMO}/lessons/wateja/quiz/submit`, quiz);
  expect(body).toEqual({ passed: true, percentage: 100 });
  // Two of three lessons make 66.67 per cent, and the figure is expected to be cut to 66, not
  // rounded to 67.
  expect((await state(asha)).progress).toEqual({
    percent: 66,
    completed: false,
    completedLessonIds: ['utangulizi', 'wateja'],
  });
  expect((await state(musa)).progress.percent).toBe(0);
});

test('the certificate waits for the whole course, and keeps its first name', async () => {
  const token = await begin();
  const issue = (officialName: string) => call(token, 'POST', `${DEMO}/certificate/issue`, { officialName });
  expect((await issue('Asha Ally')).status).toBe(409);
  // The quiz is passed before the lesson is watched, so this also shows that the order of the two
  // does not matter.
  await call(token, 'POST', `${DEMO}/lessons/wateja/quiz/submit`, { answers: [1, 1] });
  await watch(token, 'utangulizi', 6);
  await watch(token, 'wateja', 24);
  await watch(token, 'bei', 48);
  // The course is complete by now, so it is the one-letter name that is refused. The refusal must
  // not use up the certificate, since the next call still issues it.
  expect((await issue('A')).status).toBe(400);
  const { body } = await issue('Asha Ally');
  expect((await issue('Somebody Else')).body).toEqual(body);
  expect((await state(token)).certificate).toEqual(body);
});

test('its certificate says that it is a demo on a tutor’s own page too', async () => {
  const certificateTemplate = { path: 'course_covers/phone.webp', fileName: 'Ukurasa.webp' };
  await client.call('PATCH', '/controls/documents/courses/uza-kwa-simu', { certificateTemplate });
  const token = await begin();
  await call(token, 'POST', `${DEMO}/lessons/wateja/quiz/submit`, { answers: [1, 1] });
  // Position 48 reaches the end of the longest lesson and lies beyond that of the shorter ones,
  // which is accepted as watched.
  for (const lesson of ['utangulizi', 'wateja', 'bei']) await watch(token, lesson, 48);
  await call(token, 'POST', `${DEMO}/certificate/issue`, { officialName: 'Asha Ally' });
  const { url } = (await call(token, 'POST', `${DEMO}/certificate/download`)).body;
  // The pattern [^]* runs across line breaks, so the tutor's picture, the name and the demo mark
  // must appear in this order.
  expect(await (await fetch(url)).text()).toMatch(/data:image\/webp[^]*Asha Ally[^]*PUBLIC DEMO/);
});

test('without the token of a visit to this very course nothing opens', async () => {
  const token = await begin();
  const elsewhere = '/courses/public-demo/upishi';
  // In order: no token, an unknown token, a real token used on another course, and a visit begun
  // on a course that is not the chosen demo.
  const refusals = [
    await call('', 'GET', `${DEMO}/session`),
    await call('guessed', 'POST', `${DEMO}/lessons/bei/playback`, {}),
    await call(token, 'POST', `${elsewhere}/lessons/bei/playback`, {}),
    await call('', 'POST', `${elsewhere}/session`, {}),
  ];
  expect(refusals.map(({ status }) => status)).toEqual([401, 401, 401, 404]);
  // Its tutor has emptied it.
  await client.call('PATCH', '/controls/documents/courses/uza-kwa-simu', { modules: [] });
  expect((await call('', 'POST', `${DEMO}/session`, {})).status).toBe(404);
});
