import { NodeError } from './methods';

/** Free plans of public nodes answer 25 questions a second, and read 1,000 blocks at once (QuickNode, Infura). */
const MOST_IN_A_SECOND = 25;
const MOST_BLOCKS = 1000;
/** Nodes without an archive know the balances of so many blocks (geth). */
const KEPT_BALANCES = 128;
/** Many machines stand behind one address, and one of so many is always in trouble. */
const ONE_FAILS_OF = 50;

/** Public nodes refuse much that a node of one's own would answer. */
export class Strictness {
  private readonly times: number[] = [];
  private count = 0;
  private readonly askedFor = new Set<string>();

  judge(
    method: string,
    params: readonly unknown[],
    height: number,
    answer: () => unknown,
  ): unknown {
    const now = Date.now();
    while ((this.times[0] ?? now) <= now - 1000) this.times.shift();
    if (this.times.length >= MOST_IN_A_SECOND)
      throw new NodeError(-32005, 'daily request count exceeded, request rate limited');
    this.times.push(now);
    if (++this.count % ONE_FAILS_OF === 0) throw new NodeError(-32603, 'Internal error');
    if (method === 'eth_getLogs') {
      const { fromBlock, toBlock } = params[0] as { fromBlock: string; toBlock: string };
      if (Number(toBlock) - Number(fromBlock) >= MOST_BLOCKS)
        throw new NodeError(-32603, 'range is too large, max is 1k blocks');
    }
    if (method === 'eth_getBalance' && Number(params[1]) <= height - KEPT_BALANCES)
      throw new NodeError(-32000, 'missing trie node: state is not available');
    // The machine that is asked first knows the block, but not yet what it has done.
    const hash = String(params[0]);
    if (method === 'eth_getTransactionReceipt' && !this.askedFor.has(hash)) {
      this.askedFor.add(hash);
      return null;
    }
    return answer();
  }
}
