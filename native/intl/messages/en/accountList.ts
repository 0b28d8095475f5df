export default {
  numberOfTokens: '{numberOfTokens, plural, one {# token} other {# tokens}}',
  unnamedAccount: '{coin} #{number}',
  failedAccount: 'Not loaded',
  staking: 'Staked',
  defaultType: 'Default',
  wholeBalanceStaked: 'Your whole balance is staked',
};
