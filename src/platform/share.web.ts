import { showAlert } from './alerts';
import { readBlob } from './fileInfo.web';
import type * as Phone from './share';

export type FileToShare = Phone.FileToShare;

/** Opens the browser's share sheet where it takes files; elsewhere the file is downloaded. */
export const shareFile: typeof Phone.shareFile = async ({ uri, fileName, mimeType, dialogTitle }) => {
  const file = new File([await readBlob(uri)], fileName, { type: mimeType });
  const content = { files: [file], title: dialogTitle };
  if (navigator.canShare?.(content) && (await offer(content)) !== 'refused') return;

  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = fileName;
  link.click();
  // The download reads the address after this task; a minute is enough for it to begin.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
};

/** Opens the browser's share sheet; without one, the text is copied and shown. */
export const shareText: typeof Phone.shareText = async (message, title = '') => {
  const outcome = 'share' in navigator ? await offer({ text: message, title }) : 'refused';
  if (outcome !== 'refused') return outcome;
  await navigator.clipboard?.writeText(message).catch(() => {
    // The text is shown below, so it can still be copied by hand.
  });
  showAlert(`📋 ${title}`.trim(), message);
  return 'shared';
};

async function offer(content: ShareData): Promise<'shared' | 'dismissed' | 'refused'> {
  try {
    await navigator.share(content);
    return 'shared';
  } catch (error) {
    // Any other failure means that the sheet never opened, as when the press lies too far back.
    return (error as Error).name === 'AbortError' ? 'dismissed' : 'refused';
  }
}
