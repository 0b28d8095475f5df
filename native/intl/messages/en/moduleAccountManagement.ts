export default {
  accountOverview: {
    hiddenByUser: 'Hidden by you',
    unrecognized: 'Unknown tokens. Most that come unasked are a scam.',
    noDefiTokens: 'No tokens that earn in other apps',
    noHiddenTokens: 'No hidden tokens',
  },
  accountsScreen: {
    networkFilter: { showAllButton: 'Show all accounts' },
  },
};
