import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  status: {
    connected: 'Verbunden',
    disconnected: 'Nicht verbunden',
    locked: 'Gesperrt',
    bootloader: 'Bootloader',
  },
  wallet: {
    unopened: 'Noch nicht geöffnet',
    standard: 'Standard-Wallet',
    passphrase: 'Passphrase-Wallet #{number}',
  },
} satisfies Translated<typeof english>;
