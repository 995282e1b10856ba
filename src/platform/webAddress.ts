/** Fails for all that is no page or file of the web: "javascript:" would run in the app's own page. */
export function requireWebAddress(address: string): void {
  if (!/^https?:\/\//i.test(address)) throw new Error('Only web addresses are opened.');
}
