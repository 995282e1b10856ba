/** The files that a call came through, the last first. */
export const getSync = () =>
  (new Error().stack ?? '').match(/(\w:\\|\/).+(?=:\d+:\d+)/g)?.map((fileName) => ({ fileName })) ?? [];
