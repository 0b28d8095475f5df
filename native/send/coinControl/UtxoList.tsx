import { FlashList, type FlashListProps } from '@shopify/flash-list';
import type { AccountKey, ExcludedUtxos, StaticSessionId } from '@velto-common/wallet-types';
import { getUtxoOutpoint } from '@velto-common/wallet-utils';
import { Box } from '@velto-native/atoms';
import type { NetworkSymbol } from '@velto-networks/core';
import type { Utxo } from './selection';
import { isSameUtxo } from './selection';
import { UtxoCard } from './UtxoCard';

type UtxoListProps = {
  deviceStaticSessionId: StaticSessionId;
  accountKey: AccountKey;
  utxos: readonly Utxo[];
  selectedUtxos: readonly Utxo[];
  onUtxoToggle: (utxo: Utxo) => void;
  symbol: NetworkSymbol;
  excludedUtxos?: ExcludedUtxos;
} & Pick<FlashListProps<Utxo>, 'ListHeaderComponent' | 'ListEmptyComponent'>;

export const UtxoList = ({
  utxos,
  selectedUtxos,
  onUtxoToggle,
  excludedUtxos = {},
  ListHeaderComponent,
  ListEmptyComponent,
  ...card
}: UtxoListProps) => (
  <FlashList
    data={utxos}
    extraData={selectedUtxos}
    keyExtractor={({ txid, vout }) => `${txid}-${vout}`}
    keyboardShouldPersistTaps="handled"
    ListHeaderComponent={ListHeaderComponent}
    ListEmptyComponent={ListEmptyComponent}
    renderItem={({ item }) => (
      <Box paddingHorizontal="sp16" paddingBottom="sp16">
        <UtxoCard
          {...card}
          utxo={item}
          isSelected={selectedUtxos.some((utxo) => isSameUtxo(utxo, item))}
          exclusion={excludedUtxos[getUtxoOutpoint(item)]}
          onToggle={onUtxoToggle}
        />
      </Box>
    )}
  />
);
