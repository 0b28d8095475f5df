import type { NetworkModule, NetworkSymbol } from '@velto-networks/core';

export type NetworkModuleRepository = {
  /** The module that owns the symbol; fails when none does. */
  get: (symbol: NetworkSymbol) => NetworkModule;
  getSupportedNetworks: () => readonly NetworkSymbol[];
  isSupportedNetwork: (symbol: string) => symbol is NetworkSymbol;
};

export function createNetworkModuleRepository({
  networkModules,
}: {
  networkModules: readonly NetworkModule[];
}): NetworkModuleRepository {
  const modules = new Map<string, NetworkModule>(
    networkModules.flatMap((module) =>
      module.getSupportedNetworks().map((symbol) => [symbol, module] as const),
    ),
  );
  const supportedNetworks = [...modules.keys()] as NetworkSymbol[];

  return {
    get: (symbol) => {
      const module = modules.get(symbol);
      if (!module) throw new Error(`Network module for ${symbol} is not registered.`);
      return module;
    },
    getSupportedNetworks: () => supportedNetworks,
    isSupportedNetwork: (symbol): symbol is NetworkSymbol => modules.has(symbol),
  };
}
