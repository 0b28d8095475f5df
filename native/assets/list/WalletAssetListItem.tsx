import { BigNumber } from '@korvel/utils';
import {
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
import { CardDivider, ListRow, PressableOpacity, Text } from '@velto-native/atoms';
import {
  asDecimalTokenAmount,
  BaseCurrencyAmountFormatter,
  CompactCryptoAmountFormatter,
  CompactTokenAmountFormatter,
  useFormatters,
} from '@velto-native/formatters';
import { TokenIcon, TokenName } from '@velto-native/tokens';
import { memo } from 'react';
import type { AssetReference } from '../price/assetTicker';
import { WalletAssetCardSegment } from './WalletAssetCardSegment';

type WalletAssetListItemProps = {
  assetKey: WalletAssetKey;
  isFirst: boolean;
  isLast: boolean;
  /** A line above it, but where a heading stands there. */
  hasDivider?: boolean;
  onPress: (asset: AssetReference) => void;
};

const QUIET = { variant: 'body-sm', color: 'contentSecondary', numberOfLines: 1 } as const;

/** What one of it is worth; a network's name where that is not known. */
function AssetUnitPrice({ networkSymbol, tokenContract }: AssetReference) {
  const { BaseCurrencyAmountFormatter } = useFormatters();
  const currency = useSelector(selectBaseCurrency);
  const key = getFiatRateKey(networkSymbol, currency, tokenContract);
  const rate = useSelector((state) => selectCurrentFiatRateByKey(state, key)?.rate);
  const isPriced = !!rate && !isTestnet(networkSymbol);
  return (
    <Text {...QUIET}>
      {isPriced
        ? BaseCurrencyAmountFormatter.format(rate, { maximumFractionDigits: rate < 1 ? 4 : 2 })
        : getNetwork(networkSymbol).name}
    </Text>
  );
}

/** One coin or token, over all accounts that hold it. */
export const WalletAssetListItem = memo(function WalletAssetListItem({
  assetKey,
  isFirst,
  isLast,
  hasDivider = !isFirst,
  onPress,
}: WalletAssetListItemProps) {
  const networkSymbol = useSelector((state) => selectWalletAssetSymbol(state, assetKey));
  const contractAddress = useSelector((state) => selectWalletAssetContractAddress(state, assetKey));
  const amount = useSelector((state) => selectWalletAssetAmount(state, assetKey));
  const value = useSelector((state) => selectWalletAssetFiatValue(state, assetKey));
  if (!networkSymbol || amount === undefined) return null;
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
              showNetworkIcon={contractAddress !== undefined}
            />
          }
          trailing={
            <>
              {!isTestnet(networkSymbol) && (
                <BaseCurrencyAmountFormatter
                  variant="body-md-strong"
                  numberOfLines={1}
                  value={value === undefined ? null : asBaseCurrencyAmount(new BigNumber(value))}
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
          <AssetUnitPrice networkSymbol={networkSymbol} tokenContract={contractAddress} />
        </ListRow>
      </PressableOpacity>
    </WalletAssetCardSegment>
  );
});
