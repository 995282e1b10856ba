/*
 * Sends a provider's photos of finished work and then the report that names them. A photo is
 * prepared, uploaded under its own key and turned into an attachment; the `storagePath` of that
 * attachment is what the report later refers to, so uploads come first. Both requests go to the
 * same path of the transaction, the photos one level below it. Nothing is held here between calls:
 * keys, progress and finished uploads stay with the caller.
 */
import { localizedCopy } from '@/content/localizedCopy';
import { safeFileName } from '@/rules/fileNames';
import { normalizeTransaction } from '@/rules/transactions';

import type { UploadedAttachment } from './core/attachments';
import { apiFileUploadRequest } from './core/client';
import { IMAGE_UPLOAD_MAX_SOURCE_BYTES, prepareImageForUpload } from './core/prepareImage';
import { send } from './core/send';
import { uniqueKey } from './core/uniqueKey';
import type { Transaction } from './transactions';

/** A photo of finished work, held by the provider's screen until it is sent. */
export type ServiceEvidenceItem = {
  uri: string;
  fileName: string;
  fileSize?: number;
  contentType: string;
  uploadKey: string;
  progress: number;
  uploaded?: UploadedAttachment;
};

const IMAGE_TYPES = ['image/jpeg', 'image/png', 'image/webp', 'image/heic', 'image/heif'];

/**
 * The reported type wins in any letter case, then the ending of the name. `a.PNG` without a report
 * gives `image/png`; `a.jpg` makes `image/jpg`, which the list lacks, and so ends as `image/jpeg`.
 */
export function serviceImageContentType(fileName: string, reportedType?: string | null): string {
  const reported = reportedType?.toLowerCase() ?? '';
  if (IMAGE_TYPES.includes(reported)) return reported;
  const byName = `image/${fileName.split('.').pop()?.toLowerCase()}`;
  return IMAGE_TYPES.includes(byName) ? byName : 'image/jpeg';
}

export function createServiceEvidenceUploadKey(transactionId: string, index: number): string {
  return uniqueKey(`service_${transactionId}_${index}`)
    .replace(/[^A-Za-z0-9_-]/g, '_')
    .slice(0, 180);
}

export async function uploadServiceEvidence(
  transactionId: string,
  item: ServiceEvidenceItem,
  onProgress: (percent: number) => void,
): Promise<UploadedAttachment> {
  // An unknown size, or 0, passes here; only a known one is refused before any preparing.
  if (item.fileSize && item.fileSize > IMAGE_UPLOAD_MAX_SOURCE_BYTES) {
    throw new Error(localizedCopy('deep.b8a57c57fd30'));
  }
  const { uri, fileName, fileSize, contentType } = item;
  const prepared = await prepareImageForUpload({
    uri,
    fileName: safeFileName(fileName),
    fileSize,
    contentType,
    maxDimension: 1080,
    targetBytes: 409_600,
  });
  // Begins once there is a prepared file, so `cleanup` runs after a failed upload as well.
  try {
    const reply = await apiFileUploadRequest(`${completionPath(transactionId)}/attachments`, prepared.uri, {
      contentType: prepared.contentType,
      headers: { 'X-Vumaro-File-Name': prepared.fileName, 'X-Vumaro-Upload-Key': item.uploadKey },
      onProgress: ({ progress }) => onProgress(Math.round(progress * 100)),
    });
    return {
      storagePath: reply.storagePath ?? '',
      fileName: reply.fileName || prepared.fileName,
      size: reply.size ?? prepared.fileSize ?? 0,
      contentType: reply.contentType || prepared.contentType,
    };
  } finally {
    await prepared.cleanup();
  }
}

export async function submitServiceCompletion(report: {
  transactionId: string;
  description: string;
  attachments: UploadedAttachment[];
  idempotencyKey: string;
}): Promise<Transaction> {
  // Size and content type stay behind; the report carries only path and name.
  const attachments = report.attachments.map(({ storagePath, fileName }) => ({ storagePath, fileName }));
  const transaction = await send(
    'POST',
    completionPath(report.transactionId),
    { description: report.description, attachments },
    report.idempotencyKey,
  );
  return normalizeTransaction(transaction);
}

/**
 * `as const` keeps the path's literal type, and the encoding keeps a slash in an id from starting
 * a new segment.
 */
function completionPath(transactionId: string) {
  return `/transactions/${encodeURIComponent(transactionId)}/service-completion` as const;
}
