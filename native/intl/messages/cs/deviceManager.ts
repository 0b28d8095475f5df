import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  hint: 'Ukáže vaše zařízení a peněženky',
  activity: 'Aktivita',
  activityUnseen: 'Aktivita, jsou tu novinky',
  watched: { title: 'Sledované účty', subtitle: 'Bez zařízení' },
  status: { connected: 'Připojeno', disconnected: 'Nepřipojeno', bootloader: 'Bootloader' },
  wallet: {
    title: 'Peněženky',
    standard: 'Standardní peněženka',
    passphrase: 'Peněženka s passphrase č. {number}',
  },
  deviceButtons: {
    devices: 'Zařízení',
    deviceSettings: 'Nastavení zařízení',
    connect: 'Připojit zařízení',
    connectAnother: 'Připojit jiné',
    addHiddenWallet: 'Otevřít peněženku s passphrase',
  },
} satisfies Translated<typeof english>;
