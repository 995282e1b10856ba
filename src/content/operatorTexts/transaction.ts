/*
 * Holds the texts with which a user picks the type of a transaction, confirms it and reads its
 * details, in Swahili and English. The choice is between a product and a service, and the
 * instructions say why it matters: terms, evidence and steps follow from it.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * The not-found message names MIAMALA YANGU, in English MY TRANSACTIONS, in plain words, as the
 * payment texts do. No placeholder ties them together, so a new name has to be written into each.
 */
export const texts = {
  'transaction.confirmation.title': { limit: 40, sw: 'THIBITISHA', en: 'CONFIRM' },
  'transaction.details.notFound': {
    limit: 180,
    sw: 'Muamala haujapatikana. Rudi kwenye MIAMALA YANGU kisha uchague muamala tena.',
    en: 'Transaction not found. Return to MY TRANSACTIONS and select it again.',
  },
  'transaction.details.title': { limit: 50, sw: 'MAELEZO YA MUAMALA', en: 'TRANSACTION DETAILS' },
  'transaction.typeSelection.instructions': {
    limit: 220,
    sw: 'Chagua aina sahihi ili masharti, ushahidi na hatua za muamala viendane.',
    en: 'Choose the correct type so the terms, evidence and transaction steps match.',
  },
  'transaction.typeSelection.productDescription': {
    limit: 140,
    sw: 'Linda ununuzi wa bidhaa na delivery yake.',
    en: 'Protect a product purchase and its delivery.',
  },
  'transaction.typeSelection.productTitle': { limit: 32, sw: 'BIDHAA', en: 'PRODUCT' },
  'transaction.typeSelection.serviceDescription': {
    limit: 140,
    sw: 'Linda kazi au huduma hadi utakapokagua matokeo.',
    en: 'Protect work or a service until you review the result.',
  },
  'transaction.typeSelection.serviceTitle': { limit: 32, sw: 'HUDUMA', en: 'SERVICE' },
  'transaction.typeSelection.title': {
    limit: 80,
    sw: 'Unalinda muamala wa aina gani?',
    en: 'What type of transaction are you protecting?',
  },
} satisfies OperatorTexts;
