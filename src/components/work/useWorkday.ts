/*
 * Reads today's work and offers the two steps that change it: checking in, and moving a task on.
 * Each step checks first whether it may be taken, asks through decide, sends, and reads the day
 * again, so that what is shown comes from the service. A refused step reads it again, too.
 */
import { useState } from 'react';

import { checkInEmployee, updateEmployeeTask, type EmployeeTask } from '@/api/work';
import { localizedCopy } from '@/content/localizedCopy';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { normalizeHeadingCase } from '@/rules/headingCase';
import { changesByItself, expectsQuantity, isDayOpen, quantityOf } from '@/rules/work';

import { useToday } from './useToday';
import { useWorkAction } from './useWorkAction';

const RENEWED_EVERY_MS = 30_000;

/** The employee's day on the work home: what it is made of, and each step that moves it on. */
export function useWorkday() {
  const { t } = useContentConfig();
  const {
    data: today,
    reload,
    tellRefusal,
    ...reading
  } = useToday(t('hr.work.title'), {
    // Gives false in place of an interval when the answer does not change by itself.
    pollMs: (answer) => changesByItself(answer) && RENEWED_EVERY_MS,
    pollBehind: true,
    pollInBackground: true,
  });
  const { busy, decide } = useWorkAction();
  const fields = useFieldFocus<string>();
  // By task id, with an entry only for a field that was touched. An entry wins over
  // actualQuantity, so a renewal does not overwrite what is being typed: with 5 from the service
  // and '7' typed, '7' stays. A cleared field stays empty, since only a missing entry falls back.
  const [typed, setTyped] = useState<Readonly<Record<string, string>>>({});

  function startWork() {
    if (today?.workday?.canCheckIn !== true) return;
    void decide(
      'check-in',
      {
        title: t('hr.work.startWork'),
        message: localizedCopy('work.confirmStart'),
        confirmText: localizedCopy('work.startWork'),
      },
      async () => {
        await checkInEmployee();
        await reload();
      },
      tellRefusal(t('hr.work.title'), t('hr.work.checkInError')),
    );
  }

  function setTaskStatus(task: EmployeeTask, status: 'IN_PROGRESS' | 'DONE') {
    if (!isDayOpen(today?.workday)) return;
    // Only finishing a task that expects a quantity insists on one. Otherwise null is let through
    // and actualQuantity is left out of the update, while a 0 is sent.
    const quantity = quantityOf(task, typed[task.id]);
    const done = status === 'DONE';
    if (done && expectsQuantity(task) && quantity === null) {
      return fields.refuseAs(task.id, t('hr.work.tasks'), t('hr.work.actualRequired'));
    }
    void decide(
      task.id,
      {
        title: t(done ? 'hr.work.done' : 'hr.work.start'),
        message: localizedCopy(done ? 'work.confirmTaskDone' : 'work.confirmTaskStart', {
          v0: normalizeHeadingCase(task.title),
        }),
        confirmText: done ? 'MALIZA' : 'ANZA',
      },
      async () => {
        const note = task.note ?? '';
        await updateEmployeeTask(task.id, {
          status,
          ...(quantity !== null && { actualQuantity: quantity }),
          note,
        });
        await reload();
      },
      tellRefusal(t('hr.work.tasks'), t('hr.work.taskUpdateError')),
    );
  }

  return {
    ...reading,
    today,
    reload,
    busy,
    startWork,
    setTaskStatus,
    fields,
    /** What stands in the quantity field of a task. */
    quantityText: ({ id, actualQuantity }: EmployeeTask) => typed[id] ?? String(actualQuantity ?? ''),
    // Makes a new record each time, as React renders again only for a new object.
    typeQuantity: (taskId: string, text: string) => setTyped((held) => ({ ...held, [taskId]: text })),
  };
}
