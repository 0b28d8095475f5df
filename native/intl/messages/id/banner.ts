import type { Translated } from '../../catalogue';
import type english from '../en/banner';

export default {
  stellarLimitedHistoryBanner: {
    title: 'Pembayaran lama mungkin tidak lengkap',
    description: 'Server Stellar menyimpan riwayat satu tahun. Saldo Anda lengkap.',
    confirmButton: 'Mengerti',
  },
  solanaLimitedHistoryBanner: {
    title: 'Pembayaran lama mungkin tidak lengkap',
    description: 'Server Solana tidak memberikan seluruh riwayat. Saldo Anda lengkap.',
    confirmButton: 'Mengerti',
  },
  stopped: 'Versi Velto ini dihentikan oleh pembuatnya',
  defiYieldPromoBanner: { title: 'Buat stablecoin Anda menghasilkan', button: 'Lihat caranya' },
  ethVaultPromoBanner: { title: 'Buat ether Anda menghasilkan lebih', button: 'Lihat caranya' },
  tradingExperiencePromoBanner: { title: 'Tukar koin tanpa keluar dari Velto', button: 'Tukar' },
  korvelZenta7PromoBanner: { title: 'Kenali Zenta 7, perangkat terbaru kami', button: 'Lihat' },
} satisfies Translated<typeof english>;
