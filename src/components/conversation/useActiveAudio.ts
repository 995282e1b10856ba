import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

/** The one voice note of a screen that may play; none once the person has left the screen. */
export function useActiveAudio() {
  const [activeAudioId, onChangeActiveAudio] = useState<string | null>(null);
  useFocusEffect(useCallback(() => () => onChangeActiveAudio(null), []));
  return { activeAudioId, onChangeActiveAudio };
}
