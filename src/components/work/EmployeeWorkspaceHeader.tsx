/*
 * Draws the title of a work screen with up to two links back above it and an optional refresh
 * button in the corner. The links share one small component, `WayBack`; the first goes to the work
 * home through `backToWork`, the second runs whatever the parent page was given. The refresh
 * button lies outside the normal layout, which is why the title needs padding of its own when no
 * links stand above it.
 */
import { router } from 'expo-router';
import { Pressable, Text, View } from 'react-native';

import RefreshButton from '@/components/RefreshButton';
import type { Refresh } from '@/components/Screen';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { largeTypeGrowth } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

type EmployeeWorkspaceHeaderProps = {
  title: string;
  /** Off on the work home itself. */
  showWorkspaceNav?: boolean;
  /** A page between this one and the work home. */
  parent?: { title: string; onPress: () => void };
  /**
   * Without it there is no refresh button; with it, the whole object is handed on to
   * `RefreshButton`.
   */
  refresh?: Refresh;
};

/** Closes every work screen above the work home, which is there once only. */
export const backToWork = () => router.dismissTo('/work');

/** The top of every work screen: the way back to the work home, and the title. */
export default function EmployeeWorkspaceHeader({
  title,
  showWorkspaceNav = true,
  parent,
  refresh,
}: EmployeeWorkspaceHeaderProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // `parent` shows only along with the link to the work home, so it has no effect when
  // `showWorkspaceNav` is false.
  return (
    <View style={styles.header}>
      {showWorkspaceNav ? (
        <View style={styles.links}>
          <WayBack title={t('hr.work.title')} onPress={backToWork} />
          {parent ? <WayBack {...parent} /> : null}
        </View>
      ) : null}
      <Text
        accessibilityRole="header"
        maxFontSizeMultiplier={largeTypeGrowth}
        style={[styles.title, !showWorkspaceNav && styles.besideRefresh]}
      >
        {title}
      </Text>
      {refresh ? (
        <View style={styles.refresh}>
          <RefreshButton {...refresh} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The label is set to the bare title, so that a screen reader does not read out the "‹" in front
 * of it.
 */
function WayBack({ title, onPress }: { title: string; onPress: () => void }) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      onPress={onPress}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    >
      <Text maxFontSizeMultiplier={largeTypeGrowth} style={styles.linkText}>
        ‹ {title}
      </Text>
    </Pressable>
  );
}

/**
 * `refresh` is positioned absolutely and takes no room, so the title stays centred on the full
 * width. Without the row of links the title moves up level with the button, and `besideRefresh`
 * keeps 44 points free on both sides: on the right against overlap, on the left to stay centred.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  header: { alignItems: 'center', gap: spacing.xxs, paddingBottom: spacing.xs },
  links: { flexDirection: 'row', justifyContent: 'center' },
  link: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing.xs,
    borderRadius: radius.pill,
  },
  pressed: { backgroundColor: colors.surfaceAlt },
  linkText: {
    fontSize: typography.fontSize.sm,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.success,
  },
  title: {
    paddingVertical: spacing.xxs,
    textAlign: 'center',
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.black,
    color: colors.text,
  },
  besideRefresh: { paddingHorizontal: 44 },
  refresh: { position: 'absolute', top: 0, right: 0 },
}));
