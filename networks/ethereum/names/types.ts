import type { NamedAddressResolver, NetworkSymbol } from '@velto-networks/core';

type Answer<T> = { success: true; payload: T } | { success: false; error: { message: string } };

/** What names need of the device-connect library. No device takes part in it. */
export type NameResolutionConnect = {
  blockchainEvmRpcCall: (parameters: {
    coin: NetworkSymbol;
    identity?: string;
    from: string;
    to: string;
    data: string;
  }) => Promise<Answer<{ data: string }>>;
  getAccountInfo: (parameters: {
    descriptor: string;
    coin: NetworkSymbol;
    identity?: string;
    details: 'basic';
  }) => Promise<Answer<{ descriptor: string }>>;
};

export type NameDependencies = { getKorvelConnect: () => NameResolutionConnect };

export type ResolveNamedAddress = NamedAddressResolver['resolveNamedAddress'];
export type ReverseResolveAddress = NamedAddressResolver['reverseResolveAddress'];
