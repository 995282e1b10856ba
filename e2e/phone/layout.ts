/*
 * Computes where each view lies by building a tree of Yoga nodes beside the tree of views. The
 * engine is loaded once; the function returned then copies styles to fresh nodes, lets Yoga
 * calculate, writes the places into the same views and frees the nodes. Texts are measured by
 * `sizeOfText`, since Yoga knows nothing of letters.
 */
import { loadYoga, type Node } from 'yoga-layout/load';

import type { View } from './screen';
import { sizeOfText } from './text';

/** Styles whose values are words, and how the engine's constants for these words begin. */
const WORDS: Record<string, string> = {
  AlignContent: 'ALIGN',
  AlignItems: 'ALIGN',
  AlignSelf: 'ALIGN',
  Display: 'DISPLAY',
  FlexDirection: 'FLEX_DIRECTION',
  FlexWrap: 'WRAP',
  JustifyContent: 'JUSTIFY',
  Overflow: 'OVERFLOW',
  PositionType: 'POSITION_TYPE',
};
const SIZES = /^(Flex(Grow|Shrink|Basis)?|AspectRatio|(Min|Max)?(Width|Height))$/;
/**
 * The lookahead takes a border only if the name ends in Width: BorderTopWidth gives Border and
 * Top, while BorderTopColor does not match.
 */
const SPACES = /^(Margin|Padding|Border(?=.*Width$))(Left|Top|Right|Bottom|Horizontal|Vertical|)(Width)?$/;
const GAPS: Record<string, string> = { Gap: 'ALL', RowGap: 'ROW', ColumnGap: 'COLUMN' };

/** Gives all views their places in the window, by the engine with which phones do it. */
export async function createLayout(window: { width: number; height: number }) {
  const yoga = await loadYoga();
  const config = yoga.Config.create();
  config.setErrata(yoga.ERRATA_ALL);

  // For example, ALIGN and `flex-start` give ALIGN_FLEX_START.
  const constant = (kind: string, word: string) =>
    (yoga as unknown as Record<string, number>)[`${kind}_${word.replace('-', '_').toUpperCase()}`];

  function applyStyle(node: Node, { type, props }: View): void {
    const set = (name: string, ...values: unknown[]) =>
      (node as unknown as Record<string, (...values: unknown[]) => void>)[`set${name}`]!(...values);
    for (const [prop, value] of Object.entries(props)) {
      if (value === null || value === undefined) continue;
      // `position` needs another name because Yoga's `setPosition` takes the offset of an edge, as
      // used for `left` and `top` below.
      const name = prop === 'position' ? 'PositionType' : prop[0]!.toUpperCase() + prop.slice(1);
      const [, space, edge] = SPACES.exec(name) ?? [];
      // `marginTop: 8` becomes `setMargin(EDGE_TOP, 8)`; a plain `margin` has an empty edge and
      // goes to EDGE_ALL.
      if (space) set(space, constant('EDGE', edge || 'all'), value);
      else if (/^(Left|Top|Right|Bottom)$/.test(name)) set('Position', constant('EDGE', name), value);
      else if (GAPS[name]) set('Gap', constant('GUTTER', GAPS[name]), value);
      else if (WORDS[name]) set(name, constant(WORDS[name], String(value)));
      else if (SIZES.test(name)) set(name, value);
    }
    // These fill the window, whatever they lie in.
    if (/^(Root|RCTModalHostView|RNSScreen)$/.test(type)) {
      // Set after the loop, so that this wins over the view's own styles.
      node.setPositionType(yoga.POSITION_TYPE_ABSOLUTE);
      node.setWidth(window.width);
      node.setHeight(window.height);
    }
  }

  function nodeOf(view: View): Node {
    const node = yoga.Node.create(config);
    applyStyle(node, view);
    // Yoga allows no children in a node that measures itself, so the parts of a text get no nodes.
    if (/^(RCTText|AndroidTextInput)$/.test(view.type)) {
      node.setMeasureFunc((width, mode) =>
        sizeOfText(view, mode === yoga.MEASURE_MODE_UNDEFINED ? Infinity : width),
      );
    } else {
      view.children.forEach((child, index) => node.insertChild(nodeOf(child), index));
    }
    return node;
  }

  // Yoga counts from the parent, views count from the window: a child at 10 in a parent at 20 gets
  // 30. So the parent must be placed first.
  function place(view: View, node: Node, around?: View): void {
    const { left, top, width, height } = node.getComputedLayout();
    // A dialog is a window of its own.
    const parent = view.type === 'RCTModalHostView' ? undefined : around;
    Object.assign(view, {
      parent,
      left: left + (parent?.left ?? 0),
      top: top + (parent?.top ?? 0),
      width,
      height,
    });
    // Goes by the nodes and not by `view.children`, as a text has children without nodes.
    for (let index = 0; index < node.getChildCount(); index += 1) {
      place(view.children[index]!, node.getChild(index), view);
    }
  }

  return (root: View): void => {
    const node = nodeOf(root);
    node.calculateLayout(window.width, window.height);
    place(root, node);
    // The nodes live in WebAssembly memory, which the garbage collector does not clear, and each
    // layout makes new ones.
    node.freeRecursive();
  };
}
