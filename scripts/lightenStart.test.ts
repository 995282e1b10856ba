/*
 * Writes a tiny imitation of a web build into a temporary folder, runs `lightenStart` on it and
 * looks at the file names that come out. As names follow from content, comparing two builds that
 * differ in one word shows which files a browser would have to fetch again.
 */
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { lightenStart } from './lightenStart';

const folders: string[] = [];
afterAll(() => folders.forEach((folder) => rmSync(folder, { recursive: true })));

/** The names after a build of two screens, of which only "pay" shows the word of a shared component. */
function namesWith(word: string, hash = '0'.repeat(32)) {
  const web = mkdtempSync(path.join(tmpdir(), 'vumaro-build-'));
  // Noted before anything can throw, so the folder is removed even after the build that is
  // refused.
  folders.push(web);
  const folder = path.join(web, '_expo/static/js/web');
  mkdirSync(folder, { recursive: true });
  // The bundler leaves out of these names what screens share.
  const file = (name: string) => `${name}-${hash}.js`;
  // A route leads to its file in three steps: "./index.tsx" uses `d[1]`, the entry's key 1 gives
  // module 8, and `paths` gives the file of 8. "./pay.tsx" needs no such form, as only the first
  // screens are looked up.
  const routes = '{"./_layout.tsx":()=>r(d[0],d.paths),"./index.tsx":()=>r(d[1],d.paths),"./pay.tsx":1}';
  const paths = `{7:"/js/${file('_layout')}",8:"/js/${file('index')}",9:"/js/${file('pay')}"}`;
  const codes = {
    '__expo-metro-runtime': '',
    __common: `__d(()=>"${word}",1,[]);`,
    entry: `__d(()=>(${routes}),2,{0:7,1:8,2:9,"paths":${paths}});`,
    _layout: '__d(()=>0,7,[]);',
    index: '__d(()=>0,8,[]);',
    pay: '__d(()=>0,9,[1]);',
  };
  for (const [name, code] of Object.entries(codes)) writeFileSync(path.join(folder, file(name)), code);
  writeFileSync(path.join(web, 'index.html'), `<script src="/js/${file('entry')}"></script>`);

  lightenStart(web);
  const names = readdirSync(folder);
  const nameOf = (start: string) => names.find((name) => name.startsWith(`${start}-`)) ?? '';
  const page = readFileSync(path.join(web, 'index.html'), 'utf8');
  const entry = readFileSync(path.join(folder, nameOf('entry')), 'utf8');
  // Renaming must reach the references too: the page has to name the new entry, and the entry the
  // new "pay".
  expect([page.includes(nameOf('entry')), entry.includes(nameOf('pay'))]).toEqual([true, true]);
  return { pay: nameOf('pay'), entry: nameOf('entry'), index: nameOf('index'), common: nameOf('__common') };
}

test('a word that was changed in a shared component gives a new name to what shows it, and to nothing else', () => {
  // Module 1 has a single user, so it moves out of the common file into "pay". The entry changes
  // as well because it names other files.
  const [before, after] = [namesWith('Lipa'), namesWith('Lipia')];
  expect(after).toMatchObject({ index: before.index, common: before.common });
  expect(after.pay).not.toBe(before.pay);
  expect(after.entry).not.toBe(before.entry);
});

test('a build whose files have names of another form is not taken', () => {
  expect(() => namesWith('Lipa', 'Zk3_x9')).toThrow('a name of an unknown form');
});
