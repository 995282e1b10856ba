import { Redirect } from 'expo-router';

import { useViewer } from '@/hooks/useViewer';
import { firstRoutePath } from '@/rules/routeGroups';

/** An address that no screen has leads where a screen that the person may not see leads, too. */
export default function UnknownAddress() {
  return <Redirect href={firstRoutePath(useViewer())} />;
}
