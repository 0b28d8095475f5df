import type { LinkTokenTransfer, LinkTransaction } from '@korvel/blockchain-link-types';
import { BigNumber } from '@korvel/utils';
import { address } from '@solana/kit';
import type { LinkWorkerState } from '../workerState';
import type { SolanaClient } from './client';

const TTL = 60 * 60_000;

type ScaledAmounts = {
  extension?: string;
  state?: {
    multiplier?: string;
    newMultiplier?: string;
    newMultiplierEffectiveTimestamp?: number | bigint;
  };
};

/** How much more a token shows than its accounts hold, as its maker sets it. */
async function getMultiplier(
  { rpc }: SolanaClient,
  { cache }: LinkWorkerState,
  mint: string,
): Promise<BigNumber> {
  const key = `multiplier ${mint}`;
  const known = cache.get<BigNumber>(key);
  if (known) return known;
  const { value } = await rpc.getAccountInfo(address(mint), { encoding: 'jsonParsed' }).send();
  const data = value?.data as { parsed?: { info?: { extensions?: ScaledAmounts[] } } } | undefined;
  const scaled = data?.parsed?.info?.extensions?.find(
    ({ extension }) => extension === 'scaledUiAmountConfig',
  )?.state;
  const isNewValid = Number(scaled?.newMultiplierEffectiveTimestamp) * 1000 <= Date.now();
  const named = new BigNumber((isNewValid ? scaled?.newMultiplier : scaled?.multiplier) ?? 1);
  const multiplier = named.gt(0) && named.isFinite() ? named : new BigNumber(1);
  cache.set(key, multiplier, TTL);
  return multiplier;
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
  const multipliers = await Promise.all(mints.map((mint) => getMultiplier(client, state, mint)));
  const scale = (transfer: LinkTokenTransfer) => {
    const multiplier = multipliers[mints.indexOf(transfer.contract)];
    if (!multiplier) return transfer;
    const amount = multiplier.times(transfer.amount).integerValue(BigNumber.ROUND_DOWN);
    return { ...transfer, amount: amount.toFixed() };
  };
  return transactions.map((one) => ({ ...one, tokens: one.tokens.map(scale) }));
}
