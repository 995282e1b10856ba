import { useEffect, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import type PhoneTouchWatcher from './TouchWatcher';

const FIRST_EVENTS = ['pointerdown', 'keydown'] as const;
/** What a browser makes of the same press afterwards; a control may act on any of them. */
const LATER_EVENTS = ['touchstart', 'mousedown', 'touchend', 'pointerup', 'mouseup', 'click'] as const;

/** Listens at the window, which hears of a press before the page does, on dialogs too. */
export default function TouchWatcher({ onTouchStart, children }: ComponentProps<typeof PhoneTouchWatcher>) {
  useEffect(() => {
    let withheld = false;
    const begin = (event: Event) => {
      withheld = onTouchStart();
      if (withheld) withhold(event);
    };
    const follow = (event: Event) => {
      if (withheld) withhold(event);
    };
    for (const name of FIRST_EVENTS) window.addEventListener(name, begin, true);
    for (const name of LATER_EVENTS) window.addEventListener(name, follow, true);
    return () => {
      for (const name of FIRST_EVENTS) window.removeEventListener(name, begin, true);
      for (const name of LATER_EVENTS) window.removeEventListener(name, follow, true);
    };
  }, [onTouchStart]);

  return <View style={styles.fill}>{children}</View>;
}

function withhold(event: Event) {
  event.stopImmediatePropagation();
  // Touch events are heard passively here, for smooth scrolling; their click is stopped instead.
  if (!event.type.startsWith('touch')) event.preventDefault();
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
