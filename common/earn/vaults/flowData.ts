import type { YieldOpportunity } from '@velto-common/earn-staking-api';
import type { Account } from '@velto-common/wallet-types';

export type YieldFlowToken = { contractAddress: string; symbol: string; decimals: number };

/** Whom and what a flow is about: it keeps the vault with which it began. */
export type YieldFlowData = {
  account: Account;
  vault: YieldOpportunity;
  /** What is deposited. */
  token: YieldFlowToken;
  /** The vault's shares. */
  receiptToken: YieldFlowToken;
};
