import { isRefusal } from '@/api/core/client';
import type { ProgressReport } from '@/api/courses';

type Receiver<Progress> = {
  send(report: ProgressReport): Promise<Progress>;
  onAccepted(report: ProgressReport, progress: Progress): void;
  /** Once for each lesson, however often it is tried again; and once more when the service refuses it for good. */
  onCompletionFailed(error: unknown, lessonId: string, final: boolean): void;
  /** Whether a position is worth a report, beside the last one of that lesson. */
  isDue?(position: number, reported: number): boolean;
};

/** So much more must have been watched to be worth a report. */
const STEP_SECONDS = 20;
const RETRY_MS = 5_000;

/**
 * Tells the service how far a learner has come, one report at a time. A position that does not arrive is overtaken by
 * the next one. That a lesson was watched to its end must arrive, or the next lesson stays locked: it is kept, and sent
 * until the service has answered.
 */
export function createProgressReports<Progress>({
  send,
  onAccepted,
  onCompletionFailed,
  isDue = (position, reported) => position >= reported + STEP_SECONDS,
}: Receiver<Progress>) {
  const reported = new Map<string, number>();
  const completions = new Map<string, ProgressReport>();
  const told = new Set<string>();
  let running = false;
  let stopped = false;
  let retry: ReturnType<typeof setTimeout> | undefined;

  async function report(next: ProgressReport) {
    const { lessonId, positionSeconds, completed } = next;
    running = true;
    try {
      const progress = await send(next);
      reported.set(lessonId, positionSeconds);
      if (completed) settle(next);
      onAccepted(next, progress);
    } catch (error) {
      if (completed) onFailure(next, error);
    }
    running = false;
    if (!retry) sendWaiting();
  }

  function settle({ lessonId }: ProgressReport) {
    completions.delete(lessonId);
    told.delete(lessonId);
  }

  function onFailure(failed: ProgressReport, error: unknown) {
    const final = isFinal(error);
    if (final || !told.has(failed.lessonId)) onCompletionFailed(error, failed.lessonId, final);
    told.add(failed.lessonId);
    if (final) return settle(failed);
    retry = setTimeout(sendWaiting, RETRY_MS);
  }

  function sendWaiting() {
    clearTimeout(retry);
    retry = undefined;
    const [next] = completions.values();
    if (next && !running && !stopped) void report(next);
  }

  const reportOf = (lessonId: string, position: number, duration: number, completed: boolean) => ({
    lessonId,
    positionSeconds: known(position),
    durationSeconds: known(duration),
    completed,
  });

  return {
    /** A lesson is opened, perhaps anew: its next position counts from the start. */
    begin: (lessonId: string) => void reported.delete(lessonId),
    watched(lessonId: string, position: number, duration: number) {
      const next = reportOf(lessonId, position, duration, false);
      const due = isDue(next.positionSeconds, reported.get(lessonId) ?? 0);
      if (due && !running && !stopped) void report(next);
    },
    completed(lessonId: string, position: number, duration: number) {
      completions.set(lessonId, reportOf(lessonId, position, duration, true));
      sendWaiting();
    },
    stop() {
      stopped = true;
      clearTimeout(retry);
    },
  };
}

/** What the service has looked at and refused would be refused again. */
const isFinal = (error: unknown) => isRefusal(error) && ![401, 408, 429].includes(error.status);

/** A video whose length is not known yet has none, or an endless one. */
const known = (seconds: number) => (Number.isFinite(seconds) ? Math.max(0, seconds) : 0);
