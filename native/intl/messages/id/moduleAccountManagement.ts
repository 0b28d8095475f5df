import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccountManagement';

export default {
  accountOverview: {
    tabs: { tokens: 'Koin', defi: 'DeFi', hidden: 'Tersembunyi', inactive: 'Tidak aktif' },
    hiddenByUser: 'Anda sembunyikan',
    unrecognized: 'Token tidak dikenal. Sebagian besar yang datang tanpa diminta adalah penipuan.',
    noDefiTokens: 'Tidak ada token yang menghasilkan di aplikasi lain',
    noHiddenTokens: 'Tidak ada token tersembunyi',
  },
  accountsScreen: {
    title: 'Akun',
    empty: {
      title: 'Belum ada akun',
      subtitle: 'Akun muncul di sini setelah Korvel Anda terhubung dan koinnya diaktifkan.',
    },
    add: {
      title: 'Tambah akun',
      device: { title: 'Dari Korvel ini', subtitle: 'Akun lain, atau koin lain' },
      watch: { title: 'Pantau akun', subtitle: 'Lihat isinya, tanpa perangkatnya' },
    },
    networkFilter: {
      title: 'Koin yang mana?',
      done: 'Tampilkan akun',
      showAllButton: 'Tampilkan semua akun',
    },
  },
  accountSettingsScreen: {
    title: 'Pengaturan akun',
    name: 'Nama',
    coin: 'Koin',
    accountType: 'Jenis',
    path: 'Jalur',
    renameForm: { title: 'Ganti nama akun', label: 'Nama', submit: 'Gunakan nama ini' },
    showXpub: {
      title: 'Kunci publik (XPUB)',
      subtitle: 'Orang lain dapat melihat akun ini, tetapi tidak membelanjakannya',
      onDevice: 'Lihat Korvel Anda',
    },
    signAndVerify: {
      title: 'Tanda tangani dan verifikasi',
      subtitle: 'Buktikan bahwa suatu alamat milik Anda, atau periksa buktinya',
    },
    removeCoin: {
      button: 'Nonaktifkan {coin}',
      title: 'Nonaktifkan {coin}?',
      description:
        'Semua akunnya dihapus dari ponsel ini, beserta nama yang Anda berikan. Koin Anda tetap di tempatnya dan terlihat lagi saat Anda mengaktifkannya kembali.',
      confirm: 'Nonaktifkan',
    },
    removeAccount: {
      button: 'Berhenti memantau akun ini',
      title: 'Berhenti memantau akun ini?',
      description: 'Akun ini dihapus dari ponsel. {coin} di dalamnya tetap di tempatnya.',
      confirm: 'Berhenti memantau',
    },
    xpubBottomSheet: {
      title: 'Kunci publik (XPUB)',
      viewOnlyWarning: {
        title: 'Korvel Anda tidak terhubung',
        description:
          'Korvel tidak dapat memastikan bahwa kunci ini milik Anda. Koin yang dikirim ke alamat dari kunci yang salah akan hilang.',
        primaryButton: 'Tetap tampilkan',
        secondaryButton: 'Kembali',
      },
      unverifiedWarning: {
        title: 'Belum ada perangkat yang mengonfirmasi kunci ini',
        subtitle: 'Bandingkan dengan yang ada di Korvel Anda sebelum mengandalkannya.',
      },
    },
  },
  accountOverviewScreen: {
    hiddenTokensSection: {
      title: 'Token tidak dikenal',
      emptyTitle: 'Tidak ada token tersembunyi',
    },
  },
  tokenSettings: { contractAddress: 'Alamat kontrak' },
  signAndVerify: {
    tabs: { sign: 'Tanda tangani', verify: 'Verifikasi' },
    message: 'Pesan',
    address: 'Alamat',
    olderAddresses: 'Tampilkan juga alamat lama',
    notAnAddress: 'Ini bukan alamat koin ini. Bandingkan dengan sumbernya.',
    notASignature: 'Tanda tangan ini tidak lengkap. Salin sekali lagi.',
    signature: 'Tanda tangan',
    publicKey: 'Kunci publik',
    format: 'Format',
    formats: { plain: 'Standar', electrum: 'Electrum', cose: 'COSE' },
    sign: 'Tanda tangani di Korvel saya',
    signed:
      'Sudah ditandatangani. Siapa pun yang memiliki ketiganya dapat memeriksa bahwa pesan ini dari Anda.',
    verifyThis: 'Periksa tanda tangan ini',
    verify: 'Verifikasi',
    clear: 'Kosongkan',
    verified: 'Tanda tangan sah: pesan ini berasal dari pemilik alamat ini.',
    notVerified: 'Tanda tangan tidak cocok. Pesan, alamat, atau tanda tangannya telah diubah.',
    deviceFailed: 'Korvel Anda tidak menjawab',
  },
} satisfies Translated<typeof english>;
