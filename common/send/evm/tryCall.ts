import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import type { Account } from '@velto-common/wallet-types';
import { getEthereumEstimateFeeParams, tryGetAccountIdentity } from '@velto-common/wallet-utils';

type ContractCall = {
  to: string;
  data: string;
  /** In whole coins. */
  value: string;
};

export type CallTrial = {
  /** The contract turns it down: signed, it would cost its fee. */
  wouldFail: boolean;
  /** What it took. */
  gas?: string;
};

/**
 * Has the network try a call before it is signed. Servers give no estimate for a call that fails, and none
 * either while their node is silent: then the call itself is asked for its result.
 */
export async function tryEvmCall(
  account: Account,
  { to, data, value }: ContractCall,
): Promise<CallTrial> {
  const { symbol, descriptor: from } = account;
  const server = { coin: asCoinSymbol(symbol), identity: tryGetAccountIdentity(account) };
  const call = { from, ...getEthereumEstimateFeeParams(to, value, undefined, data) };
  const connect = getKorvelConnect();
  const estimate = await connect.blockchainEstimateFee({
    ...server,
    request: { blocks: [2], specific: call },
  });
  const isRefused = (answer: typeof estimate | { success: true }) =>
    !answer.success && /revert/i.test(answer.error.message);
  if (!estimate.success) return { wouldFail: isRefused(estimate) };
  const gas = estimate.payload.levels[0]?.feeLimit;
  // That question takes no coins along: a call that needs them would seem to fail.
  if (gas || Number(value) > 0) return { wouldFail: false, gas };
  return {
    wouldFail: isRefused(await connect.blockchainEvmRpcCall({ ...server, from, to, data })),
  };
}
