export default {
  totalBalance: 'My portfolio',
  unknownTotal: 'Value unknown',
  withoutPrice: 'Without {coins}: no price is known now.',
  refresh: {
    button: 'Read all amounts again',
    failed: 'Some amounts could not be read again. They may be out of date.',
  },
  actions: {
    chooseCoins: 'Choose your coins',
    connectDevice: 'Connect',
    findAccounts: 'Try again',
    unlock: 'Unlock',
    pair: 'Continue',
    takeDevice: 'Use it here',
  },
  discovery: {
    running: 'Looking for your accounts',
    stay: 'Leave your Korvel connected.',
    takesLong: 'This takes longer than usual. Leave your Korvel connected.',
    failedCoins: 'Not all accounts could be read: {coins}. What they hold is not in the total.',
    unfinished: 'The search for accounts has not come to its end. Some may be missing.',
  },
  emptyPassphraseWallet: {
    title:
      'This passphrase wallet is new and empty. If you expected money here, you have used another passphrase before.',
    button: 'Try another passphrase',
  },
  emptyState: {
    noDevice: {
      title: 'Connect your Korvel',
      subtitle: 'Velto then finds your accounts and shows what they hold.',
    },
    deviceAway: {
      title: 'Your Korvel is not connected',
      subtitle: 'No account of this wallet is known yet. Your device finds them.',
    },
    withoutCoins: {
      title: 'Your Korvel is ready',
      subtitle: 'Tell Velto which coins you use, and it finds your accounts.',
    },
    discoveryNotFinished: {
      title: 'Your accounts were not found yet',
      subtitle: 'The search did not come to its end. Leave your Korvel connected and try again.',
    },
    locked: {
      title: 'Your Korvel is locked',
      subtitle: 'Unlock it, and Velto finds your accounts.',
    },
    notPaired: {
      title: 'Let Velto use your Korvel',
      subtitle: 'The device asks you to confirm, and may show a code to type here.',
    },
    usedElsewhere: {
      title: 'Another app uses your Korvel',
      subtitle: 'It can answer one app at a time.',
    },
    withoutWallet: {
      title: 'There is no wallet on this Korvel yet',
      subtitle: 'Velto cannot set up a new device yet.',
    },
    needsFirmware: {
      title: 'Your Korvel cannot be used now',
      subtitle:
        'It waits for its firmware. If you have not started an update, unplug the device and connect it again.',
    },
    unreadable: {
      title: 'Your Korvel does not answer',
      subtitle: 'Unplug it and connect it again, if possible with another cable.',
    },
    busy: {
      title: 'One moment',
      subtitle: 'Your Korvel is busy with something else.',
    },
  },
};
