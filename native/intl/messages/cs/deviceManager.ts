import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  status: {
    connected: 'Připojeno',
    disconnected: 'Nepřipojeno',
    locked: 'Zamčeno',
    bootloader: 'Bootloader',
  },
  wallet: {
    unopened: 'Zatím neotevřená',
    standard: 'Standardní peněženka',
    passphrase: 'Peněženka s passphrase č. {number}',
  },
} satisfies Translated<typeof english>;
