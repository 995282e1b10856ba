/*
 * Turns one ReceiptData into everything that is shown or saved of a receipt: title, status, rows,
 * a printable page, its paper size and a file name. receiptLines is the centre: the page prints
 * its rows and ticketPaper measures them, so a new row reaches both without further work. The item
 * stands outside those rows and is handled separately in each place. The functions keep no state,
 * and missing facts drop out instead of leaving empty rows.
 */
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { writtenAmount, writtenSecond } from '@/content/written';
import type { PaperSize } from '@/platform/printPdf';
import type { TimeValue } from '@/rules/time';

export type ReceiptData = {
  variant: 'PAYMENT' | 'PAYOUT' | 'WITHDRAW';
  receiptNo: string;
  transactionId?: string;
  /** When the money moved. */
  date?: TimeValue | null;
  paidBy?: string;
  paidTo?: string;
  method?: string;
  /** Where a payout went. */
  destination?: string;
  /** The payment provider's own number. */
  reference?: string;
  item?: string;
  /**
   * Counted in units of the currency, with decimals where needed: 60.8 is written as USD 60.80.
   */
  amount: number;
  fees: number;
  /** The total paid, or the net amount received. */
  totalOrNet: number;
  currency?: string;
  /** What was paid to Vumaro may not be the seller's yet. */
  status?: 'HELD' | 'COMPLETED';
};

/**
 * kind splits facts from money: rows without one go above the item, the others below. It also
 * serves as a CSS class in the printed page, so a new kind needs its style there.
 */
export type ReceiptLine = { label: string; value: string; kind?: 'amount' | 'total' };

/** The fixed texts of a ticket that operators word. */
export type TicketTexts = { thanks: string; disclaimer: string; poweredBy: string };

/**
 * Being a Record over the variants, it fails to compile when a new variant has no title.
 */
const TITLES: Record<ReceiptData['variant'], CopyKey> = {
  PAYMENT: 'lang.receipt.paymentTitle',
  PAYOUT: 'lang.receipt.payoutTitle',
  WITHDRAW: 'lang.receipt.withdrawalTitle',
};

export const receiptTitle = ({ variant }: ReceiptData) => localizedCopy(TITLES[variant]);

/** Buyers show it to sellers, too. It proves nothing to them: the money may be held, or a namesake's. */
export function receiptStatus({ status, variant }: ReceiptData): string {
  // Only HELD is told apart. A receipt without a status, such as a withdrawal may be, reads as
  // completed.
  const state = localizedCopy(status === 'HELD' ? 'lang.receipt.held' : 'lang.common.completedUpper');
  return variant === 'PAYMENT' ? `${state}\n${localizedCopy('lang.receipt.sellersSee')}` : state;
}

/** The rows of a receipt, the same on the screen and on paper. */
export function receiptLines(data: ReceiptData): ReceiptLine[] {
  const facts: ReceiptLine[] = [
    { label: localizedCopy('lang.receipt.number'), value: data.receiptNo },
    ...fact('lang.receipt.transactionId', data.transactionId),
    { label: localizedCopy('lang.receipt.dateTime'), value: writtenDate(data.date) },
    ...fact('lang.receipt.paidBy', data.paidBy),
    ...fact('lang.receipt.paidTo', data.paidTo),
    ...fact('lit.4999528efe', data.method),
    ...fact('lit.d42713493c', data.destination),
    ...fact('lit.db1c784524', data.reference),
  ];
  const total = data.variant === 'PAYMENT' ? 'lang.receipt.totalPaid' : 'lang.receipt.netPaidUpper';
  // A missing or unreadable amount becomes 0, and so does a negative one, so a receipt never shows
  // a minus or NaN. Without a currency it counts as TZS.
  const money = (amount: number) =>
    `${data.currency || 'TZS'} ${writtenAmount(Math.max(0, Number(amount) || 0))}`;
  return [
    ...facts,
    { label: localizedCopy('lang.receipt.amountUpper'), value: money(data.amount), kind: 'amount' },
    { label: localizedCopy('lang.receipt.feesUpper'), value: money(data.fees), kind: 'amount' },
    { label: localizedCopy(total), value: money(data.totalOrNet), kind: 'total' },
  ];
}

