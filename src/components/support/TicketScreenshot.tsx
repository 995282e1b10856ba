/*
 * Shows a ticket's screenshot as a card with its name, type and size, or an empty state when there
 * is no picture to show. A press hands the address to `openAddress`, and a failure there ends in a
 * message to the administrator.
 */
import { Text } from 'react-native';

import type { PreloginSupportCase } from '@/api/support';
import CachedImage from '@/components/CachedImage';
import Card from '@/components/Card';
import EmptyList from '@/components/EmptyList';
import { localizedCopy } from '@/content/localizedCopy';
import { tell } from '@/hooks/tell';
import { openAddress } from '@/platform/openAddress';
import { themedStyles } from '@/theme/themedStyles';

/** The screenshot that came with a ticket; a press opens it whole. */
export default function TicketScreenshot({ ticket }: { ticket: PreloginSupportCase }) {
  const styles = useStyles();
  const { screenshotUploaded, screenshotExpected, screenshotUrl: address } = ticket;
  // Separates a picture that was announced but has not arrived from one that was never expected.
  if (!screenshotUploaded) {
    const key = screenshotExpected ? 'lit.e60bf3120b' : 'lit.9f994067f8';
    return <EmptyList icon="🖼️" title={localizedCopy(key)} />;
  }
  // Uploaded, yet without an address to load it from: this gets its own text, since the picture
  // does exist.
  if (!address) return <EmptyList icon="🖼️" title={localizedCopy('lit.323c9b64eb')} />;

  const name = ticket.screenshotFileName || localizedCopy('lit.60c152d92d');
  const type = ticket.screenshotContentType || localizedCopy('lit.0e76292794');
  // Bytes to whole units of 1024, never below 1. 1,536 bytes give 1.5 and round to 2; 200 bytes
  // round to 0 and are lifted to 1, as is a missing size.
  const size = Math.max(1, Math.round((ticket.screenshotSize ?? 0) / 1024));
  return (
    <Card
      label={`${localizedCopy('lit.4dd574d397')}: ${name}`}
      onPress={() => openAddress(address).catch(() => tell('lit.60c152d92d', 'lit.89191b450e'))}
    >
      <CachedImage source={{ uri: address }} resizeMode="contain" style={styles.picture} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Text style={styles.facts}>
        {type} • {size}
        {localizedCopy('lit.315b39a0fc')}
      </Text>
    </Card>
  );
}

const useStyles = themedStyles(({ colors, radius, typography }) => ({
  picture: { width: '100%', height: 320, borderRadius: radius.md, backgroundColor: colors.surfaceAlt },
  name: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.text },
  facts: { fontSize: typography.fontSize.xs, color: colors.textMuted },
}));
