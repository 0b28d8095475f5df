export {
  checkInput,
  legacyHash,
  scriptsOfKey,
  segwitHash,
  signTransaction,
  taprootHash,
  zcashSignatureHash,
} from './signing';
