import type { Translated } from '../../catalogue';
import type english from '../en/moduleDevice';

export default {
  unacquiredDeviceModal: {
    title: 'Aplikasi lain sedang memakai Korvel Anda',
    description: 'Korvel hanya dapat menjawab satu aplikasi sekaligus.',
    appendix: {
      bullet1: 'Selesaikan yang sedang Anda lakukan di aplikasi atau tab peramban lain.',
      bullet2: 'Lalu gunakan Korvel Anda di sini. Aplikasi lain akan kehilangan koneksinya.',
    },
    button: 'Gunakan di sini',
  },
  unsupportedFirmwareModal: {
    title: 'Firmware Korvel Anda terlalu lama',
    description: 'Koin Anda aman. Velto memerlukan firmware yang lebih baru untuk mengelolanya.',
  },
  incompatibleFirmwareModalAppendix: {
    title: 'Cara memperbaruinya',
    lines: {
      '1': 'Buka versi web Velto di komputer.',
      '2': 'Hubungkan Korvel Anda di sana dan pasang pembaruannya.',
      '3': 'Hubungkan lagi di sini.',
    },
  },
  noSeedWithFWModal: {
    title: 'Korvel Anda siap disiapkan',
    description:
      'Belum ada dompet di dalamnya. Buat atau pulihkan dompet di versi web Velto, lalu hubungkan lagi di sini.',
    primaryButton: 'Siapkan di peramban',
  },
  noSeedModal: {
    title: 'Siapkan Korvel Anda dahulu',
    description: 'Belum ada firmware dan dompet di dalamnya.',
    appendix: {
      title: 'Di versi web Velto',
      lines: {
        '1': 'Pasang firmware.',
        '2': 'Buat dompet, atau pulihkan dari cadangannya.',
        '3': 'Setelah itu Korvel Anda juga berfungsi di sini.',
      },
    },
    primaryButton: 'Siapkan di peramban',
  },
  genericErrorModal: {
    title: 'Korvel Anda tidak menjawab',
    description:
      'Koin Anda aman. Cabut perangkat dan hubungkan lagi, bila mungkin dengan kabel lain.',
    buttons: { reconnect: 'Hubungkan lagi', help: 'Dapatkan bantuan' },
  },
  alerts: {
    lowBattery: {
      title: 'Isi daya Korvel Anda dahulu',
      description:
        'Baterainya di bawah {percentage}%, dan pembaruan tidak boleh terputus. Isi daya perangkat, lalu coba lagi.',
    },
    authenticityCheck: {
      title: 'Pemeriksaan belum selesai',
      description: 'Jadi belum ada yang diketahui. Periksa Korvel Anda sebelum memakainya.',
    },
  },
  dangerBanner: {
    title: 'Korvel ini gagal dalam pemeriksaan keamanan. Jangan gunakan.',
    button: 'Hubungi dukungan kami',
  },
  toasts: {
    firmwareRevisionCheckOtherError:
      'Firmware Korvel Anda tidak dapat diperiksa. Velto mencobanya lagi sendiri.',
  },
} satisfies Translated<typeof english>;
