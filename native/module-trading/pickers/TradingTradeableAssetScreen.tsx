import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import {
  selectTradeableAssets,
  selectTradingReceiveCoin,
  selectTradingSendCoin,
  type TradeableAsset,
  tradingActions,
} from '@velto-common/trading';
import { getNetwork } from '@velto-common/wallet-config';
import { AccountsListRowFrame, useScreenHeaderSearch } from '@velto-native/accounts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Box, HStack, PressableOpacity, Text, VStack } from '@velto-native/atoms';
import { Icon, TokenIcon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import {
  Screen,
  type TradingStackParamList,
  type TradingStackRoutes,
} from '@velto-native/navigation';
import type { NetworkSymbol } from '@velto-networks/core';
import { useMemo } from 'react';

const contains = (text: string, query: string) => text.toLowerCase().includes(query);

const matches = ({ name, symbol, networkId }: TradeableAsset, query: string) =>
  [name, symbol, networkId ? getNetwork(networkId).name : ''].some((text) => contains(text, query));

type AssetItemProps = { asset: TradeableAsset; isChosen: boolean; onPress: () => void };

function AssetItem({ asset, isChosen, onPress }: AssetItemProps) {
  const { name, symbol, networkId, contractAddress, cryptoId } = asset;
  return (
    <PressableOpacity
      accessibilityRole="radio"
      aria-checked={isChosen}
      onPress={onPress}
      testID={`@trading/asset/${cryptoId}`}
    >
      <HStack
        alignItems="center"
        spacing="sp12"
        paddingHorizontal="sp16"
        paddingVertical="sp8"
        style={{ minHeight: 64 }}
      >
        <TokenIcon
          networkSymbol={networkId as NetworkSymbol}
          contractAddress={contractAddress}
          tokenSymbol={symbol}
          showNetworkIcon={!!contractAddress}
        />
        <VStack flex={1}>
          <Text variant="body-md-strong">{name}</Text>
          <Text variant="body-sm" color="contentSecondary">
            {contractAddress && networkId ? `${symbol} · ${getNetwork(networkId).name}` : symbol}
          </Text>
        </VStack>
        {isChosen && <Icon name="check" size="mediumLarge" color="contentBrand" />}
      </HStack>
    </PressableOpacity>
  );
}

export function TradingTradeableAssetScreen() {
  const { params } =
    useRoute<RouteProp<TradingStackParamList, TradingStackRoutes.TradingTradeableAsset>>();
  const type = params.tradingType === 'exchange' ? 'exchange' : 'buy';
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { analytics } = useServices(injectNativeAnalytics);
  const assets = useSelector((state) => selectTradeableAssets(state, type));
  const chosen = useSelector((state) => selectTradingReceiveCoin(state, type));
  const sent = useSelector((state) =>
    type === 'exchange' ? selectTradingSendCoin(state, type) : undefined,
  );
  const { header, searchQuery } = useScreenHeaderSearch({
    title: <Translation id="moduleTrading.pickers.coin" />,
    closeActionType: 'back',
  });
  const query = searchQuery.trim().toLowerCase();
  const shown = useMemo(
    () => assets.filter((asset) => asset.cryptoId !== sent && matches(asset, query)),
    [assets, sent, query],
  );
  const choose = ({ cryptoId }: TradeableAsset) => {
    dispatch(tradingActions.chooseReceiveCoin({ type, cryptoId }));
    analytics.report({
      type: events.tradingParameterChangedEvent.name,
      payload: { type, parameter: 'cryptoTo' },
    });
    navigation.goBack();
  };
  return (
    <Screen isScrollable={false} noHorizontalPadding noBottomPadding header={header}>
      <FlashList
        data={shown}
        extraData={chosen}
        keyboardShouldPersistTaps="handled"
        keyExtractor={({ cryptoId }) => cryptoId}
        ListEmptyComponent={
          <Box padding="sp24">
            <Text color="contentSecondary" textAlign="center">
              <Translation id="moduleTrading.pickers.nothingFound" />
            </Text>
          </Box>
        }
        contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: 16 }}
        renderItem={({ item, index }) => (
          <AccountsListRowFrame
            isFirst={index === 0}
            isLast={index === shown.length - 1}
            hasBottomSpacing={false}
          >
            <AssetItem
              asset={item}
              isChosen={item.cryptoId === chosen}
              onPress={() => choose(item)}
            />
          </AccountsListRowFrame>
        )}
      />
    </Screen>
  );
}
