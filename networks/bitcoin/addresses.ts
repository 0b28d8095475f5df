import { bytesToHex } from '@korvel/utils';
import { networks, tryAddressToScript } from '@korvel/utxo';
import {
  type AddressType,
  type AddressValidator,
  addressType,
  type BitcoinNetworkSymbol,
} from '@velto-networks/core';

const addressNetworks = {
  btc: networks.bitcoin,
  test: networks.testnet,
  regtest: networks.regtest,
  ltc: networks.litecoin,
  doge: networks.dogecoin,
  zec: networks.zcash,
  bch: networks.bitcoinCash,
} satisfies Record<BitcoinNetworkSymbol, unknown>;

// What an address pays to is told by its output script alone.
const scripts: [RegExp, AddressType][] = [
  [/^76a914.{40}88ac$/, addressType.P2PKH],
  [/^a914.{40}87$/, addressType.P2SH],
  [/^0014.{40}$/, addressType.P2WPKH],
  [/^0020.{64}$/, addressType.P2WSH],
  [/^5120.{64}$/, addressType.P2TR],
];

const readAddress = (address: string, symbol: string) =>
  tryAddressToScript(address, addressNetworks[symbol as BitcoinNetworkSymbol]);

/** The same code makes the outputs of a transaction: an address that is valid here can be paid. */
export const bitcoinValidator: AddressValidator = {
  isAddressValid: (address, symbol) => readAddress(address, symbol) !== undefined,
  getAddressType: (address, symbol) => {
    const script = readAddress(address, symbol);
    if (!script) return undefined;
    const hex = bytesToHex(script);
    return scripts.find(([pattern]) => pattern.test(hex))?.[1] ?? addressType.ADDRESS;
  },
};
