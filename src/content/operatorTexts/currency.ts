/*
 * Supplies the labels of amount and price fields, which take the currency as a value, and the
 * message for a missing exchange rate. The labels hold a place for the currency instead of a fixed
 * code, so one text serves several currencies. builtInText returns them with that place still
 * unfilled; filling is a later step, done in the way of localizedCopy.
 */
import type { OperatorTexts } from '../operatorTexts';

/**
 * The name in variables has to match the name in the braces of both languages, and the types do
 * not compare them. Filled by localizedCopy with currency "TZS", "Amount ({{currency}})" becomes
 * "Amount (TZS)"; without the value it becomes "Amount ()". Its pattern allows no spaces inside
 * the braces, so "{{ currency }}" would stay on the screen as typed.
 */
export const texts = {
  'currency.amountLabel': {
    limit: 48,
    variables: ['currency'],
    sw: 'Kiasi ({{currency}})',
    en: 'Amount ({{currency}})',
  },
  'currency.priceLabel': {
    limit: 48,
    variables: ['currency'],
    sw: 'Bei ({{currency}})',
    en: 'Price ({{currency}})',
  },
  'currency.rateUnavailable': {
    limit: 120,
    sw: 'Kiwango cha kubadilisha fedha hakipatikani kwa sasa.',
    en: 'The exchange rate is not available right now.',
  },
  'currency.regularPriceLabel': {
    limit: 64,
    variables: ['currency'],
    sw: 'Bei ya kawaida ({{currency}})',
    en: 'Regular price ({{currency}})',
  },
  'currency.salePriceLabel': {
    limit: 64,
    variables: ['currency'],
    sw: 'Bei ya ofa ({{currency}})',
    en: 'Sale price ({{currency}})',
  },
} satisfies OperatorTexts;
