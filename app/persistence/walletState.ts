import type { Account, AccountTransaction } from '@velto-common/wallet-types';

/** What the storage knows of the wallet's state. */
export type WalletState = {
  accounts: Account[];
  transactions: {
    transactions: Record<string, AccountTransaction[]>;
    phishing?: Record<string, unknown>;
    fetchStatusDetail?: Record<string, unknown>;
  };
  /** By account, the earn opportunities that the user has confirmed. */
  earnOnboarding?: Record<string, string[]>;
};

export type BlockchainNetworkState = {
  connected: boolean;
  blockHash: string;
  blockHeight: number;
  version: string;
  /** The kind of backend and the servers that the user has chosen. */
  backends: Record<string, unknown>;
};
