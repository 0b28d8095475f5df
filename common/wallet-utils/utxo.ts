import type { LinkUtxo } from '@korvel/blockchain-link-types';

type Outpoint = Pick<LinkUtxo, 'txid' | 'vout'>;

export const getUtxoOutpoint = ({ txid, vout }: Outpoint): string => `${txid}:${vout}`;
