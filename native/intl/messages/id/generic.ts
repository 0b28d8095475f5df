import type { Translated } from '../../catalogue';
import type english from '../en/generic';

export default {
  savedToClipboard: 'Disalin',
  quoted: '“{text}”',
  introduced: '{before} “{text}”',
  korvelVelto: 'Velto',
  buttons: {
    back: 'Kembali',
    cancel: 'Batal',
    close: 'Tutup',
    confirm: 'Konfirmasi',
    continue: 'Lanjutkan',
    copy: 'Salin',
    done: 'Selesai',
    eject: 'Keluarkan',
    goBack: 'Kembali',
    gotIt: 'Mengerti',
    learnMore: 'Pelajari lebih lanjut',
    retry: 'Coba lagi',
    tryAgain: 'Coba lagi',
    understand: 'Saya mengerti',
  },
  discreetMode: {
    hidden: 'Jumlah disembunyikan',
    hide: 'Menyembunyikan semua jumlah',
    show: 'Menampilkan semua jumlah',
  },
  tokens: 'Token',
  unknownError: 'Terjadi kesalahan',
} satisfies Translated<typeof english>;
