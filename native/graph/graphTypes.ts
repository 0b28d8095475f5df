import type { BigNumber } from '@korvel/utils';
import type { AccountBackendType, AccountKey } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';

/** An account as its history is looked up. */
export type GraphAccountItem = {
  symbol: NetworkSymbol;
  backendType?: AccountBackendType;
  descriptor: string;
  accountKey: AccountKey;
  identity?: string;
  /** How many unused addresses in a row the user has coins looked for behind, where he has chosen that. */
  gap?: number;
  /** Leaves the network's own coin out, for the graph of a token. */
  hideMainAccount: boolean;
  /** The contracts of the tokens that count. */
  tokensFilter: readonly string[];
  /** What is staked counts, too, so that staking moves nothing. */
  hasStakes?: boolean;
};

/** Without a start it reaches back to the first movement. */
export type GraphTimeFrame = { startOfTimeFrameDate: Date | null; endOfTimeFrameDate: Date };

/** What was owned at that moment, in the base currency. */
export type GraphPoint = { date: Date; value: number };

/** What an account did at one moment. Coins are in the smallest unit, tokens in whole ones. */
export type BalanceMovement = {
  /** Unix seconds. */
  time: number;
  txs: number;
  received: BigNumber;
  sent: BigNumber;
  /** The part of both that went from the account to itself. */
  sentToSelf: BigNumber;
};

export type AccountMovementHistory = {
  main: BalanceMovement[];
  tokens: Record<string, BalanceMovement[]>;
};

/** What the account held right before the movements of that moment. */
export type CryptoBalancePoint = { time: number; cryptoBalance: string };

/** Marks on the line of an account when something came or went. Amounts are those of a movement. */
export type GraphMovementEvent = {
  date: Date;
  received: BigNumber;
  sent: BigNumber;
  symbol: NetworkSymbol;
  /** Of the token that moved; without it the network's coin did. */
  contract?: string;
};
