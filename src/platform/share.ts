import { File, Paths } from 'expo-file-system';
import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { Share } from 'react-native';

export type FileToShare = { uri: string; fileName: string; mimeType: string; dialogTitle: string };

/** Offers a file under the given name to the phone's other apps; done when the share sheet has closed. */
export async function shareFile({ uri, fileName, mimeType, dialogTitle }: FileToShare): Promise<void> {
  if (!(await isAvailableAsync())) throw new Error('SHARING_UNAVAILABLE');
  const named = new File(Paths.cache, fileName);
  await new File(uri).copy(named, { overwrite: true });
  await shareAsync(named.uri, { mimeType, dialogTitle });
}

/** Offers a text to the phone's other apps. */
export async function shareText(message: string, title?: string): Promise<'shared' | 'dismissed'> {
  const { action } = await Share.share({ message, title }, { dialogTitle: title });
  return action === Share.sharedAction ? 'shared' : 'dismissed';
}
