import { getDocumentAsync } from 'expo-document-picker';

import { copyOfPicked } from './fileInfo';

export type PickedDocument = { uri: string; name: string; size?: number; mimeType?: string };

const CSV = 'text/csv';
/** Android's own name for it. */
const ANDROID_CSV = 'text/comma-separated-values';

/** Offers the files of these types and copies the chosen one into the app's cache; null when none was chosen. */
export const pickDocument = (types: readonly string[]) => pick(types, true);

/**
 * The same for files that may be as large as a film. The picker would copy them on the thread that hears touches, so
 * they stay where they are. Only one whose size is unknown, from a cloud for example, is copied first.
 */
export async function pickLargeDocument(types: readonly string[]): Promise<PickedDocument | null> {
  const file = await pick(types, false);
  return !file || file.size ? file : { ...file, ...(await copyOfPicked(file.uri, file.name)) };
}

async function pick(types: readonly string[], copyToCacheDirectory: boolean): Promise<PickedDocument | null> {
  const asked = types.includes(CSV) ? [...types, ANDROID_CSV] : [...types];
  const { assets } = await getDocumentAsync({ type: asked, copyToCacheDirectory, base64: false });
  const file = assets?.[0];
  if (!file) return null;
  const { uri, name, size } = file;
  const mimeType = file.mimeType === ANDROID_CSV ? CSV : file.mimeType;
  return { uri, name, ...(size && { size }), ...(mimeType && { mimeType }) };
}
