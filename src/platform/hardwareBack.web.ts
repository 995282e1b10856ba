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

function askNewestFirst(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.isComposing) return;
  [...handlers].reverse().some((handler) => handler());
}
