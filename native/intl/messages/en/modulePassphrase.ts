export default {
  title: 'Enter your passphrase on your Korvel',
  subtitle:
    'Each passphrase opens its own wallet. <bold>Check every character</bold>: one that differs opens another, empty wallet.',
  passphraseFeatureUnlock: { title: 'Enter the passphrase of this wallet' },
  featureAuthorizationError: 'This passphrase belongs to another wallet',
  form: {
    createWalletInputLabel: 'Passphrase',
    hint: 'Capital letters and spaces count. Nobody can restore a forgotten passphrase.',
    submitButton: 'Continue',
  },
  enterPassphraseOnKorvel: { button: 'Enter it on your Korvel' },
  noPassphrase: { button: 'Go on without a passphrase' },
  confirmOnDevice: {
    title: 'Confirm on your Korvel',
    description: 'It shows the passphrase that you typed. Confirm it if every character is right.',
  },
  passphraseMismatch: {
    title: 'You have this wallet already',
    subtitle: 'This passphrase opens a wallet that is in the app.',
    button: 'Go to this wallet',
  },
};
