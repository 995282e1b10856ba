import { toQR } from 'toqr';
import { hasLetters, widthOf } from './certificateFont';

export type Certificate = {
  officialName: string;
  number: string;
  issuedAt: string;
  /** From the public demo: it proves nothing, and says so. */
  demo?: boolean;
  /** The file in which it was drawn: whatever the tutor changes later, it certifies the same. */
  path?: string;
};

type Printed = Certificate & {
  course: string;
  tutor: string;
  /** Pictures as data addresses: what the tutor signs with, and the tutor's own page. */
  signature?: string;
  template?: string;
};

const dayOf = ({ issuedAt }: Certificate) =>
  new Date(issuedAt).toLocaleDateString('en-GB', { dateStyle: 'long', timeZone: 'Africa/Dar_es_Salaam' });

/** What stands under the name on a tutor's own page. */
export const dateLine = (certificate: Certificate) =>
  dayOf(certificate) + (certificate.demo ? ' · PUBLIC DEMO' : '');

const A4 = { width: 1123, height: 794 };

/** What the lines are set in. */
export const FONT_FAMILY = 'Georgia, serif';
const INK = '#0f2a43';
const QUIET = '#475569';

/**
 * A certificate of completion, as a picture that fills a page: the platform's own, or the tutor's. Each line says all
 * about itself, for what prints the picture doesn't pass looks on.
 */
export function certificatePicture(certificate: Printed): string {
  const { officialName, course, tutor, number, demo, signature, template } = certificate;
  const line = (y: number, size: number, text: string, look = '', colour = INK) =>
    `<text x="${A4.width / 2}" y="${y}" font-size="${size}" text-anchor="middle" fill="${colour}" ${look}>${escape(text)}</text>`;
  const nameSize = sizeOf(officialName, 58);
  const start = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${A4.width} ${A4.height}" width="${A4.width}" height="${A4.height}" font-family="${FONT_FAMILY}">`;
  if (template) {
    return `${start}
${photo(template, { x: 0, y: 0, ...A4 })}
${line(A4.height / 2, nameSize, officialName, 'font-weight="bold"')}
${line(A4.height / 2 + 52, 22, dateLine(certificate))}
</svg>`;
  }
  const signed = `${tutor} · ${dayOf(certificate)}`;
  return `${start}
<rect width="${A4.width}" height="${A4.height}" fill="#fffdf7"/>
<rect x="28" y="28" width="${A4.width - 56}" height="${A4.height - 56}" fill="none" stroke="#16a34a" stroke-width="6"/>
<rect x="42" y="42" width="${A4.width - 84}" height="${A4.height - 84}" fill="none" stroke="${INK}" stroke-width="1"/>
${line(130, 26, demo ? 'VUMARO · PUBLIC DEMO' : 'VUMARO ACADEMY', 'letter-spacing="8"')}
${line(212, 46, 'Certificate of Completion')}
${line(296, 22, 'This certifies that', '', QUIET)}
${line(380, nameSize, officialName, 'font-weight="bold"')}
<path d="M260 408H863" stroke="#16a34a" stroke-width="2"/>
${line(462, 22, 'has completed the course', '', QUIET)}
${line(522, sizeOf(course, 34), course, 'font-weight="bold"')}
${signature ? photo(signature, { x: A4.width / 2 - 130, y: 540, width: 260, height: 64 }) : ''}
${line(634, sizeOf(signed, 22, BESIDE_CODE), signed)}
${line(700, 16, number, '', QUIET)}
<path d="${qrCode(number)}" fill="${INK}" transform="translate(946 616) scale(4.4)"/>
</svg>`;
}

/** How much of the page's width a line may fill, and one that stands beside the code. */
const WITHIN_FRAME = 0.8;
const BESIDE_CODE = 0.68;

/** The size of a line that must not grow too wide. How wide letters are that the font lacks, nobody knows. */
function sizeOf(words: string, most: number, share = WITHIN_FRAME): number {
  const widest = hasLetters(words) ? (share * A4.width) / widthOf(words) : 1500 / words.length;
  return Math.min(most, Math.floor(widest));
}

/** The dark squares, each of them one unit wide. */
function qrCode(content: string): string {
  const squares = toQR(content);
  const side = Math.sqrt(squares.length);
  return Array.from(squares, (dark, index) =>
    dark ? `M${index % side} ${Math.floor(index / side)}h1v1h-1z` : '',
  ).join('');
}

const ENTITIES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};
const escape = (text: string) => text.replace(/[&<>"']/g, (sign) => ENTITIES[sign] ?? sign);

type Box = { x: number; y: number; width: number; height: number };

/** Fits a tutor's picture into a box. Of a photo, the phone only notes how it was held: it is turned here. */
function photo(address: string, { x, y, width, height }: Box): string {
  const turn = photoTurn(Buffer.from(address.slice(address.indexOf(',') + 1), 'base64'));
  const [across, down] = turn % 180 ? [height, width] : [width, height];
  const [middle, centre] = [x + width / 2, y + height / 2];
  return `<image href="${address}" x="${middle - across / 2}" y="${centre - down / 2}" width="${across}" height="${down}" transform="rotate(${turn} ${middle} ${centre})" style="image-orientation:none"/>`;
}

/** By how many degrees a photo is to be turned, as its EXIF notes say. */
export function photoTurn(picture: Buffer): number {
  const start = picture.subarray(0, 65_536).indexOf('Exif\0\0') + 6;
  if (start < 6) return 0;
  const notes = new DataView(picture.buffer, picture.byteOffset + start, picture.length - start);
  try {
    const little = notes.getUint16(0) === 0x4949;
    const list = notes.getUint32(4, little);
    for (let entry = 0; entry < notes.getUint16(list, little); entry++) {
      const at = list + 2 + 12 * entry;
      if (notes.getUint16(at, little) === ORIENTATION) return TURNS[notes.getUint16(at + 8, little)] ?? 0;
    }
  } catch {
    // Notes that end too early say nothing; the photo itself may be whole.
  }
  return 0;
}

const ORIENTATION = 0x0112;
const TURNS: Record<number, number> = { 3: 180, 6: 90, 8: 270 };
