/**
 * Builds the file in memory as a list of parts. Each object notes its byte offset just before it
 * is added, and the table at the end is written from these offsets. Objects name each other by
 * number, so the order of the add calls is fixed.
 */
type Sizes = { widthPx: number; heightPx: number; widthMm: number; heightMm: number };

/**
 * An inch has 72 points or 25.4 mm: 80 mm become 226.77 points.
 */
const POINTS_PER_MM = 72 / 25.4;

/** A PDF file of one page that a JPEG picture fills. */
export function picturePdf(
  jpeg: Uint8Array<ArrayBuffer>,
  { widthPx, heightPx, widthMm, heightMm }: Sizes,
): Blob {
  const width = (widthMm * POINTS_PER_MM).toFixed(2);
  const height = (heightMm * POINTS_PER_MM).toFixed(2);
  const drawing = `${width} 0 0 ${height} 0 0 cm /Picture Do`;
  const parts: (string | Uint8Array<ArrayBuffer>)[] = ['%PDF-1.4\n'];
  const offsets: number[] = [];
  // Counts characters in strings but bytes in the picture; the sum is a byte offset only while all
  // text is ASCII.
  const size = () => parts.reduce((sum, part) => sum + part.length, 0);
  const add = (...object: (string | Uint8Array<ArrayBuffer>)[]) => {
    offsets.push(size());
    parts.push(`${offsets.length} 0 obj\n`, ...object, '\nendobj\n');
  };

  add('<< /Type /Catalog /Pages 2 0 R >>');
  add('<< /Type /Pages /Kids [3 0 R] /Count 1 >>');
  add(
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${width} ${height}] /Contents 4 0 R ` +
      '/Resources << /XObject << /Picture 5 0 R >> >> >>',
  );
  add(`<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`);
  add(
    `<< /Type /XObject /Subtype /Image /Width ${widthPx} /Height ${heightPx} /ColorSpace /DeviceRGB ` +
      `/BitsPerComponent 8 /Filter /DCTDecode /Length ${jpeg.length} >>\nstream\n`,
    jpeg,
    '\nendstream',
  );

  const tableAt = size();
  // A row must be exactly 20 bytes, hence the padding and the space before the line break.
  const rows = offsets.map((offset) => `${String(offset).padStart(10, '0')} 00000 n \n`).join('');
  const count = offsets.length + 1;
  parts.push(
    `xref\n0 ${count}\n0000000000 65535 f \n${rows}`,
    `trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${tableAt}\n%%EOF\n`,
  );
  return new Blob(parts, { type: 'application/pdf' });
}
