import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  status: {
    connected: 'Terhubung',
    disconnected: 'Tidak terhubung',
    locked: 'Terkunci',
    bootloader: 'Bootloader',
  },
  wallet: {
    unopened: 'Belum dibuka',
    standard: 'Dompet standar',
    passphrase: 'Dompet passphrase #{number}',
  },
} satisfies Translated<typeof english>;
