// What a Stellar account could hold. It has to ask the ledger for each token before it receives any.
import { selectAccountByKey } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import {
  getStellarInactiveTokens,
  type InactiveStellarToken,
} from '@velto-common/token-definitions';
import type { AccountKey } from '@velto-common/wallet-types';
import { toTokenAddress } from '@velto-common/wallet-utils';
import { Text } from '@velto-native/atoms';
import { TokenIcon, type TokenMetadataSource, TokenName } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import { useCallback, useEffect, useState } from 'react';
import { AccountRow } from '../rowContents';

export const stellarTokensToTokenMetadataSources = (
  networkSymbol: NetworkSymbol,
  tokens: TokenMetadataSource['tokens'],
): TokenMetadataSource[] => [
  {
    networkSymbol,
    tokens: tokens.map((token) => ({ ...token, contract: toTokenAddress(token.contract) })),
  },
];

type InactiveTokens =
  | { status: 'loading' | 'failed'; tokens: readonly InactiveStellarToken[] }
  | { status: 'ready'; tokens: readonly InactiveStellarToken[] };

const NO_TOKENS: readonly InactiveStellarToken[] = [];

export function useInactiveStellarTokens(accountKey: AccountKey) {
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const [attempt, setAttempt] = useState(0);
  const [state, setState] = useState<InactiveTokens>({ status: 'loading', tokens: NO_TOKENS });
  const heldContracts = account?.tokens?.map(({ contract }) => contract).join();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new balance changes nothing here
  useEffect(() => {
    if (!account) return;
    let isWanted = true;
    setState(({ tokens }) => ({ status: 'loading', tokens }));
    getStellarInactiveTokens(account).then(
      (tokens) => isWanted && setState({ status: 'ready', tokens }),
      () => isWanted && setState({ status: 'failed', tokens: NO_TOKENS }),
    );
    return () => {
      isWanted = false; // the answer to an older question
    };
  }, [account?.key, heldContracts, attempt]);

  const retry = useCallback(() => setAttempt((count) => count + 1), []);
  return { ...state, retry };
}

type InactiveTokenListItemProps = {
  networkSymbol: NetworkSymbol;
  token: InactiveStellarToken;
  onPress: () => void;
};

/** Its home page tells apart what shares a name. */
export const InactiveTokenListItem = ({
  networkSymbol,
  token: { contract, symbol, homeDomain },
  onPress,
}: InactiveTokenListItemProps) => (
  <AccountRow
    icon={<TokenIcon networkSymbol={networkSymbol} contractAddress={contract} />}
    trailing={
      <Text variant="body-sm" color="contentSecondary">
        {symbol}
      </Text>
    }
    onPress={onPress}
    testID={`@stellar-token/inactive/${contract}`}
  >
    <TokenName
      networkSymbol={networkSymbol}
      contractAddress={contract}
      variant="body-md-strong"
      numberOfLines={2}
    />
    {homeDomain && (
      <Text variant="body-sm" color="contentSecondary" numberOfLines={1}>
        {homeDomain}
      </Text>
    )}
  </AccountRow>
);
