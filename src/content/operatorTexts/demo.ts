/*
 * Supplies the texts of the public demos of a book and a course. The book texts explain what the
 * demo leaves untouched: payments, paid entitlements and the buyer's downloads. The course texts
 * are just a title and a loading message.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * footer and securityMessage both say that no payment or paid entitlement is involved, so a change
 * in how the demo works touches both. marketingLinkMessage makes a promise of its own: the link
 * stays the same when Admin picks another book.
 */
export const texts = {
  'demo.book.footer': {
    limit: 220,
    sw: 'Public Demo only · hakuna malipo halisi, paid entitlement au download quota ya mnunuzi inayotumika.',
    en: 'Public Demo only · no real payment, paid entitlement or buyer download quota is used.',
  },
  'demo.book.marketingLinkMessage': {
    limit: 240,
    sw: 'Marketing link inabaki ile ile; Admin anaweza kubadilisha E-Book ya Demo bila kubadilisha URL.',
    en: 'The marketing link stays the same; Admin can change the Demo E-Book without changing the URL.',
  },
  'demo.book.securityMessage': {
    limit: 320,
    sw: 'Demo hii inafungua PDF iliyochaguliwa na VUMARO Admin kupitia link ya muda mfupi ya backend. Haitengenezi malipo, paid entitlement wala buyer download history.',
    en: 'This demo opens the PDF selected by VUMARO Admin through a short-lived backend link. It does not create a payment, paid entitlement or buyer download history.',
  },
  'demo.course.loadingMessage': { limit: 120, sw: 'Inafungua Demo Course...', en: 'Opening Demo Course...' },
  'demo.course.title': { limit: 70, sw: 'Course Demo', en: 'Course Demo' },
} satisfies OperatorTexts;
