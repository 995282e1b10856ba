/*
 * Keeps the texts in the browser's `sessionStorage`; an absent key reads as null.
 */
import type * as Phone from './windowStore';

export const windowStore: typeof Phone.windowStore = {
  get: (key) => sessionStorage.getItem(key),
  set: (key, value) => sessionStorage.setItem(key, value),
  remove: (key) => sessionStorage.removeItem(key),
};
