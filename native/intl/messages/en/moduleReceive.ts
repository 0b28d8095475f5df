export default {
  title: 'Receive {coin}',
  discovery: 'Looking for your accounts …',
  qrCode: 'The address as a QR code',
  verify: 'Check on my Korvel',
  confirmed: 'Confirmed on your Korvel',
  share: 'Share',
  copyFailed: 'The address could not be copied.',
  watchOnlyWarning:
    'You only watch this account. No device can confirm that the address is yours: compare it before you use it.',
  destinationTag:
    '{coinSymbol} that comes to this address needs no destination tag or memo. <link>Why some ask for one</link>',
  crossroads: {
    title: 'What do you want to receive?',
    own: 'Your coins',
    others: 'Other coins',
    onNetwork: 'on {networkName}',
  },
  accounts: { title: 'To which account?' },
  copiedSheet: {
    title: 'Address copied',
    description:
      'Harmful apps can swap what you copy. Paste it, then compare it with the address on your Korvel.',
  },
  sharedSheet: {
    title: 'Address shared',
    description:
      'It may have been changed on its way. Ask what has arrived, and compare it with the address on your Korvel.',
  },
  receiveAddressCard: {
    alert: {
      longCardanoAddress:
        'Cardano addresses are long. Your Korvel shows this one on several pages.',
      sharedAssetsAndTokens: 'Ether and all tokens on Ethereum come to this one address.',
      token: 'Receive this token on {networkName} only. On another network it would be lost.',
    },
  },
  addressVerificationScreen: {
    pastedTitle: 'Compare what you pasted with the address on your Korvel',
    sharedTitle: 'Compare what has arrived with the address on your Korvel',
    verifiedTitle: 'Is this the address on your Korvel?',
  },
  verificationAlerts: {
    refused: {
      title: 'You did not confirm the address',
      description:
        'If your Korvel showed another address than this phone, use neither of them and write to our support.',
    },
    otherPassphrase: {
      title: 'This account has another passphrase',
      description: 'Open the wallet that it belongs to, then check the address again.',
    },
    failed: {
      title: 'The address was not checked',
      description: 'Your Korvel did not answer. Connect and unlock it, then try again.',
    },
  },
  foreignAddress: {
    title: 'Do not use this address',
    description:
      'The address that the app was given does not belong to your wallet. Coins sent to it could be lost. Update the app, and write to our support if this comes again.',
  },
  addressList: {
    title: 'Addresses',
    openButtonAccessibilityLabel: 'All addresses of this account',
    fresh: 'New',
    add: 'New address',
    noMore: 'Use one of these first. Beyond them, other wallets would not find your coins.',
  },
  addressDetail: {
    title: 'Address',
    received: 'received',
    unused: 'Not used yet',
    reuseWarning:
      'This address still works. Whoever knows it sees all that came to it: a new one keeps that apart. <link>Learn more</link>',
  },
  deviceCompromisedScreen: {
    title: 'Receiving is off: this device may not be safe',
  },
};
