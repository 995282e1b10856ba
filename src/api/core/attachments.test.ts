/*
 * Runs the upload functions against mocked cloud storage, a mocked REST upload call and a mocked
 * image preparer. The defaults describe a signed-in person, a storage that accepts whatever it is
 * given and a picture that comes back as a 300,000-byte WebP. Each test then overrides one of
 * these and looks at the calls made, the value returned or the text of the error. The cases run
 * from cloud transfers through REST uploads to the refusals that come before any work.
 */
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { cloudAuth } from '@/platform/cloudAuth';
import { cloudFiles } from '@/platform/cloudFiles';
import { uploadProgress } from '@/platform/uploadProgress';

import {
  uploadChatAttachment,
  uploadDisputeAttachment,
  uploadProfileImage,
  uploadShopAsset,
} from './attachments';
import { apiFileUploadRequest } from './client';
import { prepareImageForUpload } from './prepareImage';

jest.mock('@/platform/cloudAuth', () => ({ cloudAuth: { currentUser: jest.fn() } }));
jest.mock('@/platform/cloudFiles', () => ({
  cloudFiles: { put: jest.fn(), downloadUrl: jest.fn(), remove: jest.fn() },
}));
// Just the upload call is replaced. The rest of the module stays real, so transfers to the cloud
// mock still pass through the real inSession.
jest.mock('./client', () => ({ ...jest.requireActual('./client'), apiFileUploadRequest: jest.fn() }));
// The size limits exported beside the preparer stay real, so the byte counts in these tests meet
// the actual limits.
jest.mock('./prepareImage', () => ({
  ...jest.requireActual('./prepareImage'),
  prepareImageForUpload: jest.fn(),
}));

/**
 * Shared by every prepared picture, so a test can count that the temporary file was given up
 * exactly once, whether the upload succeeded or failed.
 */
const cleanup = jest.fn(async () => {});

beforeEach(() => {
  // Drops implementations as well as recorded calls, so a rejection set in one test cannot leak
  // into the next. The defaults below therefore have to be set again each time.
  jest.resetAllMocks();
  jest.mocked(cloudAuth.currentUser).mockReturnValue({ uid: 'cloud-1', phoneNumber: null });
  jest.mocked(cloudFiles.put).mockResolvedValue();
  jest.mocked(cloudFiles.remove).mockResolvedValue();
  jest.mocked(prepareImageForUpload).mockResolvedValue({
    uri: 'file:///cache/small.webp',
    fileName: 'photo.webp',
    fileSize: 300_000,
    contentType: 'image/webp',
    width: 1080,
    height: 810,
    optimized: true,
    cleanup,
  });
});

/**
 * Imitates a failure that carries a code beside its message, which is what the choice of wording
 * depends on.
 */
const coded = (code: string) => Object.assign(new Error('From the storage'), { code });

const chatImage = {
  conversationType: 'product_enquiry',
  conversationId: 'chat-1',
  uploaderId: 'user-1',
  type: 'image',
  uri: 'file:///photo.jpg',
  fileName: 'photo.jpg',
} as const;
/**
 * Has no fileSize, so the check before the transfer has nothing to object to.
 */
const voiceNote = { ...chatImage, type: 'audio', uri: 'file:///note.m4a', fileName: 'note.m4a' } as const;

describe('files in the cloud storage', () => {
  test('a broken transfer is tried once more, to the same place', async () => {
    // Fails the first call and then falls back to the default success, so the upload ends well
    // after one real wait of 250 ms.
    jest.mocked(cloudFiles.put).mockRejectedValueOnce(coded('storage/network'));

    const stored = await uploadChatAttachment(chatImage);

    const [first, second] = jest.mocked(cloudFiles.put).mock.calls;
    // Compares path, uri and details and leaves out the progress callback. The path holds a
    // timestamp, so equality shows that it was made once, before the first attempt.
    expect(second!.slice(0, 3)).toEqual(first!.slice(0, 3));
    // The name and type are those of the prepared picture, not of photo.jpg. The size is the
    // prepared 300,000, because this mock reports no progress.
    expect(stored).toEqual({
      storagePath: expect.stringMatching(/^chat_media\/product_enquiry\/chat-1\/images\/\d+_photo\.webp$/),
      fileName: 'photo.webp',
      size: 300_000,
      contentType: 'image/webp',
    });
    expect(first![0]).toBe(stored.storagePath);
    expect(cleanup).toHaveBeenCalledTimes(1);
  });

  test.each<[string, CopyKey]>([
    ['storage/unauthorized', 'res.b0b9287d61fc'],
    ['storage/retry-limit-exceeded', 'deep.58e23c79240e'],
  ])('the second failure is told in words: %s', async (code, text) => {
    jest.mocked(cloudFiles.put).mockRejectedValue(coded(code));
    await expect(uploadChatAttachment(chatImage)).rejects.toThrow(localizedCopy(text));
    // A refusal for lack of permission is repeated like any other failure, hence two calls in both
    // rows.
    expect(cloudFiles.put).toHaveBeenCalledTimes(2);
    expect(cleanup).toHaveBeenCalledTimes(1);
  });

  test('a voice note that proves too large is taken out of the storage again', async () => {
    // The size first becomes known through progress: 5,242,881 bytes is one more than a voice note
    // may have.
    jest.mocked(cloudFiles.put).mockImplementation(async (_path, _uri, _details, onProgress) => {
      onProgress?.(uploadProgress(5_242_881, 5_242_881));
    });
    await expect(uploadChatAttachment(voiceNote)).rejects.toThrow(localizedCopy('deep.1ec0591fe6fb'));
    const path = jest.mocked(cloudFiles.put).mock.calls[0]![0];
    expect(cloudFiles.remove).toHaveBeenCalledWith(path);
  });

  test.each([
    ['https://files/avatar', '?v='],
    ['https://files/avatar?alt=media', '&v='],
  ])('a new profile photo gets past picture caches: %s', async (address, version) => {
    // The second address already has a query, so the version must be joined with "&" instead of
    // "?".
    jest.mocked(cloudFiles.downloadUrl).mockResolvedValue(address);
    const { url } = await uploadProfileImage({ userId: 'user-1', uri: 'file:///photo.jpg' });
    expect(url.startsWith(address + version)).toBe(true);
  });
});

