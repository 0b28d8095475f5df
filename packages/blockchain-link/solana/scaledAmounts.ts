import type { LinkTokenTransfer, LinkTransaction } from '@korvel/blockchain-link-types';
import { arrayChunk, BigNumber } from '@korvel/utils';
import { address } from '@solana/kit';
import type { LinkWorkerState } from '../workerState';
import { ACCOUNTS_AT_ONCE, type SolanaClient } from './client';

const TTL = 60 * 60_000;

type ScaledAmounts = {
  extension?: string;
  state?: {
    multiplier?: string;
    newMultiplier?: string;
    newMultiplierEffectiveTimestamp?: number | bigint;
  };
};

function readMultiplier(data: unknown): BigNumber {
  const { extensions } =
    (data as { parsed?: { info?: { extensions?: ScaledAmounts[] } } })?.parsed?.info ?? {};
  const scaled = extensions?.find(({ extension }) => extension === 'scaledUiAmountConfig')?.state;
  const isNewValid = Number(scaled?.newMultiplierEffectiveTimestamp) * 1000 <= Date.now();
  const named = new BigNumber((isNewValid ? scaled?.newMultiplier : scaled?.multiplier) ?? 1);
  return named.gt(0) && named.isFinite() ? named : new BigNumber(1);
}

/**
 * How much more each token shows than its accounts hold, as its maker sets it. Asked for together: strangers send
 * many kinds of tokens, and public nodes turn away who asks for each.
 */
async function getMultipliers(
  { rpc }: SolanaClient,
  { cache }: LinkWorkerState,
  mints: readonly string[],
): Promise<ReadonlyMap<string, BigNumber>> {
  const find = (mint: string) => cache.get<BigNumber>(`multiplier ${mint}`);
  const found = new Map(mints.map((mint) => [mint, find(mint)]));
  const unknown = mints.filter((mint) => !found.get(mint));
  for (const some of arrayChunk(unknown, ACCOUNTS_AT_ONCE)) {
    const keys = some.map((mint) => address(mint));
    const { value } = await rpc.getMultipleAccounts(keys, { encoding: 'jsonParsed' }).send();
    for (const [index, mint] of some.entries()) {
      const multiplier = readMultiplier(value[index]?.data);
      cache.set(`multiplier ${mint}`, multiplier, TTL);
      found.set(mint, multiplier);
    }
  }
  return found as ReadonlyMap<string, BigNumber>;
}

/** Into the units in which balances are told. */
export async function scaleTransfers(
  client: SolanaClient,
  state: LinkWorkerState,
  transactions: readonly LinkTransaction[],
): Promise<LinkTransaction[]> {
  const isNewer = ({ standard }: LinkTokenTransfer) => standard === 'SPL-2022';
  const moved = transactions.flatMap(({ tokens }) => tokens.filter(isNewer));
  const mints = [...new Set(moved.map(({ contract }) => contract))];
  const multipliers = await getMultipliers(client, state, mints);
  const scale = (transfer: LinkTokenTransfer) => {
    const multiplier = isNewer(transfer) && multipliers.get(transfer.contract);
    if (!multiplier) return transfer;
    const amount = multiplier.times(transfer.amount).integerValue(BigNumber.ROUND_DOWN);
    return { ...transfer, amount: amount.toFixed() };
  };
  return transactions.map((one) => ({ ...one, tokens: one.tokens.map(scale) }));
}
