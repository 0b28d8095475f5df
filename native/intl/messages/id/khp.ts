import type { Translated } from '../../catalogue';
import type english from '../en/khp';

export default {
  pairingInfo: {
    title: 'Buat koneksi yang aman',
    subtitle:
      'Korvel Anda menampilkan kode. Dengan mengetiknya sekali di sini, tidak ada orang lain yang dapat berbicara dengan Korvel Anda.',
    help: {
      title: 'Mengapa dipasangkan?',
      description:
        'Perangkat nirkabel dapat dijangkau dari jauh. Kode membuktikan bahwa perangkat ada di tangan Anda, dan semua yang dikatakannya ke ponsel ini dienkripsi sejak saat itu.',
    },
  },
  codeEntry: {
    title: 'Masukkan kode dari Korvel Anda',
    subtitle: 'Kodenya sekarang ada di layar perangkat Anda.',
    label: 'Enam angka',
    refused:
      'Ini bukan kode yang ditampilkan Korvel Anda. Anda mendapat kode baru untuk percobaan berikutnya.',
  },
  pairingSuccess: { title: 'Korvel Anda dan ponsel ini sudah saling mengenal' },
  autoconnect: {
    title: 'Hubungkan tanpa bertanya?',
    description:
      'Mulai sekarang Korvel Anda dapat memercayai ponsel ini dan terhubung tanpa konfirmasi. Pembayaran tetap perlu dikonfirmasi di perangkat.',
    turnOnButton: 'Aktifkan',
    noThanksButton: 'Tidak, terima kasih',
  },
} satisfies Translated<typeof english>;
