export default {
  defaultHeader: 'Velto',
  status: {
    connected: 'Connected',
    disconnected: 'Not connected',
    locked: 'Locked',
    bootloader: 'Bootloader',
  },
  wallet: {
    standard: 'Standard wallet',
    passphrase: 'Passphrase wallet #{number}',
  },
};
