import { HDKey } from '@scure/bip32';
import { mnemonicToSeedSync } from '@scure/bip39';
import { isShamirShare, joinShares } from './shamir';
import { deriveSlip10, type Slip10Curve } from './slip10';

/** A wallet is made of recovery words (or a part that is enough alone) and one passphrase. */
export type Wallet = {
  mnemonic: string;
  passphrase: string;
  seed: Uint8Array;
  /** Derives a key on Bitcoin's curve. */
  node: (path: readonly number[]) => HDKey;
  key: (curve: Slip10Curve, path: readonly number[]) => Uint8Array;
};

export function createWallet(mnemonic: string, typed: string): Wallet {
  const passphrase = typed.normalize('NFKD');
  const seed = isShamirShare(mnemonic)
    ? joinShares([mnemonic], passphrase)
    : mnemonicToSeedSync(mnemonic, passphrase);
  const root = HDKey.fromMasterSeed(seed);
  return {
    mnemonic,
    passphrase,
    seed,
    node: (path) => path.reduce((node, index) => node.deriveChild(index), root),
    key: (curve, path) => deriveSlip10(curve, seed, path).key,
  };
}
