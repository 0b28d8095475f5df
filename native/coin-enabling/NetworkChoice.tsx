import { useSelector } from '@velto-common/redux-utils';
import { PictogramTitleHeader, SectionHeader, VStack } from '@velto-native/atoms';
import { useFormContext } from '@velto-native/forms';
import { Translation } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';
import { memo } from 'react';
import { type CoinEnablingValues, getEnabledCoinFieldName } from './enabledCoins';
import { NetworkListItem } from './NetworkListItem';
import { NetworkSymbolSwitch, type ToggleNetwork } from './NetworkSymbolSwitch';
import { findNetworks, selectOfferedNetworks } from './offeredNetworks';

type RowProps = { symbol: NetworkSymbol; onToggle: ToggleNetwork };

const NetworkRow = memo(({ symbol, onToggle }: RowProps) => {
  const { getValues } = useFormContext<CoinEnablingValues>();
  return (
    <NetworkListItem
      symbol={symbol}
      onPress={() => onToggle(symbol, !getValues(getEnabledCoinFieldName(symbol)))}
      accessory={<NetworkSymbolSwitch symbol={symbol} onToggle={onToggle} />}
      testID={`@coin-enabling/network/${symbol}`}
    />
  );
});
NetworkRow.displayName = 'NetworkRow';

type NetworkChoiceProps = {
  searchQuery?: string;
  /** Has to stay the same function, or each change draws every row. */
  onToggle: ToggleNetwork;
};

/** The networks with their switches, inside of a form. */
export function NetworkChoice({ searchQuery = '', onToggle }: NetworkChoiceProps) {
  const { mainnets, testnets } = useSelector(selectOfferedNetworks);
  const foundMainnets = findNetworks(mainnets, searchQuery);
  const foundTestnets = findNetworks(testnets, searchQuery);
  const renderRow = (symbol: NetworkSymbol) => (
    <NetworkRow key={symbol} symbol={symbol} onToggle={onToggle} />
  );
  if (!foundMainnets.length && !foundTestnets.length)
    return (
      <VStack flex={1} justifyContent="center">
        <PictogramTitleHeader
          variant="info"
          icon="magnifyingGlass"
          title={<Translation id="moduleSettings.networks.nothingFound" />}
        />
      </VStack>
    );
  return (
    <VStack spacing="sp24">
      {foundMainnets.length > 0 && <VStack spacing="sp8">{foundMainnets.map(renderRow)}</VStack>}
      {foundTestnets.length > 0 && (
        <VStack spacing="sp8">
          <SectionHeader title={<Translation id="moduleSettings.networks.testnets" />} />
          {foundTestnets.map(renderRow)}
        </VStack>
      )}
    </VStack>
  );
}
