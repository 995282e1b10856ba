/*
 * Builds a small MP4 by hand and checks clipLength on it, on a real WebM file, on a video cut
 * short and on plain text.
 */
import { mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { clipLength } from './clipLength';

const box = (type: string, ...content: Buffer[]) => {
  const head = Buffer.alloc(8);
  head.writeUInt32BE(8 + content.reduce((sum, { length }) => sum + length, 0));
  head.write(type, 4);
  return Buffer.concat([head, ...content]);
};

/** 90 seconds at 600 units a second; phones write what tells of it behind the pictures. */
const mp4 = () => {
  const times = Buffer.alloc(100);
  times.writeUInt32BE(600, 12);
  times.writeUInt32BE(54_000, 16);
  // More than the 65,536 bytes read first, so "moov" is found only by stepping from box to box.
  const pictures = Buffer.alloc(70_000);
  return Buffer.concat([
    box('ftyp', Buffer.from('isom')),
    box('mdat', pictures),
    box('moov', box('mvhd', times)),
  ]);
};

test.each([
  ['a browser’s video', readFileSync('backend/videos/price.webm'), 48],
  ['a phone’s video', mp4(), 90],
  ['a video that does not say', mp4().subarray(0, 70_000), 0],
  ['no video', Buffer.from('Ufugaji wa kuku'), null],
])('%s plays for its seconds', (_, bytes, seconds) => {
  const path = join(mkdtempSync(join(tmpdir(), 'clip-')), 'clip');
  writeFileSync(path, bytes);
  const length = clipLength(path);
  // Null and 0 pass as they are: Math.round would turn null into 0 and blur the two.
  expect(length && Math.round(length)).toBe(seconds);
});
