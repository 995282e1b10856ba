import { createLayout } from './layout';

export const WINDOW = { width: 360, height: 640 };
/** The status bar, and a bar with three buttons. */
export const INSETS = { top: 24, right: 0, bottom: 48, left: 0 };
/** Where the keyboard begins while it is open. */
export const KEYBOARD_TOP = 340;

/** A view as React Native's renderer makes it. Whatever changes it makes a new one with the same tag. */
export type View = {
  tag: number;
  type: string;
  props: Record<string, unknown>;
  children: View[];
  /** What its events are sent to. */
  target: unknown;
  /** What it lies in, and its place in the window: known once it was laid out. */
  parent?: View;
  left: number;
  top: number;
  width: number;
  height: number;
};

type Dispatch = (target: unknown, event: string, payload: object) => void;

/** Keeps what the app shows, and tells the app where it stands. Nothing is drawn. */
export async function createScreen() {
  const layOut = await createLayout(WINDOW);
  const told = new Map<number, string>();
  let root = newView(0, 'Root', {}, null);
  let isLaidOut = true;
  let dispatch: Dispatch = () => {};

  function shown(): View[] {
    if (!isLaidOut) layOut(root);
    isLaidOut = true;
    return shownIn(root);
  }

  const send = (view: View, event: string, payload: object) =>
    dispatch(view.target, event, { target: view.tag, ...payload });

  function tellPlaces(): void {
    for (const view of shown()) {
      const { tag, type, props, parent, left, top, width, height } = view;
      const layout = { x: left - (parent?.left ?? 0), y: top - (parent?.top ?? 0), width, height };
      const place = JSON.stringify(layout);
      if (told.get(tag) === place) continue;
      told.set(tag, place);
      if (props.onLayout) send(view, 'topLayout', { layout });
      if (type === 'RNCSafeAreaProvider') {
        send(view, 'topInsetsChange', { insets: INSETS, frame: { x: 0, y: 0, ...WINDOW } });
      }
    }
  }

  const changed = (view: View, props: object | null): View => ({
    ...view,
    props: { ...view.props, ...props },
  });
  const emptied = (view: View): View => ({ ...view, children: [] });

  return {
    send,
    /** All that is on the screen now, or can be scrolled to. What lies in something comes after it. */
    shown,
    /** The renderer's other half, which React Native calls `nativeFabricUIManager`. */
    manager: {
      createNode: (tag: number, type: string, _root: number, props: object | null, target: unknown) =>
        newView(tag, type, { ...props }, target),
      cloneNodeWithNewProps: changed,
      cloneNodeWithNewChildren: emptied,
      cloneNodeWithNewChildrenAndProps: (view: View, props: object | null) => emptied(changed(view, props)),
      appendChild: (view: View, child: View) => view.children.push(child),
      createChildSet: () => [],
      appendChildToSet: (set: View[], child: View) => set.push(child),
      completeRoot(_root: number, children: View[]) {
        root = { ...root, children };
        isLaidOut = false;
        setTimeout(tellPlaces);
      },
      registerEventHandler: (handler: Dispatch) => (dispatch = handler),
      dispatchCommand() {},
      sendAccessibilityEvent() {},
      setIsJSResponder() {},
      setNativeProps() {},
    },
  };
}

const newView = (tag: number, type: string, props: View['props'], target: unknown): View => ({
  tag,
  type,
  props,
  children: [],
  target,
  left: 0,
  top: 0,
  width: 0,
  height: 0,
});

const shownIn = (view: View): View[] => (isHidden(view) ? [] : [view, ...view.children.flatMap(shownIn)]);

/** Of the screens in a stack, the last one hides the others. */
const isHidden = ({ tag, type, props, parent }: View) =>
  props.display === 'none' ||
  (type === 'RNSScreen' && parent?.children.findLast((other) => other.type === type)?.tag !== tag);
