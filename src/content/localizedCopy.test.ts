/*
 * Checks the copy files as data, read straight from their folder, and then the lookup that serves
 * them: filled places, language changes and exact French wordings. The chosen language is shared
 * between the tests, so it goes back to Swahili after each one.
 */
import { readdirSync } from 'node:fs';
import path from 'node:path';

import type { CopyTexts } from './copyCatalogue';
import {
  getLocalizedCopyRevision,
  localizedCopy,
  localizedLocaleTag,
  setLocalizedCopyLocale,
  subscribeLocalizedCopy,
  type CopyKey,
} from './localizedCopy';

afterEach(() => setLocalizedCopyLocale('sw'));

const folder = path.join(__dirname, 'copy');
/**
 * Reading the folder instead of the catalogue lets the key test below catch a file that was never
 * added there.
 */
const areas = readdirSync(folder).map(
  (file) => [file, jest.requireActual<{ copy: CopyTexts }>(path.join(folder, file)).copy] as const,
);

test.each(areas)('%s says the same in all three languages', (_file, texts) => {
  // Sorted, because word order may differ by language: '{{v1}} {{v0}}' and '{{v0}} {{v1}}' both
  // give '{{v0}},{{v1}}'.
  const places = (text: string) => (text.match(/\{\{\w+\}\}/g) ?? []).sort().join();
  const faulty = Object.entries(texts).filter(
    ([, { sw, en, fr }]) =>
      [sw, en, fr].some((text) => !text || text !== text.trim()) ||
      places(sw) !== places(en) ||
      places(fr) !== places(en),
  );
  expect(faulty).toEqual([]);
});

test('every key stands in one file only, and every file is in the catalogue', () => {
  const keys = areas.flatMap(([, texts]) => Object.keys(texts));
  // The catalogue merges areas with Object.assign, so a repeated key would silently replace the
  // earlier text.
  expect(keys.filter((key, position) => keys.indexOf(key) !== position)).toEqual([]);
  for (const key of keys) expect(localizedCopy(key as CopyKey)).toBeTruthy();
});

// Names match by case, zero is not taken for a missing value, and braces inside a value are not
// filled again.
test.each([
  ['a number', 'tpl.42e13124d2', { v0: 3 }, '3 is complete.'],
  ['no value', 'tpl.42e13124d2', { V0: 3 }, ' is complete.'],
  ['zero', 'manual.deliveryAgentsCount', { count: 0 }, 'Delivery Agents (0)'],
  ['braces of its own', 'tpl.a6428ebafc', { v0: '{{v1}}', v1: 'b' }, '{{v1}} • b'],
] as const)('fills a place with %s', (_what, key, vars, text) => {
  setLocalizedCopyLocale('en');
  expect(localizedCopy(key, vars)).toBe(text);
});

test('a change of language reaches texts, formats and listeners at once', () => {
  const heard: string[] = [];
  const stop = subscribeLocalizedCopy(() => heard.push(localizedLocaleTag()));
  const before = getLocalizedCopyRevision();
  setLocalizedCopyLocale('fr');
  setLocalizedCopyLocale('fr');
  expect(localizedCopy('country.TZ')).toBe('TANZANIE');
  stop();
  setLocalizedCopyLocale('en');
  expect(heard).toEqual(['fr-FR']);
  // The repeated 'fr' adds nothing; 'en' still counts, although the listener has left by then.
  expect(getLocalizedCopyRevision()).toBe(before + 2);
});

test('a French time-out is worded so that nobody is signed out by it', () => {
  setLocalizedCopyLocale('fr');
  expect(localizedCopy('deep.70cadd88fea4')).toContain(localizedCopy('deep.22f042c901b0'));
});

test('no French line begins with the question mark of the one before', () => {
  setLocalizedCopyLocale('fr');
  expect(localizedCopy('lit.573df60d30')).toBe('Fermer le ticket\u00A0?');
});
