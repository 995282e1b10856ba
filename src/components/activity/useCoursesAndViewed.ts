import { getMyCourses } from '@/api/courses';
import { getShopRecommendations } from '@/api/shops';
import { useScreenQuery } from '@/hooks/useScreenQuery';

/** What else a person did here: courses bought and products looked at. A list that cannot be read is empty. */
export function useCoursesAndViewed() {
  const { data, loading } = useScreenQuery({
    queryKey: ['courses and viewed products'],
    queryFn: readBoth,
    onReturn: 'stay',
  });
  return { courses: data?.courses ?? [], viewed: data?.viewed ?? [], loading };
}

async function readBoth() {
  const [courses, viewed] = await Promise.all([
    getMyCourses().catch(() => []),
    getShopRecommendations({ limit: 8 }).then(
      ({ recentlyViewed }) => recentlyViewed,
      () => [],
    ),
  ]);
  return { courses, viewed };
}
