export default {
  stellarLimitedHistoryBanner: {
    title: 'Older payments may be missing',
    description: 'Servers of Stellar keep the history of one year. Your balance is complete.',
    confirmButton: 'Got it',
  },
  solanaLimitedHistoryBanner: {
    title: 'Older payments may be missing',
    description: 'Servers of Solana don’t tell all of the history. Your balance is complete.',
    confirmButton: 'Got it',
  },
  stopped: 'This version of Velto was stopped by its maker',
};
