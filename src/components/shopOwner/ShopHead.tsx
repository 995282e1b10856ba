import { Text, View } from 'react-native';

import type { Shop } from '@/api/shops';
import CachedImage from '@/components/CachedImage';
import Pill from '@/components/Pill';
import { localizedCopy } from '@/content/localizedCopy';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { isTakenDown } from '@/rules/shopPolicy';
import { themedStyles } from '@/theme/themedStyles';

/**
 * The logo and cover are uris. Null, undefined and an empty string are treated alike: a text box
 * takes the place of the cover, and an emoji that of the logo.
 */
type ShopHeadProps = { shop: Shop; logo?: string | null; cover?: string | null };

/** The shop as its buyers know it, and how it stands. */
export default function ShopHead({ shop, logo, cover }: ShopHeadProps) {
  const { t } = useContentConfig();
  const styles = useStyles();
  // The status is decided in order, and the first match wins. A shop that is both taken down and
  // paused by its owner shows as suspended, since the pause is looked at second; the active pill
  // is what remains when neither holds.
  return (
    <View style={styles.head}>
      {cover ? (
        <CachedImage
          source={{ uri: cover }}
          accessibilityLabel={localizedCopy('lit.f56646607b')}
          style={styles.cover}
        />
      ) : (
        <View style={styles.noCover}>
          <Text style={styles.placeholder}>{t('shops.owner.coverPlaceholder')}</Text>
        </View>
      )}
      <View style={styles.row}>
        {logo ? (
          <CachedImage source={{ uri: logo }} style={styles.logo} />
        ) : (
          <View style={[styles.logo, styles.noLogo]}>
            <Text style={styles.emoji}>🏪</Text>
          </View>
        )}
        <View style={styles.texts}>
          <Text accessibilityRole="header" numberOfLines={2} style={styles.name}>
            {shop.name}
          </Text>
          <Text numberOfLines={2} style={styles.location}>
            {shop.location}
          </Text>
          {isTakenDown(shop) ? (
            <Pill tone="danger" label={t('shops.owner.statusAdminSuspended')} />
          ) : shop.ownerPaused ? (
            <Pill tone="warning" label={t('shops.owner.statusOwnerPaused')} />
          ) : (
            <Pill tone="success" label={t('shops.owner.statusActive')} />
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * The cover's negative side margins cancel a parent padding of spacing.md, so the two must change
 * together. The box for a missing cover has no such margins and stays inside the padding. The
 * emoji box adds noLogo to the logo style, so it keeps the same 78 by 78 size and the texts beside
 * it don't shift.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  head: { gap: spacing.sm },
  // From edge to edge.
  cover: { height: 190, marginHorizontal: -spacing.md, backgroundColor: colors.surfaceAlt },
  noCover: {
    height: 128,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.lg,
    backgroundColor: colors.surfaceAlt,
  },
  placeholder: { fontSize: typography.fontSize.sm, fontWeight: '700', color: colors.textMuted },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  logo: { width: 78, height: 78, borderRadius: radius.md, backgroundColor: colors.surfaceAlt },
  noLogo: { alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 34, lineHeight: 42 },
  texts: { flex: 1, minWidth: 0, gap: 3 },
  name: { fontSize: typography.fontSize.lg, fontWeight: typography.fontWeight.extraBold, color: colors.text },
  location: { fontSize: typography.fontSize.sm, color: colors.textSecondary },
}));
