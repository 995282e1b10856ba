/** A count for a small badge: beyond two digits the exact number says nothing more. */
export const shortCount = (count: number) => (count > 99 ? '99+' : String(count));
