import type { LinkTransaction } from '@korvel/blockchain-link-types';
import { PAGING } from '@korvel/connect';
import type { Account, AccountTransaction, RbfParams } from '@velto-common/wallet-types';
import type { NetworkType } from '@velto-networks/core';
import { hasNetworkFeatures, isEvmNetwork } from '../accounts/accounts';
import { fromWei } from '../evm/units';
import { isPending, isSignedByAccount } from '../transactions/transactions';

type Confirmable = Partial<Pick<AccountTransaction, 'blockHeight' | 'solanaSpecific'>>;

/** How the account can replace its pending transaction by one with a higher fee, if it can. */
export function getRbfParams(
  transaction: Pick<LinkTransaction, 'txid' | 'type' | 'fee' | 'rbf' | 'details'> &
    Confirmable &
    Pick<LinkTransaction, 'ethereumSpecific'>,
  account: Account,
): RbfParams | undefined {
  const { txid, type, fee, rbf, ethereumSpecific } = transaction;
  const isOwn = type !== 'recv' && type !== 'joint';
  if (!isPending(transaction) || !isOwn) return undefined;
  if (account.networkType === 'bitcoin')
    return rbf && hasNetworkFeatures(account, 'rbf')
      ? { type: 'bitcoin', txid, baseFee: Number(fee) }
      : undefined;
  const isSigned = isSignedByAccount({ ...transaction, descriptor: account.descriptor });
  if (account.networkType !== 'ethereum' || !isSigned || !ethereumSpecific) return undefined;

  const { nonce, gasPrice, maxFeePerGas, maxPriorityFeePerGas } = ethereumSpecific;
  if (typeof nonce !== 'number') return undefined;
  const toGwei = (wei?: string) => (wei ? fromWei(wei).toGwei() : undefined);
  return {
    type: 'ethereum',
    txid,
    ethereumNonce: nonce,
    ...(maxFeePerGas
      ? {
          maxFeePerGas: toGwei(maxFeePerGas),
          maxPriorityFeePerGas: toGwei(maxPriorityFeePerGas),
        }
      : { gasPrice: toGwei(gasPrice) }),
  };
}

/** A backend's transaction as the account keeps it. */
export function enhanceTransaction(
  transaction: LinkTransaction & Partial<AccountTransaction>,
  account: Account,
): AccountTransaction {
  const isReplaceable = isPending(transaction) && transaction.rbf === true;
  const keepsSymbols = isEvmNetwork(account.symbol);
  return {
    descriptor: account.descriptor,
    deviceState: account.deviceState,
    symbol: account.symbol,
    ...transaction,
    tokens: transaction.tokens.map((token) =>
      token.symbol && !keepsSymbols ? { ...token, symbol: token.symbol.toUpperCase() } : token,
    ),
    rbfParams: getRbfParams(transaction, account),
    // The raw form is needed to replace the transaction, and large.
    hex: isReplaceable ? transaction.hex : undefined,
  };
}

/** How many transactions a page of history has. */
export function getTxsPerPage(networkType: NetworkType): number {
  if (networkType === 'cardano') return PAGING.CARDANO_TXS_PER_PAGE;
  return networkType === 'solana' ? PAGING.SOLANA_TXS_PER_PAGE : PAGING.DEFAULT_TXS_PER_PAGE;
}
