/*
 * Reads the cases waiting for a doctor, puts them in order through the support rules and opens a
 * pressed one in the doctor chat. The query supplies both the rows and the reading state that Desk
 * gets beside them.
 */
import { listDoctorHelpCasesPage } from '@/api/support';
import Desk from '@/components/admin/Desk';
import DeskRecord from '@/components/admin/DeskRecord';
import { supportState } from '@/components/support/supportState';
import { localizedCopy } from '@/content/localizedCopy';
import { instantPush } from '@/hooks/navigation';
import { useScreenQuery } from '@/hooks/useScreenQuery';
import { useLocalizedCopyRevision } from '@/providers/ContentConfigProvider';
import { supportDeskSort } from '@/rules/support';

/** Questions to a doctor, the most pressing first. */
export default function AdminDoctorHelpScreen() {
  useLocalizedCopyRevision();
  const { data, ...reading } = useScreenQuery({
    queryKey: ['doctorQueue'],
    // Only the cases of this single answer are kept; no cursor is followed from here.
    queryFn: async () => (await listDoctorHelpCasesPage()).cases,
  });
  // Before the first answer the rows are an empty array, so it is the reading state that tells
  // waiting from a truly empty queue.
  return (
    <Desk
      title={localizedCopy('lit.37f67c6f43')}
      rows={supportDeskSort(data ?? [])}
      reading={reading}
      empty={{ icon: '🩺', title: localizedCopy('lit.a57264b7c0') }}
      renderRow={({ id, ticketNumber, lastMessage, status }) => (
        <DeskRecord
          title={ticketNumber ?? localizedCopy('lit.e0c6806e2e')}
          subtitle={lastMessage}
          state={supportState(status)}
          onPress={() =>
            instantPush({ pathname: '/health/doctor-chat', params: { caseId: id, channel: 'doctor' } })
          }
        />
      )}
    />
  );
}
