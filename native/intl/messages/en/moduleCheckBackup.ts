export default {
  checkBackupTutorialScreen: {
    step1: {
      callout: 'Check your backup',
      title: 'Are your words right?',
      description: 'One wrong word, and the backup is worth nothing. Better to know it now.',
    },
    step2: {
      callout: 'On the device alone',
      title: 'Take your card',
      description:
        'Enter the words on your Korvel. It compares them with its wallet, and this phone never learns them.',
      startButton: 'Start on the device',
    },
  },
  checkBackupScreen: {
    title: 'Enter your words on your Korvel',
    disconnected: 'Connect your Korvel to go on',
    stopped: 'The check was not finished',
  },
  checkBackupSuccessScreen: { title: 'Your backup is right' },
  checkBackupRecapScreen: {
    callout: 'Remember',
    title: 'Put the card back into its safe place',
    description: 'A look at it once a year makes sure that it can still be read.',
  },
  checkBackupFailScreen: {
    title: 'These are not the words of this wallet',
    subtitle: 'Look for a word that you misread, for two that you swapped, or for another card.',
    helpButton: 'I can’t find the mistake',
  },
  checkBackupSupportScreen: {
    title: 'We help you',
    description:
      'Your coins are safe as long as you have the device. Never tell us or anybody else your words.',
    button: 'Write to us',
  },
};
