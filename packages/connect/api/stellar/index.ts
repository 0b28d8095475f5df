export { StellarSignTransaction } from './signTransaction';
