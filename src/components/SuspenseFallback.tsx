import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { localizedCopy } from '@/content/localizedCopy';
import { brandColors } from '@/theme/colors';

const SOON_MS = 300;

/** On a slow network the next wait shows at once: a mark that comes and goes would only make it restless. */
let slowNetwork = performance.now() > 5 * SOON_MS;

/**
 * Stands where a screen will be once a browser has loaded its code; metro.config.js gives it to the router. It is also
 * rendered before the app's own frame, so no provider is at hand.
 */
export function SuspenseFallback() {
  const [waiting, setWaiting] = useState(slowNetwork);
  useEffect(() => {
    const timer = setTimeout(() => {
      slowNetwork = true;
      setWaiting(true);
    }, SOON_MS);
    return () => clearTimeout(timer);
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
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
