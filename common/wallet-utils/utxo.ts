import type { LinkAddress, LinkUtxo } from '@korvel/blockchain-link-types';

type Outpoint = Pick<LinkUtxo, 'txid' | 'vout'>;

export const getUtxoOutpoint = ({ txid, vout }: Outpoint): string => `${txid}:${vout}`;

export const isSameUtxo = (a: Outpoint, b: Outpoint): boolean =>
  a.txid === b.txid && a.vout === b.vout;

/** Where the change of a new transaction goes. */
export const getUnusedChangeAddress = (
  changeAddresses: readonly LinkAddress[],
): LinkAddress | undefined => changeAddresses.find(({ transfers }) => !transfers);
