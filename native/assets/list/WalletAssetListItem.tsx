/*
 * Draws the row of one coin or token as a segment of a card: icon, name, unit price and the total
 * held. The row gets only an asset key and reads network, contract, amount and value from the
 * store by it. The presence of a contract address then decides between the token and the coin
 * variants of name and amount. A press hands network and contract to the caller, which decides
 * where that leads.
 */
import { BigNumber } from '@korvel/utils';
import {
  selectIsNetworkUnknown,
  selectWalletAssetAmount,
  selectWalletAssetContractAddress,
  selectWalletAssetFiatValue,
  selectWalletAssetSymbol,
  type WalletAssetKey,
} from '@velto-common/assets';
import { selectCurrentFiatRateByKey } from '@velto-common/fiat-rates';
import { useSelector } from '@velto-common/redux-utils';
import { getNetwork, getNetworkDisplaySymbolName, isTestnet } from '@velto-common/wallet-config';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import { asBaseCurrencyAmount, getFiatRateKey } from '@velto-common/wallet-utils';
import { NotLoaded } from '@velto-native/accounts';
import { CardDivider, ListRow, PressableOpacity, Text } from '@velto-native/atoms';
import {
  asDecimalTokenAmount,
  BaseCurrencyAmountFormatter,
  CompactCryptoAmountFormatter,
  CompactTokenAmountFormatter,
  useFormatters,
} from '@velto-native/formatters';
import { getFractionDigits } from '@velto-native/graph';
import { TokenIcon, TokenName } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import { memo } from 'react';
import type { AssetReference } from '../price/assetTicker';
import { WalletAssetCardSegment } from './WalletAssetCardSegment';

type WalletAssetListItemProps = {
  /**
   * Stays the same while amounts change, so with memo the parent need not redraw the row: its own
   * selectors do that.
   */
  assetKey: WalletAssetKey;
  /**
   * Rounds the top of the card and, unless hasDivider is given, also leaves out the line above the
   * row.
   */
  isFirst: boolean;
  isLast: boolean;
  /** A line above it, but where a heading stands there. */
  hasDivider?: boolean;
  /** Where no heading says it: ether and many tokens live on several networks. */
  isNetworkNamed?: boolean;
  /**
   * Gets no token contract for a network's own coin. An inline function would be new on each
   * render of the list and defeat the memo, so pass a stable one.
   */
  onPress: (asset: AssetReference) => void;
};

/**
 * Spread before other props, so a later prop wins: the unit price raises the one line to two that
 * way.
 */
const QUIET = { variant: 'body-sm', color: 'contentSecondary', numberOfLines: 1 } as const;

/** A network's own coin mostly goes by the network's name. */
const isAtHome = (networkSymbol: NetworkSymbol, contractAddress?: string) =>
  !contractAddress && getNetwork(networkSymbol).name === getNetworkDisplaySymbolName(networkSymbol);

type UnitPriceProps = AssetReference & { isNetworkNamed: boolean };

/** What one of it is worth, and where it is. */
function AssetUnitPrice({ networkSymbol, tokenContract, isNetworkNamed }: UnitPriceProps) {
  // Hides the imported component of the same name within this function. Here the price is needed
  // as text, to be joined with the network's name, and not as an element.
  const { BaseCurrencyAmountFormatter } = useFormatters();
  const currency = useSelector(selectBaseCurrency);
  const key = getFiatRateKey(networkSymbol, currency, tokenContract);
  // Selects the bare number, so a new rate entry with an unchanged rate does not redraw the row.
  const rate = useSelector((state) => selectCurrentFiatRateByKey(state, key)?.rate);
  // No price comes from a missing or zero rate, or on a testnet. A rate of 0.5 may show at least
  // four decimals, more if its own digits call for them; from 1 upwards the formatter's defaults
  // hold.
  const price =
    rate && !isTestnet(networkSymbol)
      ? BaseCurrencyAmountFormatter.format(
          rate,
          // Some coins are worth less than a hundredth of a cent.
          rate < 1 ? { maximumFractionDigits: Math.max(4, getFractionDigits(rate)) } : {},
        )
      : undefined;
  // Missing parts are dropped before joining, so the dot stands only between a price and a name.
  // With one part there is no dot, with neither no text at all.
  const parts = [price, isNetworkNamed && getNetwork(networkSymbol).name].filter(Boolean);
  return parts.length ? (
    <Text {...QUIET} numberOfLines={2}>
      {parts.join(' · ')}
    </Text>
  ) : null;
}

