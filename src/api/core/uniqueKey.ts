/** Names one thing that a person does: sent again under the same key, it is still done once. */
export function uniqueKey(prefix: string, letters = 10): string {
  const random = Math.random()
    .toString(36)
    .slice(2, 2 + letters);
  return `${prefix}_${Date.now()}_${random}`;
}
