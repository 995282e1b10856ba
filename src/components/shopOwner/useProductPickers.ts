import { tell, tellFailure, tellFailureAs } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { showAlert } from '@/platform/alerts';
import { pickDocument } from '@/platform/documents';
import { readFileText } from '@/platform/fileInfo';
import { pickPictures, type PickedPicture } from '@/platform/pictures';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { accessCodesOf, MOST_PICTURES } from '@/rules/productForm';

import type { ProductEditor } from './useProductEditor';

const MOST_CODES = 400;
const MEGABYTE = 1_048_576;

/** Whether buyers see the whole picture in the square that lists give it. */
const isSquare = ({ width, height }: PickedPicture) =>
  width > 0 && height > 0 && Math.abs(width - height) <= 1;

/** Pictures, files and lists of codes from the phone, for the product in the editor. */
export function useProductPickers({ form, change, settings, setError }: ProductEditor) {
  const { t } = useContentConfig();
  const { busy, read } = useAction();

  function choosePictures() {
    const free = MOST_PICTURES - form.pictures.length;
    if (free <= 0) return tell('lit.86bfbd2c66', 'lit.0bc4c940db');
    void read(
      'pictures',
      async () => {
        const picked = await pickPictures({ quality: 0.9, limit: free });
        if (!picked.length) return;
        if (!picked.every(isSquare)) {
          const message = t('shops.owner.products.squareImageMessage');
          return () => {
            setError(message);
            showAlert(t('shops.owner.products.imageAlertTitle'), message);
          };
        }
        const added = picked.map((picture, index) => ({
          ...picture,
          key: `local_${Date.now()}_${index}_${picture.uri}`,
          remote: false,
        }));
        change({ pictures: [...form.pictures, ...added].slice(0, MOST_PICTURES) });
        setError('');
      },
      tellFailure('lit.86bfbd2c66', 'deep.3fa15ca4e6e7'),
    );
  }

  function chooseFile() {
    const title = t('digitalProducts.seller.fileLabel');
    const { data: allowed } = settings;
    if (!allowed) {
      void settings.reload();
      return showAlert(title, t('digitalProducts.errors.settingsUnavailable'));
    }
    void read(
      'file',
      async () => {
        const file = await pickDocument(allowed.allowedMimeTypes);
        if (!file) return;
        const { mimeType = 'application/octet-stream', size = 0 } = file;
        if (!allowed.allowedMimeTypes.includes(mimeType.toLowerCase()))
          return () => showAlert(title, t('digitalProducts.errors.fileType'));
        if (size > allowed.maximumUploadBytes) {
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
    const count = settings.data?.maximumCodesPerRequest || MOST_CODES;
    void read(
      'codes',
      async () => {
        const file = await pickDocument(['text/plain', 'text/csv']);
        if (!file) return;
        const codes = accessCodesOf(await readFileText(file.uri));
        if (codes.length > count)
          return () => showAlert(title, t('digitalProducts.errors.tooManyCodes', { count }));
        change({ accessCodesText: codes.join('\n') });
      },
      tellFailureAs(title, t('digitalProducts.errors.codesFile')),
    );
  }

  return { picking: busy !== null, choosePictures, chooseFile, importCodes };
}
