export { inventHistory } from './history';
export {
  checkInput,
  legacyHash,
  scriptsOfKey,
  segwitHash,
  signTransaction,
  taprootHash,
  zcashSignatureHash,
} from './signing';
