// What becomes of an account when its backend has answered.
import {
  type LinkAccountInfo,
  type LinkTokenInfo,
  NON_DELEGATED_CARDANO_STAKING_INFO,
} from '@korvel/blockchain-link-types';
import type { Account, AccountSpecific, AccountToken } from '@velto-common/wallet-types';
import type { NetworkType } from '@velto-networks/core';

import { convertAmountSubunitsToUnits } from '../amounts/amounts';

/** Not on EVM networks, where tokens such as "stETH" are written as their makers do. */
export const shouldUppercaseTokenSymbol = ({
  symbol,
  standard,
}: Pick<AccountToken, 'symbol' | 'standard'>): boolean =>
  Boolean(symbol) && !/^(?:ERC|BEP)/i.test(standard);

/** Tokens of a backend's answer as accounts keep them: named, with balances in whole tokens. */
export const enhanceTokens = (tokens: readonly LinkTokenInfo[] = []): AccountToken[] =>
  tokens.map((token) => {
    const symbol = token.symbol || token.contract;
    return {
      ...token,
      name: token.name || symbol,
      symbol: shouldUppercaseTokenSymbol(token) ? symbol.toUpperCase() : symbol,
      balance: convertAmountSubunitsToUnits(token.balance || 0, token.decimals),
    };
  });

export type HistoryMark = Pick<LinkAccountInfo, 'marker' | 'stellarCursor'>;

/** Where the history goes on behind what is stored, for a backend that counts no pages. */
export const getHistoryMark = (account: Account): HistoryMark => ({
  marker: account.networkType === 'ripple' ? account.marker : undefined,
  stellarCursor: account.networkType === 'stellar' ? account.stellarCursor : undefined,
});

/** The part of an account that only its chain family has. */
export function getAccountSpecific({
  accountInfo,
  networkType,
  storedAccount,
}: {
  accountInfo: Pick<LinkAccountInfo, 'misc' | 'page' | 'marker' | 'stellarCursor'>;
  networkType: NetworkType;
  storedAccount?: Account;
}): AccountSpecific {
  const { misc = {}, page, marker, stellarCursor } = accountInfo;
  // What a family lacks is named all the same, so that nothing of an older answer stays behind.
  const none = { marker: undefined, stellarCursor: undefined, page: undefined };
  switch (networkType) {
    case 'ripple':
      return {
        ...none,
        networkType,
        misc: { sequence: misc.sequence ?? 0, reserve: misc.reserve ?? '0' },
        marker,
      };
    case 'ethereum':
      return { ...none, networkType, misc: { ...misc, nonce: misc.nonce ?? '0' }, page };
    case 'cardano': {
      const stored = storedAccount?.networkType === 'cardano' ? storedAccount.misc.staking : null;
      const staking = misc.staking ?? stored ?? NON_DELEGATED_CARDANO_STAKING_INFO;
      return { ...none, networkType, misc: { staking }, page };
    }
    case 'solana': {
      const { rent, solEpoch, owner } = misc;
      // A node that searches for no stake tells of none, and what the user has staked is still there.
      const stored = storedAccount?.networkType === 'solana' ? storedAccount.misc : undefined;
      const { solStakingAccounts, solExternalStakingAccounts } = misc.solStakingAccounts
        ? misc
        : (stored ?? {});
      return {
        ...none,
        networkType,
        misc: { rent, solStakingAccounts, solExternalStakingAccounts, solEpoch, owner },
        page,
      };
    }
    case 'stellar':
      return {
        ...none,
        networkType,
        misc: {
          stellarSequence: misc.stellarSequence ?? '0',
          baseReserve: misc.baseReserve ?? '0',
          reserve: misc.reserve ?? '0',
          ...(misc.stellarUnreadableContracts && {
            stellarUnreadableContracts: misc.stellarUnreadableContracts,
          }),
        },
        stellarCursor,
      };
    case 'tron':
      return { ...none, networkType, misc: { ...misc }, page };
    default:
      return { ...none, networkType: 'bitcoin', misc: undefined, page };
  }
}
