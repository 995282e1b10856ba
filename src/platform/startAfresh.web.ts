import { isPageReached } from './pageReached';

/** A new page has all that this one may have missed. Without a line it would be lost too: then the app renders anew. */
export function startAfresh(drawAgain: () => void): void {
  void isPageReached().then((reached) => (reached ? location.reload() : drawAgain()));
}
