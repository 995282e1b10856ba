import { backendAddress } from './backendAddress';
import { cloudAuth } from './cloudAuth';
import { cloudRequest, networkError, readReply } from './cloudRequest';
import { startFileUpload, type UploadProgress } from './uploadFile';

type FileDetails = { contentType: string; metadata: Record<string, string> };

const encoded = (path: string) => path.split('/').map(encodeURIComponent).join('/');

/** Stored files. Failures carry a code: it holds "unauthorized" for a refusal and "network" for a lost line. */
export const cloudFiles = {
  /** Stores a file of this device, in place of an earlier one at the path. */
  async put(
    path: string,
    fileUri: string,
    { contentType, metadata }: FileDetails,
    onProgress?: (progress: UploadProgress) => void,
  ): Promise<void> {
    const headers = {
      'Content-Type': contentType,
      Authorization: `Bearer ${await cloudAuth.getIdToken()}`,
      // Headers hold plain letters only; names of files and people do not.
      'X-Vumaro-File-Metadata': encodeURIComponent(JSON.stringify(metadata)),
    };
    const address = `${backendAddress}/cloud/file-upload/${encoded(path)}`;
    const { status, body } = await startFileUpload(address, fileUri, headers, onProgress).result.catch(() => {
      throw networkError();
    });
    readReply(status, body);
  },

  async downloadUrl(path: string): Promise<string> {
    const options = { method: 'GET', token: await cloudAuth.getIdToken() };
    return (await cloudRequest<{ url: string }>(`/file-address/${encoded(path)}`, options)).url;
  },

  async remove(path: string): Promise<void> {
    await cloudRequest(`/files/${encoded(path)}`, { method: 'DELETE', token: await cloudAuth.getIdToken() });
  },
};
