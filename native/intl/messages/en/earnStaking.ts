/** Joined into the group `earn`: staking, and what its forms share with those of the vaults. */
export default {
  stakingManagementScreen: {
    cardanoNotEarningBanner: {
      title: 'Your ADA earns nothing',
      description:
        'The pool that it is delegated to has closed. Choose another one in the desktop app: your ADA stays yours meanwhile.',
    },
  },
  max: 'Max',
  feeEstimationFailed: 'The fee could not be found out. Nothing was sent.',
  pendingModal: {
    title: 'On its way',
    note: 'The network has to confirm it.',
    amount: 'Amount',
    fee: 'Highest fee',
    sent: 'Sent',
    txid: 'Transaction',
    explore: 'See it in the explorer',
  },
  reviewAlerts: {
    staking: {
      pendingConflict: {
        title: 'Another transaction is in the way',
        description:
          'One that you sent before is still waiting. Nothing was staked or taken back: wait until it is confirmed, then try again.',
      },
      pushFailed: {
        title: 'The network did not take it',
        description:
          'Your device has signed, but the transaction could not be sent. Go back and try again: what you typed is still there.',
      },
      signFailed: {
        title: 'Your stake has changed',
        description:
          'This can no longer be done as it was prepared, so nothing was signed. Go back and look at the amount.',
      },
    },
    yield: {
      pendingConflict: {
        title: 'Another transaction is in the way',
        description:
          'One that you sent before is still waiting. Nothing was moved: wait until it is confirmed, then try again.',
      },
      pushFailed: {
        title: 'The network did not take it',
        description:
          'Your device has signed, but the transaction could not be sent. Go back and try again.',
      },
      signFailed: {
        title: 'The vault has changed',
        description:
          'This can no longer be done as it was prepared, so nothing was signed. Go back and look at the amount.',
      },
    },
  },
  yieldDepositFlowScreen: {
    validation: {
      amountIsZero: 'Type an amount above 0.',
      insufficientBalance: 'You do not have that much {tokenSymbol}.',
      tooManyDecimals: 'This amount has too many decimals.',
    },
  },
};
