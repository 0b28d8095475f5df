import { BigNumber } from '@korvel/utils';
import {
  selectWalletAssetAmount,
  selectWalletAssetContractAddress,
  selectWalletAssetFiatValue,
  selectWalletAssetSymbol,
  type WalletAssetKey,
} from '@velto-common/assets';
import { useSelector } from '@velto-common/redux-utils';
import { getNetwork, getNetworkDisplaySymbolName } from '@velto-common/wallet-config';
import { asBaseCurrencyAmount } from '@velto-common/wallet-utils';
import { CardDivider, ListRow, PressableOpacity, Text } from '@velto-native/atoms';
import {
  asDecimalTokenAmount,
  BaseCurrencyAmountFormatter,
  CompactCryptoAmountFormatter,
  CompactTokenAmountFormatter,
} from '@velto-native/formatters';
import { TokenIcon, TokenName } from '@velto-native/tokens';
import { memo } from 'react';
import type { AssetReference } from '../price/assetTicker';
import { WalletAssetCardSegment } from './WalletAssetCardSegment';

type WalletAssetListItemProps = {
  assetKey: WalletAssetKey;
  isFirst: boolean;
  isLast: boolean;
  onPress: (asset: AssetReference) => void;
};

const QUIET = { variant: 'body-sm', color: 'contentSecondary', numberOfLines: 1 } as const;

/** One coin or token, over all accounts that hold it. */
export const WalletAssetListItem = memo(function WalletAssetListItem({
  assetKey,
  isFirst,
  isLast,
  onPress,
}: WalletAssetListItemProps) {
  const networkSymbol = useSelector((state) => selectWalletAssetSymbol(state, assetKey));
  const contractAddress = useSelector((state) => selectWalletAssetContractAddress(state, assetKey));
  const amount = useSelector((state) => selectWalletAssetAmount(state, assetKey));
  const value = useSelector((state) => selectWalletAssetFiatValue(state, assetKey));
  if (!networkSymbol || amount === undefined) return null;
  return (
    <WalletAssetCardSegment isFirst={isFirst} isLast={isLast}>
      {!isFirst && <CardDivider horizontalPadding={0} />}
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
              <BaseCurrencyAmountFormatter
                variant="body-md-strong"
                numberOfLines={1}
                symbol={networkSymbol}
                value={value === undefined ? null : asBaseCurrencyAmount(new BigNumber(value))}
              />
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
          <Text {...QUIET}>{getNetwork(networkSymbol).name}</Text>
        </ListRow>
      </PressableOpacity>
    </WalletAssetCardSegment>
  );
});
