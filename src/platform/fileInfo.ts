import { Directory, File, Paths } from 'expo-file-system';

/** The size in bytes of a file on the device; 0 when there is none or it cannot be read. */
export async function localFileSize(address: string): Promise<number> {
  try {
    return new File(address).size ?? 0;
  } catch {
    return 0;
  }
}

export const readFileText = (address: string): Promise<string> => new File(address).text();

/** Removes a temporary file; one that is already gone, or cannot be removed, is the system's to clean up. */
export async function removeFile(address: string | null | undefined): Promise<void> {
  if (!address?.startsWith('file://')) return;
  try {
    new File(address).delete();
  } catch {
    // See above.
  }
}

/**
 * The device's own copy of a remote file, fetched the first time it is asked for. Null where the device keeps
 * no copies; fails when the file cannot be fetched.
 */
export async function cachedCopy(address: string, folder: string, fileName: string): Promise<string | null> {
  const directory = new Directory(Paths.cache, folder);
  const copy = new File(directory, fileName);
  if (copy.exists) return copy.uri;
  directory.create({ intermediates: true, idempotent: true });
  // Fetched under another name first: a download that breaks off must not pass for the whole file later.
  const partial = new File(directory, `${fileName}.${Date.now()}.part`);
  try {
    await File.downloadFileAsync(address, partial, { idempotent: true });
    await partial.move(copy, { overwrite: true });
  } catch (error) {
    await removeFile(partial.uri);
    throw error;
  }
  return copy.uri;
}
