import { getNetwork } from '@velto-common/wallet-config';
import { Box, HStack, PressableOpacity, RowsCard, Text } from '@velto-native/atoms';
import { Icon, NetworkIcon } from '@velto-native/icons';
import type { NetworkSymbol } from '@velto-networks/core';
import { SearchNoResults } from './headerSearch';

const isMatch = (symbol: NetworkSymbol, query: string) => {
  const { name, displaySymbol, displaySymbolName } = getNetwork(symbol);
  return [name, displaySymbol, displaySymbolName].some((text) =>
    text?.toLowerCase().includes(query),
  );
};

type SelectableNetworkListProps = {
  symbols: readonly NetworkSymbol[];
  searchQuery?: string;
  onSelectItem: (symbol: NetworkSymbol) => void;
};

/** One of these networks is to be chosen. */
export function SelectableNetworkList({
  symbols,
  searchQuery = '',
  onSelectItem,
}: SelectableNetworkListProps) {
  const found = symbols.filter((symbol) => isMatch(symbol, searchQuery.trim().toLowerCase()));
  if (!found.length) return <SearchNoResults />;
  return (
    <RowsCard>
      {found.map((symbol) => (
        <PressableOpacity
          key={symbol}
          accessibilityRole="button"
          onPress={() => onSelectItem(symbol)}
          testID={`@networks/${symbol}`}
        >
          <HStack alignItems="center" spacing="sp12" padding="sp12">
            <Box padding="sp4">
              <NetworkIcon symbol={symbol} size={32} />
            </Box>
            <Text variant="body-md-strong" style={{ flex: 1 }}>
              {getNetwork(symbol).name}
            </Text>
            <Icon name="caretRight" size="medium" color="contentSecondary" />
          </HStack>
        </PressableOpacity>
      ))}
    </RowsCard>
  );
}
