export { composeSolanaTransactionFeeLevelsThunk } from './composeSolana';
export { signSolanaSendFormTransactionThunk } from './signSolana';
