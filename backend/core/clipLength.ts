import { closeSync, openSync, readSync } from 'node:fs';

/** How many seconds a video plays. Null for a file that is no video; 0 for one that does not say. */
export function clipLength(path: string): number | null {
  const file = openSync(path, 'r');
  const read = (position: number, length: number) => {
    const bytes = Buffer.alloc(length);
    return bytes.subarray(0, readSync(file, bytes, 0, length, position));
  };
  try {
    const start = read(0, 65_536);
    if (start.subarray(0, 4).toString('hex') === '1a45dfa3') return webmLength(start);
    return start.subarray(4, 8).toString() === 'ftyp' ? mp4Length(read) : null;
  } finally {
    closeSync(file);
  }
}

/** The length stands near the beginning, in units that stand before it; a millisecond unless told. */
function webmLength(start: Buffer): number {
  const unitAt = start.indexOf('2ad7b183', 0, 'hex');
  const nanoseconds = unitAt < 0 ? 1e6 : start.readUIntBE(unitAt + 4, 3);
  const long = start.indexOf('448988', 0, 'hex');
  const short = start.indexOf('448984', 0, 'hex');
  const units = long >= 0 ? start.readDoubleBE(long + 3) : short >= 0 ? start.readFloatBE(short + 3) : 0;
  return (units * nanoseconds) / 1e9;
}

/** The file is a row of boxes; the one named "moov" tells of the others, and may be the last. */
function mp4Length(read: (position: number, length: number) => Buffer): number {
  for (let at = 0; ;) {
    const head = read(at, 16);
    if (head.length < 16) return 0;
    const short = head.readUInt32BE(0);
    const size = short === 1 ? Number(head.readBigUInt64BE(8)) : short;
    if (head.subarray(4, 8).toString() === 'moov') {
      const box = read(at, Math.min(size, 65_536));
      const header = box.indexOf('mvhd') + 4;
      if (header < 4) return 0;
      const isLong = box[header] === 1;
      const scale = box.readUInt32BE(header + (isLong ? 20 : 12));
      const length = isLong ? Number(box.readBigUInt64BE(header + 24)) : box.readUInt32BE(header + 16);
      return scale ? length / scale : 0;
    }
    if (size < 8) return 0;
    at += size;
  }
}
