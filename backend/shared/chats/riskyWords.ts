type Setting = {
  /** The two have a deal, and not only questions about one. */
  inDeal: boolean;
  bySeller: boolean;
};

/** Talk of secrets, or of money that would go past the protection. */
export function isRisky(words: string, { inDeal, bySeller }: Setting): boolean {
  if (SECRET.test(words) || PAY_NUMBER.test(words)) return true;
  const others = words.replace(PHONES, ' ');
  if (others === words) return false;
  // Whoever has paid must say where to deliver, and whom to call there.
  return !inDeal || DEMAND.test(others) || (bySeller && SUM.test(others));
}

const SECRET = /\b(pin|password|otp|nywila|nenosiri)\b/i;

/** "Lipa Namba 556677": the till of a shop. */
const PAY_NUMBER = /\blipa (kwa )?(namba|no)\b\D{0,20}\d{4}/i;

const PHONES = /(\+?255|0)[ -]*[67]([ -]*\d){8}/g;

/** Not "nimelipa" and "paid", which honest buyers write. */
const DEMAND =
  /\b((ku|u|ni|uni)?lip(a|e|ia|ie)|(u|ni|uni)?tum(a|e|ia|ie) (pesa|hela|fedha|nauli)|pay|send (the )?money|payer|payez|envoyez l.argent)\b/i;

/** "5,000", "5 000/=", "Tsh 750", "10k", "elfu tano". The number of a parcel, such as 45821, is none. */
const SUM =
  /\b(tzs|tsh|sh)[. ]*\d|\b(\d{1,3}([.,]\d{3})+|\d[\d ]*\d00|\d+ ?k)(tzs|tsh|sh)?\b|\b(elfu|laki|thousand|mille)\b/i;
