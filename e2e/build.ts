import { buildWeb } from '../scripts/build';

/** All browser tests share one build of the app. */
export default () => buildWeb();
