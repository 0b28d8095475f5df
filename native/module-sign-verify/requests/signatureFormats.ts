import { getNetwork } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';

export const MAX_LENGTH_MESSAGE = 1024;
export const MAX_LENGTH_SIGNATURE = 255;

/** The plain ones are what most wallets write and read. */
export type SignatureFormat = 'plain' | 'electrum' | 'cose';

/** Where an address has a script of its own, wallets don't agree on how a signature names it. */
export const getHasSelectableSignatureFormat = ({
  networkType,
  accountType,
  symbol,
}: Pick<Account, 'networkType' | 'accountType' | 'symbol'>): boolean =>
  networkType === 'bitcoin' &&
  accountType !== 'legacy' &&
  Object.keys(getNetwork(symbol).accountTypes).length > 0;

export function getSignatureFormats(account: Account): SignatureFormat[] {
  if (account.networkType === 'cardano') return ['plain', 'cose'];
  return getHasSelectableSignatureFormat(account) ? ['plain', 'electrum'] : ['plain'];
}

/** No device checks those of Cardano. */
export const isVerifySupported = ({ networkType }: Pick<Account, 'networkType'>): boolean =>
  networkType === 'bitcoin' || networkType === 'ethereum';
