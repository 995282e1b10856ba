/*
 * Turns the reference in a shared course link into the details page of that course. The gateway
 * gets the lookup as a function, so the reference is resolved when the gateway calls it and not on
 * render.
 */
import { useLocalSearchParams } from 'expo-router';

import { publicRefOf } from '@/api/core/publicLinks';
import { resolveCoursePublicRef } from '@/api/courses';
import SharedLinkGateway from '@/components/accounts/SharedLinkGateway';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { firstParam } from '@/rules/routeParams';

/** Where the link of a shared course lands. */
export default function SharedCourseGateway() {
  const { t } = useContentConfig();
  const ref = publicRefOf(firstParam(useLocalSearchParams().courseId));
  // The sign-in route receives the public reference under the name courseId, while the details
  // route receives the id resolved from it. The two must not be swapped.
  return (
    <SharedLinkGateway
      linkRef={ref}
      find={async () => ({
        pathname: '/courses/details',
        params: { courseId: await resolveCoursePublicRef(ref) },
      })}
      others="/courses"
      signIn={{ pathname: '/auth/login', params: { courseId: ref } }}
      words={{
        title: t('courses.shared.loginTitle'),
        message: t('courses.shared.loginMessage'),
        button: t('courses.shared.loginButton'),
      }}
    />
  );
}
