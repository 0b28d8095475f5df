import type { Translated } from '../../catalogue';
import type english from '../en/moduleReceive';

export default {
  title: 'Terima {coin}',
  discovery: 'Mencari akun Anda …',
  qrCode: 'Alamat sebagai kode QR',
  verify: 'Periksa di Korvel saya',
  confirmed: 'Dikonfirmasi di Korvel Anda',
  share: 'Bagikan',
  copyFailed: 'Alamat tidak dapat disalin.',
  watchOnlyWarning:
    'Anda hanya memantau akun ini. Tidak ada perangkat yang dapat memastikan bahwa alamat ini milik Anda: bandingkan sebelum memakainya.',
  destinationTag:
    '{coinSymbol} yang masuk ke alamat ini tidak memerlukan tag tujuan atau memo. <link>Mengapa ada yang memintanya</link>',
  crossroads: {
    title: 'Apa yang ingin Anda terima?',
    own: 'Koin Anda',
    others: 'Koin lain',
    onNetwork: 'di {networkName}',
  },
  accounts: { title: 'Ke akun yang mana?' },
  copiedSheet: {
    title: 'Alamat disalin',
    description:
      'Aplikasi berbahaya dapat menukar yang Anda salin. Tempelkan, lalu bandingkan dengan alamat di Korvel Anda.',
  },
  sharedSheet: {
    title: 'Alamat dibagikan',
    description:
      'Alamat mungkin berubah di perjalanan. Tanyakan apa yang diterima, dan bandingkan dengan alamat di Korvel Anda.',
  },
  receiveAddressCard: {
    alert: {
      longCardanoAddress:
        'Alamat Cardano panjang. Korvel Anda menampilkannya dalam beberapa halaman.',
      sharedAssetsAndTokens: 'Ether dan semua token di Ethereum masuk ke satu alamat ini.',
      token: 'Terima token ini hanya di {networkName}. Di jaringan lain token akan hilang.',
    },
  },
  addressVerificationScreen: {
    pastedTitle: 'Bandingkan yang Anda tempel dengan alamat di Korvel Anda',
    sharedTitle: 'Bandingkan yang diterima dengan alamat di Korvel Anda',
    verifiedTitle: 'Apakah ini alamat di Korvel Anda?',
  },
  verificationAlerts: {
    refused: {
      title: 'Anda tidak mengonfirmasi alamat',
      description:
        'Jika Korvel Anda menampilkan alamat yang berbeda dari ponsel ini, jangan gunakan keduanya dan hubungi dukungan kami.',
    },
    otherPassphrase: {
      title: 'Akun ini punya passphrase lain',
      description: 'Buka dompet pemilik akun ini, lalu periksa alamatnya lagi.',
    },
    failed: {
      title: 'Alamat belum diperiksa',
      description: 'Korvel Anda tidak menjawab. Hubungkan dan buka kuncinya, lalu coba lagi.',
    },
  },
  foreignAddress: {
    title: 'Jangan gunakan alamat ini',
    description:
      'Alamat yang diterima aplikasi bukan milik dompet Anda. Koin yang dikirim ke sana bisa hilang. Perbarui aplikasi, dan hubungi dukungan kami jika ini terulang.',
  },
  addressList: {
    title: 'Alamat',
    openButtonAccessibilityLabel: 'Semua alamat akun ini',
    fresh: 'Baru',
    add: 'Alamat baru',
    noMore:
      'Gunakan salah satunya dahulu. Di luar ini, dompet lain tidak akan menemukan koin Anda.',
  },
  addressDetail: {
    title: 'Alamat',
    received: 'diterima',
    unused: 'Belum dipakai',
    reuseWarning:
      'Alamat ini masih berfungsi. Siapa pun yang mengetahuinya melihat semua yang masuk ke sana: alamat baru memisahkannya. <link>Pelajari lebih lanjut</link>',
  },
  deviceCompromisedScreen: { title: 'Penerimaan dimatikan: perangkat ini mungkin tidak aman' },
} satisfies Translated<typeof english>;
