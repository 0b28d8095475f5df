// What a server has told that holds beyond a connection. Phones lose theirs many times a day, and would read
// the whole history again each time.

type Answer = { token: unknown; answer: unknown };

export class ServerMemory {
  /** Each with the state of the server in which it holds. */
  readonly answers = new Map<string, Answer>();
  /** Raw transactions by their ids. */
  readonly hexes = new Map<string, string>();
  readonly headers = new Map<number, { header: string; tip?: string }>();
  /** Characters in `hexes`. */
  size = 0;
}

const memories = new Map<string, ServerMemory>();

/** One for each address: no server answers for what another has said. */
export function memoryOf(url: string): ServerMemory {
  const memory = memories.get(url) ?? new ServerMemory();
  memories.set(url, memory);
  return memory;
}
