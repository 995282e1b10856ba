/*
 * Checks how a bundle of operators' texts is taken in and how a text is then shown. Most cases
 * start from publishedBundle, which makes a bundle with a fitting checksum, and spoil or extend
 * one part of it before handing it to validateBundle. The last two groups skip validation and call
 * cmsText on a built-in bundle, whose content is empty.
 */
import { checksumOf, publishedBundle } from '@/testing/publishedBundle';

import { canonicalJson } from './canonicalJson';
import { cmsText, getBuiltInCmsBundle, validateBundle, type CmsVariables } from './cmsBundle';
import { allOperatorTexts, type OperatorTextKey } from './operatorTexts';

// With null from the native side, the checksum is worked out by the fallback, sha256Hex.
jest.mock('@/platform/nativeSha256', () => ({ nativeSha256: async () => null }));

const MODULES = 'courses.card.moduleCount'; // up to 50 characters, may name {{count}}

test.each(['sw', 'en'] as const)('every built-in %s text keeps the rules of its key', async (language) => {
  const texts = Object.fromEntries(allOperatorTexts().map(([key, text]) => [key, text[language]]));
  await expect(validateBundle(publishedBundle(language, 1, texts), language)).resolves.toBeTruthy();
});

test('the checksum covers one line of sorted JSON', () => {
  // "publishSuccess" must move ahead of "published": they part at "S" and "e", and sorting by
  // character code puts capitals first.
  const texts = {
    'courses.editor.published': 'IMETOKA "LEO"\n',
    'courses.editor.publishSuccess': 'Tayari ✓',
  };
  expect(canonicalJson({ version: 3, locale: 'sw', content: texts })).toBe(
    '{"content":{"courses.editor.publishSuccess":"Tayari ✓","courses.editor.published":"IMETOKA \\"LEO\\"\\n"},"locale":"sw","version":3}',
  );
});

// The accepted edges: blanks inside a placeholder, a lone "<", a line break, and exactly 50
// characters.
test.each([
  ['{{ count }} modules', '{{ count }} modules'],
  ['5 < 6\nmodules', '5 < 6\nmodules'],
  ['x'.repeat(50), 'x'.repeat(50)],
])('accepts the text %j', async (text, shown) => {
  const bundle = await validateBundle(publishedBundle('fr', 4, { [MODULES]: text }), 'fr');
  expect(bundle).toMatchObject({ version: 4, locale: 'fr', content: { [MODULES]: shown } });
});

test.each([
  ['no text', undefined, 'Invalid CMS value'],
  ['blanks only', '  ', 'length'],
  ['too long a text', 'x'.repeat(51), 'length'],
  ['a tag', 'a < b > c', 'unsafe'],
  ['a script address', 'JavaScript : go', 'unsafe'],
  ['a reversal of the reading direction', 'modules \u202e3', 'unsafe'],
  ['a value that the key does not offer', '{{max}} modules', 'not allowed'],
  ['half a placeholder', '{{count} modules', 'malformed'],
])('one key with %s refuses the whole bundle', async (_what, text, reason) => {
  // The texts are checked before the checksum, so the error names the text's own fault.
  const bundle = publishedBundle('fr', 4, { [MODULES]: text });
  await expect(validateBundle(bundle, 'fr')).rejects.toThrow(new RegExp(`${reason}.*${MODULES}`));
});

// "Hi" is a sound text, so that row gets past the text rules and fails only on the checksum. A
// missing checksum becomes the string "undefined", which equals no hash.
test.each([
  ['another language', { locale: 'en' }, 'identity'],
  ['a broken version', { version: 1.5 }, 'identity'],
  [
    'texts that were changed on the way',
    { content: { ...publishedBundle('fr', 4).content, [MODULES]: 'Hi' } },
    'checksum',
  ],
  ['no checksum', { checksum: undefined }, 'checksum'],
])('refuses a bundle with %s', async (_what, change, reason) => {
  await expect(validateBundle({ ...publishedBundle('fr', 4), ...change }, 'fr')).rejects.toThrow(reason);
});

test('texts of a later app are left out of a bundle, whose checksum leaves them out too', async () => {
  const { content, ...bundle } = publishedBundle('fr', 4);
  const checksum = checksumOf({ version: 4, locale: 'fr', content });
  const sent = { ...bundle, checksum, content: { ...content, 'later.key': 'Plus tard' } };
  // The array makes the key one name; as a plain string, Jest would read its dot as a path.
  expect((await validateBundle(sent, 'fr')).content).not.toHaveProperty(['later.key']);
});

// Removing "<", ">" and "&" leaves two blanks in "bAli  Co/b". The "{{x}}" inside the name stays,
// since replaced text is not searched again.
test.each<[string, OperatorTextKey, CmsVariables, string]>([
  ['fills a value', 'shops.product.saleBadge', { discount: 15 }, 'SALE 15%'],
  ['shows a dash for a missing value', 'shops.product.saleBadge', { discount: null }, 'SALE —%'],
  [
    'takes the markup out of a name',
    'courses.card.teacher',
    { teacher: '<b>Ali & Co</b> {{x}}' },
    'bAli  Co/b {{x}}',
  ],
  ['cuts a name without end', 'courses.card.teacher', { teacher: 'a'.repeat(300) }, 'a'.repeat(240)],
])('%s', (_what, key, variables, shown) => {
  const text = cmsText(getBuiltInCmsBundle('en'), key, variables);
  expect(text.endsWith(shown)).toBe(true);
});

// The fallback is returned before placeholders are filled, so "{{x}}" does not turn into a dash.
test('a key that this app does not know gives the fallback as it is', () => {
  const unknown = 'later.key' as OperatorTextKey;
  expect(cmsText(getBuiltInCmsBundle('sw'), unknown, {}, 'Retry {{x}}')).toBe('Retry {{x}}');
});
