import { useQuery } from '@tanstack/react-query';
import { injectGetNamedAddressSupport } from '@velto-common/networks';
import { useServices } from '@velto-common/redux-utils';
import { commonQueryKeys, SILENT_QUERY_META } from '@velto-common/wallet-constants';
import type { Account } from '@velto-common/wallet-types';
import { getAccountIdentity } from '@velto-common/wallet-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useDebouncedValue } from '@velto-native/hooks';
import type { NetworkSymbol } from '@velto-networks/core';
import { useEffect, useRef } from 'react';

/** "direct" asks for the address behind a name, "reverse" for the name of an address. */
type Direction = 'direct' | 'reverse';

type Lookup = { isFetching: boolean; isSuccess: boolean; isError: boolean };

export const getSettledResolveDirection = ({
  mode,
  isFetching,
  isSuccess,
  isError,
}: Lookup & { mode?: Direction }): Direction | undefined =>
  !isFetching && (isSuccess || isError) ? mode : undefined;

/** Tells how names are used: once for each direction, and nothing about the name. */
export function useReportEnsResolutionToAnalytics({
  symbol,
  ...lookup
}: Lookup & { symbol?: NetworkSymbol; mode?: Direction }): void {
  const { analytics } = useServices(injectNativeAnalytics);
  const reported = useRef<Direction[]>([]);
  const direction = getSettledResolveDirection(lookup);
  useEffect(() => {
    if (!symbol || !direction || reported.current.includes(direction)) return;
    reported.current.push(direction);
    analytics.report({
      type: events.sendEnsResolutionEvent.name,
      payload: { assetSymbol: symbol, direction },
    });
  }, [analytics, symbol, direction]);
}

/**
 * What the network's names say about a typed recipient. An answer belongs to the text that was asked
 * about: for another one there is none yet.
 */
export function useNameLookup(text: string, account: Account) {
  const { symbol } = account;
  const { getNamedAddressSupport } = useServices(injectGetNamedAddressSupport);
  const { isSupported, isNameLike, resolver } = getNamedAddressSupport(symbol);
  const asked = useDebouncedValue(text);
  const mode: Direction = isNameLike(asked) ? 'direct' : 'reverse';
  const { data, isFetching, isSuccess, isError } = useQuery({
    queryKey: [...commonQueryKeys.resolveNamedAddress(asked, symbol), mode],
    enabled: isSupported && (mode === 'direct' || /^0x[0-9a-f]{40}$/i.test(asked)),
    // An address may change hands: each visit asks anew.
    gcTime: 0,
    retry: false,
    // Waiting for a network that is gone would look like waiting for the answer.
    networkMode: 'always',
    meta: SILENT_QUERY_META,
    queryFn: async () => {
      const options = { identity: getAccountIdentity(account) };
      const answer =
        mode === 'direct'
          ? await resolver?.resolveNamedAddress(asked, symbol, options)
          : await resolver?.reverseResolveAddress(asked, symbol, options);
      return answer ?? null;
    },
  });
  useReportEnsResolutionToAnalytics({ symbol, mode, isFetching, isSuccess, isError });

  const isName = isSupported && isNameLike(text);
  const isCurrent = asked === text && !isFetching;
  return {
    isName,
    isResolving: isName && !isCurrent,
    /** Null: nobody has this name, or nobody could tell. */
    resolvedAddress: isName && isCurrent ? (data ?? null) : undefined,
    primaryName: !isName && isCurrent ? (data ?? undefined) : undefined,
  };
}
