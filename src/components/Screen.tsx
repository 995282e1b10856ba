import { createContext, use, useRef, useState, type ReactNode } from 'react';
import {
  RefreshControl,
  ScrollView,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLatest } from '@/hooks/useLatest';
import { keyboardDismissMode } from '@/platform/keyboard';
import { spacing, useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import AppHeader, { type AppHeaderProps } from './AppHeader';
import KeyboardRoom from './KeyboardRoom';
import RefreshButton from './RefreshButton';

export type Refresh = { refreshing: boolean; onRefresh: () => void };

type ScreenProps = {
  /** Leave it out on screens that render a top of their own. */
  header?: AppHeaderProps;
  children: ReactNode;
  /** Docked above the thumb: the one thing to press next, or a bottom bar. */
  footer?: ReactNode;
  /** The footer spans the whole width and keeps clear of the system's bar by itself, as a bottom bar does. */
  bareFooter?: boolean;
  refresh?: Refresh;
  /** Off for screens whose body scrolls by itself, such as a `RefreshList` or a chat. */
  scroll?: boolean;
};

type Page = {
  onScroll(event: NativeSyntheticEvent<NativeScrollEvent>): void;
  reveal(block: View | null): void;
  revealEnd(): void;
};

const PageContext = createContext<Page | null>(null);

/** The frame of a screen: header, scrolling body, docked footer, all clear of the system's bars. */
export default function Screen({
  header,
  children,
  footer,
  bareFooter = false,
  refresh,
  scroll = true,
}: ScreenProps) {
  const { colors } = useTheme().theme;
  const insets = useSafeAreaInsets();
  const styles = useStyles();
  // A footer keeps clear of the system's bar; what scrolls goes on behind it.
  const kept = footer ? insets.bottom : 0;
  const { page, scrolled, body, frame } = usePage(insets.bottom - kept);

  return (
    <KeyboardRoom free={kept} style={[styles.screen, { paddingTop: insets.top }]}>
      {header ? (
        <View style={[styles.header, scrolled && styles.headerLine]}>
          <AppHeader
            {...header}
            action={header.action ?? (refresh ? <RefreshButton {...refresh} /> : null)}
          />
        </View>
      ) : null}
      <PageContext value={page}>
        <View ref={frame} style={styles.fill}>
          {scroll ? (
            <ScrollView
              ref={body}
              style={styles.fill}
              contentContainerStyle={[styles.body, !footer && { paddingBottom: insets.bottom + 24 }]}
              keyboardShouldPersistTaps="handled"
              keyboardDismissMode={keyboardDismissMode}
              onScroll={page.onScroll}
              scrollEventThrottle={32}
              refreshControl={refresh ? <RefreshControl {...refresh} colors={[colors.primary]} /> : undefined}
            >
              {children}
            </ScrollView>
          ) : (
            children
          )}
        </View>
      </PageContext>
      {footer ? (
        <View style={!bareFooter && [styles.footer, { paddingBottom: insets.bottom + 12 }]}>{footer}</View>
      ) : null}
    </KeyboardRoom>
  );
}

/** The `onScroll` of a list that scrolls in place of its screen: shows the line below the header. */
export const useHeaderLine = () => use(PageContext)?.onScroll;

/** The scrolling page around a component; null outside a `Screen`. */
export const usePageAround = () => use(PageContext);

/** `bar`: how much of the page's end lies behind the system's bar. */
function usePage(bar: number) {
  const [scrolled, setScrolled] = useState(false);
  const frame = useRef<View>(null);
  const body = useRef<ScrollView>(null);
  const offset = useRef(0);
  const hidden = useLatest(bar);
  const [page] = useState<Page>(() => ({
    onScroll({ nativeEvent }) {
      offset.current = nativeEvent.contentOffset.y;
      setScrolled(offset.current > 0);
    },
    reveal(block) {
      frame.current?.measureInWindow((_x, top, _width, height) =>
        block?.measureInWindow((_blockX, blockTop, _blockWidth, blockHeight) => {
          const above = top + spacing.xs - blockTop;
          const below = blockTop + blockHeight + spacing.md - (top + height - hidden.current);
          // Its beginning matters more than its end, where there is no room for both.
          const by = above > 0 ? -above : Math.min(Math.max(below, 0), -above);
          if (by) body.current?.scrollTo({ y: offset.current + by, animated: true });
        }),
      );
    },
    revealEnd: () => body.current?.scrollToEnd({ animated: true }),
  }));
  return { page, scrolled, body, frame };
}

const useStyles = themedStyles(({ colors, spacing }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  header: {
    paddingHorizontal: spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: 'transparent',
  },
  headerLine: { borderBottomColor: colors.border },
  fill: { flex: 1 },
  body: {
    flexGrow: 1,
    paddingHorizontal: spacing.md,
    paddingTop: spacing.xs,
    paddingBottom: spacing.lg,
    gap: spacing.md,
  },
  footer: {
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
    paddingTop: spacing.sm,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.background,
  },
}));
