import earnStaking from './earnStaking';

export default {
  ...earnStaking,
  zeroApyBadge: 'Earns nothing',
  tokenSettings: {
    tokenTitle: 'Token settings',
    accountTitle: 'Settings',
    token: 'Token',
    network: 'Network',
    contract: 'Contract',
    visibility: 'Show this token',
    visibilityDescription: 'A hidden token counts in no total. It stays yours.',
    accountSettings: 'Account settings',
  },
};
