import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  status: { connected: 'Conectado', disconnected: 'Sin conectar', bootloader: 'Bootloader' },
  wallet: { standard: 'Monedero estándar', passphrase: 'Monedero con passphrase n.º {number}' },
} satisfies Translated<typeof english>;
