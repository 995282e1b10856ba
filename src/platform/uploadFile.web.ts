/*
 * Uploads a local file from a browser: the file is read into a blob, which is then sent as the
 * whole body of one request. The events of that request settle the promise of the task, and
 * `cancel` works during the read as well as during the sending.
 */
import { readBlob } from './fileInfo.web';
import type * as Phone from './uploadFile';
import { uploadProgress, type UploadProgress } from './uploadProgress';

export type { UploadProgress };
export type FileUploadTask = Phone.FileUploadTask;

/** `fetch` cannot tell how much of a body has gone out, the older request can. */
export const startFileUpload: typeof Phone.startFileUpload = (
  address,
  fileUri,
  headers,
  onProgress,
  method = 'POST',
) => {
  const request = new XMLHttpRequest();
  let cancelled = false;

  const send = async () => {
    const file = await readBlob(fileUri);
    return new Promise<{ status: number; body: string }>((resolve, reject) => {
      const cancelUpload = () => reject(new DOMException('The upload was cancelled.', 'AbortError'));
      // A request that has not been sent gives no abort event, so a cancel during the read is
      // known only by this flag.
      if (cancelled) return cancelUpload();
      request.open(method, address);
      for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
      request.upload.onprogress = ({ loaded, total }) => onProgress?.(uploadProgress(loaded, total));
      // Any HTTP status resolves, a 500 as well as a 200.
      request.onload = () => resolve({ status: request.status, body: request.responseText });
      request.onerror = () => reject(new Error('Network request failed'));
      request.onabort = cancelUpload;
      request.send(file);
    });
  };

  return {
    result: send(),
    cancel() {
      cancelled = true;
      request.abort();
    },
  };
};
