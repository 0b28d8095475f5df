export default {
  firmwareInfoScreen: {
    title: { update: 'Update your Korvel', install: 'Install the firmware' },
    subtitle: 'It takes a few minutes, and nothing else can be done meanwhile.',
    list: {
      item1: {
        update: 'The update takes about two minutes.',
        install: 'The installation takes about two minutes.',
      },
      item2: 'Do <b>not unplug</b> your Korvel, and leave this screen open.',
      item3: {
        update: 'Your wallet <b>stays on the device</b>, and your coins where they are.',
        install: 'The device takes <b>only firmware that its maker has signed</b>.',
      },
    },
    updateButton: 'Update now',
    installButton: 'Install now',
    cancelButton: 'Not now',
  },
  firmwareUpdateScreen: {
    updateFirmware: 'Update the firmware',
    skipButton: 'Not now',
  },
  seedBottomSheet: {
    title: 'Do you have your wallet backup?',
    description:
      'An update leaves your wallet as it is. If something goes wrong all the same, only the backup brings it back.',
    continueButton: 'I have it',
    checkBackupButton: 'Check my backup first',
  },
  changelog: {
    button: 'What is new',
    title: 'What is new',
    unknown: 'Nothing is known about this version.',
  },
  installation: {
    keepConnected:
      'Leave your Korvel connected and this screen open. If it is interrupted, install again: nothing is lost.',
    loading: { title: 'Getting the firmware', subtitle: 'This takes a moment.' },
    confirming: {
      title: 'Continue on your Korvel',
      subtitle: 'Its display asks you to confirm.',
    },
    disconnecting: {
      title: 'Unplug your Korvel',
      subtitle: 'The installation begins when you connect it again.',
    },
    reconnecting: {
      title: 'Hold both buttons and plug it in',
      subtitle: 'Let go when its display says that it is in bootloader mode.',
    },
    installing: { title: 'Installing firmware {version}', subtitle: '{progress}%' },
    installingOnTheWay: {
      title: 'Preparing your Korvel',
      subtitle: '{progress}%. Another installation follows.',
    },
    restarting: { title: 'Your Korvel is starting again', subtitle: 'This takes a moment.' },
    finished: { title: 'The new firmware is installed', subtitle: 'Your Korvel is up to date.' },
    cancelled: { title: 'Nothing was installed', subtitle: 'Your Korvel is as it was before.' },
    failed: {
      disconnected: {
        title: 'Your Korvel was disconnected',
        subtitle: 'Connect it again, and try again. Nothing is lost.',
      },
      other: {
        title: 'The firmware was not installed',
        subtitle: 'Your coins are safe. Try again, if possible with another cable.',
      },
    },
  },
  stuck: {
    button: 'Does nothing happen any more?',
    title: 'Is the installation stuck?',
    question:
      'Look at your Korvel. As long as its display shows a bar that moves, all is well, even if it takes long.',
    next: 'It does not move',
    tips: {
      wait: 'Wait two more minutes: some steps show nothing.',
      reconnect:
        'Then unplug your Korvel and connect it again, with another cable if you have one.',
      again: 'Start the installation again. Nothing is lost.',
    },
  },
  changeLanguage: {
    success: 'Your Korvel now speaks {languageName}',
    failure: {
      title: 'The language was not changed',
      description:
        'Keep your Korvel connected, and try again. If that does not help, update its firmware.',
    },
  },
};
