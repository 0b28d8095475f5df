export default {
  connectAndUnlockScreen: {
    title: 'Connect your Korvel and unlock it',
    status: 'Waiting for your Korvel',
  },
  turnOnAndUnlockScreen: {
    title: 'Turn on your Korvel and unlock it',
    status: 'Waiting for your Korvel',
  },
};
