import { toTokenAddress } from '@velto-common/wallet-utils';
import { Box, HStack, IconCircle, Text, useFittingHeadline, VStack } from '@velto-native/atoms';
import { DiscreetAmountText } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { TokenIcon, type TokenMetadataSource } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';

const info = 'moduleTrading.tradeHistory.detail.info';
export const INFO_TEST_ID = '@trading/history/detail/info';

/** An amount that nobody knows yet is left out: 0 would be a lie. */
export type TradingHistoryAsset =
  | {
      type: 'crypto';
      accountLabel?: string;
      networkSymbol?: NetworkSymbol;
      contractAddress?: string;
      name: string;
      symbol: string;
      amount?: string;
    }
  | { type: 'fiat'; name: string; amount?: string };

export const tradingHistoryAssetsToTokenMetadataSources = (
  assets: readonly (TradingHistoryAsset | undefined)[],
): TokenMetadataSource[] =>
  assets.flatMap((asset) =>
    asset?.type === 'crypto' && asset.contractAddress && asset.networkSymbol
      ? [
          {
            networkSymbol: asset.networkSymbol,
            tokens: [
              {
                contract: toTokenAddress(asset.contractAddress),
                name: asset.name,
                symbol: asset.symbol,
              },
            ],
          },
        ]
      : [],
  );

type ContentProps = { asset: TradingHistoryAsset; testID: string };

/** Margins and the coin's picture take so much of the width. */
const BESIDE_AMOUNT = 116;

const Amount = ({ value }: { value: string }) => (
  <DiscreetAmountText
    {...useFittingHeadline(value.length, 'headline-sm', BESIDE_AMOUNT)}
    value={value}
  />
);

export const TradingHistoryDetailAssetContent = ({ asset, testID }: ContentProps) => (
  <HStack alignItems="center" spacing="sp12" testID={testID}>
    {asset.type === 'crypto' && asset.networkSymbol ? (
      <TokenIcon
        networkSymbol={asset.networkSymbol}
        contractAddress={asset.contractAddress}
        showNetworkIcon={asset.contractAddress !== undefined}
      />
    ) : (
      <IconCircle name="bank" />
    )}
    <HStack flex={1} flexWrap="wrap" alignItems="center" style={{ columnGap: 12, rowGap: 4 }}>
      <Text variant="body-md-strong" style={{ flexGrow: 1 }}>
        {asset.name}
      </Text>
      {asset.amount && <Amount value={asset.amount} />}
    </HStack>
  </HStack>
);

type AssetRowProps = { asset: TradingHistoryAsset; isFirst?: boolean; side: 'pay' | 'get' };

export function TradingHistoryDetailAssetRow({ asset, side }: AssetRowProps) {
  const testID = `${INFO_TEST_ID}/${side}`;
  const accountLabel = asset.type === 'crypto' ? asset.accountLabel : undefined;
  return (
    <VStack padding="sp16" spacing="sp12" testID={testID}>
      <HStack justifyContent="space-between" flexWrap="wrap" style={{ columnGap: 12 }}>
        <Text variant="body-sm" color="contentSecondary">
          <Translation id={side === 'pay' ? `${info}.youPayLabel` : `${info}.youGet`} />
        </Text>
        {accountLabel ? (
          <Box flexShrink={1}>
            <Text
              variant="body-sm"
              color="contentSecondary"
              numberOfLines={1}
              testID={`${testID}/account-label`}
            >
              <Translation
                id={side === 'pay' ? `${info}.fromAccount` : `${info}.toAccount`}
                values={{ accountLabel }}
              />
            </Text>
          </Box>
        ) : null}
      </HStack>
      <TradingHistoryDetailAssetContent asset={asset} testID={`${testID}/asset`} />
    </VStack>
  );
}
