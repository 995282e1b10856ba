import { useRef, useState } from 'react';

import { isRefusal } from '@/api/core/client';
import { uniqueKey } from '@/api/core/uniqueKey';
import { useAction, type FailureTeller } from '@/hooks/useAction';
import { useLatest } from '@/hooks/useLatest';
import { changedSince } from '@/rules/records';

type RecordFormOptions<Form, Saved, Input> = {
  /** What the form of a new record begins with. */
  empty: Form;
  formOf: (record: Saved) => Form;
  /** What of the form an update can change. */
  inputOf: (form: Form) => Input;
  /** What is only sent together. */
  together?: readonly (readonly (keyof Input)[])[];
  /** The same key never creates a second record. */
  create: (form: Form, idempotencyKey: string) => Promise<Saved>;
  /** Gets only what differs from the record that the form was opened with: the rest may be newer than the form. */
  update: (record: Saved, changes: Partial<Input>, form: Form) => Promise<Saved>;
  /** Sends what takes a record that exists, such as its pictures. `opened` is the form before it was changed. */
  complete?: (record: Saved, form: Form, opened: Form) => Promise<Saved>;
  /** Shows the record in the list. */
  keep: (record: Saved) => void;
  /** Reads the list anew: a record whose change is refused may be gone, or stand otherwise than the list says. */
  reload: () => Promise<unknown>;
  tellSaved: () => void;
  onFailure: FailureTeller;
};

/**
 * The form above the records of a desk. It adds a new record, until EDIT fills it with another. `busy` and `run` are
 * also for everything else that the desk does, so that one thing happens at a time.
 */
export function useRecordForm<Form extends object, Saved extends { id: string }, Input extends object>(
  options: RecordFormOptions<Form, Saved, Input>,
) {
  const { empty, formOf, inputOf, together, create, update, complete, keep, reload, tellSaved, onFailure } =
    options;
  const { busy, run } = useAction();
  const [form, setForm] = useState(empty);
  const [opened, setOpened] = useState(empty);
  const [editing, setEditing] = useState<Saved | null>(null);
  const latest = useLatest(form);
  /** Of a creation whose answer never came. */
  const openKey = useRef<string | null>(null);

  function start(record: Saved | null, typed: Partial<Form> = {}) {
    const begun = record ? formOf(record) : empty;
    openKey.current = null;
    setOpened(begun);
    setForm({ ...begun, ...typed });
    setEditing(record);
  }
  const reset = () => start(null);

  async function createRecord(sent: Form): Promise<Saved> {
    openKey.current ??= uniqueKey('record');
    const created = await create(sent, openKey.current).catch((error) => {
      if (isRefusal(error)) openKey.current = null;
      throw error;
    });
    openKey.current = null;
    // It exists from now on: whatever fails later, the next save changes it.
    keep(created);
    setOpened(formOf(created));
    setEditing(created);
    return created;
  }

  const save = (sent = form) =>
    run(
      'save',
      async () => {
        const record = editing ?? (await createRecord(sent));
        const before = editing ? opened : formOf(record);
        const changes = changedSince(inputOf(before), inputOf(sent), together);
        // A creation does not take all of the form, and its first try may have come with older values.
        const goesOn = editing || Object.keys(changes).length > 0;
        const stored = goesOn ? await update(record, changes, sent) : record;
        keep(stored);
        const saved = complete ? await complete(stored, sent, before) : stored;
        keep(saved);
        const typedMeanwhile = changedSince(form, latest.current);
        if (Object.keys(typedMeanwhile).length) start(saved, typedMeanwhile);
        else reset();
        return tellSaved;
      },
      (error) => {
        if (isRefusal(error)) void reload();
        return onFailure(error);
      },
    );

  return {
    form,
    /** The form before anything was changed. */
    opened,
    change: (fields: Partial<Form>) => setForm((before) => ({ ...before, ...fields })),
    /** The record that the form changes; none while it adds a new one. */
    editing,
    edit: (record: Saved) => start(record),
    /** Takes over what another act has made of the record, and leaves alone what is being typed. */
    renew: setEditing,
    reset,
    /** Sends what was typed, or what the desk has made of it. */
    save,
    busy,
    run,
  };
}
