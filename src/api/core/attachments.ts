/*
 * Takes a file the person chose, checks it, reduces it if it is an image, and sends it to its
 * place. Chat files, pickup pictures and profile photos go straight to the cloud storage; dispute,
 * support and shop files are posted to the REST service. Each exported function validates its ids
 * and builds the path, then hands a sending callback to sendPrepared, which prepares the file,
 * words the failures and cleans up. The callback ends in storeInCloud or postFile, and the stored
 * size is checked before a reference is returned. Checks that need no transfer come first, so a
 * doomed upload costs no work.
 */
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { cloudAuth } from '@/platform/cloudAuth';
import { cloudFiles } from '@/platform/cloudFiles';
import type { UploadProgress } from '@/platform/uploadFile';
import { chatContentType, contentTypeOf, type AttachmentType } from '@/rules/attachmentTypes';
import { safeFileName } from '@/rules/fileNames';

import { apiFileUploadRequest, inSession } from './client';
import {
  IMAGE_UPLOAD_MAX_SOURCE_BYTES,
  IMAGE_UPLOAD_SERVER_MAX_BYTES,
  prepareImageForUpload,
} from './prepareImage';
import { uniqueKey } from './uniqueKey';

export type { AttachmentType, UploadProgress };

/** A file that the person chose, as the picker or recorder knows it. */
export type FileToUpload = {
  uri: string;
  fileName: string;
  fileSize?: number;
  contentType?: string;
  /**
   * A cloud transfer that is tried again reports through the same callback, so progress may start
   * over.
   */
  onProgress?: (progress: UploadProgress) => void;
};

/** A message or record refers to a stored file by its path and name. */
export type UploadedAttachment = { storagePath: string; fileName: string; size: number; contentType: string };

/** What the person reads when a transfer of this kind fails. */
type FailureTexts = { permission: CopyKey; network: CopyKey; general: CopyKey };

/**
 * Being async, it turns a failed check into a rejection, so callers have one way of handling
 * errors.
 */
export async function uploadDisputeAttachment({
  disputeId,
  ...file
}: FileToUpload & { disputeId: string; type: AttachmentType }): Promise<UploadedAttachment> {
  const id = required(disputeId, 'deep.fff37fcff5b6');
  return uploadCaseAttachment(`/disputes/${encodeURIComponent(id)}/attachments`, 'dispute', file, {
    permission: 'deep.c0a5c33acc2f',
    network: 'res.bab7dbf3ba2d',
    general: 'deep.1738797487ff',
  });
}

export async function uploadSupportAttachment({
  caseId,
  ...file
}: FileToUpload & { caseId: string; type: AttachmentType }): Promise<UploadedAttachment> {
  const id = required(caseId, 'deep.064d540ad93e');
  return uploadCaseAttachment(`/support/cases/${encodeURIComponent(id)}/attachments`, 'support', file, {
    permission: 'deep.16714434aa50',
    network: 'res.bab7dbf3ba2d',
    general: 'deep.1738797487ff',
  });
}

/** Shop owners change their own pictures; without that scope it is an administrator who uploads. */
export async function uploadShopAsset({
  kind,
  entityId,
  scope,
  ...file
}: FileToUpload & {
  kind: 'shops' | 'products' | 'categories';
  entityId: string;
  scope?: 'owner' | 'admin';
}): Promise<{ url: string; path: string; size: number }> {
  refuseLargeSource('image', file.fileSize);
  // The id enters the address without encoding, so the pattern admits just characters that need
  // none.
  const id = matching(/^[A-Za-z0-9_-]+$/, entityId, 'deep.66a93bee4809');
  const picture = namedPicture(file, 'deep.e4da3c56ad09', `image_${Date.now()}.jpg`);
  const path = `/shops/${scope === 'owner' ? 'owner' : 'admin'}/assets/${kind as string}/${id}` as const;
  const failures: FailureTexts = {
    permission: 'deep.04497c48a691',
    network: 'deep.2ea279e2ea20',
    general: 'deep.c13fbb61e4b4',
  };
  return sendPrepared(picture, failures, async (prepared) => {
    const reply = await postFile(path, 'shop', prepared, file.onProgress);
    // A missing or unreadable size gives NaN or 0, and the size of the prepared file then stands
    // in.
    const size = Number(reply.size) || prepared.fileSize;
    if (!reply.url || !reply.path || !isWithin(IMAGE_UPLOAD_SERVER_MAX_BYTES, size)) {
      throw new Error(localizedCopy('res.0999abe5f5f4'));
    }
    return { url: String(reply.url), path: String(reply.path), size };
  });
}

