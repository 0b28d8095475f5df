import type { LinkAccountInfo, LinkTokenInfo } from '@korvel/blockchain-link-types';
import { BigNumber } from '@korvel/utils';
import type { Account, AccountToken } from '@velto-common/wallet-types';
import {
  enhanceTokens,
  getAccountSpecific,
  isDirectRpcBackendType,
} from '@velto-common/wallet-utils';

const byContract = (tokens: readonly AccountToken[]) =>
  new Map(tokens.map((token) => [token.contract.toLowerCase(), token.balance]));

export function haveTokenBalancesChanged(
  freshTokens: readonly LinkTokenInfo[] | undefined,
  storedTokens: readonly AccountToken[] | undefined,
): boolean {
  const fresh = byContract(enhanceTokens(freshTokens));
  const stored = byContract(storedTokens ?? []);
  return (
    [...fresh].some(([contract, balance]) => stored.get(contract) !== balance) ||
    [...stored].some(
      ([contract, balance]) => !fresh.has(contract) && new BigNumber(balance || 0).gt(0),
    )
  );
}

/** Fewer are searched again after each start of the app. */
const BLOCKS_TO_NOTE = 5000;

const differ = (a: unknown, b: unknown) => JSON.stringify(a) !== JSON.stringify(b);

function isSpecificOutdated(account: Account, accountInfo: LinkAccountInfo): boolean {
  // Fresh data takes the form in which it would be stored: a missing nonce equals a stored "0".
  const fresh = getAccountSpecific({ accountInfo, networkType: account.networkType });
  const hasBalanceChanged = account.balance !== accountInfo.balance;
  if (account.networkType === 'ripple' && fresh.networkType === 'ripple')
    return (
      hasBalanceChanged ||
      account.misc.sequence !== fresh.misc.sequence ||
      account.misc.reserve !== fresh.misc.reserve
    );
  if (account.networkType === 'stellar' && fresh.networkType === 'stellar')
    return (
      hasBalanceChanged ||
      account.misc.stellarSequence !== fresh.misc.stellarSequence ||
      account.misc.reserve !== fresh.misc.reserve ||
      differ(account.tokens ?? [], enhanceTokens(accountInfo.tokens))
    );
  if (account.networkType === 'ethereum' && fresh.networkType === 'ethereum')
    return (
      hasBalanceChanged ||
      account.misc.nonce !== fresh.misc.nonce ||
      differ(account.misc.stakingPools, fresh.misc.stakingPools) ||
      // An indexer counts token transfers as transactions, a node doesn't.
      (isDirectRpcBackendType(account.backendType) &&
        (accountInfo.history.total === -1 ||
          Math.abs((fresh.misc.historySearchedTo ?? 0) - (account.misc.historySearchedTo ?? 0)) >
            BLOCKS_TO_NOTE ||
          haveTokenBalancesChanged(accountInfo.tokens, account.tokens)))
    );
  if (account.networkType === 'cardano') {
    const staking = accountInfo.misc?.staking;
    if (!staking) return false;
    const stored = account.misc.staking;
    return (
      stored.isActive !== staking.isActive ||
      stored.rewards !== staking.rewards ||
      stored.poolId !== staking.poolId ||
      stored.drep?.drep_id !== staking.drep?.drep_id ||
      stored.drep?.active !== staking.drep?.active ||
      stored.drep?.active_epoch !== staking.drep?.active_epoch
    );
  }
  if (account.networkType === 'solana')
    return (
      account.history.txids?.[0] !== accountInfo.history.txids?.[0] ||
      account.misc.solEpoch !== accountInfo.misc?.solEpoch ||
      (account.tokens?.length ?? 0) !== (accountInfo.tokens?.length ?? 0)
    );
  if (account.networkType === 'tron')
    return hasBalanceChanged || differ(account.misc.tronResources, accountInfo.misc?.tronResources);
  return false;
}

/** Whether a fresh answer tells anything that the stored account doesn't know. */
export function isAccountOutdated(account: Account, accountInfo: LinkAccountInfo): boolean {
  const [stored, fresh] = [account.history, accountInfo.history];
  const haveTransactionsChanged =
    typeof fresh.addrTxCount === 'number'
      ? fresh.addrTxCount !== stored.addrTxCount
      : fresh.total !== stored.total;
  return (
    haveTransactionsChanged ||
    fresh.unconfirmed !== stored.unconfirmed ||
    isSpecificOutdated(account, accountInfo)
  );
}