/** One coin or token, over all accounts that hold it. */
export const WalletAssetListItem = memo(function WalletAssetListItem({
  assetKey,
  isFirst,
  isLast,
  hasDivider = !isFirst,
  isNetworkNamed = false,
  onPress,
}: WalletAssetListItemProps) {
  const networkSymbol = useSelector((state) => selectWalletAssetSymbol(state, assetKey));
  const contractAddress = useSelector((state) => selectWalletAssetContractAddress(state, assetKey));
  const amount = useSelector((state) => selectWalletAssetAmount(state, assetKey));
  // Undefined leaves out the fiat line and keeps the amount; a value of zero is still shown.
  const value = useSelector((state) => selectWalletAssetFiatValue(state, assetKey));
  // The symbol is checked here because this hook also runs for a key without a network, before the
  // early return below.
  const isUnknown = useSelector(
    (state) => !!networkSymbol && selectIsNetworkUnknown(state, networkSymbol),
  );
  // A key for which the store has no network or amount draws nothing. The amount is compared with
  // undefined, so that a balance of zero is not taken for a missing one. The check has to stay
  // below the hooks.
  if (!networkSymbol || amount === undefined) return null;
  // True for each token, and for a coin whose name differs from that of its network. Such a row
  // gets the small network icon and, if the list asks for it, the network's name.
  const isAway = !isAtHome(networkSymbol, contractAddress);
  return (
    <WalletAssetCardSegment isFirst={isFirst} isLast={isLast}>
      {hasDivider && <CardDivider horizontalPadding={0} />}
      <PressableOpacity
        accessibilityRole="button"
        onPress={() => onPress({ networkSymbol, tokenContract: contractAddress })}
        testID={`@asset/${assetKey}`}
      >
        <ListRow
          paddingHorizontal="sp16"
          paddingVertical="sp12"
          icon={
            <TokenIcon
              networkSymbol={networkSymbol}
              contractAddress={contractAddress}
              showNetworkIcon={isAway}
            />
          }
          trailing={
            isUnknown ? (
              <NotLoaded />
            ) : (
              <>
                {value !== undefined && !isTestnet(networkSymbol) && (
                  <BaseCurrencyAmountFormatter
                    variant="body-md-strong"
                    numberOfLines={1}
                    value={asBaseCurrencyAmount(new BigNumber(value))}
                  />
                )}
                {contractAddress ? (
                  <CompactTokenAmountFormatter
                    {...QUIET}
                    networkSymbol={networkSymbol}
                    contractAddress={contractAddress}
                    value={asDecimalTokenAmount(amount)}
                  />
                ) : (
                  <CompactCryptoAmountFormatter {...QUIET} value={amount} symbol={networkSymbol} />
                )}
              </>
            )
          }
        >
          {contractAddress ? (
            <TokenName
              networkSymbol={networkSymbol}
              contractAddress={contractAddress}
              variant="body-md-strong"
              numberOfLines={2}
            />
          ) : (
            <Text variant="body-md-strong" numberOfLines={2}>
              {getNetworkDisplaySymbolName(networkSymbol)}
            </Text>
          )}
          <AssetUnitPrice
            networkSymbol={networkSymbol}
            tokenContract={contractAddress}
            isNetworkNamed={isNetworkNamed && isAway}
          />
        </ListRow>
      </PressableOpacity>
    </WalletAssetCardSegment>
  );
});
