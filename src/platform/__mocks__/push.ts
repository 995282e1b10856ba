/*
 * A device that has a push token but never gets a message; leaving a subscription does nothing.
 */
import type * as Real from '../push';

const silent = () => () => {};

export const push: typeof Real.push = {
  getToken: async () => 'push-token',
  deleteToken: async () => {},
  onTokenRefresh: silent,
  onMessage: silent,
  onOpened: silent,
  takeInitialMessage: async () => null,
  setBackgroundHandler: () => {},
};
