/** A server turns something down with the text that a real one would say. */
export class Refusal extends Error {}

/**
 * In place of an honest answer a server can refuse for no reason, or for this one; say nothing; do what was
 * asked and hang up before it has said so; or give what this function makes of the honest answer.
 */
export type Misdeed = 'err' | Error | 'stall' | 'vanish' | ((honest: never) => unknown);

type Outcome = { answer: unknown } | { silence: 'open' | 'closed' };

/** A simulated server shows its bad sides when a test asks for them. */
export class Misdeeds {
  private planned: { method: string; misdeed: Misdeed; left: number }[] = [];

  /** The server misbehaves at each request of this name ("*": at all), or at so many of them. */
  will(method: string, misdeed: Misdeed, times = Number.POSITIVE_INFINITY): void {
    this.planned.push({ method, misdeed, left: times });
  }

  /** From now on the server is honest again. */
  willBehave(): void {
    this.planned = [];
  }

  private take(method: string): Misdeed | undefined {
    const found = this.planned.find((one) => one.method === method || one.method === '*');
    if (found && --found.left <= 0) this.planned = this.planned.filter((one) => one !== found);
    return found?.misdeed;
  }

  /** Does the work, and gives what is to be said after it, if anything. */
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
