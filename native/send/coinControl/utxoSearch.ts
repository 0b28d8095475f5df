import { useMemo } from 'react';
import type { Utxo } from './selection';

/** By transaction id, then by the number of the output as text. */
export type OutputLabels = Partial<Record<string, Partial<Record<string, unknown>>>>;

export function filterUtxos(utxo: Utxo, search: string, outputLabels: OutputLabels = {}): boolean {
  const { address, txid, vout } = utxo;
  const query = search.toLowerCase();
  return [address, txid, outputLabels[txid]?.[String(vout)]].some(
    (text) => typeof text === 'string' && text.toLowerCase().includes(query),
  );
}

export function filterAndCategorizeUtxos({
  searchQuery,
  utxos,
  spendableUtxos,
  lowAnonymityUtxos,
  dustUtxos,
  outputLabels,
}: Record<'utxos' | 'spendableUtxos' | 'lowAnonymityUtxos' | 'dustUtxos', readonly Utxo[]> & {
  searchQuery: string;
  outputLabels?: OutputLabels;
}) {
  const find = (list: readonly Utxo[]) =>
    list.filter((utxo) => filterUtxos(utxo, searchQuery, outputLabels));
  return {
    filteredUtxos: find(utxos),
    filteredSpendableUtxos: find(spendableUtxos),
    filteredLowAnonymityUtxos: find(lowAnonymityUtxos),
    filteredDustUtxos: find(dustUtxos),
  };
}

const NONE: readonly Utxo[] = [];

export const useFilteredUtxos = (
  utxos: readonly Utxo[] = NONE,
  search = '',
  outputLabels?: OutputLabels,
): readonly Utxo[] =>
  useMemo(
    () => (search.trim() ? utxos.filter((utxo) => filterUtxos(utxo, search, outputLabels)) : utxos),
    [utxos, search, outputLabels],
  );