describe('files for the REST service', () => {
  // The spaces and the slash in the id show that it is trimmed and then encoded: " d/1 " becomes
  // "d%2F1". The PNG name makes this document a picture.
  const evidence = {
    disputeId: ' d/1 ',
    type: 'document',
    uri: 'file:///scan.png',
    fileName: 'scan.png',
  } as const;

  test('a picture sent as a document is prepared like any picture and confirmed by the service', async () => {
    // The size arrives as text and must come out as a number. The reply has no name or type, so
    // those of the prepared file fill in.
    jest
      .mocked(apiFileUploadRequest)
      .mockResolvedValue({ storagePath: 'evidence/1', size: '250000' } as never);

    await expect(uploadDisputeAttachment(evidence)).resolves.toEqual({
      storagePath: 'evidence/1',
      fileName: 'photo.webp',
      size: 250_000,
      contentType: 'image/webp',
    });
    expect(apiFileUploadRequest).toHaveBeenCalledWith(
      '/disputes/d%2F1/attachments',
      'file:///cache/small.webp',
      expect.objectContaining({
        contentType: 'image/webp',
        headers: {
          'X-Vumaro-Attachment-Type': 'document',
          'X-Vumaro-File-Name': 'photo.webp',
          'X-Vumaro-Upload-Key': expect.stringMatching(/^dispute_\d+_[a-z0-9]+$/),
        },
      }),
    );
    expect(cleanup).toHaveBeenCalledTimes(1);
  });

  // The first reply lacks a storage path. The second has one, but its size is above the limit for
  // a stored picture.
  test.each([{ size: 300_000 }, { storagePath: 'evidence/1', size: 1_048_577 }])(
    'an unconfirmed upload fails: %j',
    async (reply) => {
      jest.mocked(apiFileUploadRequest).mockResolvedValue(reply as never);
      await expect(uploadDisputeAttachment(evidence)).rejects.toThrow(localizedCopy('res.f68225f17d12'));
      expect(cleanup).toHaveBeenCalledTimes(1);
    },
  );

  test("the service's own words reach the person, and nothing is sent twice", async () => {
    // This code matches neither the permission nor the network wording, so the error passes
    // through unchanged.
    jest.mocked(apiFileUploadRequest).mockRejectedValue(coded('DISPUTE_CLOSED'));
    await expect(uploadDisputeAttachment(evidence)).rejects.toThrow('From the storage');
    expect(apiFileUploadRequest).toHaveBeenCalledTimes(1);
  });

  test('only shop owners use the way of the owners', async () => {
    jest.mocked(apiFileUploadRequest).mockResolvedValue({ url: 'https://files/1', path: 'shops/1' } as never);
    const logo = {
      kind: 'shops',
      entityId: 'shop_1',
      uri: 'file:///logo.png',
      fileName: 'logo.png',
    } as const;
    await uploadShopAsset({ ...logo, scope: 'owner' });
    // Without a scope the administrators' address is used.
    await uploadShopAsset(logo);
    const paths = jest.mocked(apiFileUploadRequest).mock.calls.map(([path]) => path);
    expect(paths).toEqual(['/shops/owner/assets/shops/shop_1', '/shops/admin/assets/shops/shop_1']);
  });
});

test('what must fail is refused before any work', async () => {
  const refusal = (upload: Promise<unknown>) => expect(upload).rejects;
  await refusal(uploadChatAttachment({ ...chatImage, conversationId: 'a/b' })).toThrow(
    localizedCopy('deep.ead07157ecae'),
  );
  await refusal(uploadChatAttachment({ ...voiceNote, fileSize: 5_242_881 })).toThrow(
    localizedCopy('deep.1ec0591fe6fb'),
  );
  await refusal(uploadProfileImage({ userId: 'u', uri: 'file:///a.jpg', fileSize: 31_457_281 })).toThrow(
    localizedCopy('deep.b8a57c57fd30'),
  );
  // Comes last because the sign-in check runs before the size check: set earlier, it would hide
  // the refusal of the large voice note.
  jest.mocked(cloudAuth.currentUser).mockReturnValue(null);
  await refusal(uploadChatAttachment(chatImage)).toThrow(localizedCopy('deep.9d39e9a3455e'));
  expect(prepareImageForUpload).not.toHaveBeenCalled();
  expect(cloudFiles.put).not.toHaveBeenCalled();
});
