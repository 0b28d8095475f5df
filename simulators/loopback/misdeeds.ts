/** A server turns something down; the text is what a real one would say. */
export class Refusal extends Error {}

/**
 * What a server does instead of an honest answer: refuse for no reason, or for this one; say nothing; do what was
 * asked and hang up before it has said so; or give what this function makes of the honest answer.
 */
export type Misdeed = 'err' | Error | 'stall' | 'vanish' | ((honest: never) => unknown);

type Outcome = { answer: unknown } | { silence: 'open' | 'closed' };

/** The bad sides of a simulated server, on request of a test. */
export class Misdeeds {
  private planned: { method: string; misdeed: Misdeed; left: number }[] = [];

  /** From now on for each request of this name ("*": for all), or for so many. */
  will(method: string, misdeed: Misdeed, times = Number.POSITIVE_INFINITY): void {
    this.planned.push({ method, misdeed, left: times });
  }

  /** Honest again. */
  willBehave(): void {
    this.planned = [];
  }

  private take(method: string): Misdeed | undefined {
    const found = this.planned.find((one) => one.method === method || one.method === '*');
    if (found && --found.left <= 0) this.planned = this.planned.filter((one) => one !== found);
    return found?.misdeed;
  }

  /** What is to be said after this work, if anything. */
  async commit(method: string, work: () => unknown): Promise<Outcome> {
    const misdeed = this.take(method);
    if (misdeed === 'err') throw new Refusal('Internal server error');
    if (misdeed instanceof Error) throw misdeed;
    if (misdeed === 'stall') return { silence: 'open' };
    const honest = await work();
    if (misdeed === 'vanish') return { silence: 'closed' };
    return { answer: misdeed ? await misdeed(honest as never) : honest };
  }
}
