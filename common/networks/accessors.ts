// The members of the networks service, each made from what it needs.
import type {
  AddressValidator,
  NamedAddressResolver,
  Network,
  NetworkConfig,
  NetworkIcons,
  NetworkSymbol,
  TokenLogoIdentifiers,
  VectorImage,
} from '@velto-networks/core';
import { networksActions } from './networksSlice';
import type { NetworkModuleRepository } from './repository';

type WithRepository = { networkModuleRepository: NetworkModuleRepository };

export type GetNetworkConfig = (symbol: NetworkSymbol) => NetworkConfig;

export const createGetNetworkConfig =
  ({ networkModuleRepository }: WithRepository): GetNetworkConfig =>
  (symbol) =>
    networkModuleRepository.get(symbol).getNetworkConfig(symbol);

type WithConfigs = WithRepository & { getNetworkConfig: GetNetworkConfig };

const getNetworksOf = ({ networkModuleRepository, getNetworkConfig }: WithConfigs): Network[] =>
  networkModuleRepository
    .getSupportedNetworks()
    .map((symbol) => ({ ...getNetworkConfig(symbol), symbol }));

const compareTexts = (a: string, b: string) => (a === b ? 0 : a < b ? -1 : 1);

/** Mainnets before testnets. */
export const compareByDisplayOrder = (a: Network, b: Network): number =>
  Number(a.testnet) - Number(b.testnet) ||
  compareTexts(a.displayOrder, b.displayOrder) ||
  compareTexts(a.symbol, b.symbol);

export const createGetNetworkConfigs = (needs: WithConfigs) => (): Network[] =>
  getNetworksOf(needs).sort(compareByDisplayOrder);

export const createGetIconPaths =
  ({ networkModuleRepository }: WithRepository) =>
  (symbol: NetworkSymbol): NetworkIcons<string> =>
    networkModuleRepository.get(symbol).icon.getIconPaths(symbol);

export type NetworkIconService = {
  getCryptoIcon: (symbol: string) => VectorImage | undefined;
  hasCryptoIcon: (symbol: string) => boolean;
  hasNetworkIcon: (symbol: string) => boolean;
  getNetworkIcon: (symbol: NetworkSymbol) => VectorImage;
  getTokenLogoIdentifiers: (symbol: string, contract?: string | null) => TokenLogoIdentifiers;
};

export function createNetworkIcon({ networkModuleRepository }: WithRepository): NetworkIconService {
  const { get, isSupportedNetwork } = networkModuleRepository;
  return {
    getCryptoIcon: (symbol) =>
      isSupportedNetwork(symbol) ? get(symbol).icon.getIcons(symbol).coin : undefined,
    hasCryptoIcon: isSupportedNetwork,
    hasNetworkIcon: isSupportedNetwork,
    getNetworkIcon: (symbol) => get(symbol).icon.getIcons(symbol).network,
    getTokenLogoIdentifiers: (symbol, contract) => {
      if (!contract) return [];
      const rule = isSupportedNetwork(symbol)
        ? get(symbol).icon.getTokenLogoIdentifiers?.(symbol, contract)
        : undefined;
      return rule ?? [contract];
    },
  };
}

export const createIsWrappedNativeToken =
  ({ networkModuleRepository: { get, isSupportedNetwork } }: WithRepository) =>
  (symbol: NetworkSymbol, contract?: string): boolean =>
    Boolean(contract) &&
    isSupportedNetwork(symbol) &&
    (get(symbol).isWrappedNativeToken?.(symbol, contract) ?? false);

export const createGetAccountSyncInterval =
  ({ networkModuleRepository }: WithRepository) =>
  (symbol: NetworkSymbol): number =>
    networkModuleRepository.get(symbol).getAccountSyncInterval(symbol);

export function createGetNetworkByCoingeckoId(needs: WithConfigs) {
  const networks = new Map(
    getNetworksOf(needs).flatMap((network) =>
      network.coingeckoId ? [[network.coingeckoId, network] as const] : [],
    ),
  );
  return (id: string): Network | undefined => networks.get(id);
}

export const createAddressValidator = ({
  networkModuleRepository: { get },
}: WithRepository): AddressValidator => ({
  isAddressValid: (address, symbol) => get(symbol).addressValidator.isAddressValid(address, symbol),
  getAddressType: (address, symbol) => get(symbol).addressValidator.getAddressType(address, symbol),
});

/** Whether a name can be typed where an address is asked for. */
export type NamedAddressSupport = { isNameLike: (text: string) => boolean } & (
  | { isSupported: true; resolver: NamedAddressResolver }
  | { isSupported: false; resolver?: undefined }
);

export const createGetNamedAddressSupport =
  ({ networkModuleRepository }: WithRepository) =>
  (symbol?: NetworkSymbol): NamedAddressSupport => {
    const resolver = symbol && networkModuleRepository.get(symbol).namedAddressResolver;
    // Also without support, so that a screen can say why a name isn't taken.
    const isNameLike = (text: string) => resolver?.isNameLike(text) ?? false;
    return symbol && resolver?.supportsNamedAddress(symbol)
      ? { isSupported: true, isNameLike, resolver }
      : { isSupported: false, isNameLike };
  };

export const createLoadNetworkModules =
  ({
    dispatch,
    getNetworkConfigs,
  }: {
    dispatch: (action: ReturnType<typeof networksActions.setNetworks>) => unknown;
    getNetworkConfigs: () => Network[];
  }) =>
  (): void => {
    dispatch(networksActions.setNetworks(getNetworkConfigs()));
  };
