/** Fails for all that is no page or file of the web: "javascript:" would run in the app's own page. */
export function requireWebAddress(address: string): void {
  if (!/^https?:\/\//i.test(address)) throw new Error('Only web addresses are opened.');
}

/** What a dialer gets is a number and no code: one such as "*150*…#" could move money. */
export const callAddress = (phone: string) => `tel:${phone.replace(/[^+\d]/g, '')}`;
