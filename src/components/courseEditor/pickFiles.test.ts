/*
 * Checks which sizes `chooseFile` accepts, with the document picker mocked; the expected value is
 * the file's name or the refusal.
 */
import { pickDocument } from '@/platform/documents';
import { DOCUMENT_TYPES, TEMPLATE_TYPES } from '@/rules/courseEditor';

import { chooseFile } from './pickFiles';

jest.mock('@/platform/documents', () => ({ pickDocument: jest.fn() }));

// An undefined `leastBytes` brings in the default of 1, so 0 bytes are refused.
test.each([
  ['an empty certificate page', TEMPLATE_TYPES, 0, undefined, 'refused'],
  ['a certificate page of the largest size', TEMPLATE_TYPES, 100, undefined, 'cheti.pdf'],
  ['one that is a byte larger', TEMPLATE_TYPES, 101, undefined, 'refused'],
  ['a lesson document whose size the phone does not tell', DOCUMENT_TYPES, undefined, 0, 'cheti.pdf'],
])('%s', async (_, types, size, leastBytes, expected) => {
  jest.mocked(pickDocument).mockResolvedValue({ uri: 'file:///1', name: 'cheti.pdf', size });
  // A refusal becomes its message here, so one comparison serves both outcomes.
  const end = await chooseFile(types, 100, 'refused', leastBytes).catch((error: Error) => error.message);
  expect(typeof end === 'string' ? end : end?.fileName).toBe(expected);
});
