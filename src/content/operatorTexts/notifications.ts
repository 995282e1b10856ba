/*
 * Supplies the titles and bodies of notifications about chats, courses, digital products,
 * deliveries, payments, services, disputes and support. Where an event concerns both sides, buyer
 * and seller have separate entries, as with courseReady and courseSold. The titles are fixed
 * texts; names, counts and dates appear in bodies. A title and its body are looked up by separate
 * keys, so whoever builds a notification has to pair them. Four events have a title alone here:
 * account security, both dispute events and the support reply.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * The value for the item's name differs by event: productName for courses and digital products,
 * product for deliveries, payments and serviceCompleted, serviceName for the other service events.
 * A value passed under the wrong name leaves a gap in the sentence, because localizedCopy turns an
 * unknown place into an empty string. A remaining of 0 still shows as "0", since only null and
 * undefined become empty. expectedDate is inserted as given, so format it for the language first.
 * Pairs are not one to one: chat has two titles for one body, and paymentConfirmed two bodies for
 * one title.
 */
export const texts = {
  'notifications.accountSecurity.title': {
    limit: 70,
    sw: 'Usalama wa akaunti yako',
    en: 'Your account security',
  },
  'notifications.chat.body': {
    limit: 140,
    sw: 'Una ujumbe mpya. Fungua Vumaro kuusoma.',
    en: 'You have a new message. Open Vumaro to read it.',
  },
  'notifications.chat.productTitle': {
    limit: 70,
    sw: 'Ujumbe mpya kuhusu bidhaa',
    en: 'New message about a product',
  },
  'notifications.chat.transactionTitle': {
    limit: 70,
    sw: 'Ujumbe mpya wa muamala',
    en: 'New transaction message',
  },
  'notifications.courseReady.body': {
    limit: 160,
    variables: ['productName'],
    sw: '{{productName}} iko tayari. Fungua course uanze kujifunza.',
    en: '{{productName}} is ready. Open the course and start learning.',
  },
  'notifications.courseReady.title': { limit: 70, sw: 'Course yako iko tayari', en: 'Your course is ready' },
  'notifications.courseSold.body': {
    limit: 160,
    variables: ['productName'],
    sw: '{{productName}} imenunuliwa. Malipo yamethibitishwa.',
    en: '{{productName}} was bought. The payment is confirmed.',
  },
  'notifications.courseSold.title': { limit: 70, sw: 'Umeuza course', en: 'You sold a course' },
  'notifications.deliveryStarted.body': {
    limit: 220,
    variables: ['product'],
    sw: '{{product}} imetumwa na iko njiani. Thibitisha tu baada ya kupokea na kukagua mzigo.',
    en: '{{product}} was sent and is on the way. Confirm only after you receive and check the package.',
  },
  'notifications.deliveryStarted.title': {
    limit: 70,
    sw: 'Mzigo wako uko njiani',
    en: 'Your package is on the way',
  },
  'notifications.digitalCodesLow.body': {
    limit: 180,
    variables: ['productName', 'remaining'],
    sw: '{{productName}} imebakiwa na access code {{remaining}}. Ongeza nyingine ili uendelee kuuza.',
    en: '{{productName}} has {{remaining}} access codes left. Add more to keep selling.',
  },
  'notifications.digitalCodesLow.title': {
    limit: 90,
    sw: 'Access code zinakaribia kuisha',
    en: 'Access codes are running low',
  },
  'notifications.digitalDeliveryFailedBuyer.body': {
    limit: 220,
    sw: 'Bidhaa yako ya kidigitali bado haijakufikia. Malipo yako yamelindwa; fungua muamala kuona hatua inayofuata.',
    en: 'Your digital product has not reached you yet. Your payment is protected; open the transaction to see the next step.',
  },
  'notifications.digitalDeliveryFailedBuyer.title': {
    limit: 90,
    sw: 'Bidhaa ya kidigitali imechelewa',
    en: 'Digital product delayed',
  },
  'notifications.digitalDeliveryFailedSeller.body': {
    limit: 220,
    variables: ['productName'],
    sw: '{{productName}} haijamfikia mnunuzi. Angalia file, link au access code zako kisha ujaribu tena.',
    en: '{{productName}} did not reach the buyer. Check your file, link or access codes, then try again.',
  },
  'notifications.digitalDeliveryFailedSeller.title': {
    limit: 90,
    sw: 'Bidhaa ya kidigitali haijamfikia mnunuzi',
    en: 'Digital product did not reach the buyer',
  },
  'notifications.digitalReady.body': {
    limit: 180,
    variables: ['productName'],
    sw: '{{productName}} iko tayari. Fungua muamala kuipata.',
    en: '{{productName}} is ready. Open the transaction to get it.',
  },
  'notifications.digitalReady.title': {
    limit: 80,
    sw: 'Bidhaa yako ya kidigitali iko tayari',
    en: 'Your digital product is ready',
  },
  'notifications.digitalSold.body': {
    limit: 180,
    variables: ['productName'],
    sw: '{{productName}} imenunuliwa. Malipo yamethibitishwa.',
    en: '{{productName}} was bought. The payment is confirmed.',
  },
  'notifications.digitalSold.title': {
    limit: 80,
    sw: 'Umeuza bidhaa ya kidigitali',
    en: 'You sold a digital product',
  },
  'notifications.disputeDecision.title': {
    limit: 70,
    sw: 'Uamuzi wa dispute umetolewa',
    en: 'A dispute decision was issued',
  },
  'notifications.disputeOpened.title': { limit: 70, sw: 'Dispute imefunguliwa', en: 'Dispute opened' },
  'notifications.helpReply.title': {
    limit: 70,
    sw: 'Una jibu jipya la msaada',
    en: 'You have a new support reply',
  },
  'notifications.paymentConfirmed.productBody': {
    limit: 220,
    variables: ['product'],
    sw: 'Malipo ya {{product}} yamethibitishwa na yamelindwa. Fungua muamala kuandaa delivery.',
    en: 'Payment for {{product}} is confirmed and protected. Open the transaction to prepare the delivery.',
  },
  'notifications.paymentConfirmed.serviceBody': {
    limit: 220,
    variables: ['product'],
    sw: 'Malipo ya {{product}} yamethibitishwa na yamelindwa. Fungua muamala uanze kazi.',
    en: 'Payment for {{product}} is confirmed and protected. Open the transaction to start the work.',
  },
  'notifications.paymentConfirmed.title': {
    limit: 70,
    sw: 'Malipo yamethibitishwa',
    en: 'Payment confirmed',
  },
  'notifications.paymentFailed.body': {
    limit: 220,
    variables: ['product'],
    sw: 'Malipo ya {{product}} hayajakamilika. Jaribu tena au tumia njia nyingine ya malipo.',
    en: 'Payment for {{product}} was not completed. Try again or use another payment method.',
  },
  'notifications.paymentFailed.title': {
    limit: 70,
    sw: 'Malipo hayajakamilika',
    en: 'Payment not completed',
  },
  'notifications.serviceCompleted.body': {
    limit: 220,
    variables: ['product'],
    sw: 'Mtoa huduma amemaliza kazi ya {{product}}. Ikague kisha uikubali au ufungue malalamiko.',
    en: 'The provider has completed the work for {{product}}. Review it, then accept it or open a dispute.',
  },
  'notifications.serviceCompleted.title': { limit: 70, sw: 'Kazi imewasilishwa', en: 'Work submitted' },
  'notifications.serviceDue.body': {
    limit: 220,
    variables: ['serviceName', 'expectedDate'],
    sw: '{{serviceName}} inatakiwa kukamilika {{expectedDate}}.',
    en: '{{serviceName}} is due on {{expectedDate}}.',
  },
  'notifications.serviceDue.title': { limit: 70, sw: 'Muda wa huduma unakaribia', en: 'Service due soon' },
  'notifications.serviceOverdue.body': {
    limit: 240,
    variables: ['serviceName'],
    sw: 'Muda wa kukamilisha {{serviceName}} umepita. Fungua muamala kuona hatua inayofuata.',
    en: 'The time to complete {{serviceName}} has passed. Open the transaction to see the next step.',
  },
  'notifications.serviceOverdue.title': { limit: 70, sw: 'Huduma imechelewa', en: 'Service overdue' },
  'notifications.serviceReview.body': {
    limit: 240,
    variables: ['serviceName'],
    sw: '{{serviceName}} inasubiri uikague. Ikubali kazi au fungua malalamiko kama hujaridhika.',
    en: '{{serviceName}} is waiting for your review. Accept the work, or open a dispute if you are not satisfied.',
  },
  'notifications.serviceReview.title': {
    limit: 70,
    sw: 'Kagua kazi iliyowasilishwa',
    en: 'Review the submitted work',
  },
} satisfies OperatorTexts;
