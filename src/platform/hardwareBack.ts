import { BackHandler } from 'react-native';

/** The phone's back action: the newest handler is asked first, and the first to answer true ends it. */
export function onHardwareBack(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/** Keeps the person where they are until the returned function is called. */
export const blockWayBack = (): (() => void) => onHardwareBack(() => true);

/** Only browsers have a back button that the router hears by itself. */
export function watchBrowserBack() {}
