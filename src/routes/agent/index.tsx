/*
 * Runs the delivery agent's workspace as one route that switches between a menu, a list of jobs
 * and a single job. One view state decides which is drawn, while deliveries, period, pickup and
 * drafts are kept above all three and survive the switching. Jobs are looked up again in the
 * current deliveries on each render, so what is open follows every reload and replacement.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';

import type { AssistedDelivery } from '@/api/deliveries';
import { setAgentAppMode } from '@/api/work';
import AgentMenu from '@/components/agent/AgentMenu';
import JobDetails from '@/components/agent/JobDetails';
import JobList, { SECTIONS } from '@/components/agent/JobList';
import { useAgentWork } from '@/components/agent/useAgentWork';
import { usePickup } from '@/components/agent/usePickup';
import { usePlaceDrafts } from '@/components/agent/usePlaces';
import { localizedCopy } from '@/content/localizedCopy';
import { instantReplace } from '@/hooks/navigation';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { usePeriodChoice } from '@/hooks/usePeriodChoice';
import { showAlert } from '@/platform/alerts';
import { useAuth } from '@/providers/AuthProvider';
import { useContentConfig, useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { userKeyOf } from '@/rules/accounts';
import { jobsOf, sellerPhoneOf, type JobSection } from '@/rules/agentJobs';

/** What is open: the menu, the jobs of a section, or one of them as it was when it was opened. */
type View = { section: JobSection | null; opened: AssistedDelivery | null };

/**
 * Both the starting view and the place that going back from a list leads to.
 */
const MENU: View = { section: null, opened: null };

/** The delivery agent's workspace. */
export default function AgentDashboard() {
  useLocalizedCopyRevision();
  const { t } = useContentConfig();
  const leave = useAgentMode();
  const [{ section, opened }, setView] = useState(MENU);
  const pickup = usePickup();
  const placeDrafts = usePlaceDrafts();
  const { now, known, deliveries, reading, replace } = useAgentWork();
  const period = usePeriodChoice(now);
  // The opened copy serves only to find the job by its id; the details are drawn from the current
  // delivery. When it is gone, job is undefined and the list of the section shows instead.
  const job = deliveries.find(({ id }) => id === opened?.id);

  // One step at a time: from a job to its section, from a list to the menu.
  const back = () => setView(job ? { section, opened: null } : MENU);

  // The job that was open went back to its seller.
  const lost = section === 'new' && !job ? opened : null;
  // The effect depends on the stored object, which stays the same between renders, so the alert
  // appears once for a lost job and not again with each tick of the clock or reload.
  useEffect(() => {
    if (!lost) return;
    const askAgain = localizedCopy('agentWork.askAgain', { phone: sellerPhoneOf(lost) });
    showAlert(localizedCopy('agentWork.tooLateTitle'), `${localizedCopy('agentWork.tooLate')} ${askAgain}`);
  }, [lost]);

  // The delivery is replaced first, so the list of jobs in transit already has its new state when
  // the view moves there. The view is read inside the setter because it may have changed while the
  // pickup was being confirmed.
  function onPickedUp(pickedUp: AssistedDelivery) {
    replace(pickedUp);
    // The period outlives the lists, so without this a choice of days made in another section
    // would carry over. Opening a section from the menu resets it for the same reason.
    period.reset();
    // Whoever has gone on to another job stays there.
    setView((view) => (view.opened?.id === pickedUp.id ? { section: 'in_transit', opened: null } : view));
  }

  if (!section) {
    return (
      <AgentMenu
        deliveries={deliveries}
        known={known}
        now={now}
        reading={reading}
        placeDrafts={placeDrafts}
        onLeave={leave}
        onOpen={(chosen) => {
          period.reset();
          setView({ section: chosen, opened: null });
        }}
      />
    );
  }
  if (job) {
    return (
      <JobDetails
        key={job.id}
        title={t(SECTIONS[section].title)}
        delivery={job}
        now={now}
        pickup={pickup}
        steps={{ onAuthorized: replace, onPickedUp, onRefused: reading.reload }}
        refresh={{ refreshing: reading.refreshing, onRefresh: reading.reload }}
        onBack={back}
      />
    );
  }
  // Only history offers further pages; the other sections show what is loaded, even when the
  // service has more.
  return (
    <JobList
      section={section}
      jobs={jobsOf(section, deliveries, now)}
      now={now}
      period={period}
      reading={{ ...reading, hasMore: section === 'history' && reading.hasMore }}
      onOpen={(chosen) => setView({ section, opened: chosen })}
      onBack={back}
    />
  );
}

/** The app opens here again until the agent chooses the ordinary app, which the returned action does. */
function useAgentMode() {
  const { currentUser } = useAuth();
  const { run } = useAction();
  const userKey = userKeyOf(currentUser);
  // The callback is remembered by user key, so the mode is stored each time the screen gains focus
  // or the user changes, and not on each render. A failure is ignored, as the workspace does not
  // need it.
  useFocusEffect(
    useCallback(() => {
      // Without it, the next start leads to the ordinary dashboard, which has the way here.
      setAgentAppMode(userKey, 'agent').catch(() => {});
    }, [userKey]),
  );
  return () =>
    run(
      'leave',
      async () => {
        // The stored mode must change before the agent leaves. If that fails, the agent stays here
        // and is told.
        await setAgentAppMode(userKey, 'user');
        return () => instantReplace('/dashboard');
      },
      tellFailure('lit.9631af52c6', 'kit.actionFailed'),
    );
}
