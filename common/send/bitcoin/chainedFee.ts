import { BigNumber } from '@korvel/utils';
import type { ChainedTransactions } from '@velto-common/wallet-types';

/** Nodes take a replacement only if it pays more than all that it throws out of their memory. */
export const calculateChainedTransactionsFeeForRbf = ({
  chainedTxs,
}: {
  chainedTxs?: ChainedTransactions;
}): number =>
  [...(chainedTxs?.own ?? []), ...(chainedTxs?.others ?? [])]
    .reduce((sum, { fee }) => sum.plus(fee), new BigNumber(0))
    .toNumber();
