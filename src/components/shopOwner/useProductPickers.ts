/*
 * Brings a digital product's file, or a list of access codes, from the phone into the form of the
 * product editor. Both pickers share one action and check what was picked against the settings
 * that the editor has loaded. Only the editor's change writes to the form, so a cancelled or
 * rejected pick leaves it as it was. Nothing is uploaded here; the form keeps what was picked
 * until it is saved.
 */
import { tellFailureAs } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { pickDocument } from '@/platform/documents';
import { readFileText } from '@/platform/fileInfo';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { accessCodesOf } from '@/rules/productForm';

import type { ProductEditor } from './useProductEditor';

const MOST_CODES = 400;
const MEGABYTE = 1_048_576;

/** Files and lists of codes from the phone, for the product in the editor. */
export function useProductPickers({ change, settings }: ProductEditor) {
  const { t } = useContentConfig();
  const { busy, read } = useAction();

  function chooseFile() {
    const title = t('digitalProducts.seller.fileLabel');
    const { data: allowed } = settings;
    // Without the settings neither the allowed types nor the size limit are known, so the picker
    // stays closed and the settings are asked for again.
    if (!allowed) {
      void settings.reload();
      return showAlert(title, t('digitalProducts.errors.settingsUnavailable'));
    }
    void read(
      'file',
      async () => {
        const file = await pickDocument(allowed.allowedMimeTypes);
        if (!file) return;
        // A file whose type the phone does not report passes only where the settings list
        // application/octet-stream.
        const { mimeType = 'application/octet-stream', size = 0 } = file;
        if (!allowed.allowedMimeTypes.includes(mimeType.toLowerCase()))
          return () => showAlert(title, t('digitalProducts.errors.fileType'));
        if (size > allowed.maximumUploadBytes) {
          // The check compares bytes; megabytes are for the message only: 5,242,880 / 1,048,576
          // gives 5.
          const limit = Math.round(allowed.maximumUploadBytes / MEGABYTE);
          return () => showAlert(title, t('digitalProducts.errors.fileTooLarge', { size: limit }));
        }
        change({ digitalFile: file });
      },
      tellFailureAs(title, t('digitalProducts.errors.filePicker')),
    );
  }

  function importCodes() {
    const title = t('digitalProducts.seller.title');
    // With || a limit of 0 falls back to 400 too, not only a missing one.
    const count = settings.data?.maximumCodesPerRequest || MOST_CODES;
    void read(
      'codes',
      async () => {
        const file = await pickDocument(['text/plain', 'text/csv']);
        if (!file) return;
        const codes = accessCodesOf(await readFileText(file.uri));
        if (codes.length > count)
          return () => showAlert(title, t('digitalProducts.errors.tooManyCodes', { count }));
        // Replaces the whole text of codes, including those typed before, with one code per line.
        change({ accessCodesText: codes.join('\n') });
      },
      tellFailureAs(title, t('digitalProducts.errors.codesFile')),
    );
  }

  return { picking: busy !== null, chooseFile, importCodes };
}
