/**
 * Draws an element as the browser itself lays it out, `scale` times as sharp as the screen. Pictures inside it
 * are left out: a drawing made this way loads nothing.
 */
export async function drawElement(element: HTMLElement, scale: number): Promise<HTMLCanvasElement> {
  const { width, height } = element.getBoundingClientRect();
  const styles = [...element.ownerDocument.styleSheets]
    .flatMap((sheet) => [...sheet.cssRules])
    .map((rule) => rule.cssText)
    .join('\n');

  const copy = element.cloneNode(true) as HTMLElement;
  const style = document.createElement('style');
  style.textContent = styles;
  copy.prepend(style);
  const drawing =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width * scale}" height="${height * scale}" ` +
    `viewBox="0 0 ${width} ${height}"><foreignObject width="${width}" height="${height}">` +
    `${new XMLSerializer().serializeToString(copy)}</foreignObject></svg>`;

  const picture = new Image();
  picture.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(drawing)}`;
  await picture.decode();
  const canvas = document.createElement('canvas');
  canvas.width = Math.ceil(width * scale);
  canvas.height = Math.ceil(height * scale);
  canvas.getContext('2d')?.drawImage(picture, 0, 0);
  return canvas;
}

export const canvasFile = (canvas: HTMLCanvasElement, type: string, quality?: number): Promise<Blob> =>
  new Promise((resolve, reject) => {
    canvas.toBlob(
      (file) => (file ? resolve(file) : reject(new Error('This browser could not draw the page.'))),
      type,
      quality,
    );
  });
