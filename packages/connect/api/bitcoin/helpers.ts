// What composing and signing share with the rest of the library.
export { createComposer } from './composer';
export { inputToKorvel, validateKorvelInputs } from './inputs';
export { deriveOutputScript, validateKorvelOutputs } from './outputs';
export { createPendingTransaction } from './pendingTransaction';
export {
  assertRefTransactions,
  parseTransactionHexes,
  transformRawTransactions,
  transformReferencedTransaction,
  transformReferencedTransactions,
} from './refTransactions';
export { signTx } from './signTx';
export { getTransactionVbytes } from './size';
export { verifyTx } from './verifyTx';
export { applyZcashSignTxDefaultsIfZcash } from './zcash';