/** The ticket as a page for an 80 mm printer. */
export function receiptHtml(data: ReceiptData, { thanks, disclaimer, poweredBy }: TicketTexts): string {
  // The same split and order as in the ticket on the screen; a change to one has to be made in the
  // other, too.
  const lines = receiptLines(data);
  const row = ({ label, value, kind }: ReceiptLine) =>
    `<div class="row ${kind ?? ''}"><span class="label">${escaped(label)}</span><span class="value">${escaped(value)}</span></div>`;
  const facts = lines.filter(({ kind }) => !kind).map(row);
  const amounts = lines.filter(({ kind }) => kind).map(row);
  return `<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>${TICKET_STYLE}</style>
</head>
<body>
<main class="ticket">
<h1 class="brand">VUMARO</h1>
<h2 class="title">${escaped(receiptTitle(data))}</h2>
<div class="status">${escaped(receiptStatus(data))}</div>
<hr class="rule">
${facts.join('\n')}
${data.item ? `<section class="item"><strong>${escaped(data.item)}</strong></section>` : ''}
<hr class="rule">
${amounts.join('\n')}
<hr class="rule">
<p class="thanks">${escaped(thanks)}</p>
<p class="foot">${escaped(disclaimer)}</p>
<p class="powered">${escaped(poweredBy)}</p>
</main>
</body>
</html>`;
}

/** A roll has no pages: the paper is as long as the ticket needs. */
export function ticketPaper(data: ReceiptData): PaperSize {
  // The length is an estimate from character counts, as nothing is laid out yet. Label and value
  // sit side by side, so the longer one decides: a value of 50 characters counts as 3 lines. The
  // item is counted at 32 characters a line and starts the sum.
  const CHARACTERS_A_LINE = 24;
  const lines = receiptLines(data).reduce(
    (count, { label, value }) =>
      count + Math.max(1, Math.ceil(Math.max(label.length, value.length) / CHARACTERS_A_LINE)),
    Math.ceil((data.item?.length ?? 0) / 32),
  );
  // Five rows of one line each and no item give 82 + 5 × 6 = 112 mm.
  return { widthMm: 80, heightMm: 82 + lines * 6 };
}

/** The name, without its ending, under which a receipt is saved. */
export function receiptFileName({ variant, receiptNo }: ReceiptData): string {
  // A run of other characters becomes a single hyphen, so "A / B" turns into "A-B". A number made
  // of nothing else ends up empty, hence the second fallback below.
  const cleaned = String(receiptNo || 'receipt')
    .replace(/[^A-Za-z0-9._-]+/g, '-')
    .replace(/^-+|-+$/g, '')
    .slice(0, 80);
  return `VUMARO-${variant}-${cleaned || 'receipt'}`;
}

/**
 * Returns a list so that the caller can spread it: a missing or empty value adds no row.
 */
const fact = (label: CopyKey, value?: string): ReceiptLine[] =>
  value ? [{ label: localizedCopy(label), value }] : [];

function writtenDate(date: ReceiptData['date']): string {
  if (typeof date === 'number') return '-';
  // Text that cannot be read as a date is printed as it came; anything else unreadable becomes a
  // hyphen.
  return writtenSecond(date, typeof date === 'string' && date ? date : '-');
}

/**
 * The ampersand goes first, or it would spoil the entities made by the later steps. Enough for
 * text between tags, where all of these values are put.
 */
const escaped = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;').replaceAll('"', '&quot;');

/**
 * The body is 72 mm wide: 80 mm of paper less a margin of 4 mm on either side. pre-line keeps the
 * line break that receiptStatus puts into a payment's status. The .total rules must follow .row,
 * as equal selectors are settled by order and the total needs its larger padding.
 */
const TICKET_STYLE = `
@page { size: 80mm auto; margin: 4mm; }
* { box-sizing: border-box; }
body { width: 72mm; margin: 0 auto; font-family: Arial, sans-serif; font-size: 11px; color: #111; background: #fff; }
.ticket { width: 100%; padding: 3mm 2mm; }
.brand { margin: 0 0 2px; text-align: center; font-weight: 800; font-size: 18px; }
.title { margin: 0; text-align: center; font-weight: 800; font-size: 14px; }
.status { margin: 5px 0 10px; text-align: center; font-weight: 700; font-size: 10px; white-space: pre-line; }
.rule { margin: 9px 0; border: 0; border-top: 1px dashed #111; }
.row { display: flex; justify-content: space-between; gap: 10px; padding: 4px 0; }
.label { max-width: 43%; color: #444; }
.value { max-width: 57%; text-align: right; font-weight: 700; overflow-wrap: anywhere; }
.item { padding: 2px 0 6px; font-size: 12px; }
.amount .label, .amount .value { font-weight: 700; color: #111; }
.total { padding: 8px 0; font-size: 14px; }
.total .label, .total .value { max-width: none; font-weight: 800; color: #111; }
.total .value { white-space: nowrap; }
.thanks { margin: 10px 0 6px; text-align: center; font-weight: 800; font-size: 12px; }
.foot { margin: 3px 0; text-align: center; font-size: 9px; line-height: 1.45; color: #444; }
.powered { margin: 7px 0 0; text-align: center; font-weight: 800; font-size: 9px; }
`;
