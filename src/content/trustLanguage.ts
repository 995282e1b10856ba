import { localizedCopy, type CopyKey } from './localizedCopy';

/** Texts are looked up at each reading, so that they follow the language. */
const notice = (title: CopyKey, message: CopyKey) => ({
  get title() {
    return localizedCopy(title);
  },
  get message() {
    return localizedCopy(message);
  },
});

/** The one voice in which the app speaks around the moments when money moves. */
export const TRUST_LANGUAGE = {
  paymentProtected: notice('lit.3ec85c16b5', 'lit.3fbea44e38'),
  paymentPending: notice('lit.39c2c17ee8', 'lit.b5689b9287'),
  deliveryConfirmation: notice('lit.2d5834bf7d', 'lit.bde92b1a77'),
  sellerDelivery: notice('lit.b431682d8d', 'lit.7ca525ef8d'),
  payoutDetails: notice('lit.3270ddf49c', 'lit.51f831f118'),
  disputeOpened: notice('lit.f73c16545c', 'lit.0412a84235'),
  decisionSaved: notice('lit.044f95de66', 'lit.0fd7ae0dc6'),
  get finalDecisionWarning() {
    return localizedCopy('lit.df98397aa9');
  },
  get resolvedChat() {
    return localizedCopy('deep.4323b158f148');
  },
  get notificationEmpty() {
    return localizedCopy('deep.bee4d6a05e91');
  },
};
