/*
 * Checks certificates at both stages: the picture as text, searched for a rotation or a date, and
 * the finished PDF, measured for page shape and line widths. The photos are put together from a
 * few bytes, so no image files are needed.
 */
import { firstPage, lineWidthsIn } from '../../testPdf';
import { picturePage, picturePdf } from './certificatePdf';
import { certificatePicture } from './certificatePicture';

const CERTIFICATE = { officialName: 'Amina Mushi', number: 'VMC-1', issuedAt: '2026-12-01T08:00:00Z' };

const MOTOROLA = '4d4d002a00000008 0001 0112000300000001 00060000';
const INTEL = '49492a0008000000 0100 1201030001000000 03000000';

const bytes = (hex: string) => Buffer.from(hex.replace(/ /g, ''), 'hex');
const notesOf = (notes: string) => Buffer.concat([Buffer.from('Exif\0\0'), bytes(notes)]);

// The last case keeps 30 characters, two of them spaces: 28 hex digits, or 14 bytes. Notes that
// end early must give no turn instead of an error.
test.each([
  ['held upright', MOTOROLA, 'rotate(90 '],
  ['held upside down, noted the other way round', INTEL, 'rotate(180 '],
  ['whose notes are cut off', MOTOROLA.slice(0, 30), 'rotate(0 '],
])('a signature taken with a phone %s stands upright', (_, notes, turn) => {
  const photo = notesOf(notes);
  const signature = `data:image/jpeg;base64,${photo.toString('base64')}`;
  const picture = certificatePicture({ ...CERTIFICATE, course: 'Kuku', tutor: 'Baraka', signature });
  expect(picture).toContain(turn);
});

test('a certificate bears the day of East Africa, wherever the machine stands', () => {
  // East Africa is three hours ahead of UTC, so 21:30 on 30 November is already 00:30 on 1
  // December there.
  const certificate = { ...CERTIFICATE, issuedAt: '2026-11-30T21:30:00Z' };
  expect(certificatePicture({ ...certificate, course: 'Kuku', tutor: 'Baraka' })).toContain(
    '1 December 2026',
  );
});

test('a tutor’s page that was photographed upright becomes an upright page', async () => {
  // Of a photo, a page needs its notes and its size.
  const size = bytes('ffc0 0011 08 0384 04b0 03 011100 021100 031100 ffd9');
  const photo = Buffer.concat([bytes('ffd8 ffe1 001e'), notesOf(MOTOROLA), size]);
  const page = await firstPage(await picturePage(photo, 'image/jpeg'));
  // The page itself lies on its side, 4 to 3; its turn of 90 degrees makes it upright.
  expect(page.getWidth() / page.getHeight()).toBeCloseTo(4 / 3);
  expect(page.getRotation().angle).toBe(90);
});

test('whatever somebody is called, and a course, no line runs off the page', async () => {
  const officialName = 'MWANAHAMISI ABDULRAHMAN MWINYIMKUU KIBWANA';
  const course = 'UFUGAJI WA KUKU WA KIENYEJI NA WA KISASA KWA WAJASIRIAMALI WADOGO';
  const tutor = 'KITUO CHA MAFUNZO YA KILIMO NA UJASIRIAMALI MBEYA';
  const picture = certificatePicture({ ...CERTIFICATE, officialName, course, tutor });
  // All three texts are passed on, since a letter missing from the font would give null instead of
  // a PDF.
  const widths = await lineWidthsIn((await picturePdf(picture, officialName + course + tutor))!);
  // Guards the next check: the maximum of an empty list is minus infinity, which would pass any
  // limit.
  expect(widths).toHaveLength(8);
  expect(Math.max(...widths)).toBeLessThanOrEqual(0.8 * 1123);
});
