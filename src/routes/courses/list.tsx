/*
 * Shows a paged list of courses, narrowed by category and search text. Two states are kept apart:
 * typed follows the box with each keystroke, while query is what was last searched for and is part
 * of the request. One question object feeds both the first page and the later ones, so a cursor is
 * used with the same filters it came from. A preset category asks nothing and shows an empty list
 * with its own message.
 */
import { useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';
import { View, type TextInput } from 'react-native';

import { courseMarket, primeCourseDetails } from '@/api/courseCache';
import { listCourseMarketplace, type CourseSummary } from '@/api/courses';
import CourseCard from '@/components/courses/CourseCard';
import CourseDiscoveryBottomNav from '@/components/courses/CourseDiscoveryBottomNav';
import EmptyList from '@/components/EmptyList';
import RefreshList from '@/components/RefreshList';
import Screen from '@/components/Screen';
import SearchLine from '@/components/shops/SearchLine';
import Skeleton from '@/components/Skeleton';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useScreenPages } from '@/hooks/useScreenPages';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';
import { firstParam } from '@/rules/routeParams';
import { themedStyles } from '@/theme/themedStyles';

/** The courses of a category, or all of them, and the search in either. */
export default function CourseListScreen() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const styles = useStyles();
  const userKey = userKeyOf(useAuth().currentUser);
  const params = useLocalSearchParams();
  const categoryId = firstParam(params.categoryId);
  const categoryName = firstParam(params.categoryName);
  const preset = firstParam(params.presetCategory) === '1';
  const focusSearch = firstParam(params.focusSearch) === '1';
  const searchBox = useRef<TextInput>(null);
  // The search text from the address fills the box and, through the initial value of query, is
  // also searched at once. Afterwards the two part: typing changes typed alone.
  const [typed, setTyped] = useState(firstParam(params.q));
  const [query, setQuery] = useState(typed);

  const question = { categoryId, query, limit: 20 };
  // enabled keeps a preset category from sending a request, and the list below is given [] for the
  // same case. Turning off one without the other would leave them at odds.
  const { rows, ...reading } = useScreenPages(
    { ...courseMarket.options(question), staleTime: 0, enabled: !preset },
    {
      ask: (cursor: string) => listCourseMarketplace({ ...question, cursor }),
      // A search answers with its best matches only.
      next: ({ nextCursor }) => (query ? null : nextCursor),
      rows: ({ courses }) => courses,
    },
  );

  // Trims before searching, so ' excel ' asks for 'excel' and a box of blanks asks for the whole
  // list.
  const search = () => setQuery(typed.trim());

  /** Whoever empties the box wants the whole list back. */
  function type(text: string) {
    setTyped(text);
    // Any other text waits for onSearch, so typing 'excel' letter by letter does not send five
    // requests.
    if (!text) setQuery('');
  }

  // Primes the details with the row already at hand, then opens the page. It passes query, not
  // typed, so the way back restores the search whose results were on the screen and not a
  // half-written one.
  function open(course: CourseSummary) {
    primeCourseDetails(userKey, course);
    instantPush({
      pathname: '/courses/details',
      params: { courseId: course.id, categoryId, categoryName, q: query },
    });
  }

  // The footer marks search as active when the page was opened for it, when a query is in force or
  // when the box holds more than blanks. Its search button puts the cursor in the box through the
  // ref instead of navigating.
  return (
    <Screen
      header={{
        title: categoryName || t('courses.market.title'),
        fallbackHref: categoryName ? '/courses/categories' : '/shops',
      }}
      scroll={false}
      footer={
        <CourseDiscoveryBottomNav
          active={focusSearch || query || typed.trim() ? 'search' : 'discover'}
          onSearch={() => searchBox.current?.focus()}
        />
      }
      bareFooter
    >
      <View style={styles.search}>
        <SearchLine
          ref={searchBox}
          autoFocus={focusSearch}
          value={typed}
          onChangeText={type}
          onSearch={search}
          placeholder={t('courses.market.searchPlaceholder')}
        />
      </View>
      <RefreshList
        data={preset ? [] : rows}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <CourseCard course={item} onPress={() => open(item)} />}
        reading={reading}
        skeleton={<Skeleton shape="cover" count={3} />}
        moreTitle={t('courses.market.loadMore')}
        empty={
          <EmptyList
            icon={query ? '🔎' : '🎓'}
            title={preset ? localizedCopy('lit.fa87e64b4f') : t('courses.market.emptyCategory')}
          />
        }
      />
    </Screen>
  );
}

const useStyles = themedStyles(({ spacing }) => ({
  search: { paddingHorizontal: spacing.md, paddingTop: spacing.xs, paddingBottom: spacing.sm },
}));
