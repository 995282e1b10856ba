/** The extension of a file name or address in lower case; empty when its last segment has none. */
export function fileExtension(nameOrAddress: string): string {
  const path = nameOrAddress.split('?')[0]!.split('#')[0]!;
  const segment = path.slice(path.lastIndexOf('/') + 1);
  return segment.includes('.') ? segment.slice(segment.lastIndexOf('.') + 1).toLowerCase() : '';
}

/** A name that every storage and header takes as it is. */
export const safeFileName = (name: string): string => name.replace(/[^A-Za-z0-9._-]/g, '_');
