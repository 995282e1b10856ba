import type { ReactNode, Ref } from 'react';
import { RefreshControl, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { keyboardDismissMode } from '@/platform/keyboard';
import { useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import AppHeader, { type AppHeaderProps } from './AppHeader';
import KeyboardRoom from './KeyboardRoom';
import RefreshButton from './RefreshButton';

export type Refresh = { refreshing: boolean; onRefresh: () => void };

type ScreenProps = {
  /** Leave it out on screens that draw a top of their own. */
  header?: AppHeaderProps;
  children: ReactNode;
  /** Docked above the thumb: the one thing to press next, or a bottom bar. */
  footer?: ReactNode;
  /** The footer spans the whole width and keeps clear of the system's bar by itself, as a bottom bar does. */
  bareFooter?: boolean;
  refresh?: Refresh;
  /** Off for screens whose body scrolls by itself, such as a long list or a chat. */
  scroll?: boolean;
  /** For screens that bring something into view by themselves. */
  scrollRef?: Ref<ScrollView>;
};

/** The frame of a screen: header, scrolling body, docked footer, all clear of the system's bars. */
export default function Screen({
  header,
  children,
  footer,
  bareFooter = false,
  refresh,
  scroll = true,
  scrollRef,
}: ScreenProps) {
  const { colors } = useTheme().theme;
  const insets = useSafeAreaInsets();
  const styles = useStyles();

  return (
    <KeyboardRoom clearOfBar style={[styles.screen, { paddingTop: insets.top }]}>
      {header ? (
        <View style={styles.header}>
          <AppHeader
            {...header}
            action={header.action ?? (refresh ? <RefreshButton {...refresh} /> : null)}
          />
        </View>
      ) : null}
      {scroll ? (
        <ScrollView
          ref={scrollRef}
          style={styles.fill}
          contentContainerStyle={[styles.body, !footer && { paddingBottom: insets.bottom + 24 }]}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={keyboardDismissMode}
          refreshControl={refresh ? <RefreshControl {...refresh} colors={[colors.primary]} /> : undefined}
        >
          {children}
        </ScrollView>
      ) : (
        <View style={styles.fill}>{children}</View>
      )}
      {footer ? (
        <View style={!bareFooter && [styles.footer, { paddingBottom: insets.bottom + 12 }]}>{footer}</View>
      ) : null}
    </KeyboardRoom>
  );
}

const useStyles = themedStyles(({ colors, spacing }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  header: { paddingHorizontal: spacing.md },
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
