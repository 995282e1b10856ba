/*
 * Copies a value of any depth and evens out the texts that stand under a heading's name, leaving
 * the input unchanged.
 */
import { normalizeHeadingCase } from './headingCase';

const HEADINGS = new Set([
  'title',
  'name',
  'courseTitle',
  'shopName',
  'categoryName',
  'subcategoryName',
  'proposedShopName',
]);

/** Shop owners write names as they like; the catalogue shows them evenly. */
export function withHeadingCase(value: unknown): unknown {
  // The name of a member makes a heading, so texts directly in an array stay as they are.
  if (Array.isArray(value)) return value.map(withHeadingCase);
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [
      name,
      HEADINGS.has(name) && typeof member === 'string'
        ? normalizeHeadingCase(member)
        : withHeadingCase(member),
    ]),
  );
}
