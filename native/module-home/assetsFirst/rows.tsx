import { BigNumber } from '@korvel/utils';
import {
  type PortfolioAssetListEntry,
  selectAssetFiatValue,
  selectNetworkName,
} from '@velto-common/assets';
import { useSelector } from '@velto-common/redux-utils';
import { asBaseCurrencyAmount } from '@velto-common/wallet-utils';
import { WalletAssetCardSegment } from '@velto-native/assets';
import { CardDivider, HStack, Text } from '@velto-native/atoms';
import { BaseCurrencyAmountFormatter } from '@velto-native/formatters';
import type { NetworkSymbol } from '@velto-networks/core';

type NetworkHeaderProps = { symbol: NetworkSymbol; isFirst: boolean };

export function PortfolioAssetNetworkHeader({ symbol, isFirst }: NetworkHeaderProps) {
  const name = useSelector((state) => selectNetworkName(state, symbol));
  const value = useSelector((state) => selectAssetFiatValue(state, symbol));
  return (
    <WalletAssetCardSegment isFirst={isFirst}>
      <HStack
        alignItems="center"
        justifyContent="space-between"
        spacing="sp12"
        paddingHorizontal="sp16"
        paddingTop="sp12"
        testID={`@home/network/${symbol}`}
      >
        <Text
          role="heading"
          variant="body-sm-strong"
          color="contentSecondary"
          numberOfLines={1}
          style={{ flexShrink: 1 }}
        >
          {name ?? symbol.toUpperCase()}
        </Text>
        {value !== null && (
          <BaseCurrencyAmountFormatter
            variant="body-sm"
            color="contentSecondary"
            numberOfLines={1}
            value={asBaseCurrencyAmount(new BigNumber(value))}
          />
        )}
      </HStack>
    </WalletAssetCardSegment>
  );
}

type SeparatorProps = { trailingItem?: PortfolioAssetListEntry };

/** Parts the networks from one another. */
export const PortfolioAssetListSeparator = ({ trailingItem }: SeparatorProps) =>
  trailingItem?.type === 'network' ? (
    <WalletAssetCardSegment>
      <CardDivider horizontalPadding={0} />
    </WalletAssetCardSegment>
  ) : null;
