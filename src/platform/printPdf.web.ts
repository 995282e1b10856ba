import { canvasFile, drawElement } from './drawElement.web';
import { picturePdf } from './picturePdf';
import type * as Phone from './printPdf';

export type PaperSize = Phone.PaperSize;

const SCALE = 4;

/**
 * Browsers print to paper, or to a PDF file by way of their own dialog. To hand over a file as a phone does,
 * the page is drawn and the drawing becomes the one page of the file, cut to the length of what it holds.
 */
export const printPdf: typeof Phone.printPdf = async (html, { widthMm }) => {
  const frame = await openHidden(html, widthMm);
  try {
    const page = frame.contentDocument!.documentElement;
    const canvas = await drawElement(page, SCALE);
    const pen = canvas.getContext('2d')!;
    // White paper under the drawing: what stays transparent would turn black.
    pen.globalCompositeOperation = 'destination-over';
    pen.fillStyle = '#ffffff';
    pen.fillRect(0, 0, canvas.width, canvas.height);
    const picture = await canvasFile(canvas, 'image/jpeg', 0.92);
    const file = picturePdf(new Uint8Array(await picture.arrayBuffer()), {
      widthPx: canvas.width,
      heightPx: canvas.height,
      widthMm,
      heightMm: (widthMm * canvas.height) / canvas.width,
    });
    return URL.createObjectURL(file);
  } finally {
    frame.remove();
  }
};

async function openHidden(html: string, widthMm: number): Promise<HTMLIFrameElement> {
  const frame = document.createElement('iframe');
  frame.sandbox.add('allow-same-origin');
  frame.srcdoc = html;
  frame.style.cssText = `position:fixed;left:-9999px;top:0;border:0;width:${widthMm}mm`;
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }));
  document.body.append(frame);
  await loaded;
  return frame;
}
