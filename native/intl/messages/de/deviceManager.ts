import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  hint: 'Zeigt Ihre Geräte und Wallets',
  activity: 'Aktivität',
  activityUnseen: 'Aktivität, mit Neuigkeiten',
  watched: { title: 'Beobachtete Konten', subtitle: 'Ohne Gerät' },
  status: { connected: 'Verbunden', disconnected: 'Nicht verbunden', bootloader: 'Bootloader' },
  wallet: {
    title: 'Wallets',
    standard: 'Standard-Wallet',
    passphrase: 'Passphrase-Wallet #{number}',
  },
  deviceButtons: {
    devices: 'Geräte',
    deviceSettings: 'Geräte-Einstellungen',
    connect: 'Gerät verbinden',
    connectAnother: 'Anderes verbinden',
    addHiddenWallet: 'Passphrase-Wallet öffnen',
  },
} satisfies Translated<typeof english>;
