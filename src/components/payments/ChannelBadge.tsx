import { StyleSheet, Text, View } from 'react-native';

/** Letters on a colour of their own, by which people find their network in a list at a glance. */
const BADGES: Partial<Record<string, { letters: string; ground: string; ink?: string }>> = {
  mpesa: { letters: 'M', ground: '#15803D' },
  airtel: { letters: 'A', ground: '#DC2626' },
  mixx: { letters: 'Mx', ground: '#FACC15', ink: '#1E3A8A' },
  halopesa: { letters: 'H', ground: '#EA580C' },
  nmb: { letters: 'NMB', ground: '#1D4ED8' },
  crdb: { letters: 'CR', ground: '#166534' },
  nbc: { letters: 'NBC', ground: '#1E3A8A' },
  absa: { letters: 'ab', ground: '#9F1239' },
  stanbic: { letters: 'S', ground: '#2563EB' },
};

/** Marks the network or bank through which money moves. */
export default function ChannelBadge({ channel }: { channel: string }) {
  const { letters, ground, ink = '#FFFFFF' } = BADGES[channel] ?? { letters: '🏦', ground: '#E2E8F0' };
  return (
    <View aria-hidden style={[styles.badge, { backgroundColor: ground }]}>
      <Text
        allowFontScaling={false}
        style={[styles.letters, letters.length > 2 && styles.small, { color: ink }]}
      >
        {letters}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  letters: { fontSize: 16, lineHeight: 22, fontWeight: '900' },
  small: { fontSize: 11 },
});
