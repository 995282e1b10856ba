import { getDocumentAsync } from 'expo-document-picker';

export type PickedDocument = { uri: string; name: string; size?: number; mimeType?: string };

/** Offers the files of these types and copies the chosen one into the app's cache; null when none was chosen. */
export async function pickDocument(types: readonly string[]): Promise<PickedDocument | null> {
  const { assets } = await getDocumentAsync({ type: [...types], copyToCacheDirectory: true, base64: false });
  const file = assets?.[0];
  if (!file) return null;
  const { uri, name, size, mimeType } = file;
  return { uri, name, ...(size && { size }), ...(mimeType && { mimeType }) };
}
