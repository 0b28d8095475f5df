import { selectAccountByKey } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import { isErc4626 } from '@velto-common/wallet-utils';
import { useAssetPrice } from '@velto-native/assets';
import { Card, ListRow, PriceChangeBadge, Text } from '@velto-native/atoms';
import { BaseCurrencyAmountFormatter } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { selectAccountTokenInfo, TokenIcon } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import type { AssetProps } from './graph';

type PriceRequest = {
  symbol: NetworkSymbol;
  tokenContract?: string;
  isErc4626Token?: boolean;
};

/** The change is that of a week. */
export function useDayCoinPriceChange({ symbol, tokenContract, isErc4626Token }: PriceRequest) {
  const { price, sevenDayPercentageChange, isLoading, underlyingAssetContract } = useAssetPrice({
    networkSymbol: symbol,
    tokenContract,
    isErc4626Token,
  });
  return {
    currentValue: price,
    valuePercentageChange: sevenDayPercentageChange,
    isLoading,
    underlyingAssetContract,
  };
}

function Price(request: PriceRequest) {
  const { currentValue, valuePercentageChange, isLoading } = useDayCoinPriceChange(request);
  if (!isLoading && !currentValue) return null; // nobody knows its price
  return (
    <Card testID="@account-detail/price">
      <ListRow
        icon={<TokenIcon networkSymbol={request.symbol} contractAddress={request.tokenContract} />}
        trailing={
          <>
            <BaseCurrencyAmountFormatter
              value={currentValue}
              isLoading={isLoading}
              variant="body-md-strong"
            />
            {(isLoading || valuePercentageChange !== null) && (
              <PriceChangeBadge valuePercentageChange={valuePercentageChange} />
            )}
          </>
        }
      >
        <Text variant="body-sm" color="contentSecondary">
          <Translation id="moduleAccounts.accountDetail.price" />
        </Text>
      </ListRow>
    </Card>
  );
}

export function AssetPriceCard({ accountKey, tokenContract }: AssetProps) {
  const symbol = useSelector((state) => selectAccountByKey(state, accountKey)?.symbol);
  const token = useSelector((state) => selectAccountTokenInfo(state, accountKey, tokenContract));
  if (!symbol) return null;
  return <Price symbol={symbol} tokenContract={tokenContract} isErc4626Token={isErc4626(token)} />;
}
