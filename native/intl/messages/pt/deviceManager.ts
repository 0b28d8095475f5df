import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  hint: 'Mostra seus dispositivos e carteiras',
  activity: 'Atividade',
  activityUnseen: 'Atividade, com novidades',
  watched: { title: 'Contas observadas', subtitle: 'Sem dispositivo' },
  status: { connected: 'Conectado', disconnected: 'Não conectado', bootloader: 'Bootloader' },
  wallet: {
    title: 'Carteiras',
    standard: 'Carteira padrão',
    passphrase: 'Carteira com passphrase #{number}',
  },
  deviceButtons: {
    devices: 'Dispositivos',
    deviceSettings: 'Ajustes do dispositivo',
    connect: 'Conectar um dispositivo',
    connectAnother: 'Conectar outro',
    addHiddenWallet: 'Abrir uma carteira com passphrase',
  },
} satisfies Translated<typeof english>;
