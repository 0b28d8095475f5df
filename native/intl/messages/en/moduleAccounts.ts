export default {
  viewOnlyAddAccountAlert: {
    title: 'Connect your Korvel to add an account',
    description: 'This wallet is shown from memory. Its device finds new accounts.',
  },
  accountDetail: {
    loading: 'Looking for the account …',
    failed: 'This account could not be loaded. Connect your Korvel and search for accounts again.',
    settingsButton: 'Settings of this account',
    send: 'Send',
    receive: 'Receive',
    allTokens: 'All',
    price: 'Price, with its change in 7 days',
  },
  tronResources: {
    title: 'What payments cost',
    bandwidth: {
      label: 'Bandwidth',
      description: 'Pays for plain payments. It comes back within a day.',
    },
    energy: {
      label: 'Energy',
      description: 'Pays for payments of tokens. Who stakes TRX gets some.',
    },
  },
};
