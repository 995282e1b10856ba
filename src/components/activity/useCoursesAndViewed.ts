import { useEffect, useState } from 'react';

import { getMyCourses, type CourseSummary } from '@/api/courses';
import { getShopRecommendations, type ShopProduct } from '@/api/shops';
import { runAfterNavigationTransition } from '@/hooks/navigation';

/** What else a person did here: courses bought and products looked at. A list that cannot be read is empty. */
export function useCoursesAndViewed() {
  const [state, setState] = useState<{ courses: CourseSummary[]; viewed: ShopProduct[]; loading: boolean }>({
    courses: [],
    viewed: [],
    loading: true,
  });

  useEffect(() => {
    let wanted = true;
    const withdraw = runAfterNavigationTransition(async () => {
      const [courses, viewed] = await Promise.all([
        getMyCourses().catch(() => []),
        getShopRecommendations({ limit: 8 }).then(
          ({ recentlyViewed }) => recentlyViewed,
          () => [],
        ),
      ]);
      if (wanted) setState({ courses, viewed, loading: false });
    });
    return () => {
      wanted = false;
      withdraw();
    };
  }, []);

  return state;
}
