/**
 * Checks how feature switches are read, shared, stored and asked for again, with the network and
 * the key-value store faked. Each test queues answers in `replies`, which the fake request uses up
 * in order while `asked` counts the requests. `fresh` loads the module with empty state, but
 * `mockStored` lies outside it and so outlives such a restart within one test.
 */
type Availability = typeof import('./featureAvailability');

let replies: unknown[];
let asked: number;
const mockStored = new Map<string, string>();

jest.mock('@/platform/keyValueStore', () => ({
  keyValueStore: {
    get: async (key: string) => mockStored.get(key) ?? null,
    set: async (key: string, value: string) => void mockStored.set(key, value),
  },
}));
jest.mock('@/platform/cloudAuth', () => ({ cloudAuth: { currentUser: () => ({ uid: 'amina' }) } }));
jest.mock('./core/client', () => {
  class ApiError extends Error {
    status = 401;
  }
  // The class is passed along because every isolated load runs this factory anew, and the module's
  // `instanceof` check accepts only the class it imported itself.
  return { ApiError, apiRequest: async () => mockAnswer(ApiError) };
});

function mockAnswer(ApiError: new () => Error) {
  asked += 1;
  const reply = replies.shift();
  if (reply === 401) throw new ApiError();
  // A null, or a queue that has run out, counts as a broken connection.
  if (!reply) throw new Error('network error');
  return reply;
}

/** The module as a new start of the app finds it. */
function fresh(): Availability {
  let module: Availability | undefined;
  jest.isolateModules(() => (module = jest.requireActual('./featureAvailability')));
  return module!;
}

beforeEach(() => {
  asked = 0;
  mockStored.clear();
});

test('areas open only at a plain yes, and entries hide only at a plain no', async () => {
  replies = [
    { tesokaEnabled: 'true', vumaroShopsEnabled: true, supportEnabled: null, earningsVisible: false },
  ];
  expect(await fresh().getFeatureAvailability()).toMatchObject({
    tesokaEnabled: false,
    vumaroShopsEnabled: true,
    zuzoRuzavEnabled: false,
    onlineCourseOnDashboard: false,
    supportEnabled: true,
    earningsVisible: false,
    tesokaVisible: true,
  });
});

test('many who ask share one answer, which a start without network still knows', async () => {
  replies = [{ tesokaEnabled: true }];
  const { getFeatureAvailability } = fresh();
  // The forced call joins the request already running; the later one falls within the 60 seconds
  // in which the answer is fresh.
  await Promise.all([getFeatureAvailability(), getFeatureAvailability(true), getFeatureAvailability()]);
  await getFeatureAvailability();
  expect(asked).toBe(1);

  replies = [];
  expect((await fresh().getFeatureAvailability()).tesokaEnabled).toBe(true);
});

test('a first start on a line that breaks goes on asking, and stops once it was answered', async () => {
  jest.useFakeTimers();
  replies = [null, null, { tesokaEnabled: true }];
  const { getFeatureAvailability, peekFeatureAvailability } = fresh();
  expect((await getFeatureAvailability()).tesokaEnabled).toBe(false);
  // Tries fall at 0, 5 and 10 seconds; a timer still running would ask again within the minute and
  // push `asked` past 3.
  await jest.advanceTimersByTimeAsync(60_000);
  expect([peekFeatureAvailability()?.tesokaEnabled, asked]).toEqual([true, 3]);
  jest.useRealTimers();
});

test('a token that the service does not know yet gets a second chance', async () => {
  replies = [401, { tesokaEnabled: true }];
  expect((await fresh().getFeatureAvailability()).tesokaEnabled).toBe(true);
});
