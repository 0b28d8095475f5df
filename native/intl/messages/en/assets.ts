export default {
  rediscoveryNeeded: 'Connect your device to see all accounts of this wallet.',
  dashboard: {
    discoveryProgress: {
      loading: 'Looking for your accounts. Leave your Korvel connected.',
      stillWorking: 'Still looking for more accounts',
    },
  },
};
