import { getNetworkType } from '@velto-common/wallet-config';
import { isAddressBasedNetwork } from '@velto-common/wallet-utils';
import type { AddressValidator, NetworkSymbol } from '@velto-networks/core';

const TESTNET_PREFIXES = ['tpub', 'upub', 'vpub', 'Upub', 'Vpub'];

/** Keys and addresses of that length have figures or capitals. The field leaves out what is between words. */
export function areRecoveryWords(text = ''): boolean {
  const letters = text.replace(/\s/g, '').slice(1); // keyboards like to begin with a capital
  return letters.length >= 29 && !/\d/.test(letters) && letters === letters.toLowerCase();
}

type Entry = {
  xpubAddress: string;
  networkSymbol: NetworkSymbol;
  addressValidator: Pick<AddressValidator, 'isAddressValid'>;
};

/** What is wrong with the text where a key is wanted, as far as its looks tell. */
export function judgeKey({
  xpubAddress,
  networkSymbol,
  addressValidator,
}: Entry): 'xpub' | 'address' | undefined {
  // A key may have its origin in front: "[fingerprint/path]".
  const key = xpubAddress.slice(xpubAddress.indexOf(']') + 1);
  if (networkSymbol === 'btc' && TESTNET_PREFIXES.some((prefix) => key.startsWith(prefix)))
    return 'xpub';
  if (!xpubAddress || isAddressBasedNetwork(getNetworkType(networkSymbol))) return undefined;
  return addressValidator.isAddressValid(xpubAddress, networkSymbol) ? 'address' : undefined;
}
