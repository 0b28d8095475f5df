import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  hint: 'Muestra tus dispositivos y monederos',
  activity: 'Actividad',
  activityUnseen: 'Actividad, con novedades',
  watched: { title: 'Cuentas observadas', subtitle: 'Sin dispositivo' },
  status: { connected: 'Conectado', disconnected: 'Sin conectar', bootloader: 'Bootloader' },
  wallet: {
    title: 'Monederos',
    standard: 'Monedero estándar',
    passphrase: 'Monedero con passphrase n.º {number}',
  },
  deviceButtons: {
    devices: 'Dispositivos',
    deviceSettings: 'Ajustes del dispositivo',
    connect: 'Conectar un dispositivo',
    connectAnother: 'Conectar otro',
    addHiddenWallet: 'Abrir un monedero con passphrase',
  },
} satisfies Translated<typeof english>;
