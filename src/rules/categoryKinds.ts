/** What a category's picture shows, told by its name; the first that fits counts. */
const FRAGMENTS = {
  electronics: ['elect', 'simu', 'phone', 'teknoloj'],
  beauty: ['afya', 'vipodozi', 'beauty', 'cosmetic', 'urembo', 'capsule', 'herbal'],
  home: ['nyumbani', 'jikoni', 'home', 'kitchen'],
  fashion: ['mavazi', 'fashion', 'nguo', 'clothing'],
  books: ['digital', 'vitabu', 'book', 'ebook'],
} as const;

export type CategoryKind = keyof typeof FRAGMENTS;

export function categoryKindOf(name: string): CategoryKind | null {
  // Accents are split off and dropped, so "Électronique" fits 'elect'; each run of other signs
  // becomes a single space.
  const plain = name
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLocaleLowerCase()
    .replace(/[^a-z0-9]+/g, ' ');
  const kinds = Object.keys(FRAGMENTS) as CategoryKind[];
  // Kinds are tried in the order in which they are written above: "Digital phone" is electronics,
  // not books. A name that fits no fragment gives null.
  return kinds.find((kind) => FRAGMENTS[kind].some((fragment) => plain.includes(fragment))) ?? null;
}
