import { firstRoutePath } from '@/rules/routeGroups';

import { useViewer } from './useViewer';

/** Where the person starts: the sign-in, the dashboard, or the administrators' panel. For screens that all of them open. */
export const useHomePath = () => firstRoutePath(useViewer());
