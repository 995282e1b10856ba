import { cachedCopy } from '@/platform/fileInfo';
import { audioFileName } from '@/rules/voiceNotes';

/** Where to play a sound from: the device's own copy, which is fetched once, or else its address. */
export async function getCachedAudioUri(address: string): Promise<string> {
  if (!/^https?:\/\//i.test(address)) return address;
  try {
    return (await cachedCopy(address, 'vumaro-audio', audioFileName(address))) ?? address;
  } catch {
    // The player fetches it by itself, and the next one tries for a copy again.
    return address;
  }
}
