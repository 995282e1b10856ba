import { InteractionManager, ScrollView, View, type LayoutChangeEvent } from 'react-native';

import type * as Phone from './longLists';

// Lists render their further rows when the browser is idle. A slow one that draws all the time never is; with a
// deadline they come soon.
InteractionManager.setDeadline(50);

/**
 * A browser measures whatever a covered screen holds as 0 high, and scrolled to its beginning. A list that took it for
 * true would come back with the wrong rows, and stay blank until somebody scrolls.
 */
export const listParts: typeof Phone.listParts = {
  CellRendererComponent: ({ children, style, onLayout, onFocusCapture }) => (
    <View style={style} onLayout={(event) => isInView(event) && onLayout?.(event)} {...{ onFocusCapture }}>
      {children}
    </View>
  ),
  renderScrollComponent: ({ onLayout, onContentSizeChange, onScroll, ...props }) => (
    <ScrollView
      {...props}
      onLayout={(event) => {
        if (!isInView(event)) return;
        onLayout?.(event);
        // It may have been covered while it still moved: this tells the list how far it came.
        scrollerOf(event).dispatchEvent(new Event('scroll'));
      }}
      onContentSizeChange={(width, height) => height > 0 && onContentSizeChange?.(width, height)}
      onScroll={(event) => event.nativeEvent.layoutMeasurement.height > 0 && onScroll?.(event)}
    />
  ),
};

const isInView = ({ nativeEvent }: LayoutChangeEvent) => nativeEvent.layout.height > 0;

/** Browsers tell it, though the types are those of phones. */
const scrollerOf = ({ nativeEvent }: LayoutChangeEvent) =>
  (nativeEvent as unknown as { target: Element }).target;
