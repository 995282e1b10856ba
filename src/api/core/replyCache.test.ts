/*
 * Pins down how keyOfFields joins a question's fields into one key, and that a table of parts
 * which omits a field does not compile.
 */
import { keyOfFields } from './replyCache';

type Question = { categoryId: string; order?: string; cursor?: string };

test('a filter gives a list a key of its own, and lists without it keep theirs', () => {
  const keyOf = (question: Question) =>
    keyOfFields(question, { order: 'whenSet', categoryId: encodeURIComponent, cursor: 'leftOut' });
  expect(keyOf({ categoryId: 'c/1', cursor: 'next' })).toBe('c%2F1');
  // An order that is set adds a segment under its name.
  expect(keyOf({ categoryId: 'c/1', order: 'price/up' })).toBe('order=price%2Fup/c%2F1');

  // @ts-expect-error A field that the key forgets.
  keyOfFields({ categoryId: 'c1' } as Question, { categoryId: encodeURIComponent, cursor: 'leftOut' });
});
