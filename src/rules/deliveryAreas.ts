/** Two names with one key are one place, whatever their case, accents, hyphens or spacing. */
function areaKey(name: string): string {
  return name
    .toLowerCase()
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[^a-z0-9]+/g, ' ')
    .trim();
}

/** Adds the places typed in one text (between commas, semicolons or line breaks) up to the cap. */
export function mergeAreaTags(current: readonly string[], typed: string, cap: number): string[] {
  const merged = [...current];
  const known = new Set(current.map(areaKey));
  for (const piece of typed.split(/[,;\n\r]+/)) {
    if (merged.length >= Math.max(1, Math.trunc(cap))) break;
    const tag = piece.trim().replace(/\s+/g, ' ');
    const key = areaKey(tag);
    if (tag.length < 2 || tag.length > 100 || key.length < 2 || known.has(key)) continue;
    known.add(key);
    merged.push(tag);
  }
  return merged;
}

/** An agent's "Kariakoo" serves a pickup at "Kariakoo, Dar es Salaam", and "Dodoma Mjini" one at "Dodoma". */
export function servesPlace(areas: readonly string[] | undefined, place: string): boolean {
  const wanted = areaKey(place);
  return (
    wanted !== '' &&
    (areas ?? []).some((area) => {
      const served = areaKey(area);
      return served !== '' && (holdsWords(wanted, served) || holdsWords(served, wanted));
    })
  );
}

function holdsWords(text: string, words: string): boolean {
  return ` ${text} `.includes(` ${words} `);
}
