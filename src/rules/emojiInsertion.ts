export type Selection = { start: number; end: number };

/**
 * Puts an emoji in place of what is selected and says where the caret stands then. One that no longer fits
 * changes nothing: cutting the text to size could leave half an emoji, or take away what was written.
 */
export function insertEmoji(
  text: string,
  selection: Selection,
  emoji: string,
  maxLength: number,
): { text: string; caret: number } {
  const start = Math.min(Math.max(selection.start, 0), text.length);
  const end = Math.min(Math.max(selection.end, start), text.length);
  const inserted = text.slice(0, start) + emoji + text.slice(end);
  return inserted.length > maxLength ? { text, caret: end } : { text: inserted, caret: start + emoji.length };
}
