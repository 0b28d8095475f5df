import { loadStellarLibrary } from '@korvel/network-stellar/loader';
import { selectBlockchainUrl } from '@velto-common/backends';
import type { RootState } from '@velto-common/redux-utils';
import { isTestnet } from '@velto-common/wallet-config';
import type { AccountOf, AccountToken } from '@velto-common/wallet-types';

type Transfer = {
  account: AccountOf<'stellar'>;
  token: AccountToken;
  destination: string;
  /** In the token's smallest unit. */
  amount: string;
  /** All that it may cost. */
  fee?: string;
  memo?: string;
};

/** A token with a contract of its own: only the server can say what running that costs. */
export async function prepareContractTransfer(
  state: RootState,
  { account, token, ...transfer }: Transfer,
) {
  const { symbol, descriptor, misc } = account;
  const { prepareContractTokenTransfer } = await loadStellarLibrary();
  return prepareContractTokenTransfer({
    ...transfer,
    backendUrl: selectBlockchainUrl(state, symbol) ?? '',
    source: descriptor,
    sequence: misc.stellarSequence,
    contract: token.contract,
    isTestnet: isTestnet(symbol),
  });
}
