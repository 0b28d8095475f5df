import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  status: { connected: 'Connecté', disconnected: 'Non connecté', bootloader: 'Bootloader' },
  wallet: {
    standard: 'Portefeuille standard',
    passphrase: 'Portefeuille à passphrase nº {number}',
  },
} satisfies Translated<typeof english>;
