import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

import { temporaryFile } from './fileInfo';

/** Draws a view, and only it, into a temporary PNG file and gives its address. */
export async function captureView(view: RefObject<View | null>): Promise<string> {
  return temporaryFile('png', await captureRef(view, { format: 'png', quality: 1, result: 'base64' }));
}
