import { useRef, useState } from 'react';

import { isRefusal } from '@/api/core/client';
import { uniqueKey } from '@/api/core/uniqueKey';
import { useAction, type FailureTeller } from '@/hooks/useAction';
import { useLatest } from '@/hooks/useLatest';
import { changedSince } from '@/rules/records';

type RecordFormOptions<Form, Saved> = {
  /** What the form of a new record begins with. */
  empty: Form;
  formOf: (record: Saved) => Form;
  /** The same key never creates a second record. */
  create: (form: Form, idempotencyKey: string) => Promise<Saved>;
  update: (record: Saved, form: Form) => Promise<Saved>;
  /** Sends what takes a record that exists, such as its pictures. */
  complete?: (record: Saved, form: Form) => Promise<Saved>;
  /** Shows the record in the list. */
  keep: (record: Saved) => void;
  tellSaved: () => void;
  onFailure: FailureTeller;
};

/**
 * The form above the records of a desk. It adds a new record, until EDIT fills it with another. `busy` and `run` are
 * also for everything else that the desk does, so that one thing happens at a time.
 */
export function useRecordForm<Form extends object, Saved extends { id: string }>(
  options: RecordFormOptions<Form, Saved>,
) {
  const { empty, formOf, create, update, complete, keep, tellSaved, onFailure } = options;
  const { busy, run } = useAction();
  const [form, setForm] = useState(empty);
  const [editing, setEditing] = useState<Saved | null>(null);
  const latest = useLatest(form);
  /** Of a creation whose answer never came. */
  const openKey = useRef<string | null>(null);

  function start(next: Form, record: Saved | null) {
    openKey.current = null;
    setForm(next);
    setEditing(record);
  }
  const reset = () => start(empty, null);

  async function store(sent: Form): Promise<Saved> {
    if (editing) return update(editing, sent);
    const repeated = openKey.current !== null;
    openKey.current ??= uniqueKey('record');
    const created = await create(sent, openKey.current).catch((error) => {
      if (isRefusal(error)) openKey.current = null;
      throw error;
    });
    openKey.current = null;
    // It exists from now on: whatever fails later, the next save changes it.
    keep(created);
    setEditing(created);
    // The first creation may have come with older values.
    return repeated ? update(created, sent) : created;
  }

  const save = (sent = form) =>
    run(
      'save',
      async () => {
        const stored = await store(sent);
        keep(stored);
        const saved = complete ? await complete(stored, sent) : stored;
        keep(saved);
        const typedMeanwhile = changedSince(form, latest.current);
        if (Object.keys(typedMeanwhile).length) start({ ...formOf(saved), ...typedMeanwhile }, saved);
        else reset();
        return tellSaved;
      },
      onFailure,
    );

  return {
    form,
    change: (fields: Partial<Form>) => setForm((before) => ({ ...before, ...fields })),
    /** The record that the form changes; none while it adds a new one. */
    editing,
    edit: (record: Saved) => start(formOf(record), record),
    /** Takes over what another act has made of the record, and leaves alone what is being typed. */
    renew: setEditing,
    reset,
    /** Sends what was typed, or what the desk has made of it. */
    save,
    busy,
    run,
  };
}
