import { Redirect, useLocalSearchParams } from 'expo-router';

import HelpCenter from '@/components/support/HelpCenter';
import PublicHelp from '@/components/support/PublicHelp';
import { useViewer } from '@/hooks/useViewer';
import { isSupportAgent } from '@/rules/routeGroups';
import { firstParam } from '@/rules/routeParams';

/** The sign-in screens open it for people who cannot get in, whoever was signed in before. */
export default function HelpCenterScreen() {
  const mode = firstParam(useLocalSearchParams().mode).toLowerCase();
  const viewer = useViewer();
  const userId = viewer.user?.id;
  if (mode === 'prelogin') return <PublicHelp mode="prelogin" />;
  if (isSupportAgent(viewer)) return <Redirect href="/admin/support" />;
  return userId ? <HelpCenter key={userId} userId={userId} /> : <PublicHelp />;
}
