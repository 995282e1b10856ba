import { readFileSync } from 'node:fs';
import { degrees, PDFDocument, PageSizes, rgb, type PDFFont, type PDFPage } from '@cantoo/pdf-lib';
import * as fontkit from 'fontkit';
import { BOLD, hasLetters, REGULAR } from './certificateFont';
import { dateLine, FONT_FAMILY, photoTurn, type Certificate } from './certificatePicture';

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
  const { officialName } = certificate;
  if (!hasLetters(officialName)) return null;

  const font = await fontIn(pdf, BOLD);
  const page = pdf.getPage(0);
  const { width, height } = shownSize(page);
  const nameSize = Math.min(width / 19, (width * 0.8) / font.widthOfTextAtSize(officialName, 1));
  drawCentred(page, font, officialName, nameSize, height / 2);
  drawCentred(page, font, dateLine(certificate), width / 51, height / 2 - width / 22);
  return Buffer.from(await pdf.save());
}

/** A tutor's picture as a page of its own shape, turned as the phone was held. Fails for one that no page can show. */
export async function picturePage(picture: Buffer, contentType: string): Promise<Buffer> {
  const pdf = await PDFDocument.create();
  const image = await (contentType === 'image/png' ? pdf.embedPng(picture) : pdf.embedJpg(picture));
  const longest = PageSizes.A4[1];
  const { width, height } = image.scaleToFit(longest, longest);
  const page = pdf.addPage([width, height]);
  page.drawImage(image, { width, height });
  page.setRotation(degrees(photoTurn(picture)));
  return Buffer.from(await pdf.save());
}

/**
 * Puts the picture of a certificate onto a page, which phones can keep and employers can open. Null when the font lacks
 * a letter of these words, which stand in it.
 */
export async function picturePdf(picture: string, words: string): Promise<Buffer | null> {
  if (!hasLetters(words)) return null;
  const pdf = await PDFDocument.create();
  const fonts = {
    [FONT_FAMILY]: await fontIn(pdf, REGULAR),
    [`${FONT_FAMILY}_bold`]: await fontIn(pdf, BOLD),
  };
  const [width, height] = PageSizes.A4.toReversed() as [number, number];
  const page = pdf.addPage([width, height]);
  page.drawSvg(await pdf.embedSvg(picture), { x: 0, y: height, width, height, fonts });
  return Buffer.from(await pdf.save());
}

function fontIn(pdf: PDFDocument, file: string): Promise<PDFFont> {
  pdf.registerFontkit(fontkit);
  return pdf.embedFont(readFileSync(file), { subset: true });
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
