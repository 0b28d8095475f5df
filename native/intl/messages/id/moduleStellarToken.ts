import type { Translated } from '../../catalogue';
import type english from '../en/moduleStellarToken';

export default {
  tokenSelection: {
    searchPlaceholder: 'Cari token',
    listFailed: 'Daftar token tidak dapat dimuat.',
    enterByHand: 'Masukkan token secara manual',
  },
  issuer: 'Diterbitkan oleh',
  manual: {
    title: 'Token yang mana?',
    code: 'Kode, misalnya USDC',
    issuer: 'Alamat penerbitnya',
    wrongCode: 'Kode terdiri dari paling banyak 12 huruf dan angka.',
    wrongIssuer: 'Ini bukan alamat Stellar. Bandingkan dengan sumbernya.',
    ownAddress: 'Ini alamat Anda sendiri. Masukkan alamat penerbitnya.',
    warning:
      'Siapa pun dapat memberi token nama apa saja. Ambil alamat penerbit dari situsnya sendiri.',
  },
  activation: {
    title: 'Aktifkan {tokenSymbol}',
    description:
      'Di Stellar, akun harus menyetujui token sebelum dapat menerimanya. Selama itu, {reserve} dari saldo Anda tidak dapat dibelanjakan.',
    confirm: 'Aktifkan {tokenSymbol}',
    signing: 'Konfirmasi token di Korvel Anda',
    sent: 'Anda dapat menerima {tokenSymbol} sebentar lagi',
    failed: '{tokenSymbol} tidak diaktifkan',
  },
  deactivation: {
    title: 'Nonaktifkan {tokenSymbol}',
    description:
      'Akun tidak dapat lagi menerima {tokenSymbol}, dan Anda dapat membelanjakan {reserve} lagi. Token dapat diaktifkan kapan saja.',
    confirm: 'Nonaktifkan {tokenSymbol}',
    signing: 'Konfirmasi di Korvel Anda',
    sent: '{tokenSymbol} akan dinonaktifkan sebentar lagi',
    failed: '{tokenSymbol} tidak dinonaktifkan',
    offer:
      'Anda tidak punya {tokenSymbol}. Nonaktifkan token ini agar {reserve} lagi dapat dibelanjakan.',
  },
  uncertain: {
    title: 'Jawabannya hilang',
    description:
      'Perubahan {tokenSymbol} mungkin masih akan sampai. Lihat akun dalam beberapa menit sebelum mencoba lagi.',
  },
  obstacles: {
    notEmpty: 'Kirim dahulu {tokenSymbol} yang Anda punya ke tempat lain.',
    alreadyHeld: 'Akun ini sudah dapat menerima {tokenSymbol}.',
    noFee: 'Saldo Anda tidak cukup untuk membayar biaya.',
    notEnoughCoins: 'Saldo Anda harus mencakup {reserve} dan biayanya.',
  },
} satisfies Translated<typeof english>;
