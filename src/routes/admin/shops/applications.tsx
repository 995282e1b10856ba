/*
 * Lists shop applications by status and lets an administrator approve or reject the pending ones.
 * Both ways end in `review`, which sends the decision, reads the list again and reports the
 * outcome. Approval passes through a confirmation alert first and rejection through a dialog that
 * asks for a reason. The dialog is not opened by a flag: it shows as long as the remembered id
 * belongs to a pending application in the current list.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import {
  adminGetShopApplications,
  adminReviewShopApplication,
  type AdminShopApplication,
  type ShopApplicationDecision,
} from '@/api/adminShops';
import Desk from '@/components/admin/Desk';
import DeskFilters from '@/components/admin/DeskFilters';
import DeskRecord from '@/components/admin/DeskRecord';
import ReasonDialog from '@/components/admin/ReasonDialog';
import type { PillTone } from '@/components/Pill';
import { localizedCopy } from '@/content/localizedCopy';
import { writtenMoment } from '@/content/written';
import { tell, tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { showAlert } from '@/platform/alerts';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { SHORTEST_REASON } from '@/rules/adminLimits';
import { themedStyles } from '@/theme/themedStyles';

/**
 * The order here is the order of the filters on screen. Each value is also the end of a copy key,
 * `adminShops.applications.` plus the value, so a new filter needs its text as well.
 */
const FILTERS = ['pending', 'approved', 'rejected', 'all'] as const;
type Filter = (typeof FILTERS)[number];

/**
 * Keyed by plain string because the status comes from the service. One that is not listed here
 * gets the muted tone.
 */
const TONES: Record<string, PillTone> = { pending: 'warning', approved: 'success', rejected: 'danger' };

/** Who wants a shop, and who gets one. */
export default function AdminShopApplicationsScreen() {
  useLocalizedCopyRevision();
  const styles = useStyles();
  // `busy` holds the id of the application being decided, or null. One value serves the whole
  // list, so a decision on one row holds back the buttons of all of them.
  const { busy, run } = useAction();
  const [filter, setFilter] = useState<Filter>('pending');
  // The filter is in the key, so each one has its own reading. `data` falls back to an empty list,
  // which lets the search for the rejected application run before anything has loaded.
  const { data = [], ...reading } = useScreenQuery({
    queryKey: ['adminShopApplications', filter],
    // 'all' exists only on this screen; the request expresses it by leaving the status out.
    queryFn: () => adminGetShopApplications(filter === 'all' ? undefined : filter),
  });

  // Keeps the id and not the application, so the dialog works on the row as last read and not on
  // an old copy.
  const [rejectedId, setRejectedId] = useState('');
  // Asking for 'pending' as well closes the dialog by itself when a reload shows that the
  // application has been decided, or when the row is no longer in the list.
  const rejected = data.find(({ id, status }) => id === rejectedId && status === 'pending');

  // The steps run in order and stop at the first failure. If the service refuses, the id is not
  // cleared, so the dialog stays open unless the fresh list shows the application as decided.
  const review = ({ id }: AdminShopApplication, decision: ShopApplicationDecision) =>
    run(
      id,
      async () => {
        await adminReviewShopApplication(id, decision);
        setRejectedId('');
        // Awaited, so that the list has been read again before the success message is handed back.
        await reading.reload();
        // Returns the message as a function and leaves the telling to `run`.
        return () =>
          tell(
            'lit.95477f7e6f',
            decision.decision === 'approve'
              ? 'adminShops.applications.isApproved'
              : 'adminShops.applications.isRejected',
          );
      },
      (failure) => {
        // It may have been decided after all, by this call or by a colleague.
        void reading.reload();
        // tellFailure takes the title and the text first and gives back a handler, which is then
        // called with this failure.
        return tellFailure(
          'adminShops.applications.requests',
          'adminShops.applications.notReviewed',
        )(failure);
      },
    );

  // Only asks. Nothing is sent until the second answer is pressed, and the shop's proposed name is
  // in the question so that a press on the wrong row is noticed.
  const approve = (application: AdminShopApplication) =>
    showAlert(
      localizedCopy('adminShops.applications.approveTitle'),
      localizedCopy('adminShops.applications.approveMessage', { v0: application.proposedShopName }),
      [
        { text: localizedCopy('lit.77dfd2135f'), style: 'cancel' },
        {
          text: localizedCopy('adminShops.applications.approveAnswer'),
          onPress: () => review(application, { decision: 'approve' }),
        },
      ],
    );

  return (
    <>
      <Desk
        title={localizedCopy('adminShops.management.applications')}
        rows={data}
        reading={reading}
        empty={{ icon: '📝', title: localizedCopy('adminShops.applications.empty') }}
        renderRow={(application) => (
          <ApplicationRecord
            application={application}
            busy={busy}
            onApprove={() => approve(application)}
            onReject={() => setRejectedId(application.id)}
          />
        )}
      >
        <DeskFilters
          value={filter}
          onChange={setFilter}
          options={FILTERS.map((value) => ({
            value,
            label: localizedCopy(`adminShops.applications.${value}`),
          }))}
        />
        <Text style={styles.note}>{localizedCopy('adminShops.applications.note')}</Text>
      </Desk>
      {rejected ? (
        <ReasonDialog
          title={localizedCopy('adminShops.applications.rejectTitle')}
          message={rejected.proposedShopName}
          confirmLabel={localizedCopy('adminShops.applications.confirmRejection')}
          least={SHORTEST_REASON.shopApplication}
          tone="danger"
          busy={busy !== null}
          onCancel={() => setRejectedId('')}
          onConfirm={({ reason }) => review(rejected, { decision: 'reject', rejectionReason: reason })}
        />
      ) : null}
    </>
  );
}

