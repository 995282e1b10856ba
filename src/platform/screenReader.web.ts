/*
 * Gives browsers the ids instead of the words, and sets the language on the page's root element.
 */
import type * as Phone from './screenReader';

export const describedBy: typeof Phone.describedBy = (words, ids) =>
  words ? { 'aria-describedby': ids.join(' ') } : {};

export const spokenAsOne: typeof Phone.spokenAsOne = () => ({});

export const readAloudIn: typeof Phone.readAloudIn = (language) => {
  document.documentElement.lang = language;
};
