import { bytesToHex, hexToBytes } from '@korvel/utils';
import { keccak_256 } from '@noble/hashes/sha3.js';
import type { RootState } from '@velto-common/redux-utils';
import { getNetworkType } from '@velto-common/wallet-config';
import { selectSendPrecomposedTx, selectSendSerializedTx, selectSendSignedTx } from './selectors';

/** What the network will call the signed transaction, where that follows from the transaction. */
export function selectSignedTxid(state: RootState): string | undefined {
  const serialized = selectSendSerializedTx(state);
  const composed = selectSendPrecomposedTx(state);
  if (!serialized) return undefined;
  if (composed && 'unsignedTx' in composed) return composed.unsignedTx?.hash;
  if (getNetworkType(serialized.symbol) !== 'ethereum') return selectSendSignedTx(state)?.txid;
  const hex = serialized.tx.replace(/^0x/i, '');
  return `0x${bytesToHex(keccak_256(hexToBytes(hex)))}`;
}
