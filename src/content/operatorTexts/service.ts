/*
 * Holds the wording for both sides of a finished service, in Swahili and English. The provider
 * describes the work and submits it; the customer then reviews it and either accepts it or opens a
 * dispute. Both sides are told that the payout stays held until the customer accepts, so those two
 * messages have to change together.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * The limits leave room for rewording: the Swahili accept button takes 26 of its 60 characters.
 * validText counts after trimming, so 60 characters pass and 61 throw.
 */
export const texts = {
  'service.customer.acceptButton': {
    limit: 60,
    sw: 'NIMEKAGUA NA NAKUBALI KAZI',
    en: 'I REVIEWED AND ACCEPT THE WORK',
  },
  'service.customer.disputeButton': {
    limit: 60,
    sw: 'SIJARIDHIKA — FUNGUA DISPUTE',
    en: 'NOT SATISFIED — OPEN A DISPUTE',
  },
  'service.customer.reviewMessage': {
    limit: 240,
    sw: 'Kagua maelezo na picha. Payout itaendelea kushikiliwa hadi utakapokubali.',
    en: 'Review the description and images. The payout remains held until you accept.',
  },
  'service.customer.reviewTitle': {
    limit: 70,
    sw: 'MTOA HUDUMA AMEKAMILISHA KAZI',
    en: 'THE PROVIDER HAS COMPLETED THE WORK',
  },
  'service.customer.title': { limit: 60, sw: 'KAGUA HUDUMA', en: 'REVIEW SERVICE' },
  'service.provider.completionButton': {
    limit: 50,
    sw: 'NIMEKAMILISHA KAZI',
    en: 'I HAVE COMPLETED THE WORK',
  },
  'service.provider.evidenceLabel': {
    limit: 70,
    sw: 'Maelezo ya kazi iliyokamilika',
    en: 'Completed work description',
  },
  'service.provider.evidencePlaceholder': {
    limit: 160,
    sw: 'Eleza ulichofanya na matokeo uliyokabidhi',
    en: 'Describe what you did and the result delivered',
  },
  'service.provider.submittedMessage': {
    limit: 240,
    sw: 'Mteja lazima akague na kukubali kazi. Payout bado haijaachiliwa.',
    en: 'The customer must review and accept the work. The payout has not been released.',
  },
  'service.provider.submittedTitle': { limit: 60, sw: 'KAZI IMEWASILISHWA', en: 'WORK SUBMITTED' },
  'service.provider.title': { limit: 50, sw: 'MTOA HUDUMA', en: 'SERVICE PROVIDER' },
} satisfies OperatorTexts;