export async function uploadChatAttachment({
  conversationType,
  conversationId,
  uploaderId,
  type,
  ...file
}: FileToUpload & {
  conversationType: string;
  conversationId: string;
  uploaderId: string;
  type: 'image' | 'audio';
}): Promise<UploadedAttachment> {
  // The id becomes a folder in the storage path. A slash would add another level, so "a/b" is
  // refused.
  const id = matching(/^[A-Za-z0-9_-]{1,180}$/, conversationId, 'deep.ead07157ecae');
  const uploader = required(uploaderId, 'deep.9d39e9a3455e');
  const { uid } = signedInCloudUser();
  const uri = required(file.uri, 'deep.f97f9c06d27d');
  // The cut keeps the object name short. If nothing usable is left, the name is made from the kind
  // and the time.
  const fileName = safeFileName(file.fileName).slice(0, 96) || `${type}_${Date.now()}`;
  refuseLargeSource(type, file.fileSize);

  // The checked values follow the spread so that they replace the raw ones in it.
  const source = { ...file, uri, fileName, contentType: chatContentType(type, fileName, file.contentType) };
  const failures: FailureTexts = {
    permission: 'res.b0b9287d61fc',
    network: 'deep.58e23c79240e',
    general: 'res.b13c15713da8',
  };
  return sendPrepared(source, failures, (prepared) => {
    const folder = type === 'image' ? 'images' : 'audio';
    // Made once, before storeInCloud starts its attempts, so a second attempt writes to the same
    // object. It uses the prepared name, whose ending fits the re-encoded picture.
    const path = `chat_media/${conversationType}/${id}/${folder}/${Date.now()}_${prepared.fileName}`;
    const metadata = {
      conversationId: id,
      conversationType,
      uploadType: type,
      uploaderId: uploader,
      uploaderAuthUid: uid,
    };
    return storeInCloud(prepared, type, path, metadata, file.onProgress);
  });
}

export async function uploadDeliveryPickupImage({
  deliveryId,
  ...file
}: FileToUpload & { deliveryId: string }): Promise<UploadedAttachment & { url: string }> {
  refuseLargeSource('image', file.fileSize);
  const id = required(deliveryId, 'deep.5e6bd04688e4');
  const picture = namedPicture(file, 'deep.7d09d53cf083', `pickup_${Date.now()}.jpg`);
  const failures: FailureTexts = {
    permission: 'res.d2a8aee9dc86',
    network: 'deep.01bf7ec9c282',
    general: 'deep.573eec7c404c',
  };
  return sendPrepared(picture, failures, async (prepared) => {
    const path = `deliveries/${id}/pickup/${Date.now()}_${prepared.fileName}`;
    const metadata = { deliveryId: id, uploadType: 'pickup_image' };
    const stored = await storeInCloud(prepared, 'image', path, metadata, file.onProgress);
    // The address is asked for after the object has been stored and its size accepted.
    return { url: await inSession(() => cloudFiles.downloadUrl(path)), ...stored };
  });
}

export async function uploadProfileImage({
  userId,
  fileName = 'avatar.jpg',
  ...file
}: Omit<FileToUpload, 'fileName'> & { userId: string; fileName?: string }): Promise<{
  url: string;
  storagePath: string;
  size: number;
  contentType: string;
}> {
  refuseLargeSource('image', file.fileSize);
  const id = required(userId, 'deep.9aa9fac6deff');
  const picture = namedPicture({ ...file, fileName }, 'deep.149d5c5fb485', 'avatar.jpg');
  const failures: FailureTexts = {
    permission: 'res.b097c0642632',
    network: 'deep.01bf7ec9c282',
    general: 'res.696441fcd3cd',
  };
  // A profile photo gets tighter targets than other pictures; both values are passed on to
  // prepareImageForUpload.
  return sendPrepared({ ...picture, maxDimension: 720, targetBytes: 256_000 }, failures, async (prepared) => {
    // The path has no timestamp, so a new photo takes the place of the old one.
    const path = `users/${id}/profile/avatar`;
    const metadata = { userId: id, uploadType: 'profile_image' };
    const { size, contentType } = await storeInCloud(prepared, 'image', path, metadata, file.onProgress);
    // Every photo of a person has the same address, so a new one needs a new query to get past the caches.
    const address = await inSession(() => cloudFiles.downloadUrl(path));
    const url = `${address}${address.includes('?') ? '&' : '?'}v=${Date.now()}`;
    return { url, storagePath: path, size, contentType };
  });
}

