import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  hint: 'Affiche vos appareils et portefeuilles',
  activity: 'Activité',
  activityUnseen: 'Activité, avec du nouveau',
  watched: { title: 'Comptes suivis', subtitle: 'Sans appareil' },
  status: { connected: 'Connecté', disconnected: 'Non connecté', bootloader: 'Bootloader' },
  wallet: {
    title: 'Portefeuilles',
    standard: 'Portefeuille standard',
    passphrase: 'Portefeuille à passphrase nº {number}',
  },
  deviceButtons: {
    devices: 'Appareils',
    deviceSettings: 'Réglages de l’appareil',
    connect: 'Connecter un appareil',
    connectAnother: 'En connecter un autre',
    addHiddenWallet: 'Ouvrir un portefeuille à passphrase',
  },
} satisfies Translated<typeof english>;
