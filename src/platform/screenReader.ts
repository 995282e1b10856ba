/** What is said of a control after its name: phones take the words, browsers the ids of the elements that hold them. */
export const describedBy = (words: string | undefined, _ids: readonly string[]): object => ({
  accessibilityHint: words,
});

/** Lets a title tell at once what stands apart below it. Browsers read that as the dialog's description. */
export const spokenAsOne = (title: string, more: string): object => ({
  accessibilityLabel: [title, more].filter(Boolean).join('\n'),
});

/** Lets a browser read the app's texts in their own language; a phone's reader goes by the phone's. */
export const readAloudIn = (_language: string): void => {};
