import { fileExtension } from './fileNames';

/** Minutes and seconds, as in 1:05. */
export function formatVoiceDuration(milliseconds: number): string {
  const seconds = Math.max(0, Math.floor(milliseconds / 1000));
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}

/** The name under which a remote sound is kept on the device: a hash of its address (32-bit FNV-1a). */
export function audioFileName(address: string): string {
  let hash = 0x811c9dc5;
  for (let unit = 0; unit < address.length; unit += 1) {
    hash = Math.imul(hash ^ address.charCodeAt(unit), 0x01000193) >>> 0;
  }
  const extension = fileExtension(address);
  return `${hash.toString(16)}.${extension && extension.length <= 5 ? extension : 'm4a'}`;
}
