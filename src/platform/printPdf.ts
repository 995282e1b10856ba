import { printToFileAsync } from 'expo-print';

import { temporaryFile } from './fileInfo';

export type PaperSize = { widthMm: number; heightMm: number };

const POINTS_PER_MM = 72 / 25.4;

/** Prints a whole HTML page to a temporary PDF file and gives its address. */
export async function printPdf(html: string, { widthMm, heightMm }: PaperSize): Promise<string> {
  const { base64 = '' } = await printToFileAsync({
    html,
    base64: true,
    // Whoever reads large letters would get a second page.
    textZoom: 100,
    width: Math.round(widthMm * POINTS_PER_MM),
    height: Math.round(heightMm * POINTS_PER_MM),
  });
  return temporaryFile('pdf', base64);
}
