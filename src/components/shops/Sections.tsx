/*
 * Shows a row of tabs above one scrolling page and keeps the two in step. Each section reports
 * where it starts when it is laid out. Pressing a tab scrolls to that start, and scrolling
 * compares the starts with the position to find the tab to mark. The two directions meet in one
 * piece of state, the active position.
 */
import { useRef, useState, type ReactNode } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';

import { themedStyles } from '@/theme/themedStyles';

/**
 * Titles serve as keys for both the tabs and the sections, so they must differ from one another.
 */
type SectionsProps = { sections: readonly { title: string; content: ReactNode }[] };

/** What lies this far below the upper edge is being read. */
const READING_LINE = 72;

/** A long page in sections, with a tab for each that leads to it and shows where the reader is. */
export default function Sections({ sections }: SectionsProps) {
  const styles = useStyles();
  const page = useRef<ScrollView>(null);
  // A ref and not state, since a new measurement has nothing to redraw; it is only read when a tab
  // is pressed or the page scrolls.
  const offsets = useRef<number[]>([]);
  const [active, setActive] = useState(0);

  // Stops 12 points short of the section to leave some air above it: a start at 400 scrolls to
  // 388, and a start at 0 stays at 0. A section not yet measured counts as 0.
  function open(position: number) {
    page.current?.scrollTo({ y: Math.max(0, (offsets.current[position] ?? 0) - 12), animated: true });
    // Marks the tab at once, without waiting for the animation, whose scroll events go on updating
    // the mark.
    setActive(position);
  }

  // Counts the starts at or above the reading line, which relies on sections lying in list order.
  // With starts at 0, 400 and 900, a scroll of 340 puts the line at 412; two starts are reached,
  // so position 1 is active.
  function follow(scrolled: number) {
    // Sections can become fewer while the offsets of the dropped ones remain in the ref; without
    // the cut, the active position could point past the last tab.
    const reached = offsets.current
      .slice(0, sections.length)
      .filter((offset) => offset <= scrolled + READING_LINE).length;
    // Before anything is measured the count is 0, and the first tab stays active.
    setActive(Math.max(0, reached - 1));
  }

  return (
    <>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {sections.map(({ title }, position) => (
          <Pressable
            key={title}
            accessibilityRole="tab"
            accessibilityLabel={title}
            aria-selected={position === active}
            onPress={() => open(position)}
            style={[styles.tab, position === active && styles.activeTab]}
          >
            <Text
              numberOfLines={1}
              adjustsFontSizeToFit
              style={[styles.label, position === active && styles.activeLabel]}
            >
              {title}
            </Text>
          </Pressable>
        ))}
      </View>
      <ScrollView
        ref={page}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
        contentContainerStyle={styles.page}
      >
        {sections.map(({ title, content }, position) => (
          <View
            key={title}
            onLayout={({ nativeEvent }) => {
              // Measured from the top of the scrolled content, the same origin as the scroll
              // offset. It is reported again when a section above grows, as when pictures or more
              // products appear.
              offsets.current[position] = nativeEvent.layout.y;
            }}
            style={[styles.section, position > 0 && styles.divided]}
          >
            {content}
          </View>
        ))}
      </ScrollView>
    </>
  );
}

const useStyles = themedStyles(({ colors, spacing }) => ({
  tabs: {
    flexDirection: 'row',
    paddingHorizontal: spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  tab: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  activeTab: { borderBottomColor: colors.primary },
  label: { fontSize: 11, fontWeight: '600', color: colors.textMuted },
  activeLabel: { fontWeight: '800', color: colors.text },
  page: { paddingHorizontal: spacing.md, paddingBottom: spacing.lg },
  section: { gap: spacing.md, paddingVertical: spacing.md },
  divided: { borderTopWidth: 1, borderTopColor: colors.divider },
}));
