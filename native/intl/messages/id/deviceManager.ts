import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  status: { connected: 'Terhubung', disconnected: 'Tidak terhubung', bootloader: 'Bootloader' },
  wallet: { standard: 'Dompet standar', passphrase: 'Dompet passphrase #{number}' },
} satisfies Translated<typeof english>;
