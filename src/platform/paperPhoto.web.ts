/*
 * The document picker itself serves here, called with the accepted types.
 */
import { pickDocument } from './documents';
import type * as Phone from './paperPhoto';

export const pickPaperPhoto: typeof Phone.pickPaperPhoto = pickDocument;
