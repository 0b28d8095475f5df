import type { LinkUtxo } from '@korvel/blockchain-link-types';
import { BigNumber } from '@korvel/utils';
import { selectAccountByKey } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import type { Account, AccountKey } from '@velto-common/wallet-types';
import { getUtxoOutpoint } from '@velto-common/wallet-utils';
import { atom, useAtom } from 'jotai';
import { useCallback, useMemo } from 'react';

type Outpoint = Pick<LinkUtxo, 'txid' | 'vout'>;

export const isSameUtxo = (a: Outpoint, b: Outpoint): boolean =>
  a.txid === b.txid && a.vout === b.vout;

export type Utxo = NonNullable<Account['utxo']>[number];

/** The coins that the user has picked himself, account by account. */
export const selectedUtxosAtom = atom<Record<AccountKey, Utxo[]>>({});

export const toggleUtxo = (selected: readonly Utxo[], utxo: Utxo): Utxo[] =>
  selected.some((one) => isSameUtxo(one, utxo))
    ? selected.filter((one) => !isSameUtxo(one, utxo))
    : [...selected, utxo];

/** Another payment may have spent a coin since it was picked. */
export function keepUnspent(selected: readonly Utxo[], unspent: readonly Utxo[] = []): Utxo[] {
  const outpoints = new Set(unspent.map(getUtxoOutpoint));
  return selected.filter((utxo) => outpoints.has(getUtxoOutpoint(utxo)));
}

const NONE: Utxo[] = [];

export function useUtxoSelection(accountKey: AccountKey) {
  const [all, setAll] = useAtom(selectedUtxosAtom);
  const unspent = useSelector((state) => selectAccountByKey(state, accountKey)?.utxo);
  const picked = all[accountKey] ?? NONE;
  const selectedUtxos = useMemo(() => keepUnspent(picked, unspent), [picked, unspent]);
  const change = useCallback(
    (update: (selected: Utxo[]) => Utxo[]) =>
      setAll((before) => ({
        ...before,
        [accountKey]: update(keepUnspent(before[accountKey] ?? NONE, unspent)),
      })),
    [accountKey, setAll, unspent],
  );
  const handleUtxoSelection = useCallback(
    (utxo: Utxo) => change((selected) => toggleUtxo(selected, utxo)),
    [change],
  );
  const setSelectedUtxos = useCallback((utxos: Utxo[]) => change(() => utxos), [change]);
  const totalSelectedAmount = useMemo(
    () => selectedUtxos.reduce((sum, { amount }) => sum.plus(amount), new BigNumber(0)),
    [selectedUtxos],
  );
  return {
    selectedUtxos,
    isCoinControlEnabled: selectedUtxos.length > 0,
    totalSelectedAmount,
    handleUtxoSelection,
    setSelectedUtxos,
  };
}
