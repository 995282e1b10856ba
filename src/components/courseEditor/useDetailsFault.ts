/*
 * Keeps at most one field of the course details marked as refused, and pairs it with its localized
 * message. A refusal stores the field and hands the same message to the focus helper; the form
 * then reads it back through errorOf until the mark is cleared or moves to another field.
 */
import { useState } from 'react';

import { localizedCopy } from '@/content/localizedCopy';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import type { CourseDetailsForm } from '@/rules/courseDrafts';

export type DetailsField = keyof CourseDetailsForm | 'cover';

/** Which field of the details has to be mended, and its words. */
export function useDetailsFault() {
  const { t } = useContentConfig();
  const fields = useFieldFocus<DetailsField>();
  const [faulty, setFaulty] = useState<DetailsField | null>(null);

  const messageFor = (field: DetailsField) => {
    const messages: Partial<Record<DetailsField, string>> = {
      title: localizedCopy('deep.8e49e37fcfb2'),
      categoryId: localizedCopy('deep.3d4c433c82bc'),
      cover: `${t('courses.editor.cover')}: ${t('courses.editor.landscape169')}`,
      description: localizedCopy('res.b8944860cef3'),
      price: localizedCopy('deep.971b6dde7a45'),
      salePrice: t('shops.owner.products.saleValidation'),
    };
    // A field without an entry gets an empty string: saleEnabled is part of the form but has no
    // message here.
    return messages[field] ?? '';
  };

  return {
    fields,
    faulty,
    /** The words below the field, while it is the one at fault. */
    errorOf: (field: DetailsField) => (field === faulty ? messageFor(field) : undefined),
    refuse(field: DetailsField) {
      setFaulty(field);
      fields.refuseAs(field, t('courses.editor.title'), messageFor(field));
    },
    clear: () => setFaulty(null),
  };
}

export type DetailsFault = ReturnType<typeof useDetailsFault>;
