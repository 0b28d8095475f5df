import type { NetworkConfig, NetworkSymbol } from './records';

/** Kinds of addresses: which of them an address is decides, for bitcoin, how it is spent. */
export const addressType = {
  /** The plain address of an account. */
  ADDRESS: 'address',
  P2PKH: 'p2pkh',
  P2SH: 'p2sh',
  P2WPKH: 'p2wpkh',
  P2WSH: 'p2wsh',
  P2TR: 'p2tr',
} as const;
export type AddressType = (typeof addressType)[keyof typeof addressType];

export type AddressValidator = {
  isAddressValid: (address: string, symbol: NetworkSymbol) => boolean;
  getAddressType: (address: string, symbol: NetworkSymbol) => AddressType | undefined;
};

/** The text of an SVG image of 32 by 32, to be drawn as it is. */
export type VectorImage = string;
/** `coin` is the coin's own picture, `network` that of the network it runs on. */
export type NetworkIcons<T = VectorImage> = { coin: T; network: T };

export type TokenLogoIdentifiers = string[] | Promise<string[]>;

export type NetworkAssets = {
  getIcons: (symbol: NetworkSymbol) => NetworkIcons;
  /** The files of the two pictures, below the folder `networks`. */
  getIconPaths: (symbol: NetworkSymbol) => NetworkIcons<string>;
  /** Under which ids a token's logo is published. */
  getTokenLogoIdentifiers?: (
    symbol: NetworkSymbol,
    contract: string,
  ) => TokenLogoIdentifiers | undefined;
};

export type ResolveOptions = { identity?: string };

export type NamedAddressResolver = {
  supportsNamedAddress: (symbol: NetworkSymbol) => boolean;
  isNameLike: (text: string) => boolean;
  resolveNamedAddress: (
    name: string,
    coin: NetworkSymbol,
    options?: ResolveOptions,
  ) => Promise<string | undefined>;
  reverseResolveAddress: (
    address: string,
    coin: NetworkSymbol,
    options?: ResolveOptions,
  ) => Promise<string | undefined>;
};

export type NetworkModuleParts = {
  icon: NetworkAssets;
  addressValidator: AddressValidator;
  namedAddressResolver?: NamedAddressResolver;
  isWrappedNativeToken?: (symbol: NetworkSymbol, contract?: string) => boolean;
  getNetworkConfig: (symbol: NetworkSymbol) => NetworkConfig;
  getAccountSyncInterval: (symbol: NetworkSymbol) => number;
};

/** All that the app knows of one chain family. */
export type NetworkModule = NetworkModuleParts & {
  getSupportedNetworks: () => readonly NetworkSymbol[];
};

export const createNetworkModule = (
  symbols: readonly NetworkSymbol[],
  parts: NetworkModuleParts,
): NetworkModule => ({ ...parts, getSupportedNetworks: () => symbols });
