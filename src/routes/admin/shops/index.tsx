/*
 * Leads administrators from a menu to the shop figures, the management desks or the content
 * editor. These views switch in local state and not through the router, so the back button of
 * their header returns to the menu, while each desk is a route of its own. The query for the
 * figures sits in a separate component and is therefore not mounted with the menu.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { adminGetShopMetrics, type ShopMetricCounts } from '@/api/adminShops';
import ShopsContentEditor from '@/components/admin/shops/ShopsContentEditor';
import type { AppHeaderProps } from '@/components/AppHeader';
import ContinueButton from '@/components/ContinueButton';
import ListRow from '@/components/ListRow';
import LoadState from '@/components/LoadState';
import Metric from '@/components/reports/Metric';
import Row from '@/components/Row';
import Screen from '@/components/Screen';
import Skeleton from '@/components/Skeleton';
import { localizedCopy, type CopyKey } from '@/content/localizedCopy';
import { writtenQuantity } from '@/content/written';
import { instantPush } from '@/hooks/navigation';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useAuth } from '@/providers/AuthProvider';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import type { AdminPermission } from '@/rules/adminPermissions';
import { hasAdminPermission, type AppPath } from '@/rules/routeGroups';
import { themedStyles } from '@/theme/themedStyles';

type View = 'overview' | 'management' | 'content';

/**
 * Typed over the whole of `View`, so a view added there without a title here doesn't compile.
 */
const TITLES: Record<View, CopyKey> = {
  overview: 'adminShops.overview.title',
  management: 'adminShops.management.title',
  content: 'adminShops.content.title',
};

/**
 * The order is that of the menu. `as const` keeps each name a literal, which `setView` needs, and
 * from which the copy keys are built: `overview` gives `adminShops.menu.overview` and
 * `adminShops.menu.overviewHelp`.
 */
const VIEWS = [
  { view: 'overview', icon: '📊' },
  { view: 'management', icon: '🏪' },
  { view: 'content', icon: '✏️' },
] as const;

type DeskEntry = {
  icon: string;
  title: CopyKey;
  subtitle: CopyKey;
  /**
   * Serves as the key of the row as well as its target, so two entries must not share a path.
   */
  path: AppPath;
  /** Where another one is needed than for the shops. */
  permission?: AdminPermission;
};

/**
 * Shown in this order. An entry without `permission` is listed for whoever sees this screen; the
 * one for courses appears only to those who hold `courses.review`.
 */
const DESKS: DeskEntry[] = [
  {
    icon: '🗂️',
    title: 'adminShops.management.categories',
    subtitle: 'adminShops.management.categoriesHelp',
    path: '/admin/shops/categories',
  },
  {
    icon: '🏷️',
    title: 'adminShops.management.subcategories',
    subtitle: 'adminShops.management.subcategoriesHelp',
    path: '/admin/shops/subcategories',
  },
  {
    icon: '🏪',
    title: 'adminShops.title',
    subtitle: 'adminShops.management.shopsHelp',
    path: '/admin/shops/shops',
  },
  {
    icon: '🛍️',
    title: 'lit.5084c8c2de',
    subtitle: 'adminShops.management.productsHelp',
    path: '/admin/shops/products',
  },
  {
    icon: '🎓',
    title: 'adminShops.management.courses',
    subtitle: 'adminShops.management.coursesHelp',
    path: '/admin/shops/courses',
    permission: 'courses.review',
  },
  {
    icon: '📝',
    title: 'adminShops.management.applications',
    subtitle: 'adminShops.management.applicationsHelp',
    path: '/admin/shops/applications',
  },
];

/** Where administrators begin with everything about shops. */
export default function AdminShopsScreen() {
  useLocalizedCopyRevision();
  const { currentUser } = useAuth();
  // Null means the menu, where a newly mounted screen begins. The hooks stand above the early
  // returns because React needs the same ones to run on every render.
  const [view, setView] = useState<View | null>(null);
  const toMenu = () => setView(null);
  if (view === null) {
    return (
      <Screen header={{ title: localizedCopy('adminShops.title'), fallbackHref: '/admin/community' }}>
        {VIEWS.map(({ view: next, icon }) => (
          <ListRow
            key={next}
            icon={icon}
            title={localizedCopy(`adminShops.menu.${next}`)}
            subtitle={localizedCopy(`adminShops.menu.${next}Help`)}
            wholeSubtitle
            onPress={() => setView(next)}
          />
        ))}
      </Screen>
    );
  }
  // Past the menu branch `view` can no longer be null, so the title lookup is sound, and the three
  // views can share one header.
  const header = { title: localizedCopy(TITLES[view]), onBack: toMenu };
  // The button of the overview goes straight to management without passing the menu. Going back
  // from there still ends at the menu, since `toMenu` remembers no earlier view.
  if (view === 'overview') return <Overview header={header} onManage={() => setView('management')} />;
  if (view === 'content') return <ShopsContentEditor header={header} />;
  return (
    <Screen header={header}>
      {DESKS.filter(({ permission }) => !permission || hasAdminPermission(currentUser, permission)).map(
        ({ icon, title, subtitle, path }) => (
          <ListRow
            key={path}
            icon={icon}
            title={localizedCopy(title)}
            subtitle={localizedCopy(subtitle)}
            wholeSubtitle
            onPress={() => instantPush(path)}
          />
        ),
      )}
    </Screen>
  );
}

/**
 * Each inner list is one row on the screen, with its first name as the row's key. A name serves
 * twice: `views` finds the title `adminShops.overview.views` and the number `counts.views`.
 */
const COUNTS: (keyof ShopMetricCounts)[][] = [
  ['views', 'calls'],
  ['ordersStarted', 'ordersCompleted'],
];

/** What happened in the shops of late. */
function Overview({ header, onManage }: { header: AppHeaderProps; onManage: () => void }) {
  const styles = useStyles();
  // The figures are tested for first, so counts at hand stay on the screen while a reload runs or
  // after it fails. Only without them does `LoadState` take their place, with the rest of the
  // reading to tell it what to show.
  const { data: counts, ...reading } = useScreenQuery({
    queryKey: ['adminShopMetrics'],
    queryFn: adminGetShopMetrics,
  });
  // Picked out for the pull to refresh; `reading` still holds both for `LoadState`.
  const { refreshing, reload } = reading;
  return (
    <Screen
      header={header}
      refresh={{ refreshing, onRefresh: reload }}
      footer={<ContinueButton title={localizedCopy('adminShops.overview.open')} onPress={onManage} />}
    >
      <Text accessibilityRole="header" style={styles.title}>
        {localizedCopy('adminShops.overview.period')}
      </Text>
      {counts ? (
        COUNTS.map((row) => (
          <Row key={row[0]}>
            {row.map((count) => (
              <Metric
                key={count}
                title={localizedCopy(`adminShops.overview.${count}`)}
                value={writtenQuantity(counts[count])}
              />
            ))}
          </Row>
        ))
      ) : (
        <LoadState {...reading} skeleton={<Skeleton shape="facts" />} />
      )}
    </Screen>
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  title: { fontSize: typography.fontSize.lg, fontWeight: '800', color: colors.text },
}));
