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
