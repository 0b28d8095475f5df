import type { YieldOpportunity } from '@velto-common/earn-staking-api';
import type { Account } from '@velto-common/wallet-types';

export type YieldFlowToken = { contractAddress: string; symbol: string; decimals: number };

/** A flow keeps the account and the vault with which it began. */
export type YieldFlowData = {
  account: Account;
  vault: YieldOpportunity;
  /** This token is deposited. */
  token: YieldFlowToken;
  /** These are the vault's shares. */
  receiptToken: YieldFlowToken;
};
