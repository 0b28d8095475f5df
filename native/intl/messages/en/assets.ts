export default {
  rediscoveryNeeded: 'Connect your device to see all accounts of this wallet.',
};
