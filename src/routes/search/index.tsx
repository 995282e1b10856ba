/*
 * Searches products and courses together and shows both in one grid. What is typed and what is
 * asked are held apart: typing changes only the text of the search line, while a press copies the
 * trimmed words into the state that keys the query. The answer then decides between the grid, the
 * load state and the empty message.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import type { CourseSummary } from '@/api/courses';
import { searchEverything } from '@/api/globalSearch';
import CachedImage from '@/components/CachedImage';
import Card from '@/components/Card';
import EmptyList from '@/components/EmptyList';
import LoadState from '@/components/LoadState';
import Screen from '@/components/Screen';
import ProductCard from '@/components/shops/ProductCard';
import SearchLine from '@/components/shops/SearchLine';
import Skeleton from '@/components/Skeleton';
import Spinner from '@/components/Spinner';
import { instantPush } from '@/hooks/navigation';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useUserCurrency } from '@/hooks/useUserCurrency';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Measured after trimming: ' a ' leaves one character and asks nothing, while 'ab' has two and is
 * searched.
 */
const SHORTEST = 2;

/** Finds products and courses, once the person has typed what they look for. */
export default function GlobalSearchScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  const [text, setText] = useState('');
  // Each press asks anew, also for the same words.
  const [asked, setAsked] = useState({ words: '', at: 0 });
  const wanted = asked.words.length >= SHORTEST;
  // The time of the press is part of the key, so the same words pressed twice make two queries.
  // With staleTime at Infinity an answer does not grow stale under its own key, and a new press is
  // what brings a new one.
  const { data, outdated, ...reading } = useScreenQuery({
    queryKey: ['search', asked],
    queryFn: () => searchEverything(asked.words),
    enabled: wanted,
    staleTime: Infinity,
    onReturn: 'stay',
  });
  // Any data is passed over while the asked words are too short, so pressing with 'a' after a good
  // search clears the grid. The empty lists also spare the code below a check for missing data.
  const { products, courses } = (wanted && data) || { products: [], courses: [] };

  // Found items come before the load state, so they stay visible with the spinner above them while
  // outdated is set. With nothing found, the empty message waits until the answer is no longer
  // outdated. Before the first proper search neither is drawn.
  return (
    <Screen header={{ title: t('search.title') }}>
      <SearchLine
        autoFocus
        value={text}
        onChangeText={setText}
        placeholder={t('search.placeholder')}
        onSearch={() => setAsked({ words: text.trim(), at: Date.now() })}
      />
      {outdated ? <Spinner /> : null}
      {products.length || courses.length ? (
        <View style={styles.grid}>
          {products.map((product) => (
            <View key={product.id} style={styles.cell}>
              <ProductCard product={product} />
            </View>
          ))}
          {courses.map((course) => (
            <View key={course.id} style={styles.cell}>
              <CourseCard course={course} />
            </View>
          ))}
        </View>
      ) : wanted ? (
        <LoadState {...reading} skeleton={<Skeleton shape="product" count={4} />}>
          {outdated ? null : <EmptyList icon="🔍" title={t('search.empty')} />}
        </LoadState>
      ) : null}
    </Screen>
  );
}

/**
 * Title and price go to Card as label and value besides being drawn as text. A course without an
 * image gets an empty box in the same square style, so its text starts at the same height as its
 * neighbour's.
 */
function CourseCard({ course }: { course: CourseSummary }) {
  const { format } = useUserCurrency();
  const styles = useStyles();
  const { id, title, coverImageUrl, price } = course;
  return (
    <Card
      label={title}
      value={format(price)}
      onPress={() => instantPush({ pathname: '/courses/details', params: { courseId: id } })}
      style={styles.course}
    >
      {coverImageUrl ? (
        <CachedImage source={{ uri: coverImageUrl }} recyclingKey={coverImageUrl} style={styles.cover} />
      ) : (
        <View style={styles.cover} />
      )}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Text style={styles.price}>{format(price)}</Text>
      </View>
    </Card>
  );
}

/**
 * Two cells of 48.5% fill 97% of a row and leave 3% as the gap between them; a third wraps. The
 * automatic top margin pushes the price to the bottom of the card, whether the title takes one
 * line or two.
 */
const useStyles = themedStyles(({ colors, radius, spacing, typography }) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: spacing.sm },
  cell: { width: '48.5%' },
  course: { flex: 1, gap: 0, padding: 0, overflow: 'hidden', borderRadius: radius.md },
  cover: { width: '100%', aspectRatio: 1, backgroundColor: colors.surfaceAlt },
  texts: { flex: 1, gap: 2, padding: spacing.sm },
  title: { fontSize: typography.fontSize.sm, fontWeight: '600', color: colors.text },
  price: {
    marginTop: 'auto',
    paddingTop: 4,
    fontSize: typography.fontSize.base,
    fontWeight: '800',
    color: colors.text,
  },
}));