async function uploadCaseAttachment(
  path: `/disputes/${string}/attachments` | `/support/cases/${string}/attachments`,
  keyPrefix: string,
  { type, ...file }: FileToUpload & { type: AttachmentType },
  failures: FailureTexts,
): Promise<UploadedAttachment> {
  const uri = required(file.uri, 'uploads.fileMissing');
  // Called for its refusal alone: without a signed-in cloud user the upload stops here, although
  // the file goes to the REST service.
  signedInCloudUser();
  const fileName = safeFileName(file.fileName) || `${type}_${Date.now()}`;
  // The content type, not the kind the person picked, decides about reducing: a scan.png sent as a
  // document is treated as an image.
  const contentType = contentTypeOf(type, fileName, uri, file.contentType);
  // An image sent as a document gets the larger source limit, because it too will be reduced.
  refuseLargeSource(type, file.fileSize, isImage(contentType));

  return sendPrepared({ ...file, uri, fileName, contentType }, failures, async (prepared) => {
    // The service is told the kind that was picked, so a reduced scan is still announced as a
    // document.
    const reply = await postFile(path, keyPrefix, prepared, file.onProgress, {
      'X-Vumaro-Attachment-Type': type,
    });
    const size = Number(reply.size) || prepared.fileSize;
    // The limit follows what was really sent: a PNG document must meet the image limit, while a
    // PDF may have up to 20,971,520 bytes.
    const limit = largestStored(isImage(prepared.contentType) ? 'image' : type);
    if (!reply.storagePath || !isWithin(limit, size)) throw new Error(localizedCopy('res.f68225f17d12'));
    return {
      storagePath: String(reply.storagePath),
      fileName: String(reply.fileName || prepared.fileName),
      size,
      contentType: String(reply.contentType || prepared.contentType),
    };
  });
}

type PreparedFile = {
  uri: string;
  fileName: string;
  /** 0 when it is not known. */
  fileSize: number;
  contentType: string;
};

/** Re-encodes an image, has the file sent, puts a failure in words, and removes what was made for it. */
async function sendPrepared<T>(
  source: FileToUpload & { contentType: string; maxDimension?: number; targetBytes?: number },
  failures: FailureTexts,
  send: (file: PreparedFile) => Promise<T>,
): Promise<T> {
  // Stands outside the try, so a failure to prepare keeps its own words and there is no prepared
  // file to remove.
  const image = isImage(source.contentType) ? await prepareImageForUpload(source) : null;
  try {
    // The await matters: without it a rejection would slip past the catch, and cleanup would
    // remove the file while it is still being sent.
    return await send(image ?? { ...source, fileSize: source.fileSize ?? 0 });
  } catch (error) {
    throw readableFailure(error, failures);
  } finally {
    await image?.cleanup();
  }
}

/**
 * Puts a failure in words by looking for parts of its code, so "storage/unauthorized" gives the
 * permission text. Another Error passes unchanged, which lets the service's message and the texts
 * thrown in this module reach the person. The general text is left for thrown values that are not
 * Errors.
 */
function readableFailure(error: unknown, texts: FailureTexts): Error {
  const code = String((error as { code?: unknown } | null)?.code ?? '');
  if (code.includes('unauthorized')) return new Error(localizedCopy(texts.permission));
  if (code.includes('network') || code.includes('retry-limit-exceeded')) {
    return new Error(localizedCopy(texts.network));
  }
  return error instanceof Error ? error : new Error(localizedCopy(texts.general));
}

function postFile<Path extends string>(
  path: Path,
  keyPrefix: string,
  { uri, fileName, contentType }: PreparedFile,
  onProgress?: (progress: UploadProgress) => void,
  headers?: Record<string, string>,
) {
  // A new key for each call. This function makes a single request and does not repeat it.
  const key = uniqueKey(keyPrefix, 12);
  return apiFileUploadRequest(path, uri, {
    contentType,
    headers: { ...headers, 'X-Vumaro-File-Name': fileName, 'X-Vumaro-Upload-Key': key },
    onProgress,
  });
}

const CLOUD_ATTEMPTS = 2;
const CLOUD_RETRY_WAIT_MS = 250;

