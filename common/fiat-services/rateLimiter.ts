import { abortReason, createDeferred, resolveAfter, scheduleAction } from '@korvel/utils';

const PRIORITIES = { normal: 0, high: 1 } as const;
type Priority = keyof typeof PRIORITIES;

type QueuedJob = {
  priority: Priority;
  /** Answers whether the job was started: one that was skipped costs no pause. */
  run: () => Promise<boolean>;
};

/** Runs one job at a time, each with a time limit, and rests after each of them. */
export class RateLimiter {
  private readonly jobs: QueuedJob[] = [];
  private isDraining = false;

  constructor(
    private readonly delayMs: number,
    private readonly timeoutMs: number,
  ) {}

  limit<T>(
    job: (signal: AbortSignal) => Promise<T>,
    signal?: AbortSignal,
    { priority = 'normal' }: { priority?: Priority } = {},
  ): Promise<T> {
    const result = createDeferred<T>();
    const run = async () => {
      if (signal?.aborted) {
        result.reject(abortReason(signal));
        return false;
      }
      try {
        result.resolve(await scheduleAction(job, { timeout: this.timeoutMs, signal }));
      } catch (error) {
        if (!signal?.aborted) console.error(error);
        result.reject(error);
      }
      return true;
    };
    this.enqueue({ priority, run });
    return result.promise;
  }

  /** Behind all jobs of its priority, before those of a lower one. */
  enqueue(job: QueuedJob): void {
    const place = this.jobs.findIndex(
      ({ priority }) => PRIORITIES[priority] < PRIORITIES[job.priority],
    );
    this.jobs.splice(place < 0 ? this.jobs.length : place, 0, job);
    this.drain();
  }

  async drain(): Promise<void> {
    if (this.isDraining) return;
    this.isDraining = true;
    for (let job = this.jobs.shift(); job; job = this.jobs.shift())
      if (await job.run()) await resolveAfter(this.delayMs);
    this.isDraining = false;
  }
}
