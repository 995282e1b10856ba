const handlers: (() => boolean)[] = [];

/** Escape stands for the phone's back action; the browser's own back button moves between screens. */
export function onHardwareBack(handler: () => boolean): () => void {
  // The toolkit's modals take Escape on key up and stop it at the document; what arrives here is not theirs.
  if (handlers.length === 0) window.addEventListener('keyup', askNewestFirst);
  const own = () => handler();
  handlers.push(own);
  return () => {
    const position = handlers.indexOf(own);
    if (position >= 0) handlers.splice(position, 1);
    if (handlers.length === 0) window.removeEventListener('keyup', askNewestFirst);
  };
}

/** How many steps of the browser's history lead back to the page that must stay open; null while none must. */
let stepsToOpenPage: (() => number) | null = null;

/**
 * Called before the router starts: a window tells its listeners in the order in which they came, and the router must not
 * hear of a move that is taken back.
 */
export function watchBrowserBack() {
  window.addEventListener('popstate', (event) => {
    if (!stepsToOpenPage) return;
    event.stopImmediatePropagation();
    const steps = stepsToOpenPage();
    if (steps) history.go(steps);
  });
}

/** Escape does nothing, and the browser's own buttons lead back to the page that is open. */
export function blockWayBack(): () => void {
  const releaseEscape = onHardwareBack(() => true);
  stepsToOpenPage = measureFromHere();
  return () => {
    releaseEscape();
    stepsToOpenPage = null;
  };
}

function measureFromHere(): () => number {
  const { navigation } = window as Partial<Window>;
  const place = navigation?.currentEntry?.index;
  if (navigation && place !== undefined) return () => place - (navigation.currentEntry?.index ?? place);
  // Older browsers number nothing. Then it was the back button, pressed once.
  const entry = JSON.stringify(history.state);
  return () => (JSON.stringify(history.state) === entry ? 0 : 1);
}

function askNewestFirst(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.isComposing) return;
  [...handlers].reverse().some((handler) => handler());
}