async function storeInCloud(
  { uri, fileName, fileSize, contentType }: PreparedFile,
  type: 'image' | 'audio',
  storagePath: string,
  metadata: Record<string, string>,
  onProgress?: (progress: UploadProgress) => void,
): Promise<UploadedAttachment> {
  // Starts with the size known beforehand, perhaps 0, and is corrected by the transfer itself.
  // This is how a recording of unknown size can still be measured.
  let size = fileSize;
  const follow = (progress: UploadProgress) => {
    // A total of 0 says nothing, so the last known size is kept.
    size = progress.totalBytes || size;
    onProgress?.(progress);
  };
  // Has no end condition: it is left by the break after a success or by the throw after the last
  // attempt.
  for (let attempt = 1; ; attempt++) {
    try {
      await inSession(() => cloudFiles.put(storagePath, uri, { contentType, metadata }, follow));
      break;
    } catch (error) {
      // Any kind of failure earns the second attempt. With two attempts there is one wait, of 250
      // ms.
      if (attempt === CLOUD_ATTEMPTS) throw error;
      await new Promise((resolve) => setTimeout(resolve, CLOUD_RETRY_WAIT_MS * attempt));
    }
  }
  // The check comes after the transfer because the size may not be known sooner. A size that is
  // still 0 is refused too.
  if (isWithin(largestStored(type), size)) return { storagePath, fileName, size, contentType };
  await cloudFiles.remove(storagePath).catch(() => {
    // The person is told about the size; an object that nothing refers to does no harm.
  });
  // Thrown outside the loop, so an oversized file is not sent again. It carries no code, so its
  // text survives readableFailure.
  throw new Error(localizedCopy(tooLargeText(type)));
}

const AUDIO_MAX_BYTES = 5_242_880;
const DOCUMENT_MAX_BYTES = 20_971_520;

function largestStored(type: AttachmentType): number {
  if (type === 'image') return IMAGE_UPLOAD_SERVER_MAX_BYTES;
  return type === 'audio' ? AUDIO_MAX_BYTES : DOCUMENT_MAX_BYTES;
}

/**
 * Branches by kind just as largestStored does; a new kind needs a place in both.
 */
function tooLargeText(type: AttachmentType): CopyKey {
  if (type === 'image') return 'deep.48ba557d9c08';
  return type === 'audio' ? 'deep.1ec0591fe6fb' : 'deep.44b3c7f87ba3';
}

/** Spares the person a long upload that must fail. An image may be larger, since it is reduced first. */
function refuseLargeSource(type: AttachmentType, fileSize = 0, willBeReduced = type === 'image') {
  // An unknown size counts as 0 and passes here; the check after the upload then has to catch it.
  const limit = willBeReduced ? IMAGE_UPLOAD_MAX_SOURCE_BYTES : largestStored(type);
  if (fileSize > limit) {
    throw new Error(localizedCopy(willBeReduced ? 'deep.b8a57c57fd30' : tooLargeText(type)));
  }
}

function namedPicture(file: FileToUpload, missing: CopyKey, otherwiseNamed: string) {
  const uri = required(file.uri, missing);
  const fileName = safeFileName(file.fileName) || otherwiseNamed;
  const declared = file.contentType ?? '';
  // A declared type counts if it names an image. Otherwise the type is worked out from the name
  // and uri.
  const contentType = isImage(declared) ? declared : contentTypeOf('image', fileName, uri);
  return { ...file, uri, fileName, contentType };
}

function signedInCloudUser() {
  const user = cloudAuth.currentUser();
  if (!user) throw new Error(localizedCopy('deep.9d39e9a3455e'));
  return user;
}

/**
 * Demands at least one character after trimming, so a value of nothing but spaces counts as
 * missing.
 */
const required = (value: string, missing: CopyKey) => matching(/./s, value, missing);

function matching(pattern: RegExp, value: string, otherwise: CopyKey): string {
  // The trimmed text is both tested and returned, so callers must go on with the result and not
  // with their own value.
  const trimmed = value.trim();
  if (!pattern.test(trimmed)) throw new Error(localizedCopy(otherwise));
  return trimmed;
}

const isImage = (contentType: string) => contentType.startsWith('image/');
/**
 * The limit itself is allowed: 5,242,880 passes for audio and 5,242,881 does not. Zero and NaN
 * fail, so an unknown size never counts as accepted.
 */
const isWithin = (limit: number, size: number) => size > 0 && size <= limit;
