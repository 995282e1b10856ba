/*
 * Keeps the words in an undisplayed element whose id a field can name as its description.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import type Phone from './HintWords';

export default function HintWords({ id, words }: ComponentProps<typeof Phone>) {
  return words ? <View nativeID={id} accessibilityLabel={words} style={{ display: 'none' }} /> : null;
}
