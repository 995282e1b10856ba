import { createContext } from 'react';

/** Around a message that has just come: takes the words that a screen reader says of it. */
export const ReadOut = createContext<((words: string) => void) | null>(null);
