/*
 * Lets an administrator set a ticket's status and keep notes on it. A choice of status is passed
 * to `setStatus` at once, while notes are edited in `work` and go out only on the button. While
 * either action runs, all controls are locked, so the two do not overlap.
 */
import type { PreloginSupportCase } from '@/api/support';
import AppButton from '@/components/AppButton';
import AppInput from '@/components/AppInput';
import { ChoiceField } from '@/components/FormKit';
import { localizedCopy } from '@/content/localizedCopy';

import Explanation from './Explanation';
import type { useTicketWork } from './useTicketWork';

const STATUSES = [
  ['new', 'lit.d2412fb49e'],
  ['in_progress', 'lit.a1cac71497'],
  ['answered', 'lit.d71f9ebe61'],
  ['closed', 'lit.ec089d7490'],
] as const;

/**
 * Serves as the input's limit and in the counter, so the two agree: twelve typed characters read
 * `12/4000`.
 */
const LONGEST_NOTES = 4000;

type TicketActionsProps = { ticket: PreloginSupportCase; work: ReturnType<typeof useTicketWork> };

export default function TicketActions({ ticket, work }: TicketActionsProps) {
  const { busy, notes, setNotes, saveNotes, setStatus } = work;
  // Closing is one of the choices offered here, but there is no way back in this view: an
  // explanation takes the place of the choice, the notes become read-only and the save button
  // goes.
  const closed = ticket.status === 'closed';
  return (
    <>
      {closed ? (
        <Explanation title={localizedCopy('lit.e173877b3e')} text={localizedCopy('lit.b0a659fb2b')} />
      ) : (
        <ChoiceField
          label={localizedCopy('lit.bae7d5be70')}
          options={STATUSES.map(([value, key]) => ({ value, label: localizedCopy(key) }))}
          value={ticket.status}
          disabled={busy !== null}
          onChange={(status) => void setStatus(status)}
        />
      )}
      <AppInput
        label={localizedCopy('lit.10f35af614')}
        placeholder={localizedCopy('lit.df98a2706c')}
        helperText={closed ? undefined : `${notes.length}/${LONGEST_NOTES}`}
        value={notes}
        multiline
        maxLength={LONGEST_NOTES}
        editable={!closed && busy === null}
        onChangeText={setNotes}
      />
      {closed ? null : (
        <AppButton
          title={localizedCopy('lit.a748e38b1f')}
          loading={busy === 'notes'}
          disabled={busy !== null}
          onPress={() => void saveNotes()}
        />
      )}
    </>
  );
}
