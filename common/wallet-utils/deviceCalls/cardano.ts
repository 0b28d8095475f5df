import { CardanoAddressType, CardanoDerivationType } from '@korvel/messages';
import type { Account } from '@velto-common/wallet-types';
import type { AccountType, NetworkSymbol } from '@velto-networks/core';

// The mainnet is the only Cardano network here.
const MAINNET_PROTOCOL_MAGIC = 764824073;
const MAINNET_NETWORK_ID = 1;

export const getProtocolMagic = (_symbol: NetworkSymbol): number => MAINNET_PROTOCOL_MAGIC;
export const getNetworkId = (): number => MAINNET_NETWORK_ID;

/** How the recovery words become the first key: the paths of these accounts are the same. */
export function getDerivationType(accountType: AccountType): number {
  const { LEDGER, ICARUS, ICARUS_KORVEL } = CardanoDerivationType;
  if (accountType === 'ledger') return LEDGER;
  return accountType === 'legacy' ? ICARUS_KORVEL : ICARUS;
}

type IndexedAccount = Pick<Account, 'index'>;

export const getStakingPath = ({ index }: IndexedAccount): string => `m/1852'/1815'/${index}'/2/0`;

export function getAddressParameters(account: IndexedAccount, path: string) {
  const { REWARD, BASE } = CardanoAddressType;
  const stakingPath = getStakingPath(account);
  return path === stakingPath
    ? { addressType: REWARD, stakingPath }
    : { addressType: BASE, path, stakingPath };
}
