import {
  decodePDFRawStream,
  PDFArray,
  PDFDict,
  PDFDocument,
  PDFName,
  PDFRawStream,
  type PDFPage,
} from '@cantoo/pdf-lib';

/** What is printed on the first page of a PDF, line by line. */
export async function linesIn(pdf: Buffer): Promise<string[]> {
  const { node } = await firstPage(pdf);
  const fonts = node.Resources()!.lookup(PDFName.of('Font'), PDFDict);
  const lettersOf = (font: string) => {
    const table = fonts.lookup(PDFName.of(font), PDFDict).lookup(PDFName.of('ToUnicode')) as PDFRawStream;
    // Some letters are drawn as one, such as those of "fi".
    const pairs = read(table).matchAll(/<(\w{4})> <(\w+)>/g);
    return new Map(
      Array.from(pairs, ([, glyph, codes]) => [
        glyph,
        Buffer.from(codes!, 'hex').swap16().toString('utf16le'),
      ]),
    );
  };
  let letters = new Map<string | undefined, string>();
  return Array.from(drawn(node).matchAll(/\/(\S+) [\d.]+ Tf|<(\w+)> Tj/g)).flatMap(
    ([, font, glyphs = '']) => {
      if (font) letters = lettersOf(font);
      return font ? [] : glyphs.replace(/.{4}/g, (glyph) => letters.get(glyph) ?? '?');
    },
  );
}

/** How wide each line is on the first page of a PDF for which a picture with centred lines was printed. */
export async function lineWidthsIn(pdf: Buffer): Promise<number[]> {
  const starts = drawn((await firstPage(pdf)).node).matchAll(/1 0 0 1 -([\d.]+) 0 Tm/g);
  return Array.from(starts, ([, half]) => 2 * Number(half));
}

export const firstPage = async (pdf: Buffer) => (await PDFDocument.load(pdf)).getPage(0);

/** Everything that draws the page. */
function drawn(node: PDFPage['node']): string {
  const contents = node.Contents();
  const parts =
    contents instanceof PDFArray ? contents.asArray().map((part) => node.context.lookup(part)) : [contents];
  return parts.map((part) => read(part as PDFRawStream)).join('\n');
}

const read = (stream: PDFRawStream) => Buffer.from(decodePDFRawStream(stream).decode()).toString('latin1');
