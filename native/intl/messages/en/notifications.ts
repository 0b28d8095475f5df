// Short-lived messages about what went well or did not. `error` is a text of its own.
export default {
  signTransactionFailed: 'The transaction was not signed. {error}',
  refusedOnDevice: 'You refused it on your Korvel.',
  deviceDisconnected: 'The device was disconnected.',
  deviceNotReached: 'The device could not be reached. {error}',
  deviceAuthentic: 'Your device is genuine',
  tradingFailed: 'The trade did not go through. {error}',
  labelsNotSynced: 'Your labels could not be synced. Connect your device and try again.',
  labelsHaveNoSpace: 'There is no space left for synced labels. New ones stay on this phone.',
  feedbackSent: 'Thank you for your feedback',
  feedbackNotSent: 'Your feedback could not be sent. Please try again later.',
  transactionSent: 'Transaction sent',
  earn: {
    staked: 'Your stake is confirmed',
    unstaked: 'Unstaking is confirmed',
    claimed: 'Your payout has arrived',
    withdrawn: 'Your withdrawal is confirmed',
    voted: 'Your vote is confirmed',
    yieldDeposit: 'Your deposit is confirmed',
    yieldWithdraw: 'Your withdrawal is confirmed',
    yieldClaim: 'Your rewards are claimed',
  },
};
