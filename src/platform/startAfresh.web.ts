/**
 * A screen whose file was missed once on a bad line stays missing until the page is loaded again. Without a line
 * the page would be lost too, so then the app only renders anew.
 */
export function startAfresh(drawAgain: () => void): void {
  fetch(location.href, { method: 'HEAD', cache: 'no-store' }).then(() => location.reload(), drawAgain);
}
