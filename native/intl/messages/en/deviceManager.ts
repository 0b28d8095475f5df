export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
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
