/** In browsers: whether the line to where the app came from stands. */
export const isPageReached = (): Promise<boolean> =>
  fetch(location.href, { method: 'HEAD', cache: 'no-store' }).then(
    () => true,
    () => false,
  );
