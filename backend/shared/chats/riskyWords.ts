type Setting = {
  /** The two have a deal, and not only questions about one. */
  inDeal: boolean;
  bySeller: boolean;
};

/** Talk of secrets, or of money that would go past the protection. */
export function isRisky(words: string, { inDeal, bySeller }: Setting): boolean {
  const others = words.replace(PHONES, '#');
  if (SECRET.test(words) || PAY_NUMBER.test(others)) return true;
  if (others === words) return false;
  // Whoever has paid must say where to deliver, and whom to call there.
  return !inDeal || has(DEMANDS, others) || (bySeller && has(SUMS, others));
}

const has = (kinds: RegExp[], words: string) => kinds.some((kind) => kind.test(words));

const SECRET = /\b(pin|password|otp|nywila|nenosiri|namba ya siri)\b/i;

/** "Lipa Namba 556677", "Lipa kwa Simu 556677": the till of a shop. Or an account at a bank. */
const PAY_NUMBER = /\b(lipa ?(kwa |na )?(namba|no|simu|till)|akaunti)\b\D{0,20}(\d ?){5}/i;

const PHONES = /(\+?255|0)[ ./-]*[67]([ ./-]*\d){8}/g;

/** Not "nimelipa", "nitalipa" and "paid", which honest people write. */
const DEMANDS = [
  /\b(?!nita|tuta)(u|ni|tu|m|ku|ta|ki)*lipi?[ae]\b/i,
  /\b(?!nita|tuta)(naomba|(u|ni|tu|m|ku|ta|ki)*(tum|rush|wek|fany)i?[ae]e?)( kwa| dereva)? (\S*pesa|hela|fedha|nauli|malipo)\b/i,
  /\b(pay|send (the )?money|payer|payez|envoyez l.argent)\b/i,
];

/** "Tsh 750", "5,000", "5 000/=", "10k", "elfu tano", "M-Pesa". The number of a parcel, such as 45821, is none. */
const SUMS = [
  /\b(tzs|tsh|sh)[. ]*\d/i,
  /\b(\d{1,3}([.,]\d{3})+|(?<!\b(namba|no|saa)[.: ]+)\d[\d ]*\d00|\d+ ?k)(tzs|tsh|sh)?\b/i,
  /\b(elfu|buku|laki|thousand|mille)(\b|\d)|(\w-?pesa|airtel money)\b/i,
];
