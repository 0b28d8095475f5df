export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Another Korvel',
  status: {
    connected: 'Connected',
    disconnected: 'Not connected',
    locked: 'Locked',
    bootloader: 'Bootloader',
  },
  wallet: {
    unopened: 'Not opened yet',
    standard: 'Standard wallet',
    passphrase: 'Passphrase wallet #{number}',
  },
};
