import { decodePDFRawStream, PDFArray, PDFDict, PDFDocument, PDFName, PDFRawStream } from '@cantoo/pdf-lib';

/** What is printed on the first page of a PDF, line by line. */
export async function linesIn(pdf: Buffer): Promise<string[]> {
  const { node } = (await PDFDocument.load(pdf)).getPage(0);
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
  const contents = node.Contents();
  const parts =
    contents instanceof PDFArray ? contents.asArray().map((part) => node.context.lookup(part)) : [contents];
  const page = parts.map((part) => read(part as PDFRawStream)).join('\n');
  let letters = new Map<string | undefined, string>();
  return Array.from(page.matchAll(/\/(\S+) [\d.]+ Tf|<(\w+)> Tj/g)).flatMap(([, font, glyphs = '']) => {
    if (font) letters = lettersOf(font);
    return font ? [] : glyphs.replace(/.{4}/g, (glyph) => letters.get(glyph) ?? '?');
  });
}

const read = (stream: PDFRawStream) => Buffer.from(decodePDFRawStream(stream).decode()).toString('latin1');
