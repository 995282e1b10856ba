export type UploadProgress = {
  bytesTransferred: number;
  /** 0 while the transfer does not know it. */
  totalBytes: number;
  /** From 0 to 1. */
  progress: number;
};

export function uploadProgress(bytesSent: number, bytesExpected: number): UploadProgress {
  const bytesTransferred = Math.max(0, bytesSent || 0);
  const totalBytes = Math.max(0, bytesExpected || 0);
  return { bytesTransferred, totalBytes, progress: totalBytes > 0 ? bytesTransferred / totalBytes : 0 };
}
