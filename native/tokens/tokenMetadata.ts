import type { Account } from '@velto-common/wallet-types';
import { toTokenAddress } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';

/** What the app knows of a token. Texts come from many places, and not all of them are honest. */
export type TokenMetadata = {
  /** Compared exactly: on some networks letter case tells tokens apart. */
  contract: string;
  name?: string;
  symbol?: string;
  decimals?: number;
  standard?: string;
  isRecognized?: true;
};

type TokenRecord = { contract: string; isRecognized?: boolean } & {
  [Field in 'name' | 'symbol' | 'decimals' | 'standard']?: TokenMetadata[Field] | null;
};

/** One layer of what is known about the tokens of a network. */
export type TokenMetadataSource = {
  networkSymbol: NetworkSymbol;
  tokens: readonly TokenRecord[];
};

export type TokensByContract = ReadonlyMap<string, TokenMetadata>;
export type TokenTable = ReadonlyMap<NetworkSymbol, TokensByContract>;

/** Field by field: a value of the upper layer wins, what it lacks shows through from below. */
function layer(above: TokenRecord, below: TokenMetadata | undefined): TokenMetadata {
  const merged: TokenMetadata = { contract: above.contract };
  const name = above.name ?? below?.name;
  const symbol = above.symbol ?? below?.symbol;
  const decimals = above.decimals ?? below?.decimals;
  const standard = above.standard ?? below?.standard;
  if (name !== undefined) merged.name = name;
  if (symbol !== undefined) merged.symbol = symbol;
  if (decimals !== undefined) merged.decimals = decimals;
  if (standard !== undefined) merged.standard = standard;
  if (above.isRecognized || below?.isRecognized) merged.isRecognized = true;
  return merged;
}

type Layers = { sources: readonly TokenMetadataSource[]; parentTokensByNetwork: TokenTable };

/** The first source is the uppermost layer; what the parent knows lies below all of them. */
export function consolidateTokenMetadata({ sources, parentTokensByNetwork }: Layers): TokenTable {
  const fresh = new Map<NetworkSymbol, Map<string, TokenMetadata>>();
  for (const { networkSymbol, tokens } of [...sources].reverse()) {
    const known = fresh.get(networkSymbol) ?? new Map(parentTokensByNetwork.get(networkSymbol));
    fresh.set(networkSymbol, known);
    for (const token of [...tokens].reverse()) {
      known.set(token.contract, layer(token, known.get(token.contract)));
    }
  }
  return new Map<NetworkSymbol, TokensByContract>([...parentTokensByNetwork, ...fresh]);
}

export const accountsToTokenMetadataSources = (
  accounts: readonly Account[],
): TokenMetadataSource[] =>
  accounts.map(({ symbol, tokens = [] }) => ({
    networkSymbol: symbol,
    tokens: tokens.map((token) => ({ ...token, contract: toTokenAddress(token.contract) })),
  }));
