import { Redirect, useLocalSearchParams } from 'expo-router';

import { useHomePath } from '@/hooks/useHomePath';
import { firstParam } from '@/rules/routeParams';

import SupportConversation from './SupportConversation';

/** The talk about one case: with the support team, or with a doctor. */
export default function SupportCaseScreen() {
  const { caseId, channel } = useLocalSearchParams();
  const id = firstParam(caseId);
  const forDoctor = firstParam(channel) === 'doctor';
  const home = useHomePath();
  if (!id) return <Redirect href={home} />;
  // Another case begins anew: what was typed or picked for one never goes to the other.
  return <SupportConversation key={`${id} ${forDoctor}`} caseId={id} forDoctor={forDoctor} />;
}
