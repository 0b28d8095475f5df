declare module 'slip39' {
  export default class Slip39 {
    static fromArray(
      masterSecret: number[],
      options: {
        passphrase?: string;
        threshold: number;
        /** Each group has a threshold and a number of members. */
        groups: [number, number][];
        extendableBackupFlag: 0 | 1;
      },
    ): Slip39;
    static recoverSecret(mnemonics: readonly string[], passphrase?: string): number[];
    static validateMnemonic(mnemonic: string): boolean;
    fromPath(path: string): { mnemonics: string[] };
  }
}
declare module 'slip39/src/slip39_helper.js' {
  const helper: { WORD_LIST: readonly string[] };
  export default helper;
}
