/** The size in bytes of a picked or made file; 0 when it is gone or cannot be read. */
export async function localFileSize(address: string): Promise<number> {
  try {
    return (await readBlob(address)).size;
  } catch {
    return 0;
  }
}

/** The browser holds a picked file already. */
export const copyOfPicked = async (uri: string, _name: string) => ({ uri, size: await localFileSize(uri) });

export const readFileText = async (address: string): Promise<string> => (await readBlob(address)).text();

/** Lets go of a temporary file: the browser frees its memory. */
export async function removeFile(address: string | null | undefined): Promise<void> {
  if (address?.startsWith('blob:')) URL.revokeObjectURL(address);
}

/** The browser keeps copies by itself. */
export async function cachedCopy(_address: string, _folder: string, _name: string): Promise<string | null> {
  return null;
}

/** The bytes behind the address of a picked or made file. */
export async function readBlob(address: string): Promise<Blob> {
  return (await fetch(address)).blob();
}
