/** Renders the app anew after a failure that stopped it. */
export function startAfresh(drawAgain: () => void): void {
  drawAgain();
}
