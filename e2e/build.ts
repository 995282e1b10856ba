import { buildAndroidScript, buildWeb } from '../scripts/build';

/** All tests share one build of the app for browsers, and one for phones. */
export default async () => {
  await Promise.all([buildWeb(), buildAndroidScript()]);
};
