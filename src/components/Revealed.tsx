import { useEffect, useRef, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { usePageAround } from './Screen';

/** Time for what is new to be laid out. */
const LAYOUT_MS = 100;

type RevealedProps = {
  /** Each change of this to something brings the block into view. */
  when: string | number | boolean;
  /** For what more may be added to, such as search results: shows the end of the page. */
  toEnd?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Something new on a page: moves the page just far enough to show it whole. */
export default function Revealed({ when, toEnd = false, style, children }: RevealedProps) {
  const block = useRef<View>(null);
  const page = usePageAround();
  useEffect(() => {
    if (!when) return;
    const timer = setTimeout(() => (toEnd ? page?.revealEnd() : page?.reveal(block.current)), LAYOUT_MS);
    return () => clearTimeout(timer);
  }, [when, toEnd, page]);
  return (
    <View ref={block} style={style}>
      {children}
    </View>
  );
}
