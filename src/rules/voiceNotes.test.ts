/*
 * Checks how voice notes are timed and named, and how an emoji is put into a text.
 */
import { insertEmoji } from './emojiInsertion';
import { audioFileName, formatVoiceDuration } from './voiceNotes';

// Part seconds are cut off, not rounded: 59,999 ms stay at 0:59.
test.each([
  [-5, '0:00'],
  [59_999, '0:59'],
  [61_500, '1:01'],
  [600_000, '10:00'],
])('%d ms of a voice note read %s', (milliseconds, text) => {
  expect(formatVoiceDuration(milliseconds)).toBe(text);
});

test.each([
  // The published test values of FNV-1a, 32 bits.
  ['foobar', 'bf9cf968.m4a'],
  ['a', 'e40c292c.m4a'],
])('the sound at %s is kept as %s', (address, name) => {
  expect(audioFileName(address)).toBe(name);
});

test('a kept sound has the extension of its path alone', () => {
  // The hash is hexadecimal and holds no dot, so the second piece is the extension.
  const extensionOf = (address: string) => audioFileName(address).split('.')[1];
  expect(extensionOf('https://files.example/a/note.M4A?key=1.mp3')).toBe('m4a');
  expect(extensionOf('https://files.example/a/note.ogg#2')).toBe('ogg');
  expect(extensionOf('https://files.example/a/note')).toBe('m4a');
  expect(extensionOf('https://files.example/a/note.recording')).toBe('m4a');
});

// The emoji counts as two units, so a caret at 6 moves to 8. Positions past the end fall back to
// it, and a text already 13 long stays as it was.
test.each([
  { text: 'Asante', at: [6, 6], result: 'Asante🙏', caret: 8 },
  { text: 'Asante sana', at: [7, 11], result: 'Asante 🙏', caret: 9 },
  { text: 'Asante', at: [40, 50], result: 'Asante🙏', caret: 8 },
  { text: 'Kumi na mbili', at: [4, 4], result: 'Kumi na mbili', caret: 4 },
])('an emoji at $at in "$text" gives "$result"', ({ text, at: [start = 0, end = 0], result, caret }) => {
  expect(insertEmoji(text, { start, end }, '🙏', 13)).toEqual({ text: result, caret });
});
