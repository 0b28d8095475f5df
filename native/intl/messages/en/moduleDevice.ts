export default {
  unacquiredDeviceModal: {
    title: 'Another app uses your Korvel',
    description: 'It can answer one app at a time.',
    appendix: {
      bullet1: 'Finish what you are doing in the other app or browser tab.',
      bullet2: 'Then use your Korvel here. The other app loses its connection.',
    },
    button: 'Use it here',
  },
  unsupportedFirmwareModal: {
    title: 'The firmware of your Korvel is too old',
    description: 'Your coins are safe. Velto needs newer firmware to work with them.',
  },
  incompatibleFirmwareModalAppendix: {
    title: 'How to update it',
    lines: {
      '1': 'Open the web version of Velto on a computer.',
      '2': 'Connect your Korvel there and install the update.',
      '3': 'Connect it here again.',
    },
  },
  noSeedWithFWModal: {
    title: 'Your Korvel is ready to be set up',
    description:
      'There is no wallet on it yet. Create or recover one in the web version of Velto, then connect it here again.',
    primaryButton: 'Set up in the browser',
  },
  noSeedModal: {
    title: 'Set up your Korvel first',
    description: 'There is no firmware and no wallet on it yet.',
    appendix: {
      title: 'In the web version of Velto',
      lines: {
        '1': 'Install the firmware.',
        '2': 'Create a wallet, or recover one from its backup.',
        '3': 'Your Korvel then works here as well.',
      },
    },
    primaryButton: 'Set up in the browser',
  },
  genericErrorModal: {
    title: 'Your Korvel does not answer',
    description:
      'Your coins are safe. Unplug the device and connect it again, if possible with another cable.',
    buttons: {
      reconnect: 'Connect it again',
      help: 'Get help',
    },
  },
  alerts: {
    lowBattery: {
      title: 'Charge your Korvel first',
      description:
        'Its battery is below {percentage}%, and an update must not be cut off. Charge the device, then try again.',
    },
    authenticityCheck: {
      title: 'The check was not finished',
      description: 'So nothing is known yet. Check your Korvel before you use it.',
    },
  },
  dangerBanner: {
    title: 'This Korvel has failed a security check. Do not use it.',
    button: 'Ask our support',
  },
  toasts: {
    firmwareRevisionCheckOtherError:
      'The firmware of your Korvel could not be checked. Velto tries again by itself.',
  },
};
