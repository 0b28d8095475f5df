import { BigNumber } from '@korvel/utils';
import type { Account, ExcludedUtxos } from '@velto-common/wallet-types';
import { getUtxoOutpoint } from '@velto-common/wallet-utils';
import { useMemo } from 'react';
import type { Utxo } from './selection';

type AnonymitySet = Partial<Record<string, number>>;
type Limits = { dustLimit?: number; targetAnonymity?: number };

/** Coins that no payment spends: they cost more than they are worth, or give their owner away. */
export function getExcludedUtxos({
  utxos = [],
  anonymitySet = {},
  dustLimit,
  targetAnonymity,
}: Limits & { utxos?: readonly Utxo[]; anonymitySet?: AnonymitySet }): ExcludedUtxos {
  const excluded: ExcludedUtxos = {};
  for (const utxo of utxos) {
    const isDust = dustLimit !== undefined && new BigNumber(utxo.amount).lt(dustLimit);
    const isKnown = (anonymitySet[utxo.address] || 1) < (targetAnonymity || 1);
    if (isDust) excluded[getUtxoOutpoint(utxo)] = 'dust';
    else if (isKnown) excluded[getUtxoOutpoint(utxo)] = 'low-anonymity';
  }
  return excluded;
}

/** Only accounts that mix their coins have one. */
const anonymityOf = (account?: Account) =>
  (account?.addresses as { anonymitySet?: AnonymitySet } | undefined)?.anonymitySet;

export function useExcludedUtxos({
  account,
  dustLimit,
  targetAnonymity,
}: Limits & { account?: Account }): ExcludedUtxos {
  const utxos = account?.utxo;
  const anonymitySet = anonymityOf(account);
  return useMemo(
    () => getExcludedUtxos({ utxos, anonymitySet, dustLimit, targetAnonymity }),
    [utxos, anonymitySet, dustLimit, targetAnonymity],
  );
}
