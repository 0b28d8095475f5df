import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  status: { connected: 'Připojeno', disconnected: 'Nepřipojeno', bootloader: 'Bootloader' },
  wallet: { standard: 'Standardní peněženka', passphrase: 'Peněženka s passphrase č. {number}' },
} satisfies Translated<typeof english>;
