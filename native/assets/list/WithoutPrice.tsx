/*
 * Writes one line that names the coins and tokens missing from a sum. Coins come from the caller
 * and tokens from the store; both end up in one list of names, which is cut when it grows too
 * long.
 */
import { selectTokensWithoutPrice } from '@velto-common/assets';
import { useSelector } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import { Text, type TextProps } from '@velto-native/atoms';
import { Translation, useIntl, useOpenList } from '@velto-native/intl';
import { TokenSymbol } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';

/** A longer list would hide the sum that it explains. */
const MOST_NAMES = 4;
/**
 * Given to the sentence and to the token symbols inside it, so that they look alike.
 */
const QUIET = { variant: 'body-sm', color: 'contentSecondary' } as const;

type WithoutPriceProps = Pick<TextProps, 'textAlign'> & {
  coins?: readonly NetworkSymbol[];
  /** Tokens of this network alone. */
  networkSymbol?: NetworkSymbol;
};

/** Names what a sum leaves out, so that nobody misses it. */
export function WithoutPrice({ coins = [], networkSymbol, textAlign }: WithoutPriceProps) {
  const { formatList } = useIntl();
  const openList = useOpenList();
  // Filtered after the read: inside the selector, the filter would return a new array each time
  // and redraw on each change of the store.
  const tokens = useSelector(selectTokensWithoutPrice).filter(
    ({ symbol }) => !networkSymbol || symbol === networkSymbol,
  );
  const names = [
    ...coins.map((symbol) => getNetwork(symbol).name),
    ...tokens.map(({ assetKey, symbol, contractAddress }) => (
      <TokenSymbol
        {...QUIET}
        key={assetKey}
        networkSymbol={symbol}
        contractAddress={contractAddress}
        isTruncated
      />
    )),
  ];
  if (!names.length) return null;
  // Five names still stand in full, since a cut would save only one. Six are cut to four names and
  // a count of 2.
  const isCut = names.length > MOST_NAMES + 1;
  return (
    <Text {...QUIET} textAlign={textAlign}>
      <Translation
        id={isCut ? 'moduleHome.withoutPriceOfMany' : 'moduleHome.withoutPrice'}
        values={{
          coins: isCut ? formatList(names.slice(0, MOST_NAMES), openList) : formatList(names),
          count: names.length - MOST_NAMES,
        }}
      />
    </Text>
  );
}
