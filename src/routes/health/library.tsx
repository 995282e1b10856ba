/*
 * Lists the health books of one topic, or of all topics when none is chosen. The topic starts from
 * the route parameter and is then changed by the chips; it is part of the query key, so each
 * change asks for its own list. The topics for the chips arrive with the same answer, but are
 * copied into state so that they outlast it. The header with the chips scrolls along with the
 * books.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { getHealthLibrary, type HealthTopic } from '@/api/health';
import EmptyList from '@/components/EmptyList';
import HealthBookCard from '@/components/health/HealthBookCard';
import HealthCard from '@/components/health/HealthCard';
import HealthScaffold from '@/components/health/HealthScaffold';
import HealthSectionTitle from '@/components/health/HealthSectionTitle';
import RefreshList from '@/components/RefreshList';
import FilterChip from '@/components/shops/FilterChip';
import { localizedCopy } from '@/content/localizedCopy';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { themedStyles } from '@/theme/themedStyles';

/** All books about health that the shops sell, by topic. */
export default function HealthLibraryScreen() {
  const { t } = useContentConfig();
  const styles = useStyles();
  const params = useLocalSearchParams();
  // A route parameter can be missing, a single string or an array, so it is put into an array,
  // flattened, and its first entry trimmed. ['uzazi', 'uzito'] gives 'uzazi', and '  ' gives
  // undefined, which means all topics. This is only the starting value: a later change of the
  // parameter does not move the choice.
  const [topic, setTopic] = useState([params.topic].flat()[0]?.trim() || undefined);
  const {
    data: library,
    outdated,
    ...reading
  } = useScreenQuery({
    queryKey: ['health-library', { topic }],
    // topic is read here and therefore has to stand in the key as well, or the books of one topic
    // could be shown under another. At most 60 books are asked for, and no further page is
    // requested.
    queryFn: () => getHealthLibrary({ topic, limit: 60 }),
  });
  // Empty until the first answer, which also keeps the heading above the books away.
  const books = library?.products ?? [];
  // The way to the other topics stays, also where one cannot be read.
  const [topics, setTopics] = useState<HealthTopic[]>([]);
  // Setting state during render is allowed for a component's own state as long as a condition ends
  // it. Here the next pass finds the same array and stops; without the comparison it would repeat
  // without end. While library is undefined, the previous topics are left alone.
  if (library && library.topics !== topics) setTopics(library.topics);

  // The scaffold's own scrolling is turned off, so that the list moves with its header. The chips
  // depend on topics and not on books, so a topic without books still offers the way out. The text
  // for an empty list depends on commerceEnabled, which separates a topic without books from shops
  // that do not sell them at present.
  return (
    <HealthScaffold title={t('health.copy.kmAKTABAYAAFYANAMAISHA71c50d7d')} scrollable={false}>
      <RefreshList
        data={books}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <HealthBookCard product={item} returnTopic={topic} />}
        reading={reading}
        style={outdated && styles.outdated}
        ListHeaderComponent={
          <View style={styles.head}>
            <HealthCard tone="green" style={styles.hero}>
              <Text style={styles.heroSign}>📚</Text>
              <Text style={styles.heroText}>{t('health.copy.kvitabuVyaAfyaNaMaishaab943c76')}</Text>
            </HealthCard>
            {topics.length ? (
              <ScrollView
                horizontal
                showsHorizontalScrollIndicator={false}
                style={styles.topics}
                contentContainerStyle={styles.chips}
              >
                <FilterChip
                  label={t('health.copy.kvYOTE5fb3f4cf')}
                  active={!topic}
                  onPress={() => setTopic(undefined)}
                />
                {topics.map(({ id, label }) => (
                  <FilterChip
                    key={id}
                    label={label.toUpperCase()}
                    active={id === topic}
                    onPress={() => setTopic(id)}
                  />
                ))}
              </ScrollView>
            ) : null}
            {books.length ? (
              <HealthSectionTitle>
                {localizedCopy(
                  topic ? 'lang.health.library.topicResults' : 'lang.health.library.availableBooks',
                )}
              </HealthSectionTitle>
            ) : null}
          </View>
        }
        empty={
          <EmptyList
            icon="📚"
            title={t(
              library?.commerceEnabled
                ? 'health.copy.khakunaEBookHalisiIliyopublishedKwaTopicHiiKwa34e298bf'
                : 'health.copy.kdigitalProductsHazipatikaniKwaSasaZUZORUZAVNyingine89833314',
            )}
          />
        }
      />
    </HealthScaffold>
  );
}

/**
 * topics and chips use the same spacing.md and have to change together: the negative margin widens
 * the row on both sides, and the padding brings the first chip back in line with the text above.
 */
const useStyles = themedStyles(({ colors, spacing, typography }) => ({
  outdated: { opacity: 0.5 },
  head: { gap: spacing.sm, paddingTop: spacing.xs },
  hero: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  heroSign: { fontSize: 30, lineHeight: 38 },
  heroText: {
    flex: 1,
    fontSize: typography.fontSize.lg,
    fontWeight: typography.fontWeight.extraBold,
    color: colors.text,
  },
  // To the edges of the screen, so that no chip is cut in the middle of nowhere.
  topics: { marginHorizontal: -spacing.md },
  chips: { gap: spacing.xs, paddingHorizontal: spacing.md },
}));
