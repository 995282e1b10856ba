/*
 * Checks which source settles the content type of a file: its name, its address or the type
 * declared for it.
 */
import { chatContentType, contentTypeOf } from './attachmentTypes';

// A blob address has no extension, so the declared type decides next, trimmed and in lower case,
// and the name last. 'constructor' must find nothing, as it would in a plain object used as a
// table.
test.each([
  // A document is what its name says, whatever was declared.
  ['document', 'kadi.pdf', '', 'image/png', 'application/pdf'],
  ['document', 'scan.PNG', '', '', 'image/png'],
  ['document', 'orodha.xlsx', '', 'application/vnd.ms-excel', 'application/octet-stream'],
  ['receipt', 'risiti', 'file:///cache/a.pdf?x=1.png', '', 'application/pdf'],
  // For images the file itself counts before its name.
  ['image', 'photo.png', 'file:///cache/photo.webp', 'image/jpeg', 'image/webp'],
  ['image', 'photo.png', 'blob:http://localhost/3f-1', ' IMAGE/HEIC ', 'image/heic'],
  ['image', 'photo.png', 'blob:http://localhost/3f-1', '', 'image/png'],
  ['image', 'constructor.constructor', '', '', 'image/jpeg'],
  ['audio', 'note.mp3', '', '', 'audio/mpeg'],
  ['audio', 'note.3gp', '', 'application/x', 'audio/mp4'],
  ['audio', 'note.mp3', '', 'audio/webm', 'audio/webm'],
] as const)('%s %s at "%s", declared "%s", is sent as %s', (type, name, uri, declared, expected) => {
  expect(contentTypeOf(type, name, uri, declared)).toBe(expected);
});

// A refused type is dropped and the name decides: `a.jpg` gives JPEG, and `a.m4a` falls to the
// audio default.
test('chats take a declared type only when every phone can show or play it', () => {
  expect(chatContentType('image', 'a.jpg', 'image/webp')).toBe('image/webp');
  expect(chatContentType('image', 'a.jpg', 'image/tiff')).toBe('image/jpeg');
  expect(chatContentType('audio', 'a.m4a', 'audio/flac')).toBe('audio/mp4');
});
