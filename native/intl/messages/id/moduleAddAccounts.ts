import type { Translated } from '../../catalogue';
import type english from '../en/moduleAddAccounts';

export default {
  title: 'Tambah akun',
  adding: 'Meminta akun dari Korvel Anda …',
  searching: 'Mencari akun Anda …',
  found: { title: 'Akun yang mana?' },
  typeDecision: {
    title: 'Akun {coin} lain',
    description: 'Jenis akun yang biasa berbiaya rendah dan berfungsi di mana saja.',
    addNormal: 'Tambahkan',
    chooseType: 'Pilih jenis lain',
  },
  selectType: { title: 'Jenis akun {coin}', add: 'Tambahkan akun ini' },
  types: {
    bitcoin: {
      normal:
        'Biaya rendah, dan semua dompet dapat membayar ke akun ini. Pilihan terbaik bagi kebanyakan orang.',
      taproot: 'Jenis terbaru. Beberapa dompet belum dapat membayar ke akun ini.',
      segwit: 'Biaya lebih tinggi. Untuk dompet yang tidak mengenal jenis yang lebih baru.',
      legacy: 'Jenis tertua, dengan biaya tertinggi. Untuk koin lama.',
    },
  },
  alerts: {
    generalError: {
      title: 'Akun tidak ditambahkan',
      description:
        'Pastikan Korvel Anda terhubung dan tidak terkunci serta ponsel Anda daring, lalu coba lagi. Tidak ada yang berubah.',
    },
    passphrase: {
      title: 'Dompet ini punya passphrase lain',
      description: 'Buka lagi dompet dengan passphrase-nya sendiri, lalu tambahkan akun.',
    },
    tooManyAccounts: {
      title: 'Sudah maksimal',
      description: 'Dompet ini sudah punya sepuluh akun jenis ini. Gunakan salah satunya.',
    },
    anotherEmptyAccount: {
      title: 'Anda punya akun yang belum dipakai',
      description: 'Gunakan akun itu dahulu. Dompet lain tidak akan menemukan akun setelahnya.',
    },
  },
} satisfies Translated<typeof english>;
