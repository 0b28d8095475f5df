export default {
  title: 'Add an account',
  adding: 'Asking your Korvel for the account …',
  searching: 'Looking for your accounts …',
  found: { title: 'Which account?' },
  typeDecision: {
    title: 'Another {coin} account',
    description: 'The usual type of account has low fees and works everywhere.',
    addNormal: 'Add it',
    chooseType: 'Choose another type',
  },
  selectType: {
    title: 'Type of {coin} account',
    add: 'Add this account',
  },
  types: {
    bitcoin: {
      normal: 'Low fees, and every wallet pays to it. The best choice for most.',
      taproot: 'The newest type. Some wallets can’t pay to it yet.',
      segwit: 'Higher fees. For wallets that don’t know the newer types.',
      legacy: 'The oldest type, with the highest fees. For old coins.',
    },
  },
  alerts: {
    generalError: {
      title: 'The account was not added',
      description:
        'Check that your Korvel is connected and unlocked and your phone is online, then try again. Nothing has changed.',
    },
    passphrase: {
      title: 'This wallet has another passphrase',
      description: 'Open the wallet again with its own passphrase, then add the account.',
    },
    tooManyAccounts: {
      title: 'That is the most',
      description: 'This wallet has ten accounts of this type. Use one of them.',
    },
    anotherEmptyAccount: {
      title: 'You have an unused account',
      description: 'Use that one first. Other wallets would not find an account after it.',
    },
  },
};
