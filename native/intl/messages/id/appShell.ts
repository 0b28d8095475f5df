import type { Translated } from '../../catalogue';
import type english from '../en/appShell';

export default {
  tabs: {
    home: 'Beranda',
    accounts: 'Akun',
    trading: 'Dagang',
    settings: 'Pengaturan',
    earn: 'Hasil',
  },
  offline: 'Anda sedang luring. Jumlah mungkin tidak terbaru.',
  startFailure: {
    title: 'Velto tidak dapat membuka data tersimpan Anda',
    coinsAreSafe: 'Koin Anda aman: kuncinya ada di perangkat Anda, bukan di aplikasi ini.',
    noKey: 'Ponsel tidak memberikan kunci untuk membuka data. Buka kunci ponsel, lalu coba lagi.',
    wrongKey:
      'Data dikunci dengan kunci lain, misalnya setelah pindah ke ponsel baru. Jika mencoba lagi tidak membantu, pasang ulang aplikasi dan hubungkan perangkat Anda: akun Anda akan kembali.',
    unavailable: 'Penyimpanan tidak merespons. Pastikan ada ruang kosong, lalu coba lagi.',
    retry: 'Coba lagi',
  },
  crash: {
    title: 'Terjadi kesalahan',
    description: 'Velto berhenti di sini. Tidak ada yang dikirim tanpa konfirmasi Anda.',
  },
} satisfies Translated<typeof english>;
