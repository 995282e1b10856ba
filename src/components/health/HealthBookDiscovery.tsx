/*
 * Fetches a few books on a topic and lists them as cards above a button to the library. The same
 * topic goes into the query, the cards' way back and the library route, so the reader stays with
 * one subject throughout.
 */
import { getHealthLibrary, type HealthTopicId } from '@/api/health';
import AppButton from '@/components/AppButton';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useContentConfig } from '@/providers/ContentConfigProvider';

import HealthBookCard from './HealthBookCard';
import HealthSectionTitle from './HealthSectionTitle';

/**
 * Serves as the request's limit and again as the cut before drawing, so a longer answer still
 * shows two.
 */
const MOST = 2;

/** Two books about what the screen is about, and the way to all of them. Nothing where there are none. */
export default function HealthBookDiscovery({ topic }: { topic: HealthTopicId }) {
  const { t } = useContentConfig();
  // The topic is part of the key, which keeps the answers for different topics apart.
  const { data: library } = useScreenQuery({
    queryKey: ['health-books', topic],
    queryFn: () => getHealthLibrary({ topic, limit: MOST }),
    onReturn: 'stay',
  });
  // Also covers the time before any data is there: the heading and the button appear only together
  // with at least one book.
  if (!library?.commerceEnabled || !library.products.length) return null;
  return (
    <>
      <HealthSectionTitle>{localizedCopy('lang.health.library.relatedBooks')}</HealthSectionTitle>
      {library.products.slice(0, MOST).map((product) => (
        <HealthBookCard key={product.id} product={product} returnTopic={topic} />
      ))}
      <AppButton
        variant="secondary"
        title={t('health.copy.koNAVYOTE3b0ec461')}
        onPress={() => instantPush({ pathname: '/health/library', params: { topic } })}
      />
    </>
  );
}
