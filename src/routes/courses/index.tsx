/*
 * Lists the categories that have courses to offer and sends the visitor on to the course list of
 * the one they tap. Until the query answers, categories already cached for the shops stand in, so
 * the page can have rows before its own data is there. The rest of the query's state goes to
 * RefreshList unchanged. The tiles fetch nothing for themselves but start warming a category as
 * soon as a finger touches them.
 */
import { Text, View } from 'react-native';

import { courseCategories, warmCourseCategory } from '@/api/courseCache';
import { peekCachedShopCategories } from '@/api/mallCache';
import type { ShopCategory } from '@/api/shops';
import Card from '@/components/Card';
import CourseDiscoveryBottomNav from '@/components/courses/CourseDiscoveryBottomNav';
import EmptyList from '@/components/EmptyList';
import RefreshList from '@/components/RefreshList';
import Screen from '@/components/Screen';
import PremiumCategoryIcon from '@/components/shops/PremiumCategoryIcon';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { courseCategoriesOf } from '@/rules/courses';
import { themedStyles } from '@/theme/themedStyles';

/** The front door of the courses: what one can learn about. */
export default function CourseCategoryMarketplaceScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const styles = useStyles();
  // data is taken out for the fallback below; loading, error and whatever else the query reports
  // stay together in reading for the list.
  const { data, ...reading } = useScreenQuery(courseCategories.options());
  // The shops know the categories of courses, too, and have often been there before.
  const categories = courseCategoriesOf(data ?? peekCachedShopCategories());

  // Scrolling is switched off on Screen because the rows, the heading and the empty state all live
  // inside RefreshList. The heading is passed as the list's header so that it belongs to the same
  // content as the tiles.
  return (
    <Screen
      header={{ title: t('courses.market.title'), fallbackHref: '/shops' }}
      scroll={false}
      footer={<CourseDiscoveryBottomNav active="discover" />}
      bareFooter
    >
      <RefreshList
        data={categories}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <CategoryTile category={item} />}
        reading={reading}
        ListHeaderComponent={
          <View style={styles.heading}>
            <Text style={styles.label}>{t('courses.gateway.title')}</Text>
            <Text accessibilityRole="header" style={styles.title}>
              {t('courses.discovery.sectionTitle')}
            </Text>
            <Text style={styles.subtitle}>{t('courses.discovery.sectionSubtitle')}</Text>
          </View>
        }
        empty={
          <EmptyList
            icon="🎓"
            title={t('uiCopy.hakunaCategoriesBadoK7e0b64')}
            message={t('uiCopy.categoriesZitaonekanaHapaBaadaYaKuongezwaNaKd5762b')}
          />
        }
      />
    </Screen>
  );
}

/**
 * Touching the tile calls warmCourseCategory before the press is complete, which gives the next
 * page a head start; a touch that ends without a press has merely warmed the cache. The name
 * travels along with the id so that the list can set its title without looking the category up.
 */
function CategoryTile({ category }: { category: ShopCategory }) {
  // The light icon falls back to the general image, also when its address is an empty string. The
  // dark one has no such fallback here and is passed as it is.
  const { id, name, iconLightUrl, imageUrl, iconDarkUrl, iconEnabled, iconVersion } = category;
  const styles = useStyles();
  return (
    <Card
      label={localizedCopy('tpl.382db9d1b6', { v0: name })}
      onPressIn={() => warmCourseCategory(id)}
      onPress={() =>
        instantPush({ pathname: '/courses/list', params: { categoryId: id, categoryName: name } })
      }
      style={styles.tile}
    >
      <PremiumCategoryIcon
        categoryName={name}
        iconLightUrl={iconLightUrl || imageUrl}
        iconDarkUrl={iconDarkUrl}
        iconEnabled={iconEnabled}
        iconVersion={iconVersion}
      />
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      <Text style={styles.arrow}>›</Text>
    </Card>
  );
}

/**
 * Only the name takes flex: 1, so it fills the space between icon and arrow and wraps to its limit
 * of two lines. minHeight keeps tiles with short names as tall as their neighbours.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  heading: { alignItems: 'center', gap: spacing.xxs, paddingVertical: spacing.sm },
  label: {
    fontSize: typography.fontSize.caption,
    fontWeight: typography.fontWeight.bold,
    letterSpacing: 1.2,
    color: colors.success,
  },
  title: {
    textAlign: 'center',
    fontSize: typography.fontSize.xxl,
    lineHeight: typography.lineHeight.xxl,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  subtitle: { textAlign: 'center', fontSize: typography.fontSize.md, color: colors.textSecondary },
  tile: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 92 },
  name: {
    flex: 1,
    fontSize: typography.fontSize.lg,
    lineHeight: typography.lineHeight.lg,
    fontWeight: typography.fontWeight.bold,
    color: colors.text,
  },
  arrow: { fontSize: 26, lineHeight: 28, color: colors.textMuted },
}));
