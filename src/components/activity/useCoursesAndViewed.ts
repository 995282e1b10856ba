import { getMyCourses } from '@/api/courses';
import { getShopRecommendations } from '@/api/shops';
import { useLoad } from '@/hooks/useLoad';

/** What else a person did here: courses bought and products looked at. A list that cannot be read is empty. */
export function useCoursesAndViewed() {
  const { data, loading } = useLoad(readBoth, [], { focus: false });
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
