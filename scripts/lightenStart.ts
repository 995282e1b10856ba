import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import path from 'node:path';

/** What so many screens share is needed soon in any case, and would only be fetched again and again. */
const MANY_SCREENS = 20;

/**
 * These come with the start: React holds back a screen for 300 ms when its code is fetched only once it is to be shown.
 */
const FIRST_SCREENS = ['_layout', 'index'];

/** A module as the bundler writes it: its code, its number, and the numbers of what it requires. */
type Module = { code: string; id: number; needs: number[] };

/**
 * The bundler puts all that two screens share into the start, which so grows with every new screen. Here only what
 * the frame of the app or many screens need stays there; the rest travels with each screen that uses it. The loader
 * skips a module that it has already.
 */
export function lightenStart(web: string): void {
  const folder = path.join(web, '_expo/static/js/web');
  const names = readdirSync(folder).filter((name) => name.endsWith('.js'));
  const named = (start: string) => {
    const name = names.find((one) => one.startsWith(start));
    if (!name) throw new Error(`The build has no file "${start}…".`);
    return name;
  };
  const read = (name: string) => readFileSync(path.join(folder, name), 'utf8');

  const common = named('__common-');
  const commonCode = read(common);
  const shared = new Map(modulesOf(commonCode).map((module) => [module.id, module]));
  const frame = new Set(
    [named('entry-'), named('_layout-')].flatMap((name) => [...reached(read(name), shared)]),
  );

  const screens = names.filter(
    (name) => ![common, named('entry-'), named('__expo-metro-runtime-')].includes(name),
  );
  const used = new Map(screens.map((name) => [name, reached(read(name), shared)]));
  const users = (id: number) => [...used.values()].filter((ids) => ids.has(id)).length;
  const staying = new Set([...shared.keys()].filter((id) => frame.has(id) || users(id) >= MANY_SCREENS));

  const codeOf = (ids: Iterable<number>) => [...ids].map((id) => shared.get(id)?.code).join('\n');
  for (const [name, ids] of used) {
    const travelling = [...ids].filter((id) => !staying.has(id));
    if (travelling.length) writeFileSync(path.join(folder, name), `${read(name)}\n${codeOf(travelling)}`);
  }
  const entry = read(named('entry-'));
  const start = [codeOf(staying), ...FIRST_SCREENS.map((route) => read(fileOf(route, entry)))].join('\n');
  writeFileSync(path.join(folder, common), start);
  rename(web, folder, names);
}

/** The file of a route's screen, out of the list of all routes. */
function fileOf(route: string, entry: string): string {
  const list = modulesOf(entry).find(({ code }) => code.includes(`"./${route}.tsx":`))?.code ?? '';
  const [, position] = list.match(new RegExp(`"\\./${route}\\.tsx":.*?\\(\\w\\[(\\d+)\\],`)) ?? [];
  const [, id] = list.match(new RegExp(`[{,]"?${position}"?:(\\d+)`)) ?? [];
  const [, file] = list.match(new RegExp(`"?${id}"?:"[^"]*/([^"/]+)"`)) ?? [];
  if (!file) throw new Error(`The build names no file for the route "${route}".`);
  return file;
}

/** The shared modules that some code may require, directly or through others. */
function reached(code: string, shared: Map<number, Module>): Set<number> {
  const found = new Set<number>();
  const waiting = modulesOf(code).flatMap(({ needs }) => needs);
  for (let id = waiting.pop(); id !== undefined; id = waiting.pop()) {
    const module = shared.get(id);
    if (!module || found.has(id)) continue;
    found.add(id);
    waiting.push(...module.needs);
  }
  return found;
}

function modulesOf(code: string): Module[] {
  return code
    .split(/\n(?=__[dr]\()/)
    .filter((part) => part.startsWith('__d('))
    .map((part) => {
      const [, id, needs = ''] =
        part.match(/,(\d+),(\[[\d,]*\]|\{[^{}]*(?:\{[^{}]*\}[^{}]*)?\})\);\s*$/) ?? [];
      if (!id) throw new Error(`The build holds a module of an unknown form: …${part.slice(-200)}`);
      const list = needs.startsWith('[') ? (JSON.parse(needs) as number[]) : Object.values(readRecord(needs));
      return { code: part, id: Number(id), needs: list.filter((one) => typeof one === 'number') };
    });
}

/** The numbers of a module that also loads others later, which stand beside the addresses of those. */
const readRecord = (text: string) =>
  JSON.parse(text.replace(/([{,])(\w+):/g, '$1"$2":')) as Record<string, number>;

/**
 * Browsers keep a file for good under its name, so other code needs another name. A file that names others goes by the
 * code of all: it changes with their names.
 */
function rename(web: string, folder: string, names: string[]): void {
  const codes = new Map(names.map((name) => [name, readFileSync(path.join(folder, name), 'utf8')]));
  const pattern = /[\w[\]+.-]+-[0-9a-f]{32}\.js/g;
  const strange = names.find((name) => name.replace(pattern, ''));
  if (strange) throw new Error(`The build holds a file with a name of an unknown form: "${strange}".`);
  const newName = (name: string, code: string) => {
    const held = code.search(pattern) < 0 ? [code] : [name, ...codes.values()];
    const hash = createHash('md5').update(held.join('\n')).digest('hex');
    return name.replace(/[0-9a-f]{32}/, hash);
  };
  const known = new Map([...codes].map(([name, code]) => [name, newName(name, code)]));
  const withNewNames = (code: string) => code.replace(pattern, (name) => known.get(name) ?? name);
  const page = path.join(web, 'index.html');
  writeFileSync(page, withNewNames(readFileSync(page, 'utf8')));
  for (const [name, code] of codes) {
    writeFileSync(path.join(folder, name), withNewNames(code));
    renameSync(path.join(folder, name), path.join(folder, known.get(name)!));
  }
}
