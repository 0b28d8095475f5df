import type { Translated } from '../../catalogue';
import type english from '../en/moduleAssets';

export default {
  assetDetailScreen: {
    priceSection: {
      title: 'Harga',
      unknown: 'Harga belum diketahui saat ini',
      weekChange: '{change} dalam 7 hari',
      noHistory: 'Harga terdahulu tidak tersedia saat ini.',
      line: 'Harga dari waktu ke waktu',
    },
    earnSection: {
      title: 'Hasil',
      link: 'Lihat caranya',
      available: 'Tersedia',
      unstaked: 'Tidak di-stake',
      staked: 'Di-stake',
    },
    balanceSection: { title: 'Anda punya', accounts: '{count, plural, other {# akun}}' },
    accountsSheet: { title: 'Akun Anda' },
    hidden: {
      hiddenByUser: 'Anda menyembunyikan token ini. Token ini tidak dihitung dalam total.',
      unrecognized:
        'Tidak ada yang mengenal token ini. Sebagian besar yang datang tanpa diminta adalah penipuan: jangan buka tautan pada namanya.',
      show: 'Tampilkan di daftar saya',
    },
    settings: {
      title: 'Selengkapnya tentang koin ini',
      network: 'Jaringan',
      policyId: 'ID kebijakan',
      viewInExplorer: 'Lihat di penjelajah',
      chooseAccount: 'Pilih akun',
    },
  },
  hiddenTokensScreen: { title: 'Token tersembunyi', hiddenByUserSection: 'Anda sembunyikan' },
} satisfies Translated<typeof english>;
