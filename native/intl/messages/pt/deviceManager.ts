import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  status: { connected: 'Conectado', disconnected: 'Não conectado', bootloader: 'Bootloader' },
  wallet: { standard: 'Carteira padrão', passphrase: 'Carteira com passphrase nº {number}' },
} satisfies Translated<typeof english>;
