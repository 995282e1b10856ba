import { useLocalSearchParams } from 'expo-router';

import HelpCenter from '@/components/support/HelpCenter';
import PublicHelp from '@/components/support/PublicHelp';
import { useAuth } from '@/providers/AuthProvider';
import { firstParam } from '@/rules/routeParams';

/** The sign-in screens open it for people who cannot get in, whoever was signed in before. */
export default function HelpRoute() {
  const mode = firstParam(useLocalSearchParams().mode).toLowerCase();
  const userId = useAuth().currentUser?.id;
  if (mode === 'prelogin') return <PublicHelp mode="prelogin" />;
  return userId ? <HelpCenter key={userId} userId={userId} /> : <PublicHelp />;
}
