import type { Translated } from '../../catalogue';
import type english from '../en/firmware';

export default {
  firmwareInfoScreen: {
    title: { update: 'Perbarui Korvel Anda', install: 'Pasang firmware' },
    subtitle: 'Perlu beberapa menit, dan selama itu hal lain tidak dapat dilakukan.',
    list: {
      item1: {
        update: 'Pembaruan memerlukan sekitar dua menit.',
        install: 'Pemasangan memerlukan sekitar dua menit.',
      },
      item2: '<b>Jangan cabut</b> Korvel Anda, dan biarkan layar ini terbuka.',
      item3: {
        update: 'Dompet Anda <b>tetap di perangkat</b>, dan koin Anda tetap di tempatnya.',
        install: 'Perangkat <b>hanya menerima firmware yang ditandatangani pembuatnya</b>.',
      },
    },
    updateButton: 'Perbarui sekarang',
    installButton: 'Pasang sekarang',
    cancelButton: 'Jangan sekarang',
  },
  firmwareUpdateScreen: { updateFirmware: 'Perbarui firmware', skipButton: 'Jangan sekarang' },
  seedBottomSheet: {
    title: 'Apakah Anda punya cadangan dompet?',
    description:
      'Pembaruan tidak mengubah dompet Anda. Jika tetap terjadi masalah, hanya cadangan yang dapat mengembalikannya.',
    continueButton: 'Saya punya',
    checkBackupButton: 'Periksa cadangan saya dahulu',
  },
  changelog: {
    button: 'Yang baru',
    title: 'Yang baru',
    unknown: 'Tidak ada keterangan tentang versi ini.',
  },
  installation: {
    keepConnected:
      'Biarkan Korvel Anda terhubung dan layar ini terbuka. Jika terputus, pasang lagi: tidak ada yang hilang.',
    loading: { title: 'Mengambil firmware', subtitle: 'Tunggu sebentar.' },
    confirming: {
      title: 'Lanjutkan di Korvel Anda',
      subtitle: 'Layarnya meminta konfirmasi Anda.',
    },
    disconnecting: {
      title: 'Cabut Korvel Anda',
      subtitle: 'Pemasangan dimulai saat Anda menghubungkannya lagi.',
    },
    reconnecting: {
      title: 'Tahan kedua tombol dan colokkan',
      subtitle: 'Lepaskan saat layarnya menyatakan mode bootloader.',
    },
    installing: { title: 'Memasang firmware {version}', subtitle: '{progress}%' },
    installingOnTheWay: {
      title: 'Menyiapkan Korvel Anda',
      subtitle: '{progress}%. Masih ada satu pemasangan lagi.',
    },
    restarting: { title: 'Korvel Anda sedang memulai ulang', subtitle: 'Tunggu sebentar.' },
    finished: { title: 'Firmware baru sudah terpasang', subtitle: 'Korvel Anda sudah terbaru.' },
    cancelled: { title: 'Tidak ada yang dipasang', subtitle: 'Korvel Anda tetap seperti semula.' },
    failed: {
      disconnected: {
        title: 'Korvel Anda terputus',
        subtitle: 'Hubungkan lagi, lalu coba lagi. Tidak ada yang hilang.',
      },
      other: {
        title: 'Firmware tidak terpasang',
        subtitle: 'Koin Anda aman. Coba lagi, bila mungkin dengan kabel lain.',
      },
    },
  },
  stuck: {
    button: 'Tidak terjadi apa-apa lagi?',
    title: 'Apakah pemasangan macet?',
    question:
      'Lihat Korvel Anda. Selama layarnya menampilkan bilah yang bergerak, semuanya baik, meskipun lama.',
    next: 'Bilahnya tidak bergerak',
    tips: {
      wait: 'Tunggu dua menit lagi: beberapa langkah tidak menampilkan apa-apa.',
      reconnect: 'Lalu cabut Korvel Anda dan hubungkan lagi, dengan kabel lain jika ada.',
      again: 'Mulai pemasangan lagi. Tidak ada yang hilang.',
    },
  },
  changeLanguage: {
    success: 'Bahasa Korvel Anda sekarang {languageName}',
    failure: {
      title: 'Bahasa tidak diubah',
      description:
        'Biarkan Korvel Anda tetap terhubung, lalu coba lagi. Jika tidak berhasil, perbarui firmware-nya.',
    },
  },
} satisfies Translated<typeof english>;
