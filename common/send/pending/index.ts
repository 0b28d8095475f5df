export { addFakePendingTxThunk, addPendingRow, replaceTransactionThunk } from './pendingBitcoin';
export { addFakePendingEvmTxThunk, buildFakePendingEvmTx } from './pendingEvm';
export {
  addFakePendingCardanoTxThunk,
  addFakePendingRippleTxThunk,
  addFakePendingSolanaSendTxThunk,
  addFakePendingSolanaStakeTxThunk,
  addFakePendingSolanaTxThunk,
  addFakePendingStellarTxThunk,
  addFakePendingTronSendTxThunk,
  addFakePendingTronTxThunk,
} from './pendingOthers';
