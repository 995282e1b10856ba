import { certificatePicture } from './certificatePicture';

const MOTOROLA = '4d4d002a00000008 0001 0112000300000001 00060000';
const INTEL = '49492a0008000000 0100 1201030001000000 03000000';

test.each([
  ['held upright', MOTOROLA, 'rotate(90 '],
  ['held upside down, noted the other way round', INTEL, 'rotate(180 '],
  ['whose notes are cut off', MOTOROLA.slice(0, 30), 'rotate(0 '],
])('a signature taken with a phone %s stands upright', (_, notes, turn) => {
  const photo = Buffer.concat([Buffer.from('Exif\0\0'), Buffer.from(notes.replace(/ /g, ''), 'hex')]);
  const certificate = { officialName: 'Amina Mushi', number: 'VMC-1', issuedAt: '2026-12-01T08:00:00Z' };
  const signature = `data:image/jpeg;base64,${photo.toString('base64')}`;
  const picture = certificatePicture({ ...certificate, course: 'Kuku', tutor: 'Baraka', signature });
  expect(picture).toContain(turn);
});
