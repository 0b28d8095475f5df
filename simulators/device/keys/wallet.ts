import { HDKey } from '@scure/bip32';
import { mnemonicToSeedSync } from '@scure/bip39';
import { deriveSlip10, type Slip10Curve } from './slip10';

/** One wallet: the recovery words and one passphrase. */
export type Wallet = {
  seed: Uint8Array;
  /** A key on Bitcoin's curve. */
  node: (path: readonly number[]) => HDKey;
  key: (curve: Slip10Curve, path: readonly number[]) => Uint8Array;
};

export function createWallet(mnemonic: string, passphrase: string): Wallet {
  const seed = mnemonicToSeedSync(mnemonic, passphrase.normalize('NFKD'));
  const root = HDKey.fromMasterSeed(seed);
  return {
    seed,
    node: (path) => path.reduce((node, index) => node.deriveChild(index), root),
    key: (curve, path) => deriveSlip10(curve, seed, path).key,
  };
}
