// Transactions of the stake program are built against the node itself, which knows each stake account.
import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import type { SolanaStakeTxResult } from '@korvel/solana';
import { loadSolanaLibrary } from '@korvel/solana/loader';
import type { Account, FeeLevel, StakeType } from '@velto-common/wallet-types';
import { getAccountIdentity } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';

/** Answers nothing while no node of the network can be reached. */
export async function getSolanaBlockchainUrl(account: Account): Promise<string | undefined> {
  const answer = await getKorvelConnect().blockchainGetInfo({
    coin: asCoinSymbol(account.symbol),
    identity: getAccountIdentity(account),
  });
  return answer.success ? answer.payload.url : undefined;
}

type SolanaStakeRequest = {
  from: string;
  symbol: NetworkSymbol;
  /** The amount is in whole SOL. */
  amount: string;
  stakeType: StakeType;
  blockchainUrl: string;
  /** Browsers and phones name themselves. */
  userAgent?: string;
  estimatedFee?: Partial<Pick<FeeLevel, 'feePerTx' | 'feePerUnit' | 'feeLimit'>>;
  source?: string;
};

export async function prepareSolanaStakeTxData({
  stakeType,
  blockchainUrl,
  userAgent,
  ...request
}: SolanaStakeRequest): Promise<SolanaStakeTxResult | undefined> {
  const library = await loadSolanaLibrary();
  const connection = library.selectSolanaConnection(blockchainUrl, userAgent);
  const { from, estimatedFee, symbol } = request;
  switch (stakeType) {
    case 'stake': {
      const validator = library.selectSolanaValidator(symbol);
      return validator
        ? library.prepareStakeSolTx({ ...request, connection, validator })
        : undefined;
    }
    case 'unstake':
      return library.prepareUnstakeSolTx({ ...request, connection });
    case 'claim':
      return library.prepareClaimSolTx({ from, connection, estimatedFee });
    default:
      return undefined;
  }
}
