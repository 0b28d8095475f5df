export default {
  pairingInfo: {
    title: 'Create a secure connection',
    subtitle:
      'Your Korvel shows a code. Typing it here once makes sure that nobody else can talk to your Korvel.',
    help: {
      title: 'Why pair?',
      description:
        'A wireless device can be reached from a distance. The code proves that you hold it in your hands, and everything it says to this phone is encrypted from then on.',
    },
  },
  codeEntry: {
    title: 'Enter the code from your Korvel',
    subtitle: 'It is on the display of your device now.',
    label: 'Six digits',
    refused: 'This is not the code that your Korvel shows. You get a new one for the next try.',
  },
  pairingSuccess: { title: 'Your Korvel and this phone know each other' },
  autoconnect: {
    title: 'Connect without asking?',
    description:
      'Your Korvel can trust this phone from now on, and connect without a confirmation each time. Payments still need your confirmation on the device.',
    turnOnButton: 'Turn on',
    noThanksButton: 'No, thanks',
  },
};
