import { File } from 'expo-file-system';

import { uploadProgress, type UploadProgress } from './uploadProgress';

export type { UploadProgress };

export type FileUploadTask = {
  /** The answer, whatever its status. Fails when there is none, also after `cancel`. */
  result: Promise<{ status: number; body: string }>;
  cancel(): void;
};

/** Sends the bytes of a local file as the whole body of a request, without reading them into memory. */
export function startFileUpload(
  address: string,
  fileUri: string,
  headers: Record<string, string>,
  onProgress?: (progress: UploadProgress) => void,
  method: 'POST' | 'PUT' = 'POST',
): FileUploadTask {
  const task = new File(fileUri).createUploadTask(address, {
    httpMethod: method,
    headers,
    onProgress: ({ bytesSent, totalBytes }) => onProgress?.(uploadProgress(bytesSent, totalBytes)),
  });
  // A line that broke is told in the machine's own words, which nobody else knows.
  const result = task.uploadAsync().catch(() => {
    throw new TypeError('Network request failed');
  });
  return { result, cancel: () => task.cancel() };
}
