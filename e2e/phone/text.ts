import { readFileSync } from 'node:fs';

import * as fontkit from 'fontkit';

import type { View } from './screen';

/** The phone's letters, from the boldest on. */
const FONTS = [
  { from: 800, file: '@expo-google-fonts/roboto/900Black/Roboto_900Black.ttf' },
  { from: 600, file: '@expo-google-fonts/roboto/700Bold/Roboto_700Bold.ttf' },
  { from: 500, file: '@expo-google-fonts/roboto/500Medium/Roboto_500Medium.ttf' },
  { from: 0, file: '@expo-google-fonts/roboto/400Regular/Roboto_400Regular.ttf' },
];
/** An emoji comes from another font, and is that much wider than its size. */
const EMOJI_WIDTH = 1.25;

type Style = { fontSize?: number; fontWeight?: string; lineHeight?: number; textTransform?: string };

/** The room that a text takes. It breaks at blanks, where its line would grow longer than `most`. */
export function sizeOfText(text: View, most: number): { width: number; height: number } {
  let [width, line, lines, lineHeight] = [0, 0, 1, 0];
  for (const { words, style } of runsOf(text)) {
    const { fontSize = 14 } = style;
    lineHeight = Math.max(lineHeight, style.lineHeight ?? fontSize * 1.17);
    for (const [, word = '', blank = ''] of words.matchAll(/([^ \n]*)([ \n]?)/g)) {
      const wordWidth = fontSize * widthOf(word, style);
      if (line > 0 && line + wordWidth > most) [line, lines] = [0, lines + 1];
      line += wordWidth;
      width = Math.max(width, line);
      if (blank === '\n') [line, lines] = [0, lines + 1];
      else line += fontSize * widthOf(blank, style);
    }
  }
  const seen = Math.min(lines, Number(text.props.numberOfLines) || lines);
  return { width: Math.min(Math.ceil(width), most), height: Math.ceil(seen * lineHeight) };
}

/** The parts of a text, each with its own style. An empty field shows what belongs into it. */
function runsOf({ type, props, children }: View, around: Style = {}): { words: string; style: Style }[] {
  const own = Object.entries(props).filter(([, value]) => value !== null && value !== undefined);
  const style: Style = { ...around, ...Object.fromEntries(own) };
  if (type === 'RCTText' || type === 'RCTVirtualText')
    return children.flatMap((child) => runsOf(child, style));
  const words = String(props.text || props.placeholder || '');
  return [{ words: style.textTransform === 'uppercase' ? words.toUpperCase() : words, style }];
}

const fonts = new Map<string, fontkit.Font>();
const widths = new Map<string, number>();

/** For letters of size 1. No word is measured twice: a long page is laid out again and again. */
function widthOf(word: string, { fontWeight = '400' }: Style): number {
  const weight = fontWeight === 'bold' ? 700 : Number(fontWeight) || 400;
  const { file } = FONTS.find(({ from }) => weight >= from)!;
  const known = widths.get(file + word);
  if (known !== undefined) return known;
  const font = fonts.get(file) ?? (fontkit.create(readFileSync(require.resolve(file))) as fontkit.Font);
  fonts.set(file, font);
  const { glyphs } = font.layout(word.replace(/[\u200d\ufe0f]/g, ''));
  const width = glyphs.reduce(
    (sum, { id, advanceWidth }) => sum + (id === 0 ? EMOJI_WIDTH : advanceWidth / font.unitsPerEm),
    0,
  );
  widths.set(file + word, width);
  return width;
}
