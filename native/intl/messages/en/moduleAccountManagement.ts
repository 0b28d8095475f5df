export default {
  accountOverview: {
    hiddenByUser: 'Hidden by you',
    unrecognized: 'Unknown tokens. Most that come unasked are a scam.',
    noDefiTokens: 'No tokens that earn in other apps',
    noHiddenTokens: 'No hidden tokens',
  },
  accountsScreen: {
    title: 'Accounts',
    empty: {
      title: 'No accounts yet',
      subtitle: 'They are listed here once your Korvel is connected and its coins are switched on.',
    },
    networkFilter: {
      title: 'Which coins?',
      done: 'Show accounts',
      showAllButton: 'Show all accounts',
    },
  },
};
