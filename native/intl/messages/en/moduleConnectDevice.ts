export default {
  connectAndUnlockScreen: {
    title: 'Connect your Korvel and unlock it',
    status: 'Waiting for your Korvel',
  },
  turnOnAndUnlockScreen: {
    title: 'Turn on your Korvel and unlock it',
    status: 'Waiting for your Korvel',
  },
  pinScreen: { title: 'Enter your PIN on your Korvel' },
  pinKeypad: {
    title: {
      current: 'Enter your PIN',
      new: 'Choose a new PIN',
      confirm: 'Enter the new PIN again',
    },
    subtitle: 'Your Korvel shows where each figure is. Press the same places here.',
    key: 'Place {place}',
    delete: 'Delete the last figure',
    submit: 'Enter',
  },
};
