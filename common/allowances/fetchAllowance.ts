import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { scheduleAction } from '@korvel/utils';
import type { AmountInSubunits } from '@velto-common/wallet-types';
import { asAmountSubunit } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { Calldata, decodeResult, EVM_ABI } from '@velto-networks/ethereum';

const PATIENCE_MILLISECONDS = 15_000;

type Question = {
  owner: string;
  spender: string;
  tokenContractAddress: string;
  coin: NetworkSymbol;
};

/** What the spender may take now. Fails rather than guess: a zero would ask for a needless approval. */
export async function fetchAllowance({
  owner,
  spender,
  tokenContractAddress: to,
  coin,
}: Question): Promise<AmountInSubunits> {
  const { data } = Calldata.evm.erc20.allowance.encode({ owner, spender });
  if (!data) throw new Error('Allowance calldata could not be built.');
  const call = { coin: asCoinSymbol(coin), from: owner, to, data };
  const answer = await scheduleAction(() => getKorvelConnect().blockchainEvmRpcCall(call), {
    timeout: PATIENCE_MILLISECONDS,
  }).catch(() => {
    throw new Error('Allowance fetch timed out');
  });
  if (!answer.success) throw new Error(answer.error.message);
  // Without a contract at the address a node answers "0x", which is no allowance of zero.
  const [remaining] = decodeResult(EVM_ABI.erc20.allowance, answer.payload.data);
  return asAmountSubunit(String(remaining));
}
