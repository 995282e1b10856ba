/*
 * Draws a square tile for a category and falls back step by step until there is something to show.
 * A remote icon comes first, picked by theme and marked with its version; if there is none or it
 * fails to load, a bundled picture is looked up by the category's name. Where the name has no
 * known kind either, a bag is drawn from plain views. The only state is the address that failed
 * last.
 */
import { useState } from 'react';
import { View } from 'react-native';

import CachedImage from '@/components/CachedImage';
import { categoryKindOf } from '@/rules/categoryKinds';
import { elevation, useTheme } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';

import books from '@/../assets/images/shops/category-digital-books.png';
import electronics from '@/../assets/images/shops/category-electronics.png';
import fashion from '@/../assets/images/shops/category-fashion.png';
import beauty from '@/../assets/images/shops/category-health-beauty.png';
import home from '@/../assets/images/shops/category-home-kitchen.png';

const PICTURES = { electronics, beauty, home, fashion, books };
const SMALLEST = 40;

type PremiumCategoryIconProps = {
  categoryName: string;
  size?: number;
  iconLightUrl?: string | null;
  iconDarkUrl?: string | null;
  iconEnabled?: boolean;
  /** Changes with the pictures behind the addresses. */
  iconVersion?: number;
};

/** The tile that stands for a category: its own icon, else the app's picture for its kind, else a shopping bag. */
export default function PremiumCategoryIcon({
  categoryName,
  size = 64,
  iconLightUrl,
  iconDarkUrl,
  iconEnabled = true,
  iconVersion,
}: PremiumCategoryIconProps) {
  const { isDark, mode } = useTheme().theme;
  const styles = useStyles();
  // Holds the address that failed instead of a flag, so another theme, version or category yields
  // a different address and is tried afresh.
  const [failed, setFailed] = useState('');
  // A size below 40 is raised: 24 gives an edge of 40 and a corner radius of 12, while 60 stays 60
  // with a radius of 18.
  const edge = Math.max(SMALLEST, size);
  const tile = [
    styles.tile,
    elevation.card,
    { width: edge, height: edge, borderRadius: Math.round(edge * 0.3) },
  ];

  // The icon for the other theme steps in when the one for this theme is missing.
  const [wanted, other] = isDark ? [iconDarkUrl, iconLightUrl] : [iconLightUrl, iconDarkUrl];
  const address = iconEnabled ? (wanted || other || '').trim() : '';
  // Missing, zero, negative or unreadable versions all count as 1.
  const version = Math.max(1, Number(iconVersion) || 1);
  // Version 3 appends ?iconVersion=3, or &iconVersion=3 where the address has a query already. A
  // new version thus makes a new address, which a cache keyed by address cannot answer with the
  // old picture.
  const remote = address && `${address}${address.includes('?') ? '&' : '?'}iconVersion=${version}`;
  const kind = categoryKindOf(categoryName);
  const source = remote && remote !== failed ? { uri: remote } : kind && PICTURES[kind];

  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={tile}>
      {source ? (
        <CachedImage
          source={source}
          resizeMode="contain"
          recyclingKey={`${categoryName}-${mode}-${version}`}
          onError={() => setFailed(remote)}
          style={styles.picture}
        />
      ) : (
        <Bag scale={edge / 54} />
      )}
    </View>
  );
}

/**
 * Sizes are meant for a tile of 54, where scale is 1; a tile of 40 gives about 0.74. The stroke
 * would then be 1.6 wide, so it is held at 2.
 */
function Bag({ scale }: { scale: number }) {
  const styles = useStyles();
  const line = { borderWidth: Math.max(2, 2.2 * scale) };
  return (
    <View style={[styles.bag, { width: 28 * scale, height: 30 * scale }]}>
      <View
        style={[
          styles.ink,
          line,
          {
            width: 22 * scale,
            height: 20 * scale,
            borderBottomLeftRadius: 5 * scale,
            borderBottomRightRadius: 5 * scale,
          },
        ]}
      >
        <View
          style={[
            styles.ink,
            line,
            styles.handle,
            {
              width: 10 * scale,
              height: 6 * scale,
              marginTop: 3 * scale,
              borderTopLeftRadius: 8 * scale,
              borderTopRightRadius: 8 * scale,
            },
          ]}
        />
      </View>
    </View>
  );
}

const useStyles = themedStyles(({ colors, isDark }) => ({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: isDark ? 'rgba(255, 255, 255, 0.12)' : '#EEF1F4',
    backgroundColor: isDark ? 'rgba(255, 255, 255, 0.08)' : '#FFFFFF',
    shadowColor: colors.shadow,
  },
  picture: { width: '100%', height: '100%' },
  bag: { alignItems: 'center', justifyContent: 'flex-end' },
  ink: { alignItems: 'center', borderColor: isDark ? colors.textInverse : colors.elevated },
  handle: { borderBottomWidth: 0 },
}));
