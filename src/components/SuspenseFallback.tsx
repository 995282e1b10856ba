import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { brandColors } from '@/theme/colors';

const SOON_MS = 300;
const LONG_MS = 6_000;

/** On a slow network the next wait shows at once: a mark that comes and goes would only make it restless. */
let slowNetwork = performance.now() > 5 * SOON_MS;

/**
 * Stands where a screen will be once a browser has loaded its code; metro.config.js gives it to the router. It is also
 * rendered before the app's own frame, so no provider is at hand.
 */
export function SuspenseFallback() {
  const [waiting, setWaiting] = useState(slowNetwork);
  const [waitingLong, setWaitingLong] = useState(false);
  useEffect(() => {
    const timers = [
      setTimeout(() => {
        slowNetwork = true;
        setWaiting(true);
      }, SOON_MS),
      setTimeout(() => setWaitingLong(true), LONG_MS),
    ];
    return () => timers.forEach(clearTimeout);
  }, []);
  return (
    <View style={styles.screen}>
      {waiting ? (
        <ActivityIndicator
          accessibilityLabel={localizedCopy('kit.loading')}
          size="large"
          color={brandColors.primary}
        />
      ) : null}
      {waitingLong ? <Text style={styles.words}>{localizedCopy('kit.slowNetwork')}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  // Readable on the light and on the dark ground.
  words: { maxWidth: 320, textAlign: 'center', fontSize: 16, lineHeight: 24, color: '#7A8699' },
});
