/*
 * Reads the finished file back as Latin-1, where one character is one byte, so that positions in
 * the text equal the byte offsets in the table.
 */
import { picturePdf } from './picturePdf';

test('the table of a PDF file points at each of its objects', async () => {
  const jpeg = new Uint8Array([0xff, 0xd8, 0x0a, 0x80, 0xff, 0xd9]);
  const file = picturePdf(jpeg, { widthPx: 800, heightPx: 1600, widthMm: 80, heightMm: 160 });

  const text = Buffer.from(await new Response(file).arrayBuffer()).toString('latin1');
  const tableAt = Number(/startxref\n(\d+)/.exec(text)![1]);
  // The free entry 0 ends in f, so only the five real objects match.
  const offsets = [...text.slice(tableAt).matchAll(/^(\d{10}) 00000 n/gm)].map(([, at]) => Number(at));

  expect(text.slice(tableAt)).toMatch(/^xref\n0 6\n/);
  expect(offsets.map((at) => text.slice(at, at + 7))).toEqual([1, 2, 3, 4, 5].map((id) => `${id} 0 obj`));
});
