import { useSelector } from '@velto-common/redux-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { selectTokenByNetworkAndContract } from './selectors';
import {
  consolidateTokenMetadata,
  type TokenMetadata,
  type TokenMetadataSource,
  type TokenTable,
} from './tokenMetadata';

type TokenMetadataContextValue = {
  sources: readonly TokenMetadataSource[];
  tokensByNetwork: TokenTable;
};

export const TokenMetadataContext = createContext<TokenMetadataContextValue>({
  sources: [],
  tokensByNetwork: new Map(),
});

type TokenMetadataProviderProps = {
  /** The same list as long as its contents are the same: a new one builds the table anew. */
  sources: readonly TokenMetadataSource[];
  children?: ReactNode;
};

/** Says what a screen knows of tokens, over what the screens around it know. */
export function TokenMetadataProvider({ sources, children }: TokenMetadataProviderProps) {
  const parent = useContext(TokenMetadataContext);
  const tokensByNetwork = useMemo(
    () => consolidateTokenMetadata({ sources, parentTokensByNetwork: parent.tokensByNetwork }),
    [sources, parent.tokensByNetwork],
  );
  const published = useMemo(
    () => [...new Set([...sources, ...parent.sources])],
    [sources, parent.sources],
  );
  const value = useMemo(
    () => ({ sources: published, tokensByNetwork }),
    [published, tokensByNetwork],
  );
  return <TokenMetadataContext.Provider value={value}>{children}</TokenMetadataContext.Provider>;
}

/** For a sheet: it is drawn outside of the screen that opens it, and takes the sources along. */
export const useTokenMetadataSources = () => useContext(TokenMetadataContext).sources;

export function useTokenMetadata(
  networkSymbol: NetworkSymbol,
  contract: string | null | undefined,
): (Omit<TokenMetadata, 'isRecognized'> & { isRecognized?: boolean }) | null {
  const { tokensByNetwork } = useContext(TokenMetadataContext);
  const known = contract ? tokensByNetwork.get(networkSymbol)?.get(contract) : undefined;
  const ofAccount = useSelector((state) =>
    known || !contract ? null : selectTokenByNetworkAndContract(state, networkSymbol, contract),
  );
  return known ?? ofAccount;
}
