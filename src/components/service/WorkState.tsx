import type { HeadlineProps } from '@/components/transactions/Headline';
import TrustNotice from '@/components/TrustNotice';

type WorkStateProps = HeadlineProps & { tone?: 'info' | 'success' | 'warning' };

/** Where the work stands, low enough to be seen together with the facts, also on a small phone. */
export default function WorkState({ icon, title, ...notice }: WorkStateProps) {
  return <TrustNotice {...notice} title={`${icon} ${title}`} />;
}
