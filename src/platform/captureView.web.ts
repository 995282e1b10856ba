import type { RefObject } from 'react';
import type { View } from 'react-native';

import { canvasFile, drawElement } from './drawElement.web';

/** Sharp enough to be read, and printed, when the screen has few pixels. */
const SCALE = 3;

export async function captureView(view: RefObject<View | null>): Promise<string> {
  if (!view.current) throw new Error('There is nothing to draw yet.');
  const element = view.current as unknown as HTMLElement;
  return URL.createObjectURL(await canvasFile(await drawElement(element, SCALE), 'image/png'));
}
