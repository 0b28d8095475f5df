import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  status: { connected: 'Verbunden', disconnected: 'Nicht verbunden', bootloader: 'Bootloader' },
  wallet: { standard: 'Standard-Wallet', passphrase: 'Passphrase-Wallet #{number}' },
} satisfies Translated<typeof english>;
