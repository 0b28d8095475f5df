export default {
  viewOnlyAddAccountAlert: {
    title: 'Connect your Korvel to add an account',
    description: 'This wallet is shown from memory. Its device finds new accounts.',
  },
};
