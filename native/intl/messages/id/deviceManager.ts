import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  hint: 'Menampilkan perangkat dan dompet Anda',
  activity: 'Aktivitas',
  activityUnseen: 'Aktivitas, ada yang baru',
  watched: { title: 'Akun yang dipantau', subtitle: 'Tanpa perangkat' },
  status: { connected: 'Terhubung', disconnected: 'Tidak terhubung', bootloader: 'Bootloader' },
  wallet: {
    title: 'Dompet',
    standard: 'Dompet standar',
    passphrase: 'Dompet passphrase #{number}',
  },
  deviceButtons: {
    devices: 'Perangkat',
    deviceSettings: 'Pengaturan perangkat',
    connect: 'Hubungkan perangkat',
    connectAnother: 'Hubungkan yang lain',
    addHiddenWallet: 'Buka dompet passphrase',
  },
} satisfies Translated<typeof english>;
