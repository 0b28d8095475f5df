import type { Translated } from '../../catalogue';
import type english from '../en/moduleConnectDevice';

export default {
  connectAndUnlockScreen: {
    title: 'Hubungkan dan buka kunci Korvel Anda',
    status: 'Menunggu Korvel Anda',
  },
  turnOnAndUnlockScreen: {
    title: 'Nyalakan dan buka kunci Korvel Anda',
    status: 'Menunggu Korvel Anda',
  },
  otherDeviceConnected: 'Hubungkan “{device}”. Perangkat yang terhubung adalah perangkat lain.',
  pinScreen: { title: 'Masukkan PIN di Korvel Anda' },
  pinKeypad: {
    title: {
      current: 'Masukkan PIN Anda',
      'new': 'Pilih PIN baru',
      confirm: 'Masukkan PIN baru sekali lagi',
    },
    subtitle: 'Korvel Anda menunjukkan letak setiap angka. Tekan tempat yang sama di sini.',
    key: 'Tempat {place}',
    delete: 'Hapus angka terakhir',
    submit: 'Masukkan',
  },
  wrongPin: {
    title: 'Ini bukan PIN Anda',
    description:
      'Korvel Anda menghapus dirinya setelah terlalu banyak PIN salah berturut-turut. Cadangan dompet Anda akan mengembalikan semuanya.',
  },
  crossroadsScreen: {
    title: 'Bagaimana Anda ingin menghubungkan Korvel Anda?',
    bluetooth: { title: 'Nirkabel', subtitle: 'Korvel Zenta 7' },
    cable: { title: 'Dengan kabel', subtitle: 'Semua model' },
  },
  helpModal: {
    title: 'Tidak bisa terhubung?',
    removeButton: 'Hapus perangkat dari aplikasi',
    pairing: { settings: { goToSettingsButton: 'Buka pengaturan Bluetooth' } },
    cable: {
      unlock: 'Buka kunci perangkat jika menampilkan gembok.',
      rightCable: 'Gunakan kabel bawaannya: banyak kabel lain hanya untuk mengisi daya.',
      otherApps: 'Tutup aplikasi lain yang memakai perangkat.',
    },
    bluetooth: {
      near: 'Letakkan perangkat dekat ponsel dengan layar menyala.',
      switchedOn: 'Nyalakan Bluetooth di keduanya.',
      pairAgain:
        'Jika ponsel menampilkan perangkat tetapi tidak terhubung, hapus perangkat di pengaturan Bluetooth ponsel dan pasangkan lagi.',
    },
  },
} satisfies Translated<typeof english>;
