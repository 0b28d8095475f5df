export { addFakePendingTxThunk, addPendingRow, replaceTransactionThunk } from './pendingBitcoin';
export { addFakePendingEvmTxThunk } from './pendingEvm';
export {
  addFakePendingCardanoTxThunk,
  addFakePendingRippleTxThunk,
  addFakePendingSolanaSendTxThunk,
  addFakePendingSolanaStakeTxThunk,
  addFakePendingStellarTxThunk,
  addFakePendingTronSendTxThunk,
} from './pendingOthers';
