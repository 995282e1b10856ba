import { appLifecycle } from '@/platform/appLifecycle';

export type PollingOptions<T> = {
  ask(): Promise<T>;
  everyMs: number;
  onAnswer(answer: T): void;
  onError?(error: unknown): void;
};

/**
 * Asks again and again while the app is in the foreground, and at once when it returns there. The pause runs
 * from the end of one answer to the next question; an answer that nobody waits for any more is dropped.
 */
export function startPolling<T>({ ask, everyMs, onAnswer, onError }: PollingOptions<T>): () => void {
  let stopped = false;
  let asking = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wanted = () => !stopped && appLifecycle.isActive();

  async function turn() {
    if (asking || !wanted()) return;
    asking = true;
    try {
      const answer = await ask();
      if (wanted()) onAnswer(answer);
    } catch (error) {
      if (wanted()) onError?.(error);
    }
    asking = false;
    clearTimeout(timer);
    if (wanted()) timer = setTimeout(turn, everyMs);
  }

  const stopListening = appLifecycle.onChange((active) => {
    clearTimeout(timer);
    if (active) void turn();
  });
  void turn();

  return () => {
    stopped = true;
    clearTimeout(timer);
    stopListening();
  };
}
