/*
 * Plays slow answers of the service against the course cache: each mocked call leaves its resolver
 * in answers, so a test decides when, and in which order, answers arrive. settle lets pending
 * promises run in between.
 */
import { queryClient } from './core/queryClient';
import { courseDetails, primeCourseDetails } from './courseCache';
import { getCourseDetails, type CourseDetails, type CourseSummary } from './courses';

jest.mock('./courses');

const answers: ((details: CourseDetails) => void)[] = [];
jest.mocked(getCourseDetails).mockImplementation(() => new Promise((answer) => answers.push(answer)));

const withProgress = (progressPercent: number) =>
  ({
    course: { id: 'c1', title: 'Upishi', progress: { progressPercent } },
    modules: [],
  }) as unknown as CourseDetails;
const shown = () => courseDetails.peek('amina', 'c1')?.course.progress?.progressPercent;
const settle = () => new Promise((done) => setTimeout(done, 0));

beforeEach(() => {
  queryClient.clear();
  answers.length = 0;
});

test('an answer from before a lesson was completed never replaces the one from after it', async () => {
  // What a screen has asked for is withdrawn below.
  queryClient.fetchQuery(courseDetails.options('amina', 'c1')).catch(() => {});
  void courseDetails.refresh(true, 'amina', 'c1');
  await settle();
  // The screen's question and the forced refresh share one request, since a running one serves
  // whoever asks meanwhile.
  expect(answers).toHaveLength(1);

  void courseDetails.renew('amina', 'c1');
  await settle();
  expect(answers).toHaveLength(2);
  answers[1]!(withProgress(50));
  await settle();
  // The older answer comes last; its request is no longer the one registered for the key, so it is
  // not stored.
  answers[0]!(withProgress(0));
  await settle();
  expect(shown()).toBe(50);
});

test('what a list knows shows at once, and the whole course is asked for all the same', async () => {
  primeCourseDetails('amina', {
    id: 'c1',
    title: 'Upishi',
    progress: { progressPercent: 10 },
  } as CourseSummary);
  expect(courseDetails.peek('amina', 'c1')?.course).toMatchObject({ title: 'Upishi', owned: true });
  // Primed data counts as saved at time 0, so even an unforced refresh finds it stale and asks.
  void courseDetails.refresh(false, 'amina', 'c1');
  await settle();
  answers[0]!(withProgress(20));
  await settle();
  expect(shown()).toBe(20);

  primeCourseDetails('amina', { id: 'c1' } as CourseSummary);
  expect(shown()).toBe(20);
});
