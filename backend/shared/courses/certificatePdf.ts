import { readFileSync } from 'node:fs';
import { degrees, PDFDocument, PageSizes, rgb, type PDFFont, type PDFPage } from '@cantoo/pdf-lib';
import * as fontkit from 'fontkit';
import { dateLine, FONT_FAMILY, type Certificate } from './certificatePicture';

const BOLD = require.resolve('@expo-google-fonts/noto-serif/700Bold/NotoSerif_700Bold.ttf');
const REGULAR = require.resolve('@expo-google-fonts/noto-serif/400Regular/NotoSerif_400Regular.ttf');
const INK = rgb(0.06, 0.16, 0.26);
/** Where a page ends that has arrived whole; a little may follow. */
const END = '%%EOF';
const END_WITHIN = 1024;

/**
 * Draws the name and the date onto the first page of a tutor's PDF: the name in the middle, as the tutor was told to
 * leave room for it. Null when the font lacks a letter of the name. Fails for a file that is broken or locked.
 */
export async function certificatePdf(template: Buffer, certificate: Certificate): Promise<Buffer | null> {
  if (!template.subarray(-END_WITHIN).includes(END)) throw new Error('The PDF is cut off.');
  const pdf = await PDFDocument.load(template, { throwOnInvalidObject: true });
  const font = await fontIn(pdf, BOLD);
  const { officialName } = certificate;
  if (!hasLetters(font, officialName)) return null;

  const page = pdf.getPage(0);
  const { width, height } = shownSize(page);
  const nameSize = Math.min(width / 19, (width * 0.8) / font.widthOfTextAtSize(officialName, 1));
  drawCentred(page, font, officialName, nameSize, height / 2);
  drawCentred(page, font, dateLine(certificate), width / 51, height / 2 - width / 22);
  return Buffer.from(await pdf.save());
}

/**
 * Puts the picture of a certificate onto a page, which phones can keep and employers can open. Null when the font lacks
 * a letter of these words, which stand in it.
 */
export async function picturePdf(picture: string, words: string): Promise<Buffer | null> {
  const pdf = await PDFDocument.create();
  const bold = await fontIn(pdf, BOLD);
  if (!hasLetters(bold, words)) return null;
  const fonts = { [FONT_FAMILY]: await fontIn(pdf, REGULAR), [`${FONT_FAMILY}_bold`]: bold };
  const [width, height] = PageSizes.A4.toReversed() as [number, number];
  const page = pdf.addPage([width, height]);
  page.drawSvg(await pdf.embedSvg(picture), { x: 0, y: height, width, height, fonts });
  return Buffer.from(await pdf.save());
}

/** Fails for a picture that no page can show. */
export async function readPicture(picture: Buffer, contentType: string): Promise<void> {
  const pdf = await PDFDocument.create();
  await (contentType === 'image/png' ? pdf.embedPng(picture) : pdf.embedJpg(picture));
}

function fontIn(pdf: PDFDocument, file: string): Promise<PDFFont> {
  pdf.registerFontkit(fontkit);
  return pdf.embedFont(readFileSync(file), { subset: true });
}

function hasLetters(font: PDFFont, words: string): boolean {
  const letters = new Set(font.getCharacterSet());
  return Array.from(words).every((letter) => letters.has(letter.codePointAt(0)!));
}

/** Scanners and drawing programs often turn a page instead of its content. */
const turnOf = (page: PDFPage) => (((page.getRotation().angle % 360) + 360) % 360) as 0 | 90 | 180 | 270;

function shownSize(page: PDFPage) {
  const { width, height } = page.getCropBox();
  return turnOf(page) % 180 ? { width: height, height: width } : { width, height };
}

/** Draws a line across the middle of the page as it is shown, so high above its lower edge. */
function drawCentred(page: PDFPage, font: PDFFont, text: string, size: number, up: number): void {
  const box = page.getCropBox();
  const turn = turnOf(page);
  const along = (shownSize(page).width - font.widthOfTextAtSize(text, size)) / 2;
  const place = {
    0: [along, up],
    90: [box.width - up, along],
    180: [box.width - along, box.height - up],
    270: [up, box.height - along],
  }[turn] as [number, number];
  const [x, y] = [box.x + place[0], box.y + place[1]];
  page.drawText(text, { x, y, size, font, color: INK, rotate: degrees(turn) });
}
