import { fileExtension } from './fileNames';

export type AttachmentType = 'image' | 'audio' | 'document' | 'receipt';

const FILE_TYPES = new Map([
  ['pdf', 'application/pdf'],
  ['png', 'image/png'],
  ['webp', 'image/webp'],
  ['heic', 'image/heic'],
  ['heif', 'image/heic'],
  ['gif', 'image/gif'],
  ['jpg', 'image/jpeg'],
  ['jpeg', 'image/jpeg'],
]);

const AUDIO_TYPES = new Map([
  ['wav', 'audio/wav'],
  ['mp3', 'audio/mpeg'],
  ['aac', 'audio/aac'],
]);

const CHAT_TYPES = {
  image: ['image/jpeg', 'image/png', 'image/webp', 'image/gif', 'image/heic', 'image/heif'],
  audio: ['audio/mpeg', 'audio/mp4', 'audio/aac', 'audio/wav', 'audio/webm', 'audio/ogg', 'audio/x-m4a'],
};

/**
 * The content type to send a chosen file as. What a picker declares counts for images and audio only: a
 * document is what its name says, so a picture sent as a document is still treated as a picture.
 */
export function contentTypeOf(type: AttachmentType, fileName: string, uri = '', declaredType = ''): string {
  const declared = declaredType.trim().toLowerCase();
  const ofName = fileExtension(fileName);
  const ofUri = fileExtension(uri);

  if (type === 'audio') {
    return declared.startsWith('audio/') ? declared : (AUDIO_TYPES.get(ofName || ofUri) ?? 'audio/mp4');
  }
  if (type === 'image') {
    const image = declared.startsWith('image/') ? declared : '';
    return FILE_TYPES.get(ofUri || (image ? '' : ofName)) ?? (image || 'image/jpeg');
  }
  return FILE_TYPES.get(ofName || ofUri) ?? 'application/octet-stream';
}

/** Chats take a declared type only when every phone can show or play it. */
export function chatContentType(type: 'image' | 'audio', fileName: string, declaredType = ''): string {
  const declared = declaredType.trim().toLowerCase();
  return CHAT_TYPES[type].includes(declared) ? declared : contentTypeOf(type, fileName);
}

const IMAGE_EXTENSIONS = ['jpg', 'jpeg', 'png', 'webp', 'gif', 'heic', 'heif'];

/** Why a picked picture cannot go into a conversation. A declared type decides alone, whatever the name says. */
export function imageRefusal(
  picture: { uri: string; fileName?: string; fileSize?: number; mimeType?: string },
  maxBytes: number,
): 'type' | 'extension' | 'size' | 'missing' | null {
  const type = picture.mimeType?.toLowerCase();
  const extension = fileExtension(picture.fileName ?? picture.uri);
  if (type && !CHAT_TYPES.image.includes(type)) return 'type';
  if (!type && extension && !IMAGE_EXTENSIONS.includes(extension)) return 'extension';
  if ((picture.fileSize ?? 0) > maxBytes) return 'size';
  return picture.uri ? null : 'missing';
}
