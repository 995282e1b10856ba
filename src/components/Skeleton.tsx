/*
 * Draws grey placeholder blocks in the outline of content that is still loading. The chosen shape
 * selects both a component for one item and a container style for the group, and the item is
 * repeated `count` times. One `Pulse` surrounds the whole group, so its items fade together, and
 * one label on the outer view speaks for all of them.
 */
import { View, type DimensionValue } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { themedStyles } from '@/theme/themedStyles';

import Pulse from './Pulse';

type SkeletonProps = {
  /**
   * `row`: a `ListRow`. `product`: a picture with its price, two side by side. `cover`: a wide picture with words below.
   * `facts`: a `SummaryCard`.
   */
  shape?: 'row' | 'product' | 'cover' | 'facts';
  /**
   * Counts single items: with `product`, 5 gives two pairs and one card alone on the left; with
   * `facts`, it is the number of lines inside one frame.
   */
  count?: number;
};

/** The shape of what is on its way, gently moving. */
export default function Skeleton({ shape = 'row', count = 5 }: SkeletonProps) {
  const styles = useStyles();
  // `shape` indexes `SHAPES` here and `styles` below, so a new shape needs an entry of the same
  // name in both.
  const Shape = SHAPES[shape];
  return (
    <View accessibilityRole="progressbar" accessibilityLabel={localizedCopy('kit.loading')}>
      <Pulse>
        <View style={styles[shape]}>
          {Array.from({ length: count }, (_, position) => (
            <Shape key={position} position={position} />
          ))}
        </View>
      </Pulse>
    </View>
  );
}

type ShapeProps = { position: number };

/** Words are of different lengths. */
const WIDTHS: DimensionValue[] = ['72%', '56%', '64%'];
/**
 * Goes round the list by remainder: positions 0, 1, 2 and 3 give 72%, 56%, 64% and 72%. Callers
 * pass `position + 1` for their second line, so the two lines of one item always differ.
 */
const widthOf = (position: number) => WIDTHS[position % WIDTHS.length];

function Row({ position }: ShapeProps) {
  const styles = useStyles();
  return (
    <View style={[styles.card, styles.rowCard]}>
      <View style={[styles.bone, styles.icon]} />
      <View style={styles.words}>
        <View style={[styles.bone, styles.title, { width: widthOf(position) }]} />
        <View style={[styles.bone, styles.line, { width: widthOf(position + 1) }]} />
      </View>
    </View>
  );
}

/**
 * Takes no position, so all cards look alike. Two cards of 48.5% fill 97% of a line, and
 * `space-between` turns the remaining 3% into the gap between them.
 */
function Product() {
  const styles = useStyles();
  return (
    <View style={[styles.card, styles.productCard]}>
      <View style={[styles.bone, styles.picture]} />
      <View style={styles.productWords}>
        <View style={[styles.bone, styles.line, { width: '80%' }]} />
        <View style={[styles.bone, styles.title, { width: '55%' }]} />
      </View>
    </View>
  );
}

function Cover({ position }: ShapeProps) {
  const styles = useStyles();
  return (
    <View style={[styles.card, styles.coverCard]}>
      <View style={[styles.bone, styles.coverPicture]} />
      <View style={styles.coverWords}>
        <View style={[styles.bone, styles.title, { width: widthOf(position) }]} />
        <View style={[styles.bone, styles.line, { width: widthOf(position + 1) }]} />
      </View>
    </View>
  );
}

/**
 * Has no card of its own, since the `facts` container draws the frame around all lines. The first
 * line gets no divider, as it would double the frame's top edge. The right-hand bone alternates
 * between 40% at even positions and 26% at odd ones.
 */
function Fact({ position }: ShapeProps) {
  const styles = useStyles();
  return (
    <View style={[styles.fact, position > 0 && styles.divided]}>
      <View style={[styles.bone, styles.line, { width: '30%' }]} />
      <View style={[styles.bone, styles.line, { width: position % 2 ? '26%' : '40%' }]} />
    </View>
  );
}

const SHAPES = { row: Row, product: Product, cover: Cover, facts: Fact };

/**
 * `picture` and `coverPicture` set their radius to 0 to undo the one from `bone`, so they must
 * follow it in the style array. The rounded top corners come from the card instead, which clips
 * its content with `overflow: 'hidden'`.
 */
const useStyles = themedStyles(({ colors, radius, spacing }) => ({
  row: { gap: spacing.sm },
  product: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: spacing.sm },
  cover: { gap: spacing.sm },
  coverCard: { overflow: 'hidden' },
  facts: {
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
  },
  card: {
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  rowCard: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 72,
    padding: spacing.sm,
  },
  productCard: { width: '48.5%', overflow: 'hidden' },
  bone: { borderRadius: radius.xs, backgroundColor: colors.disabled },
  icon: { width: 44, height: 44, borderRadius: radius.sm },
  words: { flex: 1, gap: spacing.xs },
  title: { height: 14 },
  line: { height: 10 },
  picture: { aspectRatio: 1, borderRadius: 0 },
  coverPicture: { aspectRatio: 16 / 9, borderRadius: 0 },
  coverWords: { gap: spacing.sm, padding: spacing.md },
  productWords: { gap: spacing.xs, padding: spacing.sm },
  fact: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
  },
  divided: { borderTopWidth: 1, borderTopColor: colors.divider },
}));