/**
 * The row decides nothing itself: its callbacks open the alert or the dialog of the screen above.
 */
type ApplicationRecordProps = {
  application: AdminShopApplication;
  /** The application that is being decided. */
  busy: string | null;
  onApprove: () => void;
  onReject: () => void;
};

/**
 * Buttons appear for pending applications only. While 'a' is being decided, row 'a' shows the
 * spinner on its approve button and row 'b' has both buttons disabled without one.
 */
function ApplicationRecord({ application, busy, onApprove, onReject }: ApplicationRecordProps) {
  const { id, status, storeType, createdAt } = application;
  // The union of names keeps the copy keys to those that exist. The value may be missing, as with
  // a phone or a date that was never given. For the type, anything other than 'WHOLESALE' is shown
  // as retail.
  const fact = (name: 'applicant' | 'type' | 'phone' | 'location' | 'date', value?: string) => ({
    label: localizedCopy(`adminShops.applications.${name}`),
    value,
  });
  return (
    <DeskRecord
      title={application.proposedShopName}
      subtitle={application.description}
      state={{ label: status.toUpperCase(), tone: TONES[status] ?? 'muted' }}
      facts={[
        fact(
          'applicant',
          [application.applicantUserId, application.applicantName].filter(Boolean).join(' • '),
        ),
        fact('type', localizedCopy(storeType === 'WHOLESALE' ? 'manual.wholesale' : 'manual.retail')),
        fact('phone', application.phone),
        fact('location', application.location),
        fact('date', createdAt && writtenMoment(createdAt)),
        { label: 'Shop ID:', value: application.shopId },
        { label: localizedCopy('final.3425d1086921'), value: application.rejectionReason },
      ]}
      actions={
        status === 'pending'
          ? [
              {
                label: localizedCopy('adminShops.applications.approve'),
                tone: 'accent',
                loading: busy === id,
                disabled: busy !== null,
                onPress: onApprove,
              },
              {
                label: localizedCopy('adminShops.applications.reject'),
                tone: 'danger',
                disabled: busy !== null,
                onPress: onReject,
              },
            ]
          : []
      }
    />
  );
}

const useStyles = themedStyles(({ colors, typography }) => ({
  note: { fontSize: typography.fontSize.xs, lineHeight: typography.lineHeight.xs, color: colors.textMuted },
}));
