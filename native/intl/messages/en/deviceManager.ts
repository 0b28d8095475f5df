export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  hint: 'Shows your devices and wallets',
  activity: 'Activity',
  activityUnseen: 'Activity, with news',
  watched: {
    title: 'Watched accounts',
    subtitle: 'Without a device',
  },
  status: {
    connected: 'Connected',
    disconnected: 'Not connected',
    bootloader: 'Bootloader',
  },
  wallet: {
    title: 'Wallets',
    standard: 'Standard wallet',
    passphrase: 'Passphrase wallet #{number}',
  },
  deviceButtons: {
    devices: 'Devices',
    deviceSettings: 'Device settings',
    connect: 'Connect a device',
    connectAnother: 'Connect another',
    addHiddenWallet: 'Open a passphrase wallet',
  },
};
