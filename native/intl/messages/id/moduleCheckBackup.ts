import type { Translated } from '../../catalogue';
import type english from '../en/moduleCheckBackup';

export default {
  checkBackupTutorialScreen: {
    step1: {
      callout: 'Periksa cadangan Anda',
      title: 'Apakah kata-kata Anda benar?',
      description: 'Satu kata salah, dan cadangan tidak ada gunanya. Lebih baik tahu sekarang.',
    },
    step2: {
      callout: 'Hanya di perangkat',
      title: 'Ambil kartu Anda',
      description:
        'Masukkan kata-kata di Korvel Anda. Korvel membandingkannya dengan dompetnya, dan ponsel ini tidak pernah mengetahuinya.',
      startButton: 'Mulai di perangkat',
    },
  },
  checkBackupScreen: {
    title: 'Masukkan kata-kata Anda di Korvel',
    disconnected: 'Hubungkan Korvel Anda untuk melanjutkan',
    stopped: 'Pemeriksaan belum selesai',
  },
  checkBackupSuccessScreen: { title: 'Cadangan Anda benar' },
  checkBackupRecapScreen: {
    callout: 'Ingat',
    title: 'Kembalikan kartu ke tempat amannya',
    description: 'Lihat sekali setahun untuk memastikan kartu masih terbaca.',
  },
  checkBackupFailScreen: {
    title: 'Ini bukan kata-kata dompet ini',
    subtitle: 'Cari kata yang salah dibaca, dua kata yang tertukar, atau kartu lain.',
    helpButton: 'Saya tidak menemukan kesalahannya',
  },
  checkBackupSupportScreen: {
    title: 'Kami membantu Anda',
    description:
      'Koin Anda aman selama perangkat ada pada Anda. Jangan pernah memberitahukan kata-kata Anda kepada kami atau siapa pun.',
    button: 'Tulis kepada kami',
  },
} satisfies Translated<typeof english>;
