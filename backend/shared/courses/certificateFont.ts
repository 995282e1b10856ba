import { readFileSync } from 'node:fs';
import * as fontkit from 'fontkit';

/** What certificates are printed in, whoever opens them. */
export const REGULAR = require.resolve('@expo-google-fonts/noto-serif/400Regular/NotoSerif_400Regular.ttf');
export const BOLD = require.resolve('@expo-google-fonts/noto-serif/700Bold/NotoSerif_700Bold.ttf');

const bold = fontkit.create(readFileSync(BOLD)) as fontkit.Font;

export const hasLetters = (words: string): boolean =>
  Array.from(words).every((letter) => bold.hasGlyphForCodePoint(letter.codePointAt(0)!));

/** How wide bold words are, as a multiple of their size. They are printed without kerning. */
export const widthOf = (words: string): number =>
  bold.layout(words).glyphs.reduce((width, { advanceWidth }) => width + advanceWidth, 0) / bold.unitsPerEm;
