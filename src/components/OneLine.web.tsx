/*
 * Measures the line after each render, before it is painted, and shrinks its font to fit.
 */
import { useLayoutEffect, useRef } from 'react';
import { Text, type TextProps } from 'react-native';

/** Browsers do not make text smaller by themselves. */
export default function OneLine(props: TextProps) {
  const text = useRef<Text>(null);
  useLayoutEffect(() => {
    const element = text.current as unknown as HTMLElement;
    // Drops the size set last time, to measure at the full one.
    element.style.fontSize = '';
    const { clientWidth, scrollWidth } = element;
    if (scrollWidth <= clientWidth) return;
    const size = parseFloat(getComputedStyle(element).fontSize);
    // 20px text 200 wide in 150 becomes 15px.
    element.style.fontSize = `${Math.floor((size * clientWidth) / scrollWidth)}px`;
  });
  return <Text ref={text} numberOfLines={1} {...props} />;
}
