import { Directory, File, Paths } from 'expo-file-system';

/** The size in bytes of a file on the device; 0 when there is none or it cannot be read. */
export async function localFileSize(address: string): Promise<number> {
  try {
    return new File(address).size ?? 0;
  } catch {
    return 0;
  }
}

export async function readFileText(address: string): Promise<string> {
  // Expo Go keeps picked files where the file system may not read, but the network's part may.
  return new File(address).text().catch(async () => (await fetch(address)).text());
}

/** Writes a file into the app's own folder: what other packages write elsewhere, Expo Go may not read. */
export function temporaryFile(extension: string, base64: string): string {
  const file = new File(Paths.cache, `${Date.now()}.${extension}`);
  file.write(base64, { encoding: 'base64' });
  return file.uri;
}

/** Copies a file that the person picked into the app's own folder, beside the thread that hears touches. */
export async function copyOfPicked(address: string, name: string): Promise<{ uri: string; size: number }> {
  const copy = new File(Paths.cache, `${Date.now()}${Paths.extname(name)}`);
  await new File(address).copy(copy);
  return { uri: copy.uri, size: copy.size ?? 0 };
}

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
