import type { Translated } from '../../catalogue';
import type english from '../en/moduleHome';

export default {
  totalBalance: 'Portofolio saya',
  unknownTotal: 'Nilai tidak diketahui',
  withoutPrice: 'Tanpa {coins}: harganya belum diketahui saat ini.',
  actions: {
    connectDevice: 'Hubungkan',
    findAccounts: 'Coba lagi',
    unlock: 'Buka kunci',
    pair: 'Lanjutkan',
    takeDevice: 'Gunakan di sini',
  },
  discovery: {
    failedCoins: 'Tidak semua akun dapat dibaca: {coins}. Isinya tidak termasuk dalam total.',
    unfinished: 'Pencarian akun tidak sampai selesai. Beberapa mungkin belum ada.',
  },
  emptyPassphraseWallet: {
    title:
      'Dompet passphrase ini baru dan kosong. Jika Anda mengharapkan uang di sini, sebelumnya Anda memakai passphrase lain.',
    button: 'Coba passphrase lain',
  },
  emptyState: {
    noDevice: {
      title: 'Hubungkan Korvel Anda',
      subtitle: 'Velto akan menemukan akun Anda dan menampilkan isinya.',
    },
    deviceAway: {
      title: 'Korvel Anda tidak terhubung',
      subtitle: 'Belum ada akun dompet ini yang diketahui. Perangkat Anda yang menemukannya.',
    },
    discoveryNotFinished: {
      title: 'Akun Anda belum ditemukan',
      subtitle: 'Pencarian tidak sampai selesai. Biarkan Korvel Anda terhubung dan coba lagi.',
    },
    locked: {
      title: 'Korvel Anda terkunci',
      subtitle: 'Buka kuncinya, dan Velto akan menemukan akun Anda.',
    },
    notPaired: {
      title: 'Izinkan Velto memakai Korvel Anda',
      subtitle:
        'Perangkat meminta konfirmasi Anda, dan mungkin menampilkan kode untuk diketik di sini.',
    },
    usedElsewhere: {
      title: 'Aplikasi lain sedang memakai Korvel Anda',
      subtitle: 'Korvel hanya dapat menjawab satu aplikasi sekaligus.',
    },
    withoutWallet: { title: 'Belum ada dompet di Korvel ini' },
    needsFirmware: {
      title: 'Korvel Anda tidak dapat dipakai sekarang',
      subtitle:
        'Korvel menunggu firmware-nya. Jika Anda tidak memulai pembaruan, cabut perangkat dan hubungkan lagi.',
    },
    unreadable: {
      title: 'Korvel Anda tidak menjawab',
      subtitle: 'Cabut dan hubungkan lagi, bila mungkin dengan kabel lain.',
    },
    busy: { title: 'Sebentar', subtitle: 'Korvel Anda sedang sibuk dengan hal lain.' },
  },
} satisfies Translated<typeof english>;
